/*
 * Builds the menu's objects in code, fills the private fields of the other half of GameMenu and
 * ties each button to its handler there. The template makes the menu, the save window and the two
 * dialogs on one canvas; AddButton is called separately with the finished menu and makes the
 * button that opens it.
 */
namespace Velmor.UI;

public sealed partial class GameMenu
{
    /// <summary>The menu, hidden, and the windows that it opens. What it says about saves stands above all of them.</summary>
    public static readonly Template<GameMenu> Template = new(canvas =>
    {
        SceneObject screen = Skin.Shade(canvas, "GameMenu");
        var menu = screen.Add<GameMenu>();
        // The buttons get a panel of their own, so they can be hidden behind a dialog while the
        // screen, and with it the pause, stays active.
        SceneObject panel = menu.ButtonsPanel = Skin.Dialog(screen, "Buttons", 300);
        // The column lays its children out in the order in which they are made below, so moving a
        // line here moves the button on the screen.
        panel.Get<VerticalLayoutGroup>()!.Spacing = 8;
        menu.title = Skin.Title(panel, "Title", "GameScene/Paused");
        Skin.Button(panel, "Resume", "GameScene/Resume", ButtonKind.Main).Click.Bind(() => menu.OnEnableMenuClicked(false));
        menu.SaveButton = Skin.Button(panel, "Save", "GameScene/SaveGame");
        menu.blockSaveExplanation = Skin.Message(panel, "SaveInfo", size: 11);
        menu.blockSaveExplanation.Color = Palette.Faded;
        menu.LoadButton = Skin.Button(panel, "Load", "GameScene/LoadGame");
        menu.OptionsButton = Skin.Button(panel, "Options", "GameScene/Options");
        menu.GainsButton = Skin.Button(panel, "Gains", "GameScene/AutomaticGains");
        menu.GainsButton.Click.Bind(menu.ShowAutomaticGains);
        menu.ExitButton = Skin.Button(panel, "Exit", "GameScene/ExitToMenu");
        menu.ForfeitButton = Skin.Button(panel, "Forfeit", "GameScene/Surrender");
        menu.ForfeitButton.Click.Bind(menu.OnForfeitGameDialogShow);
        menu.SaveButton.Click.Bind(menu.OnSaveButtonClicked);
        menu.LoadButton.Click.Bind(menu.OnLoadButtonClicked);
        menu.OptionsButton.Click.Bind(menu.ShowOptions);
        menu.ExitButton.Click.Bind(menu.OnExitGameDialogShow);

        // The windows are made on the canvas and not inside the menu's screen: hiding the screen
        // does not hide them by itself.
        menu.LoadSaveWindow = LoadSaveMenu.Template.Make(canvas);
        // Closing the save window leads back to the buttons, provided the menu is still open by
        // then.
        menu.LoadSaveWindow.Closed.Bind(menu.OnHideSaveLoadMenu);
        menu.LoadSaveWindow.WindowToBeClosedAfterLoadSaveAction = screen;
        menu.LoadSaveWindow.ActionInfo = LoadSaveMenu.MakeInfo(canvas);
        menu.exitGameDialog = YesNoDialog.Make(canvas, "ExitGameDialog");
        menu.surrenderGameDialog = YesNoDialog.Make(canvas, "SurrenderGameDialog");
        foreach (SceneObject window in (SceneObject[])[menu.LoadSaveWindow.Object, menu.exitGameDialog.Object, menu.surrenderGameDialog.Object])
            window.Get<Image>()!.Color = Color.Clear;   // the board is dark already
        // The menu starts hidden; ShowMenu is what brings it up, after it has set the buttons to
        // suit the match.
        screen.SetActive(false);
        return menu;
    });

    /// <summary>The button that opens the menu, in a corner of the window.</summary>
    public static void AddButton(SceneObject parent, GameMenu menu)
    {
        Button open = Skin.IconButton(parent, "OpenMenu", "Menu").Explained("Menu");
        if (PlatformManager.IsMobile) open.Place(new(1, 1), new(36), new(-26, -24));
        else open.Place(new(1, 1), new(32), new(-26, -26));
        open.Click.Bind(() => menu.OnEnableMenuClicked(true));
        // The Escape key is watched from the opening button, because the menu's own object is
        // inactive while the menu is closed and could not notice the key.
        open.Object.Add<GameMenuKey>();
        menu.OpenButton = open.Object;
    }
}
