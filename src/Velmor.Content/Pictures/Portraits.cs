using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using Velmor.Content.Packing;
using Velmor.Content.Pictures.Diorama;

namespace Velmor.Content.Pictures;

/// <summary>The pieces of all factions as cut-out photographs, named like their models; their feet stand at the lower edge. And the leaders' faces.</summary>
static class Portraits
{
    const int Width = 288, Height = 360, FaceSize = 280;
    const float Distance = 6, CameraRise = 1.5f;

    // How high the middle of the picture lies, how much is seen from top to bottom, and how far the piece is turned.
    static readonly (string Kind, Action<MeshBuilder, FactionLook> Build, float Middle, float View, float Turn)[] kinds =
        [("Character", Characters.Build, 0.47f, 1.32f, 0.35f), ("Mech", Mechs.Build, 0.5f, 1.32f, 0.45f), ("Worker", Workers.Build, 0.25f, 0.72f, 0.35f)];

    public static ContentJob Job => new("Pictures", "portraits", ["Pictures/Diorama", "Pictures/Portraits.cs", "Models"], folder =>
        Bundle.Write(folder, "portraits",
        [
            .. kinds.SelectMany(_ => FactionLook.All,
                (kind, look) => ($"{kind.Kind}{look.Faction}.png", Photograph(m => kind.Build(m, look),
                    Width, Height, kind.Middle, kind.View, kind.Turn, CameraRise))),
            .. FactionLook.All.Select(look => ($"Face{look.Faction}.png", Photograph(m => Characters.Build(m, look),
                FaceSize, FaceSize, 0.485f, 0.31f, 0.25f, rise: 0.1f))),
        ]));

    static byte[] Photograph(Action<MeshBuilder> build, int width, int height, float middle, float view, float turn, float rise)
    {
        // The sun stands behind the photographer, else the hats shade the faces.
        Light light = Light.Afternoon with { Towards = new(-0.62f, 0.50f, 0.62f), Haze = 0, Ground = new(0.42f, 0.32f, 0.24f) };
        float away = MathF.Sqrt(Distance * Distance + rise * rise);
        using SKBitmap picture = new Stage(light).Add(build, default, turn)
            .Photograph(width, height, new(0, middle + rise, Distance), new(0, middle, 0),
                MathF.Atan(view / 2 / away) * 360 / MathF.PI, blur: 0, samples: 6, cutOut: true);
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
