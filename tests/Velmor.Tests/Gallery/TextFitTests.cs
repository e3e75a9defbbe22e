using System.Text.RegularExpressions;

namespace Velmor.Tests;

/// <summary>
/// Opens every panel of the gallery and looks for texts that do not fit. English is stretched here, as other languages are longer.
/// VELMOR_LANGUAGE=de in the environment looks at that language instead.
/// </summary>
public sealed partial class TextFitTests
{
    const string Stretched = "stretched";
    const float Longer = 0.35f, SmallestReadable = 8f;

    /// <summary>Shows texts of any length on purpose.</summary>
    const string TriesTexts = "Texts";

    static string Language => Environment.GetEnvironmentVariable("VELMOR_LANGUAGE") is { Length: > 0 } chosen ? chosen : Stretched;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Texts_fit_on_every_panel(bool phone)
    {
        string data = Folders.Data;
        using TextFolder? longer = Language == Stretched ? new TextFolder(data, Stretch) : null;
        var misfits = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string panel in Gallery.Names.Where(name => name != TriesTexts).ToArray())
        {
            if (longer != null) Folders.Data = longer.Path;
            List<(string Place, string How)> found = MisfitsOn(panel, phone, Language == Stretched ? "en" : Language);
            Folders.Data = data;
            if (found.Count == 0) continue;
            // What does not fit in English either is a matter of the panel, not of the language.
            HashSet<string> inEnglish = [.. MisfitsOn(panel, phone, "en").Select(misfit => misfit.Place)];
            foreach ((string place, string how) in found.Where(misfit => !inEnglish.Contains(misfit.Place))) misfits.TryAdd(place, $"{panel}: {how}");
        }
        Assert.True(misfits.Count == 0, $"{misfits.Count} texts do not fit:\n" + string.Join('\n', misfits.Select(misfit => $"{misfit.Value}   ({misfit.Key})")));
    }

    /// <summary>Texts as long as those of the wordiest languages, with placeholders and tags as they were.</summary>
    static string Stretch(string text) => Words().Replace(text, part => char.IsLetter(part.Value[0])
        ? part.Value + part.Value[..(int)MathF.Round(part.Length * Longer)].ToLowerInvariant() : part.Value);

    static List<(string Place, string How)> MisfitsOn(string panel, bool phone, string language)
    {
        var app = new TestApp(phone);
        try
        {
            Texts.Language = language;
            Gallery.Open(panel);
            app.Run(1);
            return
            [
                .. from label in Scenes.FindAll<Label>()
                   where label is { Enabled: true, Text.Length: > 0 } && label.Object.ActiveInHierarchy && label.Rect is { Width: >= 1, Height: >= 1 }
                   let fault = FaultOf(label)
                   where fault != null
                   select (Numbers().Replace(PathOf(label.Object), "#"), $"{fault}: {label.Text[..Math.Min(60, label.Text.Length)].ReplaceLineEndings(" ")}"),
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

    static string? FaultOf(Label label)
    {
        const float Tolerance = 3;
        (float width, float height) = (label.Rect.Width, label.Rect.Height);
        if (label.AutoSize is { Largest: >= SmallestReadable } && label.Size < SmallestReadable) return $"only fits at size {label.Size:0.#}";
        if (label.AutoSize is { } range && label.Size > range.Smallest + 0.05f) return null;
        if (!label.Wrap && label.PreferredWidth > width + Tolerance) return $"{label.PreferredWidth:0} wide in {width:0}";
        return label.Wrap && label.PreferredHeight > height + Tolerance ? $"{label.PreferredHeight:0} high in {height:0}" : null;
    }

    static string PathOf(SceneObject at) => at.Parent is { } parent ? $"{PathOf(parent)}/{at.Name}" : at.Name;

    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}|\\n|\p{L}{2,}")]
    private static partial Regex Words();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
