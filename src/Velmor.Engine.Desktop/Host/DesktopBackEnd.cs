using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Velmor.Engine.Desktop;

/// <summary>Draws, plays and acts on the window for the engine's core.</summary>
sealed class DesktopBackEnd(GraphicsDevice device, GraphicsDeviceManager graphics, nint window, WindowOptions options) : IBackEnd
{
    readonly TextureStore textures = new(device);
    CanvasRenderer? canvases;
    BoardRenderer? board;
    readonly SoundOutput sound = new();
    /// <summary>As the screen was before the game changed it.</summary>
    readonly Microsoft.Xna.Framework.Graphics.DisplayMode desktop = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
    string? pictureWanted;
    bool cleaningWanted, boardWasShown;

    public bool IsVisible { get; set; } = true;
    /// <summary>The player is here, not in another window.</summary>
    public bool HasFocus { get; set; } = true;
    public bool ScreenMaySleep { get; private set; } = true;
    /// <summary>The most frames a second; 0 for as many as come.</summary>
    public int FrameRate { get; private set; }

    /// <summary>There is no graphics card: the processor does its work, slowly.</summary>
    public bool DrawsInSoftware
    {
        get
        {
            string name = GraphicsAdapter.DefaultAdapter.Description ?? "";
            return name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("softpipe", StringComparison.OrdinalIgnoreCase)
                || name.Contains("software", StringComparison.OrdinalIgnoreCase) || name.Contains("GDI Generic", StringComparison.OrdinalIgnoreCase);
        }
    }

    public void Draw(Picture picture)
    {
        if (!IsVisible) return;
        if (cleaningWanted) CleanUp(picture);
        DrawWindow(picture);
        if (pictureWanted == null) return;
        SaveLastPicture(pictureWanted);
        pictureWanted = null;
    }

    void DrawWindow(Picture picture)
    {
        var window = new System.Numerics.Vector2(device.PresentationParameters.BackBufferWidth, device.PresentationParameters.BackBufferHeight);
        textures.Continue();
        canvases ??= new(device, textures);
        board ??= new(device, textures, !DrawsInSoftware);
        device.SetRenderTarget(null);
        device.Clear(new Microsoft.Xna.Framework.Color(30, 20, 16));
        try
        {
            board.Draw(picture, options.Quality ?? Display.Quality, canvases.WantsBlur, HasFocus);
        }
        catch (Exception error)
        {
            Log.Exception(error);   // a card that cannot draw the board still shows the interface
            device.SetRenderTarget(null);
        }
        boardWasShown |= board.ShowsBoard;
        canvases.Blurred = board.Blurred;
        Camera? camera = picture.Cameras.Count > 0 ? picture.Cameras[0] : null;
        canvases.Draw(picture.Canvases, window, camera == null ? Matrix4x4.Identity : camera.View * camera.Projection);
    }

    /// <summary>Reading pictures has left a lot to clean up.</summary>
    public event Action? MuchWasRead { add => textures.MuchWasRead += value; remove => textures.MuchWasRead -= value; }

    /// <summary>Gives back what earlier frames have left behind, as soon as the next one comes.</summary>
    public void CleanUp() => cleaningWanted = true;

    void CleanUp(Picture picture)
    {
        cleaningWanted = false;
        if (board is { ShowsBoard: false })
        {
            Sdl.ReleaseShaderCompiler();   // a match would soon need it again
            if (DrawsInSoftware && boardWasShown) FreeSpentFrames(picture);
        }
        FreedMemory.Return();
    }

    /// <summary>
    /// Without a graphics card the driver works on several pictures at a time, and each place for one keeps what its last picture was made of:
    /// the board of a match that is over. While it is busy with a whole window, small pictures take all of these places.
    /// </summary>
    void FreeSpentFrames(Picture picture)
    {
        const int Places = 24;
        boardWasShown = false;
        DrawWindow(picture);
        using RenderTarget2D one = new(device, 1, 1), other = new(device, 1, 1);
        for (int i = 0; i < Places; i++)
        {
            device.SetRenderTarget(i % 2 == 0 ? one : other);
            device.Clear(Microsoft.Xna.Framework.Color.Black);
        }
    }

    public void Prepare(IReadOnlyList<Sprite> sprites) => textures.Prepare(sprites);

    public object StartSound(AudioClip clip, float loudness, bool loop) => sound.Start(clip, loudness, loop);
    public void SetLoudness(object voice, float loudness) => sound.SetLoudness(voice, loudness);
    public void StopSound(object voice) => sound.Stop(voice);

    public void ApplyDisplay(int width, int height, bool fullScreen)
    {
        if (options.KeepSize) return;
        if (!fullScreen) (width, height) = WindowRoom.Fit(window, width, height);
        // Chosen on a larger screen, a size would reach beyond the edges of this one.
        else if (!Display.Modes.Any(mode => (mode.Width, mode.Height) == (width, height))) (width, height) = (desktop.Width, desktop.Height);
        // A full screen in the desktop's own size needs no change of mode, so switching to other programs stays quick.
        graphics.HardwareModeSwitch = fullScreen && (width != desktop.Width || height != desktop.Height);
        graphics.PreferredBackBufferWidth = width;
        graphics.PreferredBackBufferHeight = height;
        graphics.IsFullScreen = fullScreen;
        graphics.ApplyChanges();
    }

    public void SetVSync(bool on)
    {
        graphics.SynchronizeWithVerticalRetrace = on;
        // The size is applied along with it, and the player may have pulled the window to another one.
        graphics.PreferredBackBufferWidth = device.PresentationParameters.BackBufferWidth;
        graphics.PreferredBackBufferHeight = device.PresentationParameters.BackBufferHeight;
        graphics.ApplyChanges();
    }

    public void SetFrameRate(int framesPerSecond) => FrameRate = Math.Max(0, framesPerSecond);

    public void SetHandPointer(bool on) => Mouse.SetCursor(on ? MouseCursor.Hand : MouseCursor.Arrow);

    public void LetScreenSleep(bool allowed) => ScreenMaySleep = allowed;

    /// <summary>The picture of this frame is not finished yet: it is saved as soon as it is.</summary>
    public void SavePicture(string file) => pictureWanted = file;

    public string GetClipboard() => Sdl.Clipboard;
    public void SetClipboard(string text) => Sdl.Clipboard = text;

    public bool SaveLastPicture(string file)
    {
        try
        {
            PictureFile.Save(device, file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"The picture {file} cannot be written: {error.Message}");
            return false;
        }
    }
}
