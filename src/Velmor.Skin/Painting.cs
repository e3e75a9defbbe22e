namespace Velmor;

/// <summary>Where a painting is dark, so that texts can be read on it.</summary>
public enum PaintingShade { None, Left, LeftHalf, Foot }

/// <summary>A picture that fills its rectangle: what is too much is cut off, nothing is stretched. Made by <see cref="Skin.Painting"/>.</summary>
public sealed class Painting : Component
{
    Vector2 focus = new(0.5f);
    float zoom = 1;

    public Image Picture { get; internal set; } = null!;
    internal RectTransform View = null!;

    /// <summary>Without one there is only the dark ground.</summary>
    public Sprite? Sprite
    {
        get => Picture.Sprite;
        set
        {
            (Picture.Sprite, Picture.Color) = (value, value == null ? Palette.Night : Color.White);
            Fit();
        }
    }

    /// <summary>What must stay in view, in shares of the picture from its upper left corner; larger than the room by this factor.</summary>
    public void Show(Vector2 point, float closeness = 1)
    {
        (focus, zoom) = (point, closeness);
        Fit();
    }

    protected override void OnRectChanged() => Fit();

    void Fit()
    {
        Vector2 room = View.Size;
        if (room.X <= 0 || room.Y <= 0) return;
        float ratio = Sprite is { PixelHeight: > 0 } sprite ? sprite.Size.X / sprite.Size.Y : room.X / room.Y;
        Vector2 size = new Vector2(Math.Max(room.X, room.Y * ratio), Math.Max(room.Y, room.X / ratio)) * zoom;
        Vector2 spare = (size - room) / 2;
        Picture.Place(new(0.5f), size, Vector2.Clamp(new Vector2(0.5f - focus.X, focus.Y - 0.5f) * size, -spare, spare));
    }
}
