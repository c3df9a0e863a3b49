using Velmora.Sim;

namespace Velmora.Game.Content.Icons;

public static partial class Icon
{
    /// <summary>The joystick's ground: its rim fills up the faster one moves, and the small ring shows where sneaking ends.</summary>
    public static Sprite StickGround(CharacterType role, MovementType movement)
    {
        var color = Of(role);
        double reach = movement switch { MovementType.Sprint => 1, MovementType.Walk => 0.62, _ => 0.35 };
        return Sign(pen =>
        {
            pen.Disc(0, 0, 1, Theme.Ink.Fade(0.3f));
            if (reach < 1) pen.Arc(0, 0, 0.965, 0.045, 0, 1, Theme.Paper.Fade(0.75f));
            else pen.Arc(0, 0, 0.945, 0.1, 0, 1, Theme.Gold);
            pen.Disc(0, 0, reach * 0.9, color.Top.Fade(0.16f));
            pen.Arc(0, 0, 0.35, 0.025, 0, 1, Theme.Paper.Fade(0.4f));
        });
    }

    /// <summary>What the thumb holds.</summary>
    public static Sprite StickHandle(CharacterType role) => Sign(pen =>
    {
        pen.Disc(0, 0, 0.91, Color.White, Theme.PaperShade); // nothing dark below it, or it turns grey when it fades
        pen.Arc(0, 0, 0.95, 0.1, 0, 1, Theme.Ink);
        Paw(pen.Part(0, 0.02, 0.48), Of(role).Bottom);
    });

    static Style Of(CharacterType role) => role == CharacterType.Prey ? Palette.PreyRole : Palette.PredatorRole;
}
