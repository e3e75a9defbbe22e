namespace Velmor.UI;

/// <summary>A small walnut sign with controls that stands over a hex, always as large as the interface.</summary>
public abstract class HexSign : Component
{
    /// <summary>From the middle of the hex to the foot of the sign.</summary>
    const float Foot = 34;
    /// <summary>Fingers need more room than a pointer.</summary>
    const float PhoneScale = 1.35f;
    /// <summary>Seen from afar it shrinks to this, so that it leaves the next hex free.</summary>
    const float Smallest = 0.65f;
    /// <summary>Phones: the own numbers and the buttons beside them lie in front of the board there.</summary>
    const float TopBar = 52;
    const float HexWidth = 1.732f * HexPlaces.Radius;

    /// <summary>All that are seen.</summary>
    static readonly List<HexSign> shown = [];
    static long arrangedIn = -1;

    static HexSign() => App.Resetting += () =>
    {
        shown.Clear();
        arrangedIn = -1;
    };

    /// <summary>What the plate covers of the picture, in units of the interface.</summary>
    internal Area Covered { get; set; }
    /// <summary>Of the plate, right above its hex.</summary>
    Vector2 middle;

    /// <summary>None while the sign is not in use.</summary>
    public GameHexPresenter? AttachedHex { get; private set; }

    /// <summary>The plate that can be seen.</summary>
    protected SceneObject Plate { get; private set; } = null!;

    protected static T Make<T>(SceneObject parent, string name, Vector2 size) where T : HexSign, new()
    {
        SceneObject sheet = Skin.WorldCanvas(name, CanvasOrder.BoardLabels + 2, parent, coversBoard: true);
        SceneObject holder = Skin.Group(sheet, "Sized").Place(new(0.5f), new(10, 10));
        holder.Add<SignOverPiece>().height = 0;
        var sign = sheet.Add<T>();
        sign.Plate = Skin.Panel(holder, "Plate");
        sign.Plate.Rect.Pivot = new(0.5f, 0);
        sign.Resize(size);
        return sign;
    }

    protected void Resize(Vector2 size) => Plate.Place(new(0.5f), size, new(0, Foot));

    protected override void OnEnabled() => shown.Add(this);
    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnLateFrame()
    {
        if (arrangedIn == Clock.FrameCount || Camera.Main is not { } camera) return;
        arrangedIn = Clock.FrameCount;   // the first one does it for all
        foreach (HexSign sign in shown) sign.Measure(camera);
        SignSpread.MakeRoom(shown);
        foreach (HexSign sign in shown) sign.Plate.Rect.AnchoredPosition = sign.Covered.Center - sign.middle + new Vector2(0, Foot);
    }

    /// <summary>As large as the interface, but no wider than the hex.</summary>
    void Measure(Camera camera)
    {
        float full = PlatformManager.IsMobile ? PhoneScale : 1;
        float room = HexWidth / SignScale.InterfaceUnit(camera, SignScale.DepthOf(camera, Transform.Position)) / Plate.Rect.SizeDelta.X;
        float scale = Math.Clamp(room, Smallest * full, full);
        Plate.Transform.LocalScale = new(scale);
        Vector3 pixel = camera.WorldToScreen(Transform.Position);
        Vector2 size = Plate.Rect.SizeDelta * scale;
        middle = new Vector2(pixel.X, pixel.Y) * SignScale.UnitsPerPixel + new Vector2(0, Foot + size.Y / 2);
        float foot = middle.Y - size.Y / 2;
        // It comes down out of the bar, but not off its hex.
        if (PlatformManager.IsMobile) foot = Math.Min(foot, Math.Max(SignScale.ReferenceHeight - TopBar - size.Y, foot - Foot - size.Y / 2));
        Covered = new(middle.X - size.X / 2, foot, size.X, size.Y);
    }

    public void AttachToHex(GameHexPresenter hex)
    {
        AttachedHex = hex;
        Vector2 place = hex.GetWorldPosition();
        Transform.Position = new(place.X, 0, place.Y);
        Object.SetActive(true);
    }

    public virtual void Clear()
    {
        AttachedHex = null;
        Object.SetActive(false);
    }

    /// <summary>Lights the border of its hex.</summary>
    public void EnableMarker(bool enabled, float seconds = 0) => AttachedHex?.SetFocus(enabled, HexMarkers.MarkerType.Move, seconds);
}
