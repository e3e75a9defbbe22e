/*
 * Writes how many tokens the shown player's faction has yet to place into a label, and hides a
 * given object where the faction has none. Make attaches the component to a parent and hands it
 * the object, icon and label to drive; MakeOn first builds these on a tab. UpdateTokensCounter
 * then does the work: on the first run, and whenever a token is placed, a turn ends, a game is
 * loaded or the spectated faction switches.
 */
namespace Velmor.UI;

/// <summary>How many flags or traps are left in the hand. Only shown for factions that have them.</summary>
public sealed class TokensCounterPresenter : Component
{
    SceneObject shown = null!;
    Image topPanelFactionTokenIcon = null!;
    Label topPanelFactionTokenText = null!;

    /// <param name="shown">hidden for all other factions</param>
    public static TokensCounterPresenter Make(SceneObject parent, SceneObject shown, Image icon, Label text)
    {
        // The component sits on parent, not on shown, so hiding shown does not switch off the
        // object that carries it.
        var counter = parent.Add<TokensCounterPresenter>();
        (counter.shown, counter.topPanelFactionTokenIcon, counter.topPanelFactionTokenText) = (shown, icon, text);
        return counter;
    }

    /// <summary>Desktop: at the foot of the tab with the faction's mechs and tokens, where no open page or log reaches.</summary>
    public static void MakeOn(Toggle tab)
    {
        SceneObject pill = Skin.Pill(tab.Object, "TokensLeft").Place(new(0.5f, 0), new(30, 14), new(0, 1));
        // The pill lies on the tab and would otherwise catch clicks meant for the toggle.
        pill.Get<Image>()!.TakesPointerHits = false;
        Image icon = Skin.Picture(pill, "Icon").Place(new(0, 0.5f), new(10), new(10, 0));
        Make(tab.Object, pill, icon, WriteCount(pill, 9.5f).Place(new(1, 0.5f), new(12, 14), new(-10, 0)));
    }

    internal static Label WriteCount(SceneObject parent, float size)
    {
        Label count = Skin.Text(parent, "Count", size: size);
        (count.Font, count.Align, count.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        return count;
    }

    public void UpdateTokensCounter()
    {
        // A missing player and a faction without tokens end alike: supply is null, the object is
        // hidden, and icon and text keep their last content.
        TokenSupply? supply = GameController.PlayerShown?.matFaction.FactionTokens;
        shown.SetActive(supply != null);
        if (supply == null) return;
        topPanelFactionTokenIcon.Sprite = SkinPictures.Get(GameController.PlayerShown!.matFaction.faction == Faction.Dovida ? "TrapBack" : "FlagFront");
        topPanelFactionTokenText.Text = $"{supply.GetUnplacedTokensCount()}";
    }

    protected override void OnCreated()
    {
        TokensController.OnTokenPlaced += UpdateTokensCounter;
        GameController.AfterEndTurnAIAndPlayer += UpdateTokensCounter;
        GameController.OnGameLoaded += UpdateTokensCounter;
        ChangeFactionPanel.spectatingFactionSwitched += UpdateTokensCounter;
    }

    protected override void OnFirstRun() => UpdateTokensCounter();

    /// <summary>
    /// The events are static and would go on calling a destroyed counter, so each subscription made
    /// in OnCreated is undone here.
    /// </summary>
    protected override void OnDestroyed()
    {
        TokensController.OnTokenPlaced -= UpdateTokensCounter;
        GameController.AfterEndTurnAIAndPlayer -= UpdateTokensCounter;
        GameController.OnGameLoaded -= UpdateTokensCounter;
        ChangeFactionPanel.spectatingFactionSwitched -= UpdateTokensCounter;
    }
}
