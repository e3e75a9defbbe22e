using Velmor.Content.Models;
using Velmor.Content.Pictures.Diorama;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>A small scene on a set: who is there, what they do, and from where one looks.</summary>
/// <param name="Turn">the camera's way round the scene</param>
/// <param name="Distance">how far away it stands</param>
sealed record Scene(Action<MeshBuilder, MeshBuilder> Set, Light Light, Action<MeshBuilder> Play, float Turn = 0.12f, float Distance = 2.65f, float Height = 0.72f, float Aim = 0.36f)
{
    public Scene(Action<MeshBuilder> set, Light light, Action<MeshBuilder> play, float turn = 0.12f, float distance = 2.65f, float height = 0.72f, float aim = 0.36f)
        : this((land, _) => set(land), light, play, turn, distance, height, aim) { }

    /// <param name="viewAngle">from top to bottom</param>
    /// <param name="lower">how far below the usual point the camera aims</param>
    public SKBitmap Photograph(int width, int height, int seed, int samples = 4, float viewAngle = 31, float lower = 0)
    {
        MeshBuilder land = new(seed), water = new(seed), actors = new(seed + 1);
        Set(land, water);
        Play(actors);
        Stage stage = new Stage(Light).Add(land.Build()).Add(water.Build(), water: true).Add(actors.Build());
        var eye = new Vector3(MathF.Sin(Turn) * Distance, Height, MathF.Cos(Turn) * Distance);
        return stage.Photograph(width, height, eye, new(0, Aim - lower, 0), viewAngle, 0.018f, samples);
    }
}
