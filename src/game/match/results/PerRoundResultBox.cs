using Velmora.Game.Content.Icons;

namespace Velmora.Game.Match.Results;

/// <summary>A point that a side needs. Once it is won it shows in which role.</summary>
public sealed class PerRoundResultBox : Element
{
    const float growing = 0.15f;
    readonly Sprite preyIcon, predatorIcon;
    readonly Picture resultIcon = new("Result", null);

    public PerRoundResultBox(Style team)
    {
        (preyIcon, predatorIcon) = (Icon.Won(team, asPrey: true), Icon.Won(team, asPrey: false));
        Add(resultIcon.Fill());
    }

    public bool IsFilled => resultIcon.Sprite is not null;


    public void SetRoundResult(bool isPrey)
    {
        resultIcon.Sprite = isPrey ? preyIcon : predatorIcon;
        resultIcon.Scale = default;
        resultIcon.ScaleTo(1, growing, Ease.Back).Real();
    }

    protected override void Draw(Painter paint)
    {
        var middle = Area / 2;
        paint.Circle(middle, middle.X, Theme.Ink);
        paint.Circle(middle, middle.X - 6, Theme.Slot.Top, Theme.Slot.Bottom);
    }
}
