namespace Velmor.UI;

/// <summary>What is said about a lesson or challenge before it begins.</summary>
/// <param name="Number">"Lesson 5"</param>
public sealed record MissionInfo(string Number, string Title, string Description, Sprite? Picture, (string Sign, string Text)[] Goals)
{
    /// <summary>Pairs the signs with the goals, which stand in one text with bars between them.</summary>
    public static (string Sign, string Text)[] GoalsOf(string term, params string[] signs) => [.. signs.Zip(Texts.Get(term).Split('|'))];
}
