using Velmora.Game.Content;
using Velmora.Game.Core.Furniture;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>Names the animal that stands above it. Pressing it leads to the choice of another one.</summary>
public sealed class AnimalSign : Button
{
    readonly Label skin = new("", Theme.Small) { Align = Align.Centre };

    public AnimalSign(CharacterType role, Action clicked) : base($"{role}", clicked, Theme.Card)
    {
        Caption.Type = Theme.Heading;
        Caption.At(24, 25, 432, 54);
        Add(skin.At(24, 77, 432, 34));
        Add(new Ribbon($"{role}".ToUpperInvariant(), role == CharacterType.Prey ? Palette.PreyRole : Palette.PredatorRole).Over(0.5f, 48));
    }

    public void Show(string animal, string skinName) => (Caption.Text, skin.Text) = (animal, $"{skinName} skin");
}
