/*
 * Opens a match at a chosen point of a battle. AddBattle puts the person's pieces against two
 * opponents, begins the battle and then runs the step given by the panel. The steps build on one
 * another: Choose picks a battlefield, Prepare also gets past the diversion panel, and Fight also
 * sets the power and commits. Panels that show what follows a fight then move the combat manager
 * on by one stage.
 */
namespace Velmor;

/// <summary>The steps of a battle.</summary>
public static partial class Gallery
{
    static void AddCombat()
    {
        AddBattle("Battlefields", hub => { });
        AddBattle("BattleAbility", Choose);
        AddBattle("BattlePreparation", Prepare);
        AddBattle("BattleEmptyHanded", hub => Fight(hub, 0));
        // Four mechs instead of two go to the meeting with the first opponent, and one card is
        // already laid when the panel is seen. The fight itself is not started.
        AddBattle("BattleManyCards", hub =>
        {
            Prepare(hub);
            hub.Combat.preperationPanel.OnCardAdd(Person.combatCards[0]);
        }, mechs: 4);
        AddBattle("BattleAbilityUsed", hub =>
        {
            Prepare(hub);
            hub.Combat.abilityInformation.ShowInfoAboutUsedCombatAbility(AbilityPerk.Artillery);
        });
        AddBattle("BattleResult", hub => Fight(hub, 4));
        AddBattle("BattleBonusCard", hub =>
        {
            // Powers are set before Fight, because the preparation and the bot's answer work from
            // what the players own at that moment.
            Match.GetPlayerByFaction(Faction.Dudaror)!.Power = 16;
            Person.Power = 1;
            Fight(hub, 1);
            Match.combatManager.SwitchToNextStage();
        });
        AddBattle("BattleCamaraderie", hub =>
        {
            Match.GetPlayerByFaction(Faction.Dudaror)!.Power = 0;
            Match.GetPlayerByFaction(Faction.Dudaror)!.combatCards.Clear();
            Fight(hub, 7);
            Match.combatManager.SwitchToNextStage();
        }, Faction.Dezevez);
        AddBattle("BattleRetreat", hub =>
        {
            Match.GetPlayerByFaction(Faction.Dudaror)!.Power = 16;
            Person.Power = 1;   // against nothing at all the bot would bring nothing, either
            // With no cards left, Fight must be called with 0: any higher power would make it take
            // the first card of an empty list.
            Person.combatCards.Clear();
            Fight(hub, 0);
            // The question about fighting with nothing is answered here in code, so that the
            // battle can move on. BattleEmptyHanded stops before this answer.
            hub.Combat.preperationPanel.emptyHanded.SetResult(true);
            Match.combatManager.SwitchToNextStage();
        }, Faction.Rovuzu);
        AddInMatch("BattleWaiting", hub =>
        {
            // The opponent is the one who is away.
            Match.playerCurrentId = 2;
            // Seat 2 is the one SetUpOnline marks as offline, and seat 1 is the own player. The
            // person therefore defends, commits a power of 1 and is left waiting.
            Match.combatManager.SetAttacker(Match.players[2]);
            Match.combatManager.SelectBattlefield(BattleExample.Meet(Match.players[2], Match.players[1], (3, 6)));
            BattleExample.Begin(hub);
            hub.Combat.combatPanel.Left.powerSlider.Value = 1;
            hub.Combat.preperationPanel.OnFightButtonClicked();
        }, () => SetUpOnline(watches: false));
        AddBattle("BattleHandOver", hub => Fight(hub, 2), opponentIsHuman: true);
    }

    /// <summary>
    /// Read anew at each use, so it follows the match that the set-up has put in place.
    /// </summary>
    static GameManager Match => GameController.GameManager;

    static void Choose(GameController hub) => hub.Combat.Choose(hub.GetGameHexPresenter(Match.combatManager.battlefields[0]));

    static void Prepare(GameController hub)
    {
        Choose(hub);
        // The diversion panel does not open in all battles. Where it does, it is declined, since
        // the preparation comes after it.
        if (hub.Combat.diversionPanel.IsOpen) hub.Combat.diversionPanel.OnNoButtonClicked();
    }

    static void Fight(GameController hub, int power)
    {
        Prepare(hub);
        hub.Combat.combatPanel.Left.powerSlider.Value = power;
        // A card goes along only with some power, so Fight(hub, 0) lays none. Slider and card must
        // be set before the button, which commits them.
        if (power > 0) hub.Combat.preperationPanel.OnCardAdd(Person.combatCards[0]);
        hub.Combat.preperationPanel.OnFightButtonClicked();
    }

    /// <summary>A match in which a person has two battles to choose from.</summary>
    static void AddBattle(
        string name, Action<GameController> open, Faction person = Faction.Varuza, int mechs = 2, bool opponentIsHuman = false) => AddInMatch(name, hub =>
    {
        Player attacker = Match.PlayerCurrent!, first = Match.players[1], second = Match.players[2];
        attacker.matFaction.SkillUnlocked[1] = attacker.matFaction.SkillUnlocked[2] = true;
        GameHex battlefield = BattleExample.Meet(attacker, first, (3, 6), mechs);
        // One worker of the person and two of the first opponent join the units on the
        // battlefield.
        Person.matPlayer.workers[0].position = first.matPlayer.workers[0].position = first.matPlayer.workers[1].position = battlefield;
        BattleExample.Meet(attacker, second, (4, 6));
        hub.device.GiveTo(attacker);
        // Both meetings must stand before the battle begins, and open comes last because Choose
        // reads the battlefields of the combat manager.
        BattleExample.Begin(hub);
        open(hub);
    }, () => BattleExample.SetUp((person, true), (Faction.Dudaror, opponentIsHuman), (Faction.Dovida, false)));
}
