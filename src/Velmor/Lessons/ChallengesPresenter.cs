namespace Velmor.UI;

/// <summary>What a challenge asks for: told at its beginning, then always in view.</summary>
public sealed partial class ChallengesPresenter : Component
{
    const int GoalCount = 3;

    public static string[] GoalsOf(int challenge) => [.. Enumerable.Range(1, GoalCount).Select(goal => Texts.Get($"Challenges/Challenge{challenge + 1}Goal{goal}"))];
}
