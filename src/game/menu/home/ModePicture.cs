using Velmora.Game.Content;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Menu.Home;

/// <summary>The picture of a game mode: who meets whom, on the colours of both sides.</summary>
public static class ModePicture
{
    sealed record Meeting(Style Ours, Style Theirs, Sprite[] Left, Sprite[] Right);

    static readonly Dictionary<GameMode, Meeting> meetings = new()
    {
        [GameMode.SoloClassic] = Between(Palette.PreyRole, Palette.PredatorRole, [AnimalType.Zebra], [AnimalType.Lion]),
        [GameMode.TeamClassic] = Between(Palette.Ours, Palette.Theirs, [AnimalType.Giraffe, AnimalType.Gazelle], [AnimalType.Tiger, AnimalType.Hyena]),
        [GameMode.ZombieTag] = Between(
            Palette.SurvivorBar, Palette.ZombieBar,
            [AnimalType.Hippo, AnimalType.Elephant], [AnimalType.Warthog, AnimalType.Wildebeest], Palette.ZombieTint),
        [GameMode.TimedBattle] = Between(Theme.Blue, Theme.Main, [AnimalType.Cheetah], [AnimalType.Gazelle]),
        [GameMode.CustomGame] = Between(Theme.Violet, Theme.Violet, [AnimalType.Cheetah], [AnimalType.Wolf]),
    };

    static Meeting Between(Style ours, Style theirs, AnimalType[] left, AnimalType[] right, Color? tint = null) =>
        new(ours, theirs, [.. left.Select(a => Portrait.Of(a, "", ours))], [.. right.Select(a => Portrait.Of(a, "", theirs, tint: tint, looksLeft: true))]);

    public static Sprite Of(GameMode mode) => (paint, r) =>
    {
        var (ours, theirs, left, right) = meetings.GetValueOrDefault(mode) ?? meetings[GameMode.SoloClassic];
        float radius = r.Height * 0.24f, lean = r.Height * 0.18f, middle = r.Centre.X; // the border between the sides leans
        Color oursTop = ours.Top.Mix(Color.White, 0.15f), theirsTop = theirs.Top.Mix(Color.White, 0.15f);
        paint.Round(r, radius, theirsTop, theirs.Bottom);
        paint.Round(r with { Width = r.Width / 2 - lean }, radius, oursTop, ours.Bottom);
        paint.Fill([new(middle - lean - radius, r.Y), new(middle + lean, r.Y), new(middle - lean, r.Bottom), new(middle - lean - radius, r.Bottom)],
            oursTop, ours.Bottom);
        bool isLarge = r.Height > 150; // then there is room for a VS between the sides
        float inner = r.Height * (isLarge ? 0.3f : 0.1f), outer = r.Width / 2 - r.Height * 0.05f; // a side's heads, from the middle
        Cast(left, -1);
        Cast(right, 1);
        if (isLarge) paint.Text("VS", new(middle - 120, r.Y, 240, r.Height), Theme.Hero.At(r.Height * 0.42f));

        void Cast(Sprite[] heads, int side)
        {
            float size = MathF.Min(r.Height * 0.86f, (outer - inner) / (1 + 0.9f * (heads.Length - 1)));
            for (int i = heads.Length - 1; i >= 0; i--)
            {
                float x = middle + side * ((inner + outer) / 2 + (i - (heads.Length - 1) / 2f) * size * 0.9f);
                heads[i](paint, new(x - size / 2, r.Centre.Y - size / 2, size, size));
            }
        }
    };
}
