/*
 * Pays a chosen number of coins to the player. SetCoins or ReadXml fills AmountToGain, and Execute
 * adds it to the player's coins without a ceiling of its own. It then reports the step and, unless
 * it is a bonus, passes it to the replay.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class GainCoin : GainStat
{
    public short AmountOfCoins => AmountToGain;

    public GainCoin() : this(null) { }

    public GainCoin(GameManager? gameManager) : this(gameManager, 0, 0, false, false, false) { }

    public GainCoin(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(GainType.Coin, LogInfoType.GainCoin, gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) { }

    public bool SetCoins(short amount) => ChooseAmount(amount);

    /// <summary>
    /// The coins are added before the message and the replay go out, so both follow the new total.
    /// </summary>
    public override void Execute()
    {
        Gained = true;
        player.Coins += AmountOfCoins;
        if (IsReported)
            gameManager.OnActionSent(new GainCoinMessage(AmountOfCoins, IsEncounter));
        if (!IsBonusAction && gameManager.ReplaysStepsUnwatched())
            RaiseForReplay(AmountOfCoins);
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        AmountToGain = reader.GetShort("Coin");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteNumber("Coin", AmountOfCoins);
    }
}
