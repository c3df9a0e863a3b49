using Velmora.Game.Content.Icons;
using Velmora.Sim;

namespace Velmora.Game.Content.Furniture;

/// <summary>A team's won rounds out of those it needs, each with the role it was won in. A new one pops in.</summary>
public sealed class RoundMarks : Element
{
    readonly Style team;
    readonly Stack row;

    /// <param name="size">Of each mark.</param>
    public RoundMarks(string name, Style team, float size = 52, float gap = 8) : base(name)
    {
        this.team = team;
        (Mark, row) = (size, new("Marks", row: true, gap: gap) { Stretch = false });
        Add(row.Fill());
    }

    float Mark { get; }

    /// <summary>Shows so many empty marks.</summary>
    public void Begin(int target)
    {
        foreach (var old in row.Children.ToArray()) old.Destroy();
        for (int i = 0; i < target; i++) row.Add(new Picture($"Round {i + 1}", Icon.Open).Sized(Mark, Mark));
    }

    /// <summary>The team won a round, playing this role.</summary>
    public void Win(CharacterType role)
    {
        if (row.Children.OfType<Picture>().FirstOrDefault(p => p.Sprite == Icon.Open) is not { } mark) return;
        mark.Sprite = Icon.Won(team, role == CharacterType.Prey);
        if (App is null) return;
        mark.Scale = new(0.2f);
        mark.ScaleTo(1, 0.35f, Ease.Back);
    }
}
