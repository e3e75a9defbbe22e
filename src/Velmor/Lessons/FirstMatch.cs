using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

namespace Velmor.UI;

/// <summary>The first whole game after the lessons: the faction of the first lesson against one easy bot.</summary>
static class FirstMatch
{
    const int Person = 0, EasyBot = 1 + (int)AIDifficulty.Easy;

    public static void SetUp()
    {
        GameManager match = MissionPanel.NewMatch();
        match.UndoType = UndoTypes.Unlimited;
        Entry[] seats = [Seat(0, Person, (int)Faction.Dezevez), Seat(1, EasyBot, TakenValues.Random)];
        match.Init([.. seats], promoCardsOn: false, expansion: false, balanced: true);
    }

    static Entry Seat(int seat, int type, int faction) => new(PlayerNames.For(seat, type), type, dlc: false, faction, TakenValues.Random, Guid.Empty);
}
