using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A secret goal of one player.</summary>
public partial class ObjectiveCard : Card
{
    public enum ObjectiveStatus
    {
        Open = 0,
        Completed = 1,
        /// <summary>The player completed another one instead.</summary>
        Disabled = 2,
    }

    /// <summary>None while the card is in the deck.</summary>
    Player player = null!;
    readonly GameManager gameManager;
    public ObjectiveStatus status;

    public ObjectiveCard(GameManager? gameManager, int cardId) : this(gameManager, cardId, ObjectiveStatus.Open) { }

    public ObjectiveCard(GameManager? gameManager, int cardId, ObjectiveStatus status)
    {
        this.gameManager = gameManager!;
        this.cardId = cardId;
        this.status = status;
    }

    public void SetPlayer(Player player) => this.player = player;

    /// <summary>The objective can be claimed at any time of the turn, not only once a section is chosen and all battles are fought.</summary>
    public bool CanDoActionAfterCompletingObjective() => cardId is 6 or 7 or 8 or 13 or 15 or 18 or 20 or 22 or 23 or 25 or 27;

    /// <summary>Cards of a hand are pairs of number and status.</summary>
    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        if (player != null)
            writer.WriteNumberInText((int)status);
    }
}
