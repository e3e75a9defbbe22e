/*
 * Tells from the current state of the match whether a goal is reached and whether its time is
 * over. Nothing is remembered here, so a caller that wants to keep a goal reached earlier must
 * store it.
 */
namespace Velmor.UI;

/// <summary>What has to be reached in each challenge. It is won when all of it was reached once.</summary>
static class ChallengeGoals
{
    public const int Count = ChallengesMissionPanel.GoalsPerChallenge;

    const int Popularity = 7, Territories = 3;

    /// <summary>The last round of each challenge.</summary>
    static readonly int[] lastRound = [6, int.MaxValue, int.MaxValue, 8];

    /// <summary>
    /// First index the challenge, second the goal. The number given to IsOverInTime must be the
    /// row's own index, since it selects the round limit.
    /// </summary>
    static readonly Func<Player, bool>[][] byChallenge =
    [
        [person => person.matPlayer.RecruitsEnlisted > 0, person => person.GetNumberOfStars() >= GameManager.StarsToEndTheGame, _ => IsOverInTime(0)],
        [person => Holds(person, 1, 4), person => Holds(person, 3, 6), person => person.character.position == Match.gameBoard.factory],
        [
            person => person.Popularity >= Popularity,
            person => person.OwnedFields(false).Count(hex => hex.hexType != HexType.capital) >= Territories,
            IsRichestAtTheEnd,
        ],
        [person => person.matFaction.mechs.Count > 0, person => person.matPlayer.buildings.Count > 0, _ => IsOverInTime(3)],
    ];

    static GameManager Match => GameController.GameManager;

    /// <summary>
    /// Judges the first human player in the list and throws if there is none.
    /// </summary>
    public static bool IsReached(int challenge, int goal) => byChallenge[challenge][goal](Match.players.First(player => player.IsHuman));

    /// <summary>What was not reached until now never will be.</summary>
    public static bool IsTooLate(int challenge) => Match.GameFinished || Match.TurnCount >= lastRound[challenge];

    /// <summary>
    /// The limit itself no longer counts: in challenge 0 a match finished at turn count 5 is in
    /// time, at 6 it is not.
    /// </summary>
    static bool IsOverInTime(int challenge) => Match.GameFinished && Match.TurnCount < lastRound[challenge];

    /// <summary>
    /// An own field with an enemy on it does not count as held.
    /// </summary>
    static bool Holds(Player person, int x, int y) => Match.gameBoard.hexMap[x, y] is { Enemy: null } hex && hex.Owner == person;

    /// <summary>
    /// The points are calculated only once the match is finished; the first entry is the winner.
    /// </summary>
    static bool IsRichestAtTheEnd(Player person) => Match.GameFinished && new FindWinner(Match).CalculateStats()[0].player == person;
}
