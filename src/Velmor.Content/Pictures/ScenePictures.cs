using Velmor.Content.Models;
using Velmor.Content.Packing;
using Velmor.Content.Pictures.Scenes;

namespace Velmor.Content.Pictures;

/// <summary>The painted pictures: cards and backgrounds. The phone presentation shows the same ones, smaller and under other names.</summary>
static class ScenePictures
{
    const int CardWidth = 640, CardHeight = 420, Quality = 90;

    public static IEnumerable<ContentJob> Jobs =>
    [
        Wide("graphic_backgrounds",
            [.. FactionLook.All.Select(look => ($"Background_Mat_Faction_{look.Faction}", (Func<SKBitmap>)(() => Backgrounds.Faction(look.Faction)))),
            .. Enumerable.Range(0, 3)
            .Select(i =>
                ($"Background_LoadingScreen_{i + 1:00}", (Func<SKBitmap>)(() => Backgrounds.Board(i))))], name => name.StartsWith("Background_Mat_Faction_")
                ? name["Background_Mat_Faction_".Length..].ToLowerInvariant() + "_loading"
                : null),
        Wide("graphic_backgrounds_menu", [.. Enumerable.Range(0, 8)
            .Select(i => ($"Background_Menu_{i:00}", (Func<SKBitmap>)(() => Backgrounds.Board(i + 3))))], _ => null, soft: "graphic_backgrounds_menu_soft"),
        Cards("graphic_encounters", [], EncounterScenes.All.Length, i => $"encounter_{i:00}", i => EncounterScenes.All[i - 1]),
        EncounterStrips,
        Cards("graphic_factory", [], FactoryScenes.All.Length, i => $"factory_{i:00}", i => FactoryScenes.All[i - 1]),
        Cards("graphic_objectives", [("graphic_objectivesmobileingame", i => $"objective_{i:00}")],
            ObjectiveScenes.All.Length, i => $"objective_{i:00}", i => ObjectiveScenes.All[i - 1]),
    ];

    /// <summary>What an encounter's card shows of its scene: as wide as the card and low.</summary>
    static ContentJob EncounterStrips =>
        new("Pictures", "graphic_encounters_mobile", ["Pictures/Scenes", "Pictures/Diorama", "Pictures/ScenePictures.cs", "Models"], folder =>
        Bundle.Write(folder, "graphic_encounters_mobile", EncounterScenes.All.Select((scene, i) =>
        {
            using SKBitmap picture = Strip(i + 1);
            return ($"encounter_{i + 1}_mobile.jpg", Encode(picture));
        })));

    public static SKBitmap Strip(int encounter) => EncounterScenes.All[encounter - 1].Photograph(1000, 300, encounter, viewAngle: 17, tilt: 0.5f);

    /// <param name="alias">a second name under which the phone presentation asks for the same picture</param>
    /// <param name="soft">a second bundle with the same pictures to lay pages on</param>
    static ContentJob Wide(string bundle, (string Name, Func<SKBitmap> Paint)[] pictures, Func<string, string?> alias, string? soft = null) =>
        new("Pictures", bundle, ["Pictures/Scenes", "Pictures/Diorama", "Pictures/ScenePictures.cs", "Models"], folder =>
        {
            List<(string, byte[])> files = [], softFiles = [];
            foreach ((string name, Func<SKBitmap> paint) in pictures)
            {
                using SKBitmap picture = paint();
                byte[] file = Encode(picture);
                files.Add((name + ".jpg", file));
                if (alias(name) is { } other) files.Add((other + ".jpg", file));
                if (soft != null) softFiles.Add((name + ".jpg", Encode(Soften(picture))));
            }
            Bundle.Write(folder, bundle, files);
            if (soft != null) Bundle.Write(folder, soft, softFiles);
        });

    static ContentJob Cards(string bundle, (string Bundle, Func<int, string> Name)[] copies, int count, Func<int, string> name, Func<int, Scene> scene) =>
        new("Pictures", bundle, ["Pictures/Scenes", "Pictures/Diorama", "Pictures/ScenePictures.cs", "Models"], folder =>
        {
            var pictures = new byte[count][];
            var small = new byte[count][];
            for (int i = 0; i < count; i++)
            {
                using SKBitmap picture = scene(i + 1).Photograph(CardWidth, CardHeight, i + 1);
                pictures[i] = Encode(picture);
                if (copies.Length == 0) continue;
                using SKBitmap half = picture.Resize(new SKImageInfo(CardWidth / 2, CardHeight / 2),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                small[i] = Encode(half);
            }
            Bundle.Write(folder, bundle, pictures.Select((picture, i) => (name(i + 1) + ".jpg", picture)));
            foreach ((string copy, Func<int, string> copyName) in copies)
                Bundle.Write(folder, copy, small.Select((picture, i) => (copyName(i + 1) + ".jpg", picture)));
        });

    /// <summary>Small, blurred and a little darker: nothing in it draws the eye.</summary>
    static SKBitmap Soften(SKBitmap picture)
    {
        const float darkness = 0.88f;
        using SKBitmap small = picture.Resize(new SKImageInfo(384, 216), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var soft = new SKBitmap(small.Info);
        using var canvas = new SKCanvas(soft);
        using var blur = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateBlur(5, 5, SKShaderTileMode.Clamp),
            ColorFilter = SKColorFilter.CreateColorMatrix([darkness, 0, 0, 0, 0, 0, darkness, 0, 0, 0, 0, 0, darkness, 0, 0, 0, 0, 0, 1, 0]),
        };
        canvas.DrawBitmap(small, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), blur);
        return soft;
    }

    public static byte[] Encode(SKBitmap picture)
    {
        using SKData data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return data.ToArray();
    }
}
