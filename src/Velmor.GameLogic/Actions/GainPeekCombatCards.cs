/*
 * Remembers whose combat cards the player wants to see and gives out that hand. SetFaction stores
 * the choice, PeekCombatCards looks the hand up by it, and Execute only marks the step as done and
 * reports it, without moving a card.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>A look at the combat cards in another player's hand.</summary>
public class GainPeekCombatCards : GainAction
{
    public Faction PeekFaction { get; private set; }

    public GainPeekCombatCards(short amount, short maxLevelUpgrade, bool isEncounter) : this(null, amount, maxLevelUpgrade, isEncounter) { }

    public GainPeekCombatCards(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.PeekCombatCards;

    /// <summary>
    /// Starts on the player's own faction without setting ActionSelected, so this does not count as
    /// a choice.
    /// </summary>
    public void SetStartingPeekFaction() => PeekFaction = player.matFaction.faction;

    public bool SetFaction(Faction faction)
    {
        PeekFaction = faction;
        ActionSelected = true;
        return true;
    }

    /// <summary>
    /// If no player has the faction, the result is an empty list.
    /// </summary>
    public List<CombatCard> PeekCombatCards() => gameManager.GetPlayerByFaction(PeekFaction)?.combatCards ?? [];

    public override bool CanExecute() => true;

    public override void Execute()
    {
        Gained = true;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainPeekCombatCardsMessage((int)PeekFaction));
    }

    public override LogInfo GetLogInfo() => new SneakPeakLogInfo(gameManager)
    {
        Type = LogInfoType.SpyPlayer,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        SpiedFaction = PeekFaction,
    };
}
