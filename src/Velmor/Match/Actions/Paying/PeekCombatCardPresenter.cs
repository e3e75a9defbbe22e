namespace Velmor.UI;

/// <summary>Lets a person look at the combat cards of one opponent. They stay on the slip until the step is ended.</summary>
public sealed partial class PeekCombatCardPresenter : SlipPresenter
{
    GainPeekCombatCards action = null!;
    /// <summary>Whose cards are seen.</summary>
    Player? chosen;

    /// <summary>After the look nothing is left to be lost.</summary>
    public override string? QuestionBeforeEnd => chosen == null ? base.QuestionBeforeEnd : null;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (GainPeekCombatCards)action;
        this.action.SetStartingPeekFaction();
        chosen = null;
        Begin();
        cardsPanel.Object.SetActive(false);
        playerSelectionPanel.Show();
        Speak();
    }

    /// <summary>One look only.</summary>
    public void OnPlayerSelected(Player player)
    {
        if (!IsOpen || chosen != null) return;
        chosen = player;
        action.SetFaction(player.matFaction.faction);
        playerSelectionPanel.Hide();
        cardsPanel.SetCards(action.PeekCombatCards());
        cardsPanel.Object.SetActive(true);
        Speak();
    }

    /// <summary>Nobody after this player finds the cards.</summary>
    protected override void TidyUp() => cardsPanel.SetCards([]);
}
