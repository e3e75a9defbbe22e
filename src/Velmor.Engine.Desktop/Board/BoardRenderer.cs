using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Draws what the cameras see. A finished picture is shown again for as long as nothing in it has changed;
/// meanwhile smoke goes on a few times a second, and with a graphics card water and trees move too.
/// </summary>
sealed class BoardRenderer(GraphicsDevice device, TextureStore textures, bool hasCard)
{
    const double AmbientStep = 1 / 40.0, SmokeStep = 0.1;

    readonly ScreenQuad screen = new(device);
    readonly BoardScene scene = new(device);
    readonly List<CameraPicture> pictures = [];
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly Effect copy = Shaders.Copy(device);
    BoardTools? tools;
    FinePicture? fine;
    ShadowMaps? shadows;
    BoardComposite? composite;
    Texture2D? woodGrain;
    double ambientAt, smokeAt;
    float ambientTime = 2.2f;
    long frame;

    public bool ShowsBoard { get; private set; }

    /// <summary>The blurred picture, for panels that let the board shine through.</summary>
    public Texture2D? Blurred => ShowsBoard ? composite?.ForPanels : null;

    /// <summary>Draws into the window.</summary>
    /// <param name="qualityLevel">0 to 5</param>
    /// <param name="blurIsWanted">some panel shows the blurred board</param>
    /// <param name="isWatched">otherwise water, trees and smoke rest: for them a graphics card draws the whole board each time</param>
    public void Draw(Picture picture, int qualityLevel, bool blurIsWanted, bool isWatched)
    {
        double now = watch.Elapsed.TotalSeconds;
        scene.Update(picture, now);
        bool showedBoard = ShowsBoard;
        ShowsBoard = !scene.IsEmpty && picture.Cameras.Count > 0;
        if (!ShowsBoard)
        {
            if (showedBoard) ForgetPictures();
            return;
        }
        tools ??= new(device, textures, screen);
        shadows ??= new(device, screen);
        composite ??= new(device, screen);
        woodGrain ??= WoodGrain.Make(device);

        BoardQuality quality = BoardQuality.Of(qualityLevel);
        bool ambient = hasCard && isWatched && now - ambientAt >= AmbientStep;
        if (ambient) (ambientAt, ambientTime) = (now, (float)(now % 3600));
        bool smoke = isWatched && now - smokeAt >= SmokeStep;
        if (smoke) smokeAt = now;
        // Without a graphics card the board is drawn finely only once the view rests.
        bool refines = !hasCard && !quality.IsSmooth;
        bool shadowsAreNew = refines
            ? shadows.Update(scene, BoardQuality.Fine, fine is not { ViewRests: false })
            : shadows.Update(scene, quality, viewRests: true);
        var light = new SceneLight { WoodGrain = woodGrain, Time = ambientTime };
        shadows.Describe(ref light);

        frame++;
        foreach (Camera camera in picture.Cameras)
        {
            CameraPicture board = PictureOf(camera);
            board.SeenIn = frame;
            bool isMain = camera == picture.Cameras[0];
            board.Fine = refines && isMain ? fine ??= new(device, tools, screen) : null;
            if (board.Update(scene, picture.Particles, light, quality, shadowsAreNew, ambient, smoke) && isMain) composite.Forget();
        }
        ForgetOldCameras();
        Show(picture.Cameras, quality, blurIsWanted);
    }

    CameraPicture PictureOf(Camera camera)
    {
        foreach (CameraPicture known in pictures)
            if (known.Camera == camera) return known;
        var picture = new CameraPicture(device, tools!) { Camera = camera };
        pictures.Add(picture);
        return picture;
    }

    /// <summary>They are large, and the menu needs none of them.</summary>
    void ForgetPictures()
    {
        frame++;
        ForgetOldCameras();
        fine?.Dispose();
        shadows?.Dispose();
    }

    void ForgetOldCameras()
    {
        for (int i = pictures.Count - 1; i >= 0; i--)
        {
            if (pictures[i].SeenIn == frame) continue;
            pictures[i].Dispose();
            pictures.RemoveAt(i);
        }
    }

    void Show(List<Camera> cameras, BoardQuality quality, bool blurIsWanted)
    {
        CameraPicture main = PictureOf(cameras[0]);
        if (main.Newest != null && (quality.Effects || blurIsWanted)) composite!.Update(main, quality.Effects, blurIsWanted);
        device.SetRenderTarget(null);
        Viewport whole = device.Viewport;
        foreach (Camera camera in cameras)
        {
            CameraPicture picture = PictureOf(camera);
            if (picture.Newest == null) continue;
            Area area = camera.InPixels;
            device.Viewport = new((int)area.X, (int)(whole.Height - area.Top), Math.Max(1, (int)area.Width), Math.Max(1, (int)area.Height));
            copy.Parameters["Picture"].SetValue(picture == main && quality.Effects ? composite!.Finished : picture.Newest.Picture);
            screen.Draw(copy);
        }
        device.Viewport = whole;
    }
}
