/*
 * Raises the player's popularity by a chosen amount. SetPopularity or ReadXml fills AmountToGain,
 * and Execute adds it, reports the step and replays it unless it is a bonus or brought no growth.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class GainPopularity : GainStat
{
    public short AmountOfPopularity => AmountToGain;

    public GainPopularity() : this(null) { }

    public GainPopularity(GameManager? gameManager) : this(gameManager, 0, 0, false, false, false) { }

    public GainPopularity(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(GainType.Popularity, LogInfoType.GainPopularity, gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) { }

    /// <summary>
    /// At 2 below the maximum this is 2; at the maximum it is 0 and GainAvaliable says no.
    /// </summary>
    protected override int Room => Player.MaxPopularity - player.Popularity;

    public bool SetPopularity(short amount) => ChooseAmount(amount);

    public override bool GainAvaliable() => player.Popularity < Player.MaxPopularity;

    public override void Execute()
    {
        Gained = true;
        // Taken before the popularity changes, as the replay is to show the growth of this step.
        var growth = Growth;
        player.Popularity += AmountOfPopularity;
        if (IsReported)
            gameManager.OnActionSent(new GainPopularityMessage(AmountOfPopularity, IsBonusAction, IsEncounter));
        if (!IsBonusAction && growth > 0 && gameManager.ReplaysSteps())
            RaiseForReplay(growth);
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        // Without the attribute, AmountToGain keeps the value it had.
        if (!string.IsNullOrEmpty(reader.GetAttribute("Popularity")))
            AmountToGain = reader.GetShort("Popularity");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteNumber("Popularity", AmountOfPopularity);
    }
}
