using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Match.Results;

/// <summary>One side of a finished match: who it is and what it has won.</summary>
public sealed class RoundResultBox : Plate
{
    const float head = 74, growing = 0.25f;
    readonly Label playerName = new("", Theme.OnButton.At(48)) { Align = Align.Centre, Rich = false };
    readonly Ribbon winnerTag = new Ribbon("WINNER", Theme.Main).Over(0.5f, 60).With(tag => tag.Position = new(0, 18, 0));

    public RoundResultBox(string name, Style team) : base(name, Theme.Card with { Radius = 44, Depth = 12 })
    {
        Rounds = new(team);
        Add(new Plate("Head", team with { Radius = 30, Depth = 0, Rim = 0 }) { playerName.Fill(20, 2, 20, 2) }.At(16, 16, 462, head));
        Add(Rounds.Centre(0, 0, 0, 0).With(r => (r.AnchorMin, r.AnchorMax, r.Position) = (new(0.5f, 1), new(0.5f, 1), new(0, -head - 78, 0))));
        Add(winnerTag.With(tag => tag.Active = false));
    }

    public RoundResultArray Rounds { get; }

    public void SetName(string name) => playerName.Text = name;
    public void SetRoundsPossible(int rounds) => Rounds.SetRoundsPossible(rounds);

    public void DisplayWinnerTag()
    {
        winnerTag.Active = true;
        winnerTag.Scale = default;
        winnerTag.ScaleTo(1, growing, Ease.Back).Real();
    }
}
