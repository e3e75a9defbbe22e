/*
 * Shows one setting as a sign with a value and a smaller title under it, all measured from the one
 * size given to Make. Make lays out the row once; the Init methods fill it, make it visible and
 * choose the color of the value, so the same entry can be filled again.
 */
namespace Velmor.Multiplayer;

/// <summary>One thing that holds for a game: a sign, the value, and under it what it is.</summary>
public sealed class SettingEntry : Component
{
    static readonly Color unavailable = Color.Hex("#EB5757") with { A = 0.7f };

    Image icon = null!;
    Label title = null!, value = null!;

    /// <param name="size">of the value; sign and title follow it</param>
    public static SettingEntry Make(SceneObject parent, string name, float size = 12.5f)
    {
        SceneObject row = Skin.Group(parent, name);
        var entry = row.Add<SettingEntry>();
        float sign = size * 1.3f;
        entry.icon = Skin.Picture(row, "Icon").Place(new Vector2(0, 0.5f), new(sign), new(sign / 2, 1));
        entry.icon.TakesPointerHits = false;
        entry.value = Line(row, "Value", size, sign, size / 2);
        entry.value.Font = "BodyBold";
        entry.title = Line(row, "Title", size * 0.8f, sign, -size / 2 - 1.5f);
        entry.title.Color = Palette.Faded;
        return entry;
    }

    /// <summary>
    /// Spans the row from 5 beyond the sign to 1 before the right edge, and shrinks long text down
    /// to 7 instead of wrapping it. "middle" counts from the row's middle: size 12.5 at 6.25 gives
    /// a box from -2 to 14.5.
    /// </summary>
    static Label Line(SceneObject row, string name, float size, float left, float middle)
    {
        Label line = Skin.Text(row, name, size: size);
        (line.Wrap, line.Rich, line.AutoSize) = (false, false, (7, size));
        RectTransform rect = line.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
        (rect.OffsetMin, rect.OffsetMax) = (new(left + 5, middle - size / 2 - 2), new(-1, middle + size / 2 + 2));
        return line;
    }

    public void Init(Sprite? sprite, string title, string value, Color? color = null)
    {
        icon.Sprite = sprite;
        this.title.Text = title;
        this.value.Text = value;
        // Set on each call, so a color left by an earlier use does not stay.
        this.value.Color = color ?? Palette.Light;
        Object.SetActive(true);
    }

    /// <summary>The reason why a room cannot be joined.</summary>
    public void InitUnavailable(Sprite? sprite, string title, string value)
    {
        Init(sprite, title, value);
        // Has to follow Init, which sets the color itself.
        SetUnavailableColor();
    }

    public void SetUnavailableColor() => value.Color = unavailable;

    public void InitYourTurnEntry(Sprite? sprite, string title, string value) => Init(sprite, title, value, Palette.Brass);
}
