namespace Velmora.Game.Core.Furniture;

/// <summary>Buttons side by side, one of which is chosen and in colour.</summary>
public sealed class Tabs : Element
{
    readonly List<(Button Button, Style Style)> all = [];
    int chosen;

    public Tabs(string name, params ReadOnlySpan<(string Text, Style Style)> tabs) : base(name)
    {
        foreach (var (text, style) in tabs)
        {
            int number = all.Count;
            var button = new Button(text, () => { Chosen = number; Changed?.Invoke(number); }, style);
            all.Add((button, style with { Radius = 60 }));
            Add(button.Part(number / (float)tabs.Length, 0, (number + 1f) / tabs.Length, 1).With(b => b.Size = new(-16, 0)));
        }
        Show();
    }

    /// <summary>The player chose another one. Setting it by code tells nobody.</summary>
    public Action<int>? Changed { get; set; }
    public int Chosen { get => chosen; set { chosen = value; Show(); } }

    void Show()
    {
        for (int i = 0; i < all.Count; i++) all[i].Button.Style = i == chosen ? all[i].Style : Theme.Grey with { Radius = 60, Depth = 4 };
    }
}
