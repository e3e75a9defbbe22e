/*
 * Builds a titled page with a notice in its middle, binds the back button to the given action and
 * returns the page hidden, so the caller must show it.
 */
namespace Velmor.UI;

/// <summary>A page whose content is still being made.</summary>
static class PageToCome
{
    public static SceneObject Make(SceneObject canvas, string name, string titleTerm, Action leave)
    {
        Page page = Skin.Page(canvas, name, titleTerm);
        page.BackButton.Click.Bind(leave);
        SceneObject plate = Skin.DarkPlate(page.Sheet, "Notice").Place(new(0.5f), new(420, 90));
        Skin.Message(plate, "Text", "MainMenu/PageToCome", 15).Fill(24, 12, 24, 12);
        page.Object.SetActive(false);
        return page.Object;
    }
}
