/*
 * Builds the panel's list, its headings, its three parts and the refresh button, and keeps the
 * references that the panel's logic switches on and off. Make is the way in: it adds the component
 * to the list's object, takes the two tabs from the caller and fills the remaining fields. A part
 * is a loading text, a text for an empty list and a column for the rows, of which the logic shows
 * what fits the state.
 */
namespace Velmor.Multiplayer;

public partial class GameListPanel
{
    protected Lobby lobby = null!;
    /// <summary>
    /// The tabs are made by the caller; the panel reads which one is on to decide what to show.
    /// </summary>
    Toggle resumeJoinToggle = null!, spectateToggle = null!;
    private protected Button refreshListButton = null!;
    SceneObject yourTurnIndicator = null!, resumeText = null!, joinText = null!;
    /// <summary>
    /// Parents of the rows; ShowList switches a column off while it has nothing to show.
    /// </summary>
    SceneObject resumeGamesContent = null!, joinGamesContent = null!, spectateGamesContent = null!;
    Label numberOfYourTurns = null!, noGamesToResumeText = null!, noGamesToJoinText = null!, noGamesToSpectate = null!;
    LoadingTextAnimated resumeTextAnimation = null!, joinTextAnimation = null!, spectateTextAnimation = null!;

    /// <param name="tabs">own games and open ones; games to watch</param>
    public static GameListPanel Make(SceneObject sheet, Lobby lobby, (Toggle ResumeJoin, Toggle Spectate) tabs)
    {
        ScrollView list = Skin.List(sheet, "Games").Growing(8, 54, 670, 478);
        LongList.On(list);
        // The fields are assigned after the component is added, so code that runs during the
        // adding must not use them.
        var panel = list.Object.Add<GameListPanel>();
        (panel.lobby, panel.resumeJoinToggle, panel.spectateToggle) = (lobby, tabs.ResumeJoin, tabs.Spectate);
        // The parts are made in the order in which they stand, own games over open ones. Games to
        // watch have no heading, as they are shown alone.
        SceneObject rows = list.Content;
        panel.resumeText = Heading(rows, "YourGames", "Lobby/YourGames");
        (panel.resumeTextAnimation, panel.noGamesToResumeText, panel.resumeGamesContent) = Part(rows, "Resume", "Lobby/NoGamesToResume");
        panel.joinText = Heading(rows, "OpenGames", "Lobby/OpenGames");
        (panel.joinTextAnimation, panel.noGamesToJoinText, panel.joinGamesContent) = Part(rows, "Join", "Lobby/NoGamesToJoin");
        (panel.spectateTextAnimation, panel.noGamesToSpectate, panel.spectateGamesContent) = Part(rows, "Spectate", "Lobby/NoGamesToSpectate");

        // Hangs on the sheet and not in the list, so it does not go away when Deactivate switches
        // off the list's object.
        panel.refreshListButton = Skin.IconButton(sheet, "Refresh", "Refresh").At(438, 16, 28, 28);
        panel.refreshListButton.Click.Bind(panel.RefreshButtonClicked);
        // On the corner, where no text reaches.
        (panel.yourTurnIndicator, panel.numberOfYourTurns) = Skin.Badge(tabs.ResumeJoin.Object, "YourTurns", 18);
        panel.yourTurnIndicator.Place(new Vector2(1), new(18), new(-4, -3));
        return panel;
    }

    /// <summary>
    /// Returns the object rather than the label, because Open only needs to switch it on and off.
    /// </summary>
    static SceneObject Heading(SceneObject rows, string name, string term)
    {
        Label heading = Skin.Title(rows, name, term).Sized(-1, 22);
        (heading.Size, heading.Align) = (16, Alignment.MiddleLeft);
        return heading.Object;
    }

    static (LoadingTextAnimated Loading, Label NothingThere, SceneObject Content) Part(SceneObject rows, string name, string nothingTerm)
    {
        const float lineHeight = 24;
        var loading = LoadingTextAnimated.Make(rows, name + "Loading");
        loading.Sized(-1, lineHeight);
        Label nothing = Skin.Text(rows, name + "Nothing", nothingTerm, 12.5f).Sized(-1, lineHeight);
        nothing.Color = Palette.Faded;
        // Hidden at first: an empty list means nothing until ShowList has been told so.
        nothing.Object.SetActive(false);
        return (loading, nothing, Skin.Column(rows, name + "Games", 4));
    }
}
