using Velmor.Content.Packing;

namespace Velmor.Content.Fonts;

/// <summary>The text faces come from packages, with their licence; the headline face is the game's own.</summary>
public static class FontSet
{
    public static IEnumerable<ContentJob> Jobs =>
    [
        new("Fonts", "Text", ["Fonts/FontSet.cs", "Velmor.Content.csproj"], folder =>
        {
            foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "PackageFonts")).Order(StringComparer.Ordinal))
                folder.Write("Fonts/" + Path.GetFileName(file), File.ReadAllBytes(file));
        }),
        new("Fonts", "Headline", ["Fonts"], folder => folder.Write("Fonts/Headline.ttf", HeadlineFont.Build())),
    ];
}
