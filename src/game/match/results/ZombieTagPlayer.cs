using Velmora.Game.Match.Views.Characters;
using Velmora.Sim;

namespace Velmora.Game.Match.Results;

/// <summary>A line of the Zombie Tag standings.</summary>
public sealed class ZombieTagPlayer
{
    public bool isLocalPlayer, isZombie;
    public string name = "";
    /// <summary>Names may be shared, slots are not.</summary>
    public int playerRef;
    public int previousRoundScore, score, bonusScore, rank;
    public int Total => score + bonusScore;
    /// <summary>Where many share a place, the third may be the last, and have nothing.</summary>
    public bool IsCelebrated => rank is > 0 and < 4 && Total > 0;
    public ScoreType latestScoreType;
    public AnimalType animalType;
    public string skin = "";

    public static ZombieTagPlayer ConvertFromQuantumPlayer(QuantumPlayer view)
    {
        var player = ConvertFromQuantumPlayerWithoutScore(view);
        (player.score, player.bonusScore, player.latestScoreType) = (view.zombieTagScore, view.zombieTagBonusScore, view.latestScoreType);
        return player;
    }

    public static ZombieTagPlayer ConvertFromQuantumPlayerWithoutScore(QuantumPlayer view) => new()
    {
        playerRef = view.playerRef, isLocalPlayer = view.isLocalPlayer, isZombie = view.isZombie, name = view.playerName,
        animalType = view.animalType, skin = view.isZombie ? view.preZombieSkin : view.selectedAnimalSkin,
    };
}
