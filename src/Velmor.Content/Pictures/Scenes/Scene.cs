using Velmor.Content.Models;
using Velmor.Content.Pictures.Diorama;
using Velmor.Engine;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>A small scene on a set: who is there, what they do, and from where one looks.</summary>
/// <param name="Turn">the camera's way round the scene</param>
/// <param name="Distance">how far away it stands; without it, as near as all that is played fits into the picture</param>
/// <param name="Tall">what is higher than this may reach out of the picture, and so may all that belongs to the set</param>
sealed record Scene(Action<MeshBuilder, MeshBuilder> Set, Light Light, Action<MeshBuilder> Play, float Turn = 0.12f,
    float? Distance = null, float Height = 0.72f, float Aim = 0.36f, float Tall = 0.64f)
{
    const float UsualDistance = 2.65f;

    public Scene(Action<MeshBuilder> set, Light light, Action<MeshBuilder> play, float turn = 0.12f,
        float? distance = null, float height = 0.72f, float aim = 0.36f, float tall = 0.64f)
        : this((land, _) => set(land), light, play, turn, distance, height, aim, tall) { }

    /// <param name="viewAngle">from top to bottom</param>
    /// <param name="tilt">how much of the camera's usual look down is left</param>
    public SKBitmap Photograph(int width, int height, int seed, int samples = 4, float viewAngle = 31, float tilt = 1)
    {
        MeshBuilder land = new(seed), water = new(seed), actors = new(seed + 1);
        Set(land, water);
        Play(actors);
        Mesh played = actors.Build();
        Stage stage = new Stage(Light).Add(land.Build()).Add(water.Build(), water: true).Add(played);
        float away = Distance ?? UsualDistance;
        var target = new Vector3(0, Aim, 0);
        Vector3 back = new(MathF.Sin(Turn) * away, (Height - Aim) * tilt, MathF.Cos(Turn) * away);
        if (Distance == null) (target, back) = Near(played, Vector3.Normalize(back), MathF.Tan(viewAngle * MathF.PI / 360), width / (float)height);
        return stage.Photograph(width, height, target + back, target, viewAngle, 0.0065f * back.Length(), samples);
    }

    /// <summary>Steps as near as possible, and aside until there is as much room on the left as on the right.</summary>
    (Vector3 Target, Vector3 Back) Near(Mesh played, Vector3 back, float half, float wide)
    {
        const float marginAside = 0.91f, marginAbove = 0.87f;
        Vector3 right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, back)), up = Vector3.Cross(back, right);
        float left = -99, east = -99, low = -99, high = -99;   // how far away the camera has to be for each side
        foreach (MeshVertex vertex in played.Vertices)
        {
            Vector3 point = vertex.Position;
            if (point.Y > Tall || point.Y < -0.1f) continue;
            float nearer = Vector3.Dot(point, back);
            float aside = Vector3.Dot(point, right) / (half * wide * marginAside);
            float above = Vector3.Dot(point, up) / (half * marginAbove);
            (left, east) = (MathF.Max(left, nearer - aside), MathF.Max(east, nearer + aside));
            (low, high) = (MathF.Max(low, nearer - above), MathF.Max(high, nearer + above));
        }
        float away = MathF.Max((left + east) / 2, (low + high) / 2), room = away - (low + high) / 2;   // what is left above is more than what is left below
        return (right * ((east - left) / 2 * half * wide * marginAside) + up * (((high - low) / 2 + room * 0.55f) * half * marginAbove), back * away);
    }
}
