namespace Velmora.Engine;

/// <summary>A button with a picture, and perhaps a word below it.</summary>
public sealed class IconButton : Button
{
    /// <param name="name">What it is called, also where it shows no word.</param>
    public IconButton(string name, Sprite icon, Action? clicked = null, Style? style = null, string? word = null) : base(name, clicked, style ?? Theme.Quiet)
    {
        Caption.Text = word ?? "";
        Caption.Type = Theme.OnSmall.At(32);
        Caption.Part(0.02f, 0.64f, 0.98f, 0.98f);
        Icon = new("Icon", icon);
        Add(word is null ? Icon.Part(0.2f, 0.2f, 0.8f, 0.8f) : Icon.Part(0.14f, 0.08f, 0.86f, 0.66f));
    }

    public Picture Icon { get; }
}
