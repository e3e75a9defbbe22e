/*
 * Keeps a step that concerns a player's factory card, storing no more than the type besides what
 * every record has.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A factory card taken, or its top action played.</summary>
public class FactoryLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public Unit? Character;
    public FactoryCard? GainedFactoryCard;

    public override int? RecordCode => LogInfoCodes.Factory;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = (LogInfoType)reader.GetNumber("Type", (int)LogInfoType.FactoryCardGain);
        var player = gameManager.LoggedPlayer(PlayerAssigned);
        // Character and card are taken from the player as loaded, so the player's mat must be read
        // before the log. The card is null when that section holds no FactoryCard.
        Character = player.character;
        GainedFactoryCard = player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) as FactoryCard;
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Type != LogInfoType.FactoryCardGain)
            writer.WriteNumber("Type", (int)Type);
    }
}
