/*
 * Counts the unplaced tokens of the player on view. Make attaches the component and hands it the
 * parts it writes to; MakeBeside first builds those parts next to a tab. From then on the counter
 * refreshes itself on four static events, and it leaves them again when it is destroyed.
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
        var counter = parent.Add<TokensCounterPresenter>();
        (counter.shown, counter.topPanelFactionTokenIcon, counter.topPanelFactionTokenText) = (shown, icon, text);
        return counter;
    }

    /// <summary>Desktop: beside the tab with the faction's mechs and tokens.</summary>
    public static void MakeBeside(Toggle tab)
    {
        SceneObject pill = Skin.Pill(tab.Object, "TokensLeft").Place(new(0, 0.5f), new(38, 20), new(-21, 0));
        Image icon = Skin.Picture(pill, "Icon").Place(new(0, 0.5f), new(14), new(12, 0));
        // The component sits on the tab, while the pill is the part it hides.
        Make(tab.Object, pill, icon, WriteCount(pill, 11).Place(new(1, 0.5f), new(14, 16), new(-11, 0)));
    }

    internal static Label WriteCount(SceneObject parent, float size)
    {
        Label count = Skin.Text(parent, "Count", size: size);
        (count.Font, count.Align, count.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        return count;
    }

    public void UpdateTokensCounter()
    {
        TokenSupply? supply = GameController.PlayerShown?.matFaction.FactionTokens;
        // No player on view, or a faction without a token supply, hides the counter; the lines
        // below need both.
        shown.SetActive(supply != null);
        if (supply == null) return;
        // Dovida gets the trap picture, any other faction with tokens the flag.
        topPanelFactionTokenIcon.Sprite = SkinPictures.Get(GameController.PlayerShown!.matFaction.faction == Faction.Dovida ? "TrapBack" : "FlagFront");
        topPanelFactionTokenText.Text = $"{supply.GetUnplacedTokensCount()}";
    }

    protected override void OnCreated()
    {
        // Static events hold on to their subscribers, so each subscription here needs its
        // counterpart in OnDestroyed, or a destroyed counter would still be called.
        TokensController.OnTokenPlaced += UpdateTokensCounter;
        GameController.AfterEndTurnAIAndPlayer += UpdateTokensCounter;
        GameController.OnGameLoaded += UpdateTokensCounter;
        ChangeFactionPanel.spectatingFactionSwitched += UpdateTokensCounter;
    }

    /// <summary>
    /// Make sets the fields only after Add has returned, so the first refresh happens here and not
    /// in OnCreated.
    /// </summary>
    protected override void OnFirstRun() => UpdateTokensCounter();

    protected override void OnDestroyed()
    {
        TokensController.OnTokenPlaced -= UpdateTokensCounter;
        GameController.AfterEndTurnAIAndPlayer -= UpdateTokensCounter;
        GameController.OnGameLoaded -= UpdateTokensCounter;
        ChangeFactionPanel.spectatingFactionSwitched -= UpdateTokensCounter;
    }
}
