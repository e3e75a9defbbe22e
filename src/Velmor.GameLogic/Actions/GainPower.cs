/*
 * Raises the player's power by a chosen amount. SetPower or ReadXml fills AmountToGain, and
 * Execute adds it, reports the step and replays it unless it is a bonus or brought no growth.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class GainPower : GainStat
{
    public short AmountOfPower => AmountToGain;

    public GainPower() : this(null) { }

    public GainPower(GameManager? gameManager) : this(gameManager, 0, 0, false, false, false) { }

    public GainPower(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(GainType.Power, LogInfoType.GainPower, gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) { }

    /// <summary>
    /// At 3 below the maximum this is 3; at the maximum it is 0 and GainAvaliable says no.
    /// </summary>
    protected override int Room => Player.MaxPower - player.Power;

    public bool SetPower(short amount) => ChooseAmount(amount);

    public override bool GainAvaliable() => player.Power < Player.MaxPower;

    public override void Execute()
    {
        Gained = true;
        // Must be read before the power changes, so that it describes this step.
        var growth = Growth;
        player.Power += AmountOfPower;
        if (IsReported)
            gameManager.OnActionSent(new GainPowerMessage(AmountOfPower, IsBonusAction, IsEncounter));
        if (!IsBonusAction && growth > 0 && gameManager.ReplaysSteps())
            RaiseForReplay(growth);
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        // A document without the attribute leaves AmountToGain as it was.
        if (!string.IsNullOrEmpty(reader.GetAttribute("Power")))
            AmountToGain = reader.GetShort("Power");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteNumber("Power", AmountOfPower);
    }
}
