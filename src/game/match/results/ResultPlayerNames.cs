using Velmora.Game.Match.Views.Characters;
using Velmora.Sim;

namespace Velmora.Game.Match.Results;

/// <summary>Who played on each side, below the rounds they won.</summary>
public sealed class ResultPlayerNames : Element
{
    const float side = 514, inset = 22, width = 450, height = 40;
    readonly Label[] team1NameTexts, team2NameTexts;

    /// <param name="players">On each side. Two have a line each, more stand in pairs.</param>
    public ResultPlayerNames(int players) : base($"Names of {players}")
    {
        (team1NameTexts, team2NameTexts) = (Side(0), Side(side));

        Label[] Side(float left) => [.. Enumerable.Range(0, players).Select(i =>
        {
            var name = new Label("", Theme.Small) { Align = Align.Centre, Rich = false };
            bool alone = players == 2 || i == players - 1 && i % 2 == 0;
            Add(alone ? name.At(left + inset, (players == 2 ? i : i / 2) * height, width, height) : name.At(left + inset + i % 2 * width / 2, i / 2 * height, width / 2, height));
            return name;
        })];
    }

    public void SetIndividualTeamMemberNames(QuantumPlayer[] localPlayers, QuantumPlayer[] opponentPlayers, Team localPlayerTeam)
    {
        Write(team1NameTexts, localPlayers);
        Write(team2NameTexts, opponentPlayers);

        static void Write(Label[] texts, QuantumPlayer[] players) { foreach (var (text, player) in texts.Zip(players)) text.Text = player.playerName; }
    }
}
