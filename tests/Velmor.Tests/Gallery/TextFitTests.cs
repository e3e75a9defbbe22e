/*
 * Opens the gallery's panels one by one in a fresh TestApp and measures the labels on them.
 * MisfitsOn collects two kinds of trouble: a text too large for its own rectangle, found by
 * FaultOf, and a text whose letters run into those of a neighbour, found by Ink. Each panel with
 * misfits is opened again in plain English, and places that fail there too are left out. What
 * remains is gathered under its place in the scene and reported in one failure at the end.
 */
using System.Text.RegularExpressions;

namespace Velmor.Tests;

/// <summary>
/// Opens every panel of the gallery and looks for texts that do not fit. English is stretched here, as other languages are longer.
/// VELMOR_LANGUAGE=de in the environment looks at that language instead.
/// </summary>
public sealed partial class TextFitTests
{
    const string Stretched = "stretched";
    /// <summary>
    /// Longer is the share of its own letters that is appended to a word: "Attack" has 6, 6 * 0.35
    /// rounds to 2, and it becomes "Attackat".
    /// </summary>
    const float Longer = 0.35f, SmallestReadable = 8f;

    /// <summary>Shows texts of any length on purpose.</summary>
    const string TriesTexts = "Texts";

    /// <summary>
    /// An empty variable counts as unset.
    /// </summary>
    static string Language => Environment.GetEnvironmentVariable("VELMOR_LANGUAGE") is { Length: > 0 } chosen ? chosen : Stretched;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Texts_fit_on_every_panel(bool phone)
    {
        // Folders.Data is shared state. It points to the stretched texts just for the first look
        // at a panel and must be put back before the English one.
        string data = Folders.Data;
        using TextFolder? longer = Language == Stretched ? new TextFolder(data, Stretch) : null;
        // Keyed by place with its digits masked, so repeated rows, or one part used on several
        // panels, appear once under the first panel that showed them.
        var misfits = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string panel in Gallery.Names.Where(name => name != TriesTexts).ToArray())
        {
            if (longer != null) Folders.Data = longer.Path;
            // Stretched is no language of its own: it is asked for as English while the data
            // folder holds the longer texts.
            List<(string Place, string How)> found = MisfitsOn(panel, phone, Language == Stretched ? "en" : Language);
            Folders.Data = data;
            if (found.Count == 0) continue;
            // What does not fit in English either is a matter of the panel, not of the language.
            HashSet<string> inEnglish = [.. MisfitsOn(panel, phone, "en").Select(misfit => misfit.Place)];
            foreach ((string place, string how) in found.Where(misfit => !inEnglish.Contains(misfit.Place))) misfits.TryAdd(place, $"{panel}: {how}");
        }
        IEnumerable<string> report = misfits.Select(misfit => $"{misfit.Value}   ({misfit.Key})");
        Assert.True(misfits.Count == 0, $"{misfits.Count} texts do not fit:\n{string.Join('\n', report)}");
    }

    /// <summary>Texts as long as those of the wordiest languages, with placeholders and tags as they were.</summary>
    static string Stretch(string text) => Words().Replace(text, part => char.IsLetter(part.Value[0])
        ? part.Value + part.Value[..(int)MathF.Round(part.Length * Longer)].ToLowerInvariant() : part.Value);

    /// <summary>
    /// Returns each fault with its place. The app lives for one panel and one language, and is
    /// disposed of even if opening the panel throws.
    /// </summary>
    static List<(string Place, string How)> MisfitsOn(string panel, bool phone, string language)
    {
        var app = new TestApp(phone);
        try
        {
            Texts.Language = language;
            Gallery.Open(panel);
            app.Run(1);
            // Labels that are switched off, empty, hidden or without a real area cannot look
            // wrong, so they are not measured.
            Label[] labels =
            [
                .. from label in Scenes.FindAll<Label>()
                   where label is { Enabled: true, Text.Length: > 0 } && label.Object.ActiveInHierarchy && label.Rect is { Width: >= 1, Height: >= 1 }
                   select label,
            ];
            // Measured once per label, as the search for collisions below compares every label
            // with every other.
            Dictionary<Label, Ink> inks = labels.ToDictionary(label => label, InkOf);
            return
            [
                .. from label in labels
                   let fault = FaultOf(label)
                   where fault != null
                   select (PlaceOf(label), $"{fault}: {Beginning(label)}"),
                .. from one in labels
                   from other in labels
                   where AreNeighbours(one, other) && inks[one].Meets(inks[other])
                   select (PlaceOf(one), $"runs into \"{Beginning(other)}\": {Beginning(one)}"),
            ];
        }
        finally
        {
            try
            {
                app.Dispose();
            }
            catch (TestFailure)
            {
                // Logged errors are the matter of GalleryTests.
            }
        }
    }

    /// <summary>
    /// Gives the first fault that applies, or null when the text fits.
    /// </summary>
    static string? FaultOf(Label label)
    {
        const float Tolerance = 3;
        (float width, float height) = (label.Rect.Width, label.Rect.Height);
        // Labels whose range ends below 8 are small by design and are spared; others must not be
        // shrunk below it.
        if (label.AutoSize is { Largest: >= SmallestReadable } && label.Size < SmallestReadable) return $"only fits at size {label.Size:0.#}";
        // Automatic sizing stopped above its lower limit, so it found a size that fits. At the
        // limit the text may still spill over and is measured below.
        if (label.AutoSize is { } range && label.Size > range.Smallest + 0.05f) return null;
        // A line that does not wrap can only be too wide, a wrapped one is judged by height. With
        // a width of 100, a text of 103 passes and one of 104 does not.
        if (!label.Wrap && label.PreferredWidth > width + Tolerance) return $"{label.PreferredWidth:0} wide in {width:0}";
        return label.Wrap && label.PreferredHeight > height + Tolerance ? $"{label.PreferredHeight:0} high in {height:0}" : null;
    }

    /// <summary>Both belong to one thing, so neither is meant to cover the other.</summary>
    static bool AreNeighbours(Label one, Label other) =>
        one != other && one.Object.Parent is { } parent && (other.Object.Parent == parent || other.Object.Parent?.Parent == parent);

    /// <summary>
    /// The smallest box around all glyphs, taken to world coordinates so that labels with different
    /// parents can be compared.
    /// </summary>
    static Ink InkOf(Label label)
    {
        // Starts inside out, so the first glyph sets both corners. A label without glyphs keeps
        // this box and meets nothing.
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (LabelGlyph letter in label.Glyphs) (low, high) = (Vector2.Min(low, letter.A), Vector2.Max(high, letter.C));
        Vector3 a = label.Transform.TransformPoint(new(low, 0)), b = label.Transform.TransformPoint(new(high, 0));
        return new(a.X, a.Y, b.X, b.Y);
    }

    /// <summary>What the letters of a text cover.</summary>
    readonly record struct Ink(float Left, float Bottom, float Right, float Top)
    {
        /// <summary>
        /// Overlaps up to this depth are let pass: a box that starts at 10 does not meet one that
        /// ends at 11, as 11.5 is not below 11.
        /// </summary>
        const float Touch = 1.5f;

        public bool Meets(Ink other) =>
            Left + Touch < other.Right && other.Left + Touch < Right && Bottom + Touch < other.Top && other.Bottom + Touch < Top;
    }

    /// <summary>
    /// Turns "Row12/Name" into "Row#/Name". The English look is compared by this text, so it must
    /// not depend on the wording of a label.
    /// </summary>
    static string PlaceOf(Label label) => Numbers().Replace(PathOf(label.Object), "#");

    static string Beginning(Label label) => label.Text[..Math.Min(60, label.Text.Length)].ReplaceLineEndings(" ");

    static string PathOf(SceneObject at) => at.Parent is { } parent ? $"{PathOf(parent)}/{at.Name}" : at.Name;

    /// <summary>
    /// Tags, placeholders and written-out \n come before words, so their letters are consumed
    /// whole. Stretch lengthens a match only if it begins with a letter; single letters are not
    /// matched.
    /// </summary>
    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}|\\n|\p{L}{2,}")]
    private static partial Regex Words();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
