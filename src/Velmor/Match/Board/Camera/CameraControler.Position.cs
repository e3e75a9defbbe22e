namespace Cellwork;

/// <summary>Pans over the board and zooms.</summary>
public partial class CameraControler
{
    const float ZoomPerFrame = 0.02f, WheelNotch = 0.01f, PinchPixels = 1000;
    /// <summary>The pivot from which the whole board is seen, above the bar at the bottom.</summary>
    static readonly Vector2 middleOfTheBoard = new(-2.5f, 0.25f);

    /// <summary>Zoom that was asked for and not yet shown.</summary>
    public float verticalDistanceAccumulator;
    public float scrollSpeedMultipler = PlatformManager.IsMobile ? 5 : 16;
    /// <summary>So many pixels make a press a pan.</summary>
    public float mouseDragOffset = PlatformManager.IsMobile ? 10 : 4;
    /// <summary>Zooming in keeps the place under the pointer, zooming out comes back to the whole board.</summary>
    public bool zoomInToMouse = true, zoomOutToCenter = true;
    /// <summary>Units per second for each unit of distance.</summary>
    public float speed = 0.8f;

    Vector2 mouseDragStart;
    bool drag, mouseLastDownOnMap, mouseHitTestNoUI, allZoomTouchesReleased = true;
    int lastFingerUsedForDrag;

    /// <summary>The button that is held moves the board.</summary>
    public bool IsPanning => drag;

    void UpdatePosition()
    {
        Zoom();
        Stand();
        if (PlatformManager.IsMobile && FingersAreBusy()) return;
        if (!CameraMovementBlocked)
        {
            Pan();
            PanByKeys();
        }
        Vector3 p = swivel.Position;
        swivel.Position = new(Math.Clamp(p.X, posXMin, posXMax), p.Y, Math.Clamp(p.Z, posYMin, posYMax));
    }

    void Zoom()
    {
        float input = PlatformManager.IsMobile ? Pinch() : Input.Wheel * WheelNotch;
        if (CameraMovementBlocked)
        {
            verticalDistanceAccumulator = 0;
            return;
        }
        if (mouseHitTestNoUI) verticalDistanceAccumulator -= input * scrollSpeedMultipler;
        float most = ZoomPerFrame * FramesPassed, step = Math.Clamp(verticalDistanceAccumulator, -most, most);
        verticalDistanceAccumulator -= step;
        bool byPointer = step != 0;
        if (PlatformManager.IsStandalone) step += KeyZoom * most;
        if (step == 0) return;

        float before = zoom;
        bool keepsPlace = zoomInToMouse && byPointer && step < 0;
        Vector3? place = keepsPlace ? GroundAt(Input.Pointer) : null;
        zoom = Math.Clamp(zoom + step * (50 / (stickMaxZoom - stickMinZoom) + 1) * 0.5f, 0, 1);
        if (place is { } wanted)
        {
            Stand();
            if (GroundAt(Input.Pointer) is { } now) swivel.Position += wanted - now;
        }
        else if (zoomOutToCenter && zoom > before)
        {
            Vector3 p = swivel.Position, middle = new(middleOfTheBoard.X, p.Y, middleOfTheBoard.Y);
            swivel.Position = Vector3.Lerp(p, middle, (zoom - before) / (1 - before));
        }
    }

    /// <summary>Puts the camera at the distance and the tilt of its zoom.</summary>
    void Stand()
    {
        float share = Math.Clamp(zoom, 0, 1), distance = float.Lerp(stickMinZoom, stickMaxZoom, share);
        stick.LocalPosition = new(-distance, 0, 0);
        // Near the board what is far away blurs; from afar everything is sharp.
        (lens.FocusDistance, lens.FocusSize) = (distance, distance * (0.5f + share));
        if (!TiltIsFree) Turn(rotation.Y, TiltOfZoom);
    }

    /// <summary>The point of the board's plane under a pixel; none above the horizon.</summary>
    Vector3? GroundAt(Vector2 pixel)
    {
        Ray ray = lens.ScreenToRay(pixel);
        return ray.Direction.Y < -0.05f ? ray.At(-ray.Origin.Y / ray.Direction.Y) : null;
    }

    /// <summary>Keeps the ground under the pointer that was there when the press became a pan.</summary>
    void Pan()
    {
        if (!Input.Button(0) || !mouseLastDownOnMap || CameraDragMovementBlocked)
        {
            mouseDragStart = default;
            return;
        }
        if (mouseDragStart == default)
        {
            mouseDragStart = Input.Pointer;
            return;
        }
        if (!drag)
        {
            if (Vector2.Distance(Input.Pointer, mouseDragStart) <= mouseDragOffset) return;
            drag = true;
            GameController.Instance.endTurn.HideHint();
        }
        if (GroundAt(mouseDragStart) is { } from && GroundAt(Input.Pointer) is { } to) swivel.Position += from - to;
        mouseDragStart = Input.Pointer;
    }

    void PanByKeys()
    {
        Vector2 way = PlatformManager.IsStandalone ? KeyPan + EdgePan : default;
        if (way == default) return;
        float length = speed * -stick.LocalPosition.X * FramesPassed / 60;
        Vector3 ahead = Vector3.Transform(Vector3.UnitX, Angles.Euler(0, rotation.Y, 0)), right = new(ahead.Z, 0, -ahead.X);
        swivel.Position += (right * way.X + ahead * way.Y) * length;
    }

    /// <summary>A pinch neither pans nor ends in a pan.</summary>
    bool FingersAreBusy()
    {
        if (Input.Touches.Count > 1) return true;
        if (Input.Touches.Count == 0 || Input.Touches[0].Id == lastFingerUsedForDrag) return false;
        lastFingerUsedForDrag = Input.Touches[0].Id;
        mouseDragStart = default;
        return true;
    }

    float Pinch()
    {
        if (Input.Touches.Count < 2)
        {
            if (Input.Touches.Count == 0) allZoomTouchesReleased = true;
            return 0;
        }
        allZoomTouchesReleased = false;
        Touch a = Input.Touches[0], b = Input.Touches[1];
        return (Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta)) / PinchPixels;
    }
}
