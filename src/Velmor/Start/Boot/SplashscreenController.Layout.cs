public sealed partial class SplashscreenController
{
    public static readonly Template<SplashscreenController> Template = new(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Splashscreen", CanvasOrder.Top));
        var splash = canvas.Add<SplashscreenController>();

        // The menu is loaded below and must not shine through.
        Skin.Picture(canvas, "Night").Color = Palette.Night;
        // The controller fades this picture but not the one named Night, which therefore still
        // covers the screen while this one is transparent.
        Image background = Skin.Picture(canvas, "Background");
        background.Color = Palette.Night;
        splash.background = background;

        splash.companiesLogo = Skin.Picture(canvas, "StudioLogo", "StudioLogo").Place(new(0.5f), new(150, 150));

        Label title = Skin.Title(canvas, "Title").Place(new(0.5f), new(700, 120));
        (title.Text, title.Size, title.Glow) = (Device.ProgramName, 84, 0.5f);
        splash.labelLogo = title;

        splash.loader = Skin.Picture(canvas, "Loader", "Mech").Place(new(0.5f), new(44, 44)).Object;

        // All four start inactive, and the controller wakes them by step: background and studio
        // logo first, then the title, then the loader. Until the first step begins only the Night
        // picture shows.
        background.Object.SetActive(false);
        splash.companiesLogo.Object.SetActive(false);
        title.Object.SetActive(false);
        splash.loader.SetActive(false);
        return splash;
    });
}
