/*
 * Gathers the templates that build the hub's pieces and the pictures that go with them. Each
 * template property starts with a default built from a Make method, and each can be set anew. A
 * piece asks its PerDisplayModeTemplate for the current display mode through For and gets either
 * the template for that size or the generic one.
 */
using PentrixNet.Foundation;

namespace PentrixNet.UserInterface;

/// <summary>The templates and pictures of the hub.</summary>
public sealed class CommunityHubSkin
{
    /// <param name="generic">for modes without one of their own</param>
    public sealed record PerDisplayModeTemplate(Template<SceneObject>? generic, Template<SceneObject>? small = null,
        Template<SceneObject>? regular = null, Template<SceneObject>? big = null)
    {
        /// <summary>
        /// A mode without a template of its own gives null from the switch and falls through to
        /// generic. For tabBar only small is given, so Small gets the ForFingers bar while Regular
        /// and Big get the Thin one. The result is null only when generic is missing too.
        /// </summary>
        public Template<SceneObject>? For(Preferences.DisplayMode mode) => mode switch
        {
            Preferences.DisplayMode.Big => big,
            Preferences.DisplayMode.Regular => regular,
            Preferences.DisplayMode.Small => small,
            _ => null,
        } ?? generic;
    }

    public sealed record TabIcons(Sprite? spriteOff, Sprite? spriteOn);

    public PerDisplayModeTemplate expandCollapseButton { get; set; } = new(new(ExpandCollapseButton.Make));
    public Sprite? collapseButtonInHorizontalTabBarIcon { get; set; } = KitLook.Picture("ArrowUp");
    public Sprite? collapseButtonInVerticalTabBarIcon { get; set; } = KitLook.Picture("ArrowRight");
    public PerDisplayModeTemplate tabBar { get; set; } = new(
        new(parent => TabBar.Make(parent, TabBar.Thin)),
        small: new(parent => TabBar.Make(parent, TabBar.ForFingers)));
    /// <summary>
    /// Uses the same Thin and ForFingers measures as tabBar; change both together so that the tabs
    /// keep fitting their bar.
    /// </summary>
    public PerDisplayModeTemplate tab { get; set; } = new(
        new(parent => Tab.Make(parent, TabBar.Thin)),
        small: new(parent => Tab.Make(parent, TabBar.ForFingers)));
    public PerDisplayModeTemplate loginBannerContent { get; set; } = new(new(LoginBannerContentController.Make));
    public PerDisplayModeTemplate userAccountContent { get; set; } = new(
        new(parent => UserAccountContentController.Make(parent, 1)),
        small: new(parent => UserAccountContentController.Make(parent, 1.18f)));
    public TabIcons userAccountContentIcons { get; set; } = new(KitLook.Picture("PersonOff"), KitLook.Picture("PersonOn"));
    public PerDisplayModeTemplate playersListsContent { get; set; } = new(new(PlayersListsContentController.Make));
    public TabIcons playersListsContentIcons { get; set; } = new(KitLook.Picture("PeopleOff"), KitLook.Picture("PeopleOn"));
}
