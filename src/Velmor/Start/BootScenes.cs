using Reworked.Options;
using Velmor.CloudDiagnostics;

namespace Velmor;

/// <summary>The first scene: is all of the data here?</summary>
static class AndroidLoaderScene
{
    public static readonly Action<Scene>[] Steps = [_ => ObbDownloader.Template.Make()];
}

/// <summary>The splash, behind which the program signs in and loads the menu.</summary>
static class BootScene
{
    public static readonly Action<Scene>[] Steps =
    [
        _ =>
        {
            new SceneObject("GameServiceController", ui: false).Add<GameServiceController>();
            SplashscreenController splash = SplashscreenController.Template.Make();
            var boot = new SceneObject("BootController", ui: false).Add<BootController>();
            boot.splashscreenController = splash;
            boot.Object.Add<SettingsLoader>();
            var diagnostics = new SceneObject("CloudDiagnostics", ui: false);
            diagnostics.Add<CloudDiagnosticsManager>();
            diagnostics.Add<CloudDiagnosticsDefaultDataProvider>();
        },
    ];
}
