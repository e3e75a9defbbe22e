namespace Velmor.UI;

/// <summary>All cards that were met in matches.</summary>
static class AlbumPage
{
    public static SceneObject Make(SceneObject canvas, Action leave) => PageToCome.Make(canvas, "Album", "MainMenu/Album", leave);
}
