using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Core.Dialogs;

/// <summary>A question or a notice with up to two buttons. Its buttons do not close it: their actions call <see cref="HideDialog"/>.</summary>
public sealed class InfoDialog : Component
{
    const int longest = 105; // letters that are set large
    const float width = 900, margin = 60, buttonsHeight = 122;

    readonly Label titleText = new("", Theme.Title) { Align = Align.Centre }, messageText = new("", Theme.Heading) { Align = Align.Centre };
    readonly Button leftButton = new("", null, Theme.Blue), rightButton = new("", null, Theme.Main);
    readonly Plate titleBG = new("Title", Theme.Blue with { Radius = 46 }), card = new("Card", Theme.Card with { Radius = 56, Depth = 14, Rim = 8 });
    Panel panel = null!;

    public Panel Build()
    {
        titleBG.Add(titleText.Fill(30, 8, 30, 8));
        foreach (Element part in (ReadOnlySpan<Element>)[messageText, leftButton, rightButton, titleBG]) card.Add(part);
        return panel = new Panel("InfoDialog") { this, new Spotlight(), new Veil(), card }.With(p => (p.Active, p.Motion) = (false, Enter)).Fill();
    }

    public static bool IsDialogShowing() => PopUpManager.IsShowing<InfoDialog>();

    /// <summary>A button shows only if it has something to do.</summary>
    /// <param name="positionY">How far above the middle of the screen it stands.</param>
    public static void ShowDialog(string message, Action? leftButtonClick, Action? rightButtonClick,
        string leftButtonText = "", string rightButtonText = "", float positionY = 0, string? title = null) =>
        PopUpManager.Find<InfoDialog>()?.Show(message, (leftButtonText, leftButtonClick), (rightButtonText, rightButtonClick), positionY, title);

    public static void HideDialog() => PopUpManager.Find<InfoDialog>()?.Hide();

    /// <summary>For the Back key. A question stays unanswered; where there is only one button, it is as good as pressed.</summary>
    public static void Leave()
    {
        if (PopUpManager.Find<InfoDialog>() is not { } dialog) return;
        if (dialog.leftButton.Active != dialog.rightButton.Active) (dialog.leftButton.Active ? dialog.leftButton : dialog.rightButton).Clicked?.Invoke();
        else dialog.Hide();
    }

    void Show(string message, (string Text, Action? Click) left, (string Text, Action? Click) right, float positionY, string? title)
    {
        SoundManager.Instance?.PlaySoundFX(SoundManager.SoundFXIndex.Swish1);
        (titleBG.Active, titleText.Text, messageText.Text) = (title is not null, title ?? "", message);
        Set(leftButton, left.Text, left.Click);
        Set(rightButton, right.Text, right.Click);
        Arrange(positionY);
        panel.Open();
    }

    void Hide()
    {
        if (!Node.ActiveInTree) return;
        SoundManager.Instance?.PlayButtonClickSound(false);
        panel.Close();
    }

    static void Set(Button button, string text, Action? click)
    {
        (button.Active, button.Clicked) = (click is not null, click);
        button.Name = button.Caption.Text = text;
    }

    /// <summary>The card is as high as its message; a single button takes the whole width.</summary>
    void Arrange(float positionY)
    {
        messageText.Type = new TextBlock(messageText.Text, Theme.Heading).Letters > longest ? Theme.Body.At(44).In(Theme.Ink) : Theme.Heading.At(60);
        bool buttons = leftButton.Active || rightButton.Active, both = leftButton.Active && rightButton.Active;
        float text = Math.Clamp(new TextBlock(messageText.Text, messageText.Type, width - 2 * margin).Size.Y + 10, 110, 900);
        float top = titleBG.Active ? 100 : margin;
        float height = top + text + margin + (buttons ? buttonsHeight + margin : 0), each = both ? 385 : 620;
        leftButton.Style = both ? Theme.Blue : Theme.Main;
        card.Centre(width, height, 0, positionY);
        titleBG.At(130, -68, width - 260, 124);
        messageText.At(margin, top, width - 2 * margin, text);
        leftButton.At(both ? 50 : (width - each) / 2, height - margin - buttonsHeight, each, buttonsHeight);
        rightButton.At(both ? 465 : (width - each) / 2, height - margin - buttonsHeight, each, buttonsHeight);
    }

    /// <summary>The card pops up while the screen below it darkens.</summary>
    void Enter(Panel all, float t)
    {
        all.Opacity = MathF.Min(1, t * 2.5f);
        card.Scale = new(0.7f + 0.3f * (1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2)));
    }
}
