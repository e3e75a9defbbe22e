namespace Velmor.UI;

public sealed partial class MainMenu
{
    const float ButtonWidth = 232;

    public static readonly Template<MainMenu> Template = new(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("MainMenu", CanvasOrder.Hud));
        var menu = canvas.Add<MainMenu>();
        SetupMenuGraphics.Template.Make(canvas);

        // The title goes with the buttons: it makes room for the windows.
        SceneObject start = menu.defaultMenu = Skin.Group(canvas, "DefaultMenu");
        Label title = Skin.Title(start, "Title").Place(new(0, 1), new(500, 90), new(298, -74));
        (title.Text, title.Size, title.Align, title.Glow) = (Device.ProgramName, 76, Alignment.MiddleLeft, 0.6f);
        SceneObject buttons = Skin.Column(start, "Buttons", 8);
        (buttons.Rect.AnchorMin, buttons.Rect.AnchorMax, buttons.Rect.Pivot) = (new(0, 0), new(0, 0), new(0, 0));
        (buttons.Rect.SizeDelta, buttons.Rect.AnchoredPosition) = (new(ButtonWidth, 230), new(48, 40));
        buttons.Get<VerticalLayoutGroup>()!.ChildAlignment = Alignment.LowerLeft;
        Add("WatchBots", "MainMenu/WatchBots", ButtonKind.Main, menu.WatchBots);
        menu.resumeGameButton = Add("Resume", "MainMenu/Resume", ButtonKind.Plain, menu.ResumeGame);
        Add("Load", "MainMenu/LoadGame", ButtonKind.Plain, menu.ShowSaves);
        Add("Options", "MainMenu/Options", ButtonKind.Plain, menu.OptionsMenu);
        Add("Exit", "MainMenu/Exit", ButtonKind.Plain, menu.EnableExitGamePopup);

        Label version = Skin.Text(canvas, "Version", size: 10).Place(new(0, 0), new(120, 16), new(110, 18));
        version.Color = Palette.Faded;
        version.Object.Add<BuildVersion>();

        menu.botMatch = BotMatchPanel.Template.Make(canvas, active: false);
        menu.botMatch.Closed.Bind(menu.DefaultMenu);
        menu.botMatch.Started.Bind(menu.StartGame);
        menu.optionsMenu = OptionsManager.Template.Make(canvas);
        menu.optionsMenu.Closed.Bind(menu.HideOptions);
        menu.loadSaveMenu = LoadSaveMenu.Template.Make(canvas);
        menu.loadSaveMenu.MainMenuScript = menu;
        menu.exitGameDialog = MenuDialog.Question.Make(canvas, active: false);
        menu.exitGameDialog.Confirmed.Bind(Exit);
        menu.crashPopups = MainMenuCrashPopups.Make(Skin.Group(canvas, "CrashPopups"), menu.loadSaveMenu);
        menu.errorPanel = MenuDialog.Notice.Make(canvas, active: false);
        return menu;

        Button Add(string name, string term, ButtonKind kind, Action click)
        {
            Button button = Skin.Button(buttons, name, term, kind);
            button.Object.Get<LayoutElement>()!.PreferredHeight = kind == ButtonKind.Main ? 44 : 32;
            button.Click.Bind(click);
            return button;
        }
    });
}
