namespace Velmor.Content.Fonts;

static partial class HeadlineLetters
{
    /// <summary>Every letter with its own mark: letter, what it is made of, mark.</summary>
    const string Composed =
        "ÀA` ÁA´ ÂA^ ÃA~ ÄA¨ ĄA˛ ĆC´ ÇC¸ ÈE` ÉE´ ÊE^ ËE¨ ĘE˛ ĞG˘ ÌI` ÍI´ ÎI^ ÏI¨ İI˙ ŃN´ ÑN~ ÒO` ÓO´ ÔO^ ÕO~ ÖO¨ ŚS´ ŞS¸ ÙU` ÚU´ ÛU^ ÜU¨ ŸY¨ ŹZ´ ŻZ˙ ЁЕ¨ ЙИ˘";

    /// <summary>Drawn around the middle of the letter; marks below hang on its foot.</summary>
    static readonly Dictionary<char, string> marks = new()
    {
        ['`'] = "M4 -8 L-7 -25",
        ['´'] = "M-4 -8 L7 -25",
        ['^'] = "M-15 -8 L0 -22 L15 -8",
        ['~'] = "M-20 -11 C-14 -24 -7 -21 0 -16 C7 -11 14 -8 20 -21",
        ['¨'] = "M-13 -22 V-9 M13 -22 V-9",
        ['˙'] = "M0 -22 V-9",
        ['˘'] = "M-16 -24 C-13 -9 13 -9 16 -24",
        ['¸'] = "M0 97 V108 C14 108 14 122 -5 120",
        ['˛'] = "M0 98 C-12 107 -10 121 8 119",
    };

    /// <summary>Where the middle of a letter's head, or the foot that a hook hangs on, is not half its width.</summary>
    static float PlaceOf(char letter, char mark) => (letter, mark) switch
    {
        ('A', '˛') => 61,
        ('E', '˛') => 38,
        ('C', _) => 37,
        ('G', _) => 38,
        ('E' or 'Е', _) => 28,
        _ => All[letter].Width / 2,
    };

    static void AddComposed()
    {
        foreach (string composed in Composed.Split(' '))
        {
            (char letter, char mark) = (composed[1], composed[2]);
            (float width, string strokes) = All[letter];
            using SKPath drawn = SKPath.ParseSvgPathData(marks[mark]);
            drawn.Transform(SKMatrix.CreateTranslation(PlaceOf(letter, mark), 0));
            All[composed[0]] = (width, $"{strokes} {drawn.ToSvgPathData()}");
        }
    }
}
