namespace Velmor;

public static partial class Gallery
{
    static partial void AddCombat()
    {
        AddBattle("Battlefields", hub => { });
        AddBattle("BattleAbility", Choose);
        AddBattle("BattlePreparation", hub =>
        {
            Choose(hub);
            hub.Combat.diversionPanel.OnNoButtonClicked();
        });
        AddBattle("BattleResult", hub =>
        {
            Choose(hub);
            hub.Combat.diversionPanel.OnNoButtonClicked();
            hub.Combat.combatPanel.Left.powerSlider.Value = 4;
            hub.Combat.preperationPanel.OnCardAdd(Match.PlayerCurrent!.combatCards[0]);
            hub.Combat.preperationPanel.OnFightButtonClicked();
        });
    }

    static GameManager Match => GameController.GameManager;

    static void Choose(GameController hub) => hub.Combat.Choose(hub.GetGameHexPresenter(Match.combatManager.battlefields[0]));

    /// <summary>A match with two battles to choose from.</summary>
    static void AddBattle(string name, Action<GameController> open) => AddInMatch(name, hub =>
    {
        Player person = Match.PlayerCurrent!, first = Match.players[1], second = Match.players[2];
        person.matFaction.SkillUnlocked[2] = true;
        BattleExample.Meet(person, first, (3, 6), 2);
        BattleExample.Meet(person, second, (4, 6));
        BattleExample.Begin(hub);
        open(hub);
    }, () => BattleExample.SetUp((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, false)));
}
