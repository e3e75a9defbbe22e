namespace Velmor.UI;

/// <summary>
/// Where several people play at one device: who of them has it in the hand. Whatever belongs to one person alone asks here before it opens.
/// </summary>
public sealed class SharedDevice : Component
{
    /// <summary>None until somebody confirms that he has it. Loading and taking back replace the players, but not the factions.</summary>
    Faction? holder;

    static GameController Hub => GameController.Instance;

    public static bool IsShared => GameController.GameManager is { IsHotSeat: true, SpectatorMode: false } match && match.GetPlayersWithoutAICount() > 1;

    /// <summary>This player's cards, objectives and choices may be open now. Whoever has a device for himself always has it.</summary>
    public bool IsWith(Player player) => !GameController.GameManager.SpectatorMode && (!IsShared || player.matFaction.faction == holder);

    /// <summary>A person is at turn who has not taken the device yet, or has handed it on for a battle.</summary>
    public bool IsAwaited => IsShared && GameController.GameManager is { GameFinished: false, PlayerCurrent: { IsHuman: true } current } && !IsWith(current);

    /// <summary>A banner asks somebody to take it.</summary>
    public static bool ChangesHands => Offer != null;

    /// <summary>The button of that banner: nothing else takes it. That of a battle lies in front.</summary>
    internal static Button? Offer => Hub is { } hub
        ? Array.Find([hub.Combat.turnInfoPanelCombat, hub.turnInfoPanel], static banner => banner.IsHandingOver)?.mobileConfirmButton
        : null;

    public void GiveTo(Player player)
    {
        holder = player.matFaction.faction;
        // In a bot's turn the tabs may still hold what belongs to another person.
        if (IsWith(GameController.GameManager.PlayerCurrent!)) Hub.Tabs.ShowObjectiveCardPreviewTitles();
        Hub.tokensController.OfferAgain();
    }

    /// <summary>His turn is over, somebody else is asked, the match has ended, or another one lies open.</summary>
    public void TakeAway()
    {
        holder = null;
        if (!IsShared) return;
        Hub.HideHumanPlayerInfo();
        Hub.SwitchTabsOff();
        Hub.objectiveCardPresenter.Close();
        Hub.endGamePreviewStats.TurnOff();
        Hub.playersFactions.HidePassCoinPresenter();
        Hub.tokensController.PutAway();
    }
}
