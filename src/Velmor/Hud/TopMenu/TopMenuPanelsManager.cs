/*
 * Gathers the phone's pages for faction, objectives and score and passes the calls of IPlayerTabs
 * on to them. Make builds the pages under one group. The longer UpdatePlayerInfo then hands each
 * part its share of a player's data. The members written with the interface name can only be
 * called through IPlayerTabs, so code that holds the class itself uses the presenters or the
 * public methods.
 */
namespace Velmor.UI;

/// <summary>The menu at the top of a phone's screen.</summary>
public class TopMenuPanelsManager : SingletonMono<TopMenuPanelsManager>, IPlayerTabs
{
    public TopMenuObjectivesPresenter topMenuObjectivesPresenter = null!;
    public TopMenuFactionPresenter topMenuFactionPresenter = null!;

    SceneObject scorePage = null!;

    public static TopMenuPanelsManager Make(SceneObject parent)
    {
        var menu = Skin.Group(parent, "TopMenu").Add<TopMenuPanelsManager>();
        menu.topMenuFactionPresenter = TopMenuFactionPresenter.Make(menu.Object);
        menu.topMenuObjectivesPresenter = TopMenuObjectivesPresenter.Make(menu.Object);
        (menu.scorePage, Label title, SceneObject content) = PhonePage.Make(menu.Object, "ScorePage", () => menu.OpenScore(false));
        title.Term = "GameScene/TabScore";
        TopMenuScorePresenter.Make(content, ScoreColumns.Wide with { Height = 37, Text = 15 });   // room for seven players
        return menu;
    }

    /// <summary>
    /// Serves the close button of the page as well as HideObjectiveCardPreviewTitles.
    /// </summary>
    public void OpenScore(bool open) => scorePage.SetActive(open);

    public void StructuresBonusInit(StructureBonusCard card) { }
    public void UpdateStats(Player player) { }
    /// <summary>
    /// Leaves the pages untouched; the overload with the card lists is the one that fills them.
    /// </summary>
    public void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts, Player player, bool preview) { }
    public void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts, List<ObjectiveCard> objectiveCards, List<CombatCard> combatCards, bool preview)
    {
        topMenuObjectivesPresenter.SetObjectiveCards(objectiveCards);
        // The player is looked up by faction, so factionInfo must belong to somebody in this
        // match. The exclamation mark only quiets the compiler and checks nothing at run time.
        topMenuFactionPresenter.SetupFactionAbilityInfo(GameController.GameManager.GetPlayerByFaction(factionInfo.faction)!);
        // The combat cards have no page here and go to the presenter held by the controller's
        // matFaction.
        GameController.Instance.matFaction.combatCardsPresenter.SetCards(combatCards);
    }

    public void DisableObjectiveCardsTabInteraction() { }

    void IPlayerTabs.Init(StructureBonusCard card) => StructuresBonusInit(card);
    void IPlayerTabs.FocusObjectiveCard(int index, bool focus) => topMenuObjectivesPresenter.FocusObjectiveCard(index, focus);
    void IPlayerTabs.FocusAllObjectiveCards(bool focus) => topMenuObjectivesPresenter.FocusAllObjectiveCards(focus);
    void IPlayerTabs.DisableEndTurnObjectives() => topMenuObjectivesPresenter.DisableEndTurnObjectives();
    void IPlayerTabs.DisableObjectiveCardsTab() => DisableObjectiveCardsTabInteraction();
    /// <summary>Somebody else may look at the screen now.</summary>
    void IPlayerTabs.HideObjectiveCardPreviewTitles()
    {
        // Closes all three pages, whichever is open. Closing the objectives also runs their check,
        // even if that page was closed already.
        topMenuObjectivesPresenter.Open(false);
        topMenuFactionPresenter.Open(false);
        OpenScore(false);
    }

    /// <summary>
    /// Goes straight to the preview, which therefore must be assigned before the first undo.
    /// </summary>
    void IPlayerTabs.OnUndo() => topMenuObjectivesPresenter.objectivesPreview.OnUndo();
}
