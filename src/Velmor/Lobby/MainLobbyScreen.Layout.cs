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
        page.BackButton.Click.Bind(lobby.OnBackToMainScreen);
        NameAndKarmaBar.Make(sheet);

        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 670, 3).KeepAspect = false;
        var group = sheet.Add<ToggleGroup>();
        screen.resumeJoinToggle = Skin.Tab(sheet, "JoinOrResume", "Lobby/JoinOrResume", group).At(214, 21, 136, 27);
        screen.spectateToggle = Skin.Tab(sheet, "Watch", "Lobby/Spectate", group).At(354, 21, 74, 27);
        foreach (Toggle tab in (ReadOnlySpan<Toggle>)[screen.resumeJoinToggle, screen.spectateToggle]) tab.Object.GetInChildren<Label>()!.AutoSize = (8, 12);
        screen.resumeJoinToggle.SetWithoutNotify(true);
        Button open = Skin.SignButton(sheet, "OpenGame", "Lobby/OpenGame", "Plus", 16).At(538, 9, 140, 34);
        open.Label.AutoSize = (8, 13);
        open.Click.Bind(screen.CreateGame_OnClick);
        openings.Closed.Bind(screen.CloseCreateGame_OnClick);

        lobby.gameListPanel = screen.gameListPanel = GameListPanel.Make(sheet, lobby, (screen.resumeJoinToggle, screen.spectateToggle));
        screen.resumeJoinToggle.Changed.Bind(screen.ChangeResumeJoinActivity);
        screen.spectateToggle.Changed.Bind(screen.ChangeSpectateActivity);

        SceneObject company = Skin.Group(sheet, "Company").Growing(684, 54, 268, 412);
        lobby.playerListPanel = PlayerListPanel.Make(Share(company, "People", 0, 1), lobby, PlayerCard.Make(canvas));
        QuickPlay.Make(Share(company, "QuickGame", 0, 0.5f), lobby, page);
        return screen;
    }

    /// <summary>A share of a column's height. A panel that fills it has its edge, not that of its shadow, on the column's.</summary>
    static SceneObject Share(SceneObject column, string name, float from, float to)
    {
        SceneObject share = Skin.Group(column, name);
        (share.Rect.AnchorMin, share.Rect.AnchorMax) = (new(0, from), new(1, to));
        (share.Rect.OffsetMin, share.Rect.OffsetMax) = (new(-1.5f, -2), new(1.5f, 1));
        return share;
    }
}
