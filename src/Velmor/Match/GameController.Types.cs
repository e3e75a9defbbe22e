namespace Velmor.UI;

public sealed partial class GameController
{
    /// <summary>How a faction looks.</summary>
    public sealed class FactionInfo
    {
        public Faction faction;
        public Sprite? logo;
        public Color color, colorAccent;
        /// <summary>The signs of the four mech abilities.</summary>
        public Sprite?[] mechAbilityIcons = new Sprite?[4];
    }

    public enum SelectionMode { Normal, MoveAction, DownAction, TradeAction, GainWorker, Combat, Deploy, Build, PayResource }

    /// <summary>What is played when the scene is opened without a match.</summary>
    public enum QuickstartMode
    {
        AI = -1,
        Tutorial01, Tutorial02, Tutorial03, Tutorial04, Tutorial05, Tutorial06, Tutorial07, Tutorial08, Tutorial09, Tutorial10, Tutorial11,
        Challenge1, Challenge2, Challenge3, Challenge4,
    }

    /// <summary>Why the turn cannot be ended.</summary>
    public enum EndTurnHintType { ChoseActionFirst, Combat, WaitForOpponent, ChoseFactoryCard, GameEnded }
}
