namespace Velmor;

/// <summary>The keys of a match. Phones have none.</summary>
static class KeyboardScene
{
    public static void Build(Scene scene)
    {
        if (PlatformManager.IsMobile) return;
        var keyboard = new SceneObject("Keyboard", ui: false);
        keyboard.Add<KeyboardShortcuts>();
        keyboard.Add<CanvasHider>().RegisterCanvas(scene.First<GameController>().ui!);
        keyboard.Add<KeyHints>();
    }
}
