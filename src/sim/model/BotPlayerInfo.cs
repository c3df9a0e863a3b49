namespace Velmora.Sim;

/// <summary>A seat that a bot takes.</summary>
public struct BotPlayerInfo
{
    public int PlayerIndex;
    public Team Team;
    public AnimalType SelectedPrey;
    public AnimalType SelectedPredator;
    public BotDifficulty Difficulty;

    public static BotPlayerInfo FromRuntimePlayer(RuntimePlayer player) => new()
    {
        PlayerIndex = player.LocalPlayerIndex, Team = player.Team, Difficulty = player.Difficulty,
        SelectedPrey = player.SelectedPrey, SelectedPredator = player.SelectedPredator,
    };

    public void Serialize(BitStream stream)
    {
        stream.Serialize(ref PlayerIndex);
        stream.Serialize(ref Team);
        stream.Serialize(ref SelectedPrey);
        stream.Serialize(ref SelectedPredator);
        stream.Serialize(ref Difficulty);
    }
}
