namespace Velmora.Game.Core.Furniture;

/// <summary>Marks what tells the player something. As long as it shows, news that can wait do wait.</summary>
public sealed class Spotlight : Component
{
    public static bool IsTaken => App.Current.Find<Spotlight>() is not null;
}
