namespace Velmora.Game.Core;

/// <summary>Chance for everything outside the simulation.</summary>
public static class RandomExtensions
{
    /// <summary>Every order is equally likely.</summary>
    public static void Shuffle<T>(this Random generator, T[] array)
    {
        for (int n = array.Length; n > 1;)
        {
            int k = generator.Next(n--);
            (array[n], array[k]) = (array[k], array[n]);
        }
    }
}
