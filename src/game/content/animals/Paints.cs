namespace Velmora.Game.Content.Animals;

/// <summary>A skin's colours, mixed and ready.</summary>
sealed class Paints(Skin skin, Species species)
{
    public readonly Pattern Pattern = skin.Pattern ?? species.Pattern;
    public readonly Color Coat = Color.Hex(skin.Coat), Belly = Color.Hex(skin.Belly), Dark = Color.Hex(skin.Dark), Mark = Color.Hex(skin.Mark),
        Muzzle = Color.Hex(skin.Muzzle), Mane = Color.Hex(skin.Mane), Foot = Color.Hex(skin.Foot), Ear = Color.Hex(skin.Ear),
        Nose = Color.Hex(skin.Nose), Horn = Color.Hex(skin.Horn), Iris = Color.Hex(skin.Iris);

    /// <summary>A mane in the colour of a shining pattern shines with it.</summary>
    public readonly bool ManeShines = skin.Glow > 0 && skin.Mane == skin.Mark;
}
