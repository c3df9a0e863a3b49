namespace Velmora.Engine;

/// <summary>Letters of central and eastern Europe and of Turkey, which the typefaces lack but can compose from a letter and a mark of theirs.</summary>
static class Accents
{
    /// <summary>Each mark with the letters it makes: the accented one, then the plain one.</summary>
    static readonly (char Mark, string Letters)[] table =
    [
        ('´', "ĆCćcĹLĺlŃNńnŔRŕrŚSśsŹZźz"), ('ˇ', "ČCčcĎDďdĚEěeĽLľlŇNňnŘRřrŤTťtĞGğgĂAăa"), ('¯', "ĀAāaĒEēeĪIīıŌOōoŪUūu"), ('˚', "ŮUůu"),
        ('¨', "ŐOőoŰUűu"), ('˙', "ĊCċcĖEėeĠGġgİIŻZżz"), ('¸', "ĄAąaĘEęeĮIįiŲUųuĢGģgĶKķkĻLļlŅNņnŖRŗrŞSşsŢTţtȘSșsȚTțt"),
    ];

    static readonly Dictionary<int, (char Letter, char Mark)> known = (from row in table
                                                                       from i in Enumerable.Range(0, row.Letters.Length / 2)
                                                                       select (Code: (int)row.Letters[i * 2], Made: (row.Letters[i * 2 + 1], row.Mark))).ToDictionary(r => r.Code, r => r.Made);

    public static bool Of(int code, out (char Letter, char Mark) made) => known.TryGetValue(code, out made);

    /// <summary>The letter with its mark above or, for a hook, below it.</summary>
    public static Typeface.Drawing Join(Typeface.Drawing letter, Typeface.Drawing mark, int pixels)
    {
        bool below = mark.Y + mark.Height > pixels * 0.05f;
        float left = letter.X + (letter.Width - mark.Width) / 2f, top = below ? mark.Y : letter.Y - mark.Height - pixels * 0.04f;
        int x0 = (int)MathF.Min(letter.X, left), y0 = (int)MathF.Floor(MathF.Min(letter.Y, top));
        int w = (int)MathF.Ceiling(MathF.Max(letter.X + letter.Width, left + mark.Width)) - x0, h = (int)MathF.Ceiling(MathF.Max(letter.Y + letter.Height, top + mark.Height)) - y0;
        var cover = new byte[w * h];
        Put(letter, letter.X - x0, (int)(letter.Y - y0));
        Put(mark, (int)left - x0, (int)(top - y0));
        return new(x0, y0 + (letter.Y - MathF.Floor(letter.Y)), w, h, cover);

        void Put(Typeface.Drawing part, int x, int y)
        {
            for (int row = 0; row < part.Height; row++)
                for (int i = 0; i < part.Width; i++)
                    if (y + row < h && x + i < w) cover[(y + row) * w + x + i] = Math.Max(cover[(y + row) * w + x + i], part.Coverage[row * part.Width + i]);
        }
    }
}
