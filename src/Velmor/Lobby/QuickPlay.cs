/*
 * Lets the player choose seats, pace and ranking, and passes these wishes to the lobby as one
 * request. The page's main button has two meanings: with the window closed it opens it, with the
 * window open it starts the search. Activate and Close change the button's label along with the
 * window, so both must go through them. The methods ending in _OnClick add click sound and
 * analytics to the plain ones, which other code can call without them.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>Finds a game that fits a few wishes, or opens one. The page's red button opens it, and then looks for the game.</summary>
public sealed class QuickPlay : Component
{
    const float RiseSeconds = 0.15f, RiseWay = 12;

    Lobby lobby = null!;
    PlayersAmount playersAmount = null!;
    Toggle asynchronousToggle = null!, rankedToggle = null!;
    Button mainButton = null!;

    /// <param name="place">which it covers while it is open</param>
    public static QuickPlay Make(SceneObject place, Lobby lobby, Page page)
    {
        SceneObject window = Skin.Panel(place, "QuickPlay");
        var panel = window.Add<QuickPlay>();
        panel.lobby = lobby;
        Label title = Skin.Title(window, "Title", "Lobby/QuickGame").At(17, 10, 200, 26);
        (title.Size, title.Align) = (19, Alignment.MiddleLeft);
        Skin.IconButton(window, "Close", "Close").At(232, 10, 26, 26).Click.Bind(panel.CloseQuickGame_OnClick);
        panel.playersAmount = PlayersAmount.Make(Skin.Group(window, "Amount").At(14, 42, 240, 28), 28, 29);
        // The order of the terms matters: Parts[1] is read below as the toggle for asynchronous
        // games, and in the next choice as the one for ranked games.
        Choice time = Skin.Choice(window, "Time", "Lobby/SynchronousGames", "Lobby/AsynchronousGames").At(15, 79, 240, 32);
        Choice result = Skin.Choice(window, "Result", "Lobby/ForFun", "Lobby/Ranked").At(15, 117, 240, 32);
        (panel.asynchronousToggle, panel.rankedToggle) = (time.Parts[1], result.Parts[1]);
        time.Changed.Bind(_ => OnToggleChanged());
        result.Changed.Bind(_ => OnToggleChanged());
        Label info = Skin.Text(window, "Info", "Lobby/QuickGameInfo", 11).At(17, 153, 238, 42);
        (info.Color, info.AutoSize) = (Palette.Faded, (8, 11));
        // The window's own active state decides, so no second flag has to be kept in step.
        panel.mainButton = page.Offer("Lobby/QuickGame", () =>
        {
            if (panel.Object.ActiveSelf) panel.Find_OnClick();
            else panel.QuickGame_OnClick();
        });
        window.SetActive(false);
        return panel;
    }

    public void QuickGame_OnClick()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Note(ScreenPreviousNavActions.click_quick_play_button);
        Report(Screens.quick_game);
        Activate();
    }

    public void Activate()
    {
        playersAmount.Init(true);
        Object.SetActive(true);
        mainButton.Label.Term = "Lobby/FindGame";
        Play(SoundEnum.CommonCheckBoxV1);
        // Starts 12 units off its place and moves back to 0 within 0.15 s, in unscaled time.
        Rect.AnchoredPosition = new(0, -RiseWay);
        Rect.TweenAnchoredY(0, RiseSeconds).Unscaled();
    }

    public void CloseQuickGame_OnClick()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Note(ScreenPreviousNavActions.click_x_button);
        Report(Screens.lobby);
        Close();
    }

    public void Close()
    {
        Play(SoundEnum.CommonCheckBoxV1);
        mainButton.Label.Term = "Lobby/QuickGame";
        Object.SetActive(false);
    }

    public void Find_OnClick()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Note(ScreenPreviousNavActions.click_join_quick_play_button);
        // Set before Search, so that it already holds when the lobby gets the request.
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.matchmaking;
        Search();
    }

    public void Search()
    {
        // With the first part of both choices on, IsRanked and IsAsynchronous are false. The
        // toggles are not reset afterwards, so the next opening shows the same choices.
        lobby.QuickPlay(new()
        {
            NumberOfPlayers = playersAmount.GetPlayersAmount(), IsRanked = rankedToggle.IsOn, IsAsynchronous = asynchronousToggle.IsOn, IncludeDLC = true,
        });
        Close();
    }

    public static void OnToggleChanged() => Play(SoundEnum.CommonCheckBoxV2);
}
