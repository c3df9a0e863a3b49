using Velmora.Game.Content;
using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>One animal, or one of its skins, to choose. Locked ones are grey but can be looked at.</summary>
public sealed class AnimalSelectButton : Button
{
    readonly Picture head = new("Head", null), padlock = new("Locked", Icon.Padlock);
    readonly Sprite free, locked;

    public AnimalSelectButton(AnimalType animal, string skin, string name, Action clicked) : base(name, clicked, Theme.Card)
    {
        (free, locked) = (Portrait.Of(animal, skin), Portrait.Of(animal, skin, Theme.Grey, tint: Palette.LockedTint));
        Caption.Type = Theme.Text.At(37);
        Caption.At(10, 170, 218, 48);
        Add(head.At(38, 8, 162, 162));
        Add(padlock.At(164, 106, 64, 64));
        Unlocked = true;
    }

    public bool Unlocked
    {
        get => !padlock.Active;
        set => (padlock.Active, head.Sprite, Style) = (!value, value ? free : locked, value ? Theme.Card : Theme.Locked);
    }
}
