using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>Makes a picture fill its place without stretching it; what is too much is cut off by whoever holds it.</summary>
sealed class CoveringPicture : Component
{
    Image picture = null!;

    /// <summary>0: nothing of the place stays empty. 1: the whole picture is seen.</summary>
    public float Whole { get; set; }

    protected override void OnLateFrame()
    {
        Vector2 room = Object.Parent!.Rect.Size;
        if (picture.Sprite is not { PixelHeight: > 0 } sprite || room.X <= 0 || room.Y <= 0) return;
        float ratio = sprite.Size.X / sprite.Size.Y;
        float covering = MathF.Max(room.X, room.Y * ratio), fitting = MathF.Min(room.X, room.Y * ratio), width = covering + (fitting - covering) * Whole;
        Rect.SizeDelta = new(width, width / ratio);
    }

    public static Image Make(SceneObject parent)
    {
        Image picture = KitLook.Flat(parent, "Image", Color.White).Place(new(0.5f), new(100));
        picture.Object.Add<CoveringPicture>().picture = picture;
        return picture;
    }
}
