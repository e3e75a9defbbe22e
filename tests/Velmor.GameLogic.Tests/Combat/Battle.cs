namespace Velmor.GameLogic.Tests.Combat;

/// <summary>A battle between two people at one device. The attacker has the turn.</summary>
sealed class Battle
{
    public GameManager Match { get; }
    public CombatManager Combat => Match.combatManager;
    public Player Attacker { get; }
    public Player Defender { get; }
    public GameHex Hex { get; }

    /// <summary>Both characters stand on a farm without tunnel, river abilities or encounter.</summary>
    public Battle(Faction attacker, Faction defender)
    {
        Match = Matches.Local(attacker, defender);
        Attacker = Match.PlayerCurrent!;
        Defender = Match.GetPlayerByFaction(defender)!;
        Hex = Match.gameBoard.hexMap[2, 1];
        Attacker.character.MoveTo(Hex);
        Defender.character.MoveTo(Hex);
    }

    /// <summary>Opens the battle and runs it to the first choice.</summary>
    public Battle Start()
    {
        AddTo(Hex);
        Combat.SwitchToNextStage();
        Assert.True(Combat.SelectBattlefield(Hex));
        Combat.SwitchToNextStage();
        return this;
    }

    public void AddTo(GameHex hex)
    {
        hex.Owner = Defender;
        hex.Enemy = Attacker;
        Combat.AddBattlefield(hex);
    }

    /// <summary>Both sides commit power; the battle runs on to the first choice after the result.</summary>
    public void Fight(int attackerPower, int defenderPower)
    {
        Assert.Equal(CombatStage.Preparation, Combat.stage);
        Commit(Attacker, attackerPower);
        Commit(Defender, defenderPower);
        Assert.Equal(CombatStage.DeterminatingTheWinner, Combat.stage);
        Combat.SwitchToNextStage();
    }

    public void Commit(Player player, int power, params CombatCard[] cards)
    {
        Combat.AddPlayerPowerInBattle(player, new PowerSelected([.. cards], power, cards.Sum(card => card.CombatBonus)));
        Combat.SwitchToNextStage();
    }

    public static void Unlock(Player player, int skill) => player.matFaction.SkillUnlocked[skill] = true;

    public static Mech AddMech(Player player, GameHex hex)
    {
        var mech = new Mech(player.gameManager, player, 1);
        player.matFaction.mechs.Add(mech);
        mech.MoveTo(hex);
        return mech;
    }
}
