/*
 * Sets up and holds the app for card tests, with shortcuts to the hub, the rules and the current
 * player. The constructor returns only when the person can act, and whoever makes one has to
 * dispose of it.
 */
namespace Velmor.Tests.Cards;

/// <summary>A match of a person and two bots, in which the person may act.</summary>
sealed class PersonsTurn : IDisposable
{
    public TestApp App { get; }

    public PersonsTurn(Faction faction = Faction.Varuza, bool phone = false)
    {
        App = new(phone);
        BotMatch.SetUp(3, seed: 5);
        Rules.Init([.. new[] { faction, Faction.Rovuzu, Faction.Dudaror }.Select((seat, i) =>
            new MatAndFactionSelection.PlayerEntry($"Seat {i}", i == 0 ? 0 : 1, true, (int)seat, i, Guid.Empty))], false, true, true);
        App.Load("main_mobile");
        // Waits for the person's turn, a still camera and the end of the enemies' animations.
        App.RunUntil(() => Person.IsHuman && !AnimateCamera.Instance.camAnim && ShowEnemyMoves.Instance.AllAnimationsFinished(), 60);
    }

    public static GameController Hub => GameController.Instance;
    public static GameManager Rules => GameController.GameManager;
    public static Player Person => Rules.PlayerCurrent!;

    /// <summary>The person's character has just moved there.</summary>
    public void Arrive(GameHex hex)
    {
        // Section, finished action and position are set before UpdateStats, which then finds a
        // completed move and opens what waits there.
        Rules.ChooseSection(0);
        Person.topActionFinished = true;
        Person.character.position = hex;
        Hub.UpdateStats(true, true);
    }

    public void Dispose() => App.Dispose();
}
