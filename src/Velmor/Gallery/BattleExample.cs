using Velmor.GameLogic.Services;

namespace Velmor;

/// <summary>Sends players of a match into battle, for looking at the screens and for tests.</summary>
static class BattleExample
{
    static GameManager Match => GameController.GameManager;

    /// <summary>Makes a match in which the first of these begins.</summary>
    public static void SetUp(params (Faction Faction, bool IsHuman)[] seats)
    {
        GameManager.SeedRandom(7);
        Game game = GameServices.CurrentGame!;
        game.CreateNewGameManager();
        game.CreateNewGameId();
        GameController.gameFromSave = true;   // without the opening flight
        const int Easy = 1;
        IEnumerable<MatAndFactionSelection.PlayerEntry> entries = seats.Select((seat, i) =>
            new MatAndFactionSelection.PlayerEntry($"Seat {i + 1}", seat.IsHuman ? 0 : Easy, true, (int)seat.Faction, i, Guid.Empty));
        game.GameManager!.Init([.. entries], promoCardsOn: true, expansion: true, balanced: true);
    }

    /// <summary>The characters of both meet on this hex, each with so many mechs.</summary>
    public static GameHex Meet(Player attacker, Player defender, (int X, int Y) place, int attackersMechs = 1, int defendersMechs = 1)
    {
        GameHex battlefield = Match.gameBoard.hexMap[place.X, place.Y];
        Send(attacker, battlefield, attackersMechs);
        Send(defender, battlefield, defendersMechs);
        (battlefield.Owner, battlefield.Enemy) = (defender, attacker);
        Match.combatManager.AddBattlefield(battlefield);
        return battlefield;
    }

    static void Send(Player player, GameHex battlefield, int mechs)
    {
        Match.GetCombatCards(3).ForEach(player.AddCombatCard);
        if (!Match.combatManager.battlefields.Contains(player.character.position!)) player.character.position = battlefield;
        for (int i = 0; i < mechs; i++)
        {
            var mech = new Mech(Match, player, 1) { position = battlefield };
            player.matFaction.mechs.Add(mech);
        }
    }

    /// <summary>Shows the pieces where they stand now, and begins the battles.</summary>
    public static void Begin(GameController hub)
    {
        Player attacker = Match.PlayerCurrent!;
        attacker.currentMatSection = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(section => attacker.matPlayer.GetPlayerMatSection(section)!.ActionTop.Type == TopActionType.MoveGain);
        attacker.topActionInProgress = true;
        hub.gameBoardPresenter.UpdateBoard(true, true);
        Match.combatManager.SwitchToNextStage();
    }
}
