/*
 * Lists what the screen shows at this moment that only one player should see, each with a short
 * description and the player it belongs to. All joins five searches, for hands, named objectives
 * and traps, battles, trap tokens and offers, which compare the objects of the scene with the
 * state of the match. The first four use IsSeen to tell what is really visible from what merely
 * exists.
 */
namespace Velmor.Tests.Play;

/// <summary>What lies open on the screen right now although it belongs to one player alone.</summary>
static class OpenSecrets
{
    /// <summary>
    /// A group with less alpha than this hides what is in it; exactly 0.05 still counts as seen.
    /// </summary>
    const float Faint = 0.05f;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// Null when nobody plays that faction; Names and Traps then look for no traps.
    /// </summary>
    static Player? TrapSetter => Match.players.Find(static player => player.matFaction.faction == Faction.Dovida);

    /// <summary>
    /// The spread runs all five searches to their end on each call, so the list describes one
    /// moment and does not change while it is read.
    /// </summary>
    public static IEnumerable<(string What, Player Owner)> All => [.. Hands(), .. Names(), .. Battle(), .. Traps(), .. Offers()];

    static IEnumerable<(string, Player)> Hands()
    {
        foreach (CombatCardsPanelPresenter hand in Scenes.FindAll<CombatCardsPanelPresenter>())
        {
            if (hand.AmmoCardsInvisible() || !IsSeen(hand.Object)) continue;
            // The owner is found by the very list the panel shows, not by equal cards. An empty
            // hand finds no owner and is passed over.
            Player? owner = Match.players.Find(player => player.combatCards.Count > 0 && ReferenceEquals(player.combatCards, hand.Cards));
            if (owner == null) continue;
            // Whoever may look at the cards of an opponent is the only one.
            if (hand.Object.GetInParents<Slip>() != null) yield return ($"a look at the hand of {owner.Name}", Match.PlayerCurrent!);
            else yield return ("hand", owner);
        }
    }

    /// <summary>Objectives and traps, wherever they are named.</summary>
    static IEnumerable<(string, Player)> Names()
    {
        // Objectives count as secret until they are completed. A label gives one away when its
        // text begins with the title, whatever follows.
        List<(string Text, string What, Player Owner)> secrets = [.. Match.players.SelectMany(static player => player.objectiveCards
            .Where(static card => card.status != ObjectiveCard.ObjectiveStatus.Completed)
            .Select(card => (GameController.GetObjectiveTitle(card.CardId), "objective", player)))];
        if (TrapSetter is { } setter) secrets.AddRange(WaitingTraps(setter).Select(trap => (TooltipOf(trap), "trap", setter)));
        foreach (Label label in Scenes.FindAll<Label>())
            foreach ((string text, string what, Player owner) in secrets)
                if (label.Text.StartsWith(text, StringComparison.Ordinal) && IsSeen(label.Object))
                    yield return ($"{what} on {label.Object.Parent!.Name}", owner);
    }

    static IEnumerable<TrapToken> WaitingTraps(Player setter) =>
        setter.matFaction.FactionTokens!.GetPlacedTokens().OfType<TrapToken>().Where(static trap => trap.Armed);

    static string TooltipOf(TrapToken trap) => Texts.Count($"Tooltips/TrapToken{trap.Penalty}Adv", trap.Amount);

    static IEnumerable<(string, Player)> Battle()
    {
        CombatManager battle = Match.combatManager;
        CombatScreen screen = Hub.Combat;
        CombatPanel frame = screen.combatPanel;
        // This stands before the check of the stage below, which would end the search while a
        // battlefield is being selected.
        if (battle.stage == CombatStage.SelectingBattlefield && HexChoice.Open != null) yield return ("choice of a battlefield", battle.actualPlayer!);
        if (screen.retreat.IsOn) yield return ("choice of a retreat", battle.actualPlayer!);
        if (battle.stage is not (CombatStage.Diversion or CombatStage.Preparation or CombatStage.EndingTheBattle)) yield break;
        if (frame.IsOpen) yield return ("choice in a battle", frame.Left.Player);
        if (battle.stage != CombatStage.Preparation || !IsSeen(frame.Object)) yield break;
        // Power above 0 on a slider that is not secret, or one slot that is not available, is
        // enough. Both sides are looked at, so one battle can give two entries.
        foreach (CombatControls side in (CombatControls[])[frame.Left, frame.Right])
            if (side.powerSlider is { IsSecret: false, Value: > 0 } || side.Slots.Any(static slot => !slot.IsAvailable))
                yield return ("power for a battle", side.Player);
    }

    static IEnumerable<(string, Player)> Traps()
    {
        if (TrapSetter is not { } setter) yield break;
        foreach (TokenPresenter token in Scenes.FindAll<TokenPresenter>())
            if (token.LogicToken is TrapToken { Armed: true } && IsFaceUp(token)) yield return ("face of a waiting trap", setter);
        // A strip alone gives nothing away: one of its images must be the active Penalty sign with
        // an alpha below 1.
        foreach (TokenStrip strip in Scenes.FindAll<TokenStrip>())
            if (IsSeen(strip.Object) && strip.Object.GetAllInChildren<Image>().Exists(IsOnBoard)) yield return ("traps in the hand", setter);
        if (Hub.tokensController.trapsPanel.panelOnPhones is { IsOpen: true }) yield return ("traps in the hand", setter);
    }

    /// <summary>Not secret, but nobody places or gives anything for another.</summary>
    static IEnumerable<(string, Player)> Offers()
    {
        TokensController tokens = Hub.tokensController;
        // An offer whose initiator has no unit names no owner and is passed over.
        foreach (TokenPanelPresenter offer in (TokenPanelPresenter[])[tokens.flagsPanel, tokens.trapsPanel, tokens.armTrapPanel])
            if (offer is { IsOffered: true, initiator.UnitLogic: { } unit }) yield return ("place for a token", unit.Owner);
        if (Hub.playersFactions.passCoinsPresenter is { IsActive: true }) yield return ("purse", Match.PlayerCurrent!);
    }

    /// <summary>The sign of such a trap is faint.</summary>
    static bool IsOnBoard(Image sign) => sign is { Object: { Name: "Penalty", ActiveSelf: true }, Color.A: < 1 };

    /// <summary>The parent's Z axis points into the board.</summary>
    static bool IsFaceUp(TokenPresenter token) => Vector3.Transform(Vector3.UnitZ, token.Transform.LocalRotation).Z < 0;

    /// <summary>
    /// Seen means that the object and all its parents are active, no enabled group among them is
    /// fainter than Faint, and the rectangle overlaps the display. On a display 1920 wide, a right
    /// edge at 0 or a left edge at 1920 is already outside. Whether something else covers the
    /// object is not asked.
    /// </summary>
    static bool IsSeen(SceneObject thing)
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
            if (!at.ActiveSelf || at.Get<UiGroup>() is { Enabled: true, Alpha: < Faint }) return false;
        Vector3[] corners = thing.Rect.GetWorldCorners();
        return corners[2].X > 0 && corners[2].Y > 0 && corners[0].X < Display.Width && corners[0].Y < Display.Height;
    }
}
