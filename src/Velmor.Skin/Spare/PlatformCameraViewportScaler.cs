/// <summary>Keeps a camera's picture inside the safe area.</summary>
public sealed class PlatformCameraViewportScaler : Component
{
    public bool isEnable = true;

    protected override void OnCreated()
    {
        if (!isEnable || Object.Get<Camera>() is not { } camera) return;
        Area safe = PlatformManager.SafetyAreaPixels;
        // The viewport is given in shares of the screen: a safe area starting at pixel 100 of 2000
        // gives 0.05.
        camera.Viewport = new(safe.X / Display.Width, safe.Y / Display.Height, safe.Width / Display.Width, safe.Height / Display.Height);
    }
}
