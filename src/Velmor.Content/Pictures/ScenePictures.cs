/*
 * Renders the painted scenes as JPEG files and packs them into bundles, with one job for each
 * group of pictures. Jobs only lists the work; nothing is painted until a job's function is called
 * with its folder. That function makes one bitmap after the other, encodes it and hands the names
 * and bytes to Bundle.Write. A soft or small second bundle is written by the same function, so
 * both bundles come from a single rendering and stay alike.
 */
using Velmor.Content.Models;
using Velmor.Content.Packing;
using Velmor.Content.Pictures.Scenes;

namespace Velmor.Content.Pictures;

/// <summary>The painted pictures: cards and backgrounds. The phone presentation shows the same ones, smaller and under other names.</summary>
static class ScenePictures
{
    /// <summary>
    /// Loading and menu screens share one row of board views: 3 + 8 take the views 0 to 10. Raising
    /// either number needs as many new entries in the views of Backgrounds.
    /// </summary>
    const int CardWidth = 640, CardHeight = 420, Quality = 90, LoadingScreens = 3, MenuScreens = 8;

    /// <summary>Whatever changes there has the pictures made anew.</summary>
    static readonly string[] sources = ["Pictures/Scenes", "Pictures/Diorama", "Pictures/ScenePictures.cs", "Models"];

    sealed record Background(string Name, Func<SKBitmap> Paint)
    {
        /// <summary>A second name under which the phone presentation asks for the same picture.</summary>
        public string? PhoneName { get; init; }
    }

    public static IEnumerable<ContentJob> Jobs =>
    [
        Backgrounds("graphic_backgrounds", [.. FactionLook.All.Select(OfFaction), .. Enumerable.Range(0, LoadingScreens).Select(OfLoadingScreen)]),
        Backgrounds("graphic_backgrounds_menu", [.. Enumerable.Range(0, MenuScreens).Select(OfMenu)], soft: "graphic_backgrounds_menu_soft"),
        Cards("graphic_encounters", "encounter", EncounterScenes.All),
        EncounterStrips,
        Cards("graphic_factory", "factory", FactoryScenes.All),
        Cards("graphic_objectives", "objective", ObjectiveScenes.All, small: "graphic_objectivesmobileingame"),
    ];

    /// <summary>
    /// Dovida, for example, gives Background_Mat_Faction_Dovida and, in lower case, dovida_loading.
    /// </summary>
    static Background OfFaction(FactionLook look) => new($"Background_Mat_Faction_{look.Faction}", () => Scenes.Backgrounds.Faction(look.Faction))
    {
        PhoneName = $"{look.Faction}_loading".ToLowerInvariant(),
    };

    /// <summary>
    /// Names count from 1 and views from 0, so Background_LoadingScreen_01 shows view 0.
    /// </summary>
    static Background OfLoadingScreen(int i) => new($"Background_LoadingScreen_{i + 1:00}", () => Scenes.Backgrounds.Board(i));

    /// <summary>
    /// Names count from 0 here, and the views go on after the loading screens: Background_Menu_00
    /// shows view 3.
    /// </summary>
    static Background OfMenu(int i) => new($"Background_Menu_{i:00}", () => Scenes.Backgrounds.Board(LoadingScreens + i));

    /// <summary>What an encounter's card shows of its scene: as wide as the card and low.</summary>
    static ContentJob EncounterStrips =>
        new("Pictures", "graphic_encounters_mobile", sources, folder =>
        Bundle.Write(folder, "graphic_encounters_mobile", EncounterScenes.All.Select((scene, i) =>
        {
            using SKBitmap picture = Strip(i + 1);
            // The number has no leading zero, unlike the card's: encounter_1_mobile belongs to
            // encounter_01.
            return ($"encounter_{i + 1}_mobile.jpg", Encode(picture));
        })));

    /// <summary>
    /// Counts from 1 like the cards; 0 or a number past the last scene throws.
    /// </summary>
    public static SKBitmap Strip(int encounter) => EncounterScenes.All[encounter - 1].Photograph(1000, 300, encounter, viewAngle: 17, tilt: 0.5f);

    /// <param name="soft">a second bundle with the same pictures to lay pages on</param>
    static ContentJob Backgrounds(string bundle, Background[] backgrounds, string? soft = null) => new("Pictures", bundle, sources, folder =>
    {
        List<(string, byte[])> files = [], softFiles = [];
        foreach (Background background in backgrounds)
        {
            using SKBitmap picture = background.Paint();
            // Encoded once; both names below share the same bytes.
            byte[] file = Encode(picture);
            files.Add((background.Name + ".jpg", file));
            if (background.PhoneName is { } other) files.Add((other + ".jpg", file));
            if (soft != null) softFiles.Add((background.Name + ".jpg", Encode(Soften(picture))));
        }
        // Written only after the last picture is done, so a failure while painting leaves both
        // bundles untouched.
        Bundle.Write(folder, bundle, files);
        if (soft != null) Bundle.Write(folder, soft, softFiles);
    });

    /// <param name="small">a second bundle with the same pictures at half the size</param>
    static ContentJob Cards(string bundle, string name, Scene[] scenes, string? small = null) => new("Pictures", bundle, sources, folder =>
    {
        List<(string, byte[])> files = [], smallFiles = [];
        for (int i = 1; i <= scenes.Length; i++)
        {
            using SKBitmap picture = scenes[i - 1].Photograph(CardWidth, CardHeight, i);
            files.Add(($"{name}_{i:00}.jpg", Encode(picture)));
            // Without a small bundle the round ends here; the picture is still disposed.
            if (small == null) continue;
            using SKBitmap half = picture.Resize(new SKImageInfo(CardWidth / 2, CardHeight / 2),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            smallFiles.Add(($"{name}_{i:00}.jpg", Encode(half)));
        }
        Bundle.Write(folder, bundle, files);
        if (small != null) Bundle.Write(folder, small, smallFiles);
    });

    /// <summary>Small, blurred and a little darker: nothing in it draws the eye.</summary>
    static SKBitmap Soften(SKBitmap picture)
    {
        // The picture shrinks from 1920 by 1080 to a fifth, so a blur of 5 reaches as far as 25
        // would at full size.
        const float darkness = 0.88f;
        using SKBitmap small = picture.Resize(new SKImageInfo(384, 216), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var soft = new SKBitmap(small.Info);
        using var canvas = new SKCanvas(soft);
        // Clamp repeats the edge pixels, else the border would fade out. The matrix multiplies
        // red, green and blue by 0.88 and keeps alpha: 200 becomes 176.
        using var blur = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateBlur(5, 5, SKShaderTileMode.Clamp),
            ColorFilter = SKColorFilter.CreateColorMatrix([darkness, 0, 0, 0, 0, 0, darkness, 0, 0, 0, 0, 0, darkness, 0, 0, 0, 0, 0, 1, 0]),
        };
        canvas.DrawBitmap(small, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), blur);
        return soft;
    }

    /// <summary>
    /// ToArray copies the bytes out before the native data is disposed, so the result outlives the
    /// bitmap.
    /// </summary>
    public static byte[] Encode(SKBitmap picture)
    {
        using SKData data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return data.ToArray();
    }
}
