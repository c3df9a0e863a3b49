namespace Velmora.Engine;

/// <summary>
/// Letters that the typefaces lack but can compose from a letter and a mark of theirs: with them, every Latin letter of Europe can be drawn.
/// </summary>
static class Accents
{
    public enum Place { Above, Below, AtFoot, Behind, Across }

    /// <summary>How a letter is made. Without a mark it looks like the other one.</summary>
    public readonly record struct Recipe(char Letter, char Mark, Place Place);

    /// <summary>Each mark with the letters it makes: the accented one, then the plain one.</summary>
    static readonly (Place Place, char Mark, string Letters)[] table =
    [
        (Place.Above, '´', "ĆCćcĹLĺlŃNńnŔRŕrŚSśsŹZźzẂWẃw"), (Place.Above, '`', "ẀWẁwỲYỳy"), (Place.Above, '¨', "ẄWẅw"), (Place.Above, '˝', "ŐOőoŰUűu"),
        (Place.Above, 'ˆ', "ĈCĉcĜGĝgĤHĥhĴJĵjŜSŝsŴWŵwŶYŷy"), (Place.Above, 'ˇ', "ČCčcĎDĚEěeŇNňnŘRřrŤT"), (Place.Above, '˘', "ĂAăaĔEĕeĞGğgĬIĭıŎOŏoŬUŭu"),
        (Place.Above, '¯', "ĀAāaĒEēeĪIīıŌOōoŪUūu"), (Place.Above, '˙', "ĊCċcĖEėeĠGġgİIŻZżz"), (Place.Above, '˚', "ŮUůu"), (Place.Above, '˜', "ĨIĩıŨUũu"), (Place.Above, '‘', "ģg"),
        (Place.Below, '¸', "ŞSşs"), (Place.Below, ',', "ĢGĶKķkĻLļlŅNņnŖRŗrŢTţtȘSșsȚTțt"), (Place.AtFoot, '˛', "ĄAąaĘEęeĮIįiŲUųu"), (Place.AtFoot, ',', "ŊNŋn"),
        (Place.Behind, '’', "ďdĽLľlťt"), (Place.Behind, '·', "ĿLŀl"), (Place.Behind, 'J', "ĲI"), (Place.Behind, 'j', "ĳi"), (Place.Behind, 'n', "ŉ’"), (Place.Across, '-', "đdĦHħhŦTŧt"),
    ];

    /// <summary>Strokes in parts of the letter's box: from where to where, and how high.</summary>
    static readonly Dictionary<char, (float From, float To, float Top)> strokes =
        new()
        {
            ['d'] = (0.38f, 1.16f, 0.16f), ['H'] = (-0.08f, 1.08f, 0.2f), ['h'] = (-0.16f, 0.62f, 0.16f),
            ['T'] = (0.14f, 0.86f, 0.5f), ['t'] = (-0.02f, 1.02f, 0.58f),
        };

    static readonly Dictionary<int, Recipe> known = new(
        from row in table from pair in row.Letters.Chunk(2) select KeyValuePair.Create((int)pair[0], new Recipe(pair[1], row.Mark, row.Place)))
    { ['Đ'] = new('Ð', default, default), ['ẞ'] = new('ß', default, default), ['ĸ'] = new('k', default, default) }; // they look the same

    public static bool Of(int code, out Recipe recipe) => known.TryGetValue(code, out recipe);

    /// <param name="advance">Where the next letter would stand.</param>
    public static Typeface.Drawing Join(Recipe recipe, Typeface.Drawing letter, Typeface.Drawing mark, float advance, int pixels)
    {
        if (recipe is { Letter: 'j', Place: Place.Above }) letter = WithoutDot(letter);
        if (recipe.Place == Place.Across) return Strike(letter, strokes[recipe.Letter], pixels);
        float gap = pixels * 0.04f, middle = letter.X + (letter.Width - mark.Width) / 2f;
        return recipe.Place switch
        {
            Place.Above => With(letter, mark, middle, letter.Y - mark.Height - gap),
            Place.Below => With(letter, mark, middle, MathF.Max(letter.Y + letter.Height, 0) + (recipe.Mark == ',' ? gap : -gap / 2)),
            Place.AtFoot => With(letter, mark, letter.X + letter.Width - mark.Width * (recipe.Mark == ',' ? 1 : 0.55f), -gap / 2),
            _ => With(letter, mark, advance + mark.X, mark.Y),
        };
    }

    static Typeface.Drawing Strike(Typeface.Drawing letter, (float From, float To, float Top) stroke, int pixels)
    {
        int width = Math.Max(2, (int)MathF.Round(letter.Width * (stroke.To - stroke.From))), height = Math.Max(1, (int)MathF.Round(pixels * 0.08f));
        var cover = new byte[width * height];
        Array.Fill(cover, (byte)255);
        return With(letter, new(0, 0, width, height, cover), letter.X + letter.Width * stroke.From, letter.Y + letter.Height * stroke.Top);
    }

    /// <summary>What is left below the first empty row.</summary>
    static Typeface.Drawing WithoutDot(Typeface.Drawing letter)
    {
        int row = 0;
        while (!IsEmpty(row)) if (++row == letter.Height) return letter; // too small to have a gap
        while (IsEmpty(row)) row++;
        return letter with { Y = letter.Y + row, Height = letter.Height - row, Coverage = letter.Coverage[(row * letter.Width)..] };

        bool IsEmpty(int y) => !letter.Coverage.AsSpan(y * letter.Width, letter.Width).ContainsAnyExcept((byte)0);
    }

    static Typeface.Drawing With(Typeface.Drawing letter, Typeface.Drawing mark, float left, float top)
    {
        int x0 = (int)MathF.Floor(MathF.Min(letter.X, left)), y0 = (int)MathF.Floor(MathF.Min(letter.Y, top));
        int w = (int)MathF.Ceiling(MathF.Max(letter.X + letter.Width, left + mark.Width)) - x0;
        int h = (int)MathF.Ceiling(MathF.Max(letter.Y + letter.Height, top + mark.Height)) - y0;
        var cover = new byte[w * h];
        Put(letter, letter.X - x0, (int)(letter.Y - y0));
        Put(mark, (int)(left - x0), (int)(top - y0));
        return new(x0, y0 + (letter.Y - MathF.Floor(letter.Y)), w, h, cover);

        void Put(Typeface.Drawing part, int x, int y)
        {
            for (int row = 0; row < part.Height; row++)
                for (int i = 0; i < part.Width; i++)
                    if (y + row < h && x + i < w) cover[(y + row) * w + x + i] = Math.Max(cover[(y + row) * w + x + i], part.Coverage[row * part.Width + i]);
        }
    }
}
