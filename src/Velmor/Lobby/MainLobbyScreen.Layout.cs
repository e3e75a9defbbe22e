/*
 * Builds the lobby screen: title and back button on top, two tabs over the list of games at the
 * left, and a column with people above and talk below at the right. Make creates the parts, stores
 * those the screen needs later, and hands the list panels to the Lobby. It also binds the clicks
 * and tab changes to the handlers in the other half of the class.
 */
namespace Velmor.Multiplayer;

public sealed partial class MainLobbyScreen
{
    Label lobbyTitle = null!;
    SceneObject closeLobbyButton = null!;
    Toggle resumeJoinToggle = null!, spectateToggle = null!;
    GameListPanel gameListPanel = null!;
    CreateGamePanel createGamePanel = null!;

    /// <param name="openings">where a new game is opened</param>
    public static MainLobbyScreen Make(SceneObject canvas, Lobby lobby, CreateGamePanel openings)
    {
        Page page = Skin.Page(canvas, "MainLobby", "MainMenu/Multiplayer");
        page.CanBeLow = true;
        SceneObject sheet = page.Sheet;
        var screen = page.Object.Add<MainLobbyScreen>();
        (screen.lobbyTitle, screen.closeLobbyButton, screen.createGamePanel) = (page.Title, page.BackButton.Object, openings);
        page.Title.At(52, 8, 156, 34);
        page.BackButton.Click.Bind(lobby.LeaveLobby);
        NameAndKarmaBar.Make(sheet);

        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 670, 3).KeepAspect = false;
        var group = sheet.Add<ToggleGroup>();
        screen.resumeJoinToggle = Skin.Tab(sheet, "JoinOrResume", "Lobby/JoinOrResume", group).At(214, 21, 124, 27);
        screen.spectateToggle = Skin.Tab(sheet, "Watch", "Lobby/Spectate", group).At(342, 21, 90, 27);
        foreach (Toggle tab in (ReadOnlySpan<Toggle>)[screen.resumeJoinToggle, screen.spectateToggle]) tab.Object.GetInChildren<Label>()!.AutoSize = (8, 12);
        // The first tab is switched on silently, and the handlers are bound only after
        // gameListPanel exists, because they use it at once. Loading the list is left to Activate.
        screen.resumeJoinToggle.SetWithoutNotify(true);
        Button open = Skin.SignButton(sheet, "OpenGame", "Lobby/OpenGame", "Plus", 16).At(538, 9, 140, 34);
        open.Label.AutoSize = (8, 13);
        open.Click.Bind(screen.CreateGame_OnClick);
        openings.Closed.Bind(screen.CloseCreateGame_OnClick);

        lobby.gameListPanel = screen.gameListPanel = GameListPanel.Make(sheet, lobby, (screen.resumeJoinToggle, screen.spectateToggle));
        screen.resumeJoinToggle.Changed.Bind(screen.ChangeResumeJoinActivity);
        screen.spectateToggle.Changed.Bind(screen.ChangeSpectateActivity);

        SceneObject company = Skin.Group(sheet, "Company").Growing(684, 54, 268, 412);
        lobby.playerListPanel = PlayerListPanel.Make(Half(company, "People", upper: true), lobby, PlayerCard.Make(canvas));
        SceneObject talk = Half(company, "Talk", upper: false);
        Chat.Make(Skin.Group(Skin.Panel(talk, "Panel"), "Place").Fill(9, 10, 9, 9), isGlobal: true);
        QuickPlay.Make(talk, lobby, page);
        return screen;
    }

    /// <summary>A panel that fills it has its edge, not that of its shadow, on the measures of the column.</summary>
    static SceneObject Half(SceneObject column, string name, bool upper)
    {
        // The offsets leave exactly this distance at the middle: the upper half starts at 3 - 2 =
        // 1 above it, the lower one ends at 1 - 3 = -2, below it. Outside, each half reaches 1.5
        // past the sides, the upper one 1 past the top and the lower one 2 past the bottom.
        const float gap = 3;
        SceneObject half = Skin.Group(column, name);
        (half.Rect.AnchorMin, half.Rect.AnchorMax) = upper ? (new Vector2(0, 0.5f), Vector2.One) : (Vector2.Zero, new Vector2(1, 0.5f));
        (half.Rect.OffsetMin, half.Rect.OffsetMax) = (new(-1.5f, upper ? gap - 2 : -2), new(1.5f, upper ? 1 : 1 - gap));
        return half;
    }
}
