namespace Velmor.UI;

/// <summary>What a step of a lesson says. In the texts the three parts stand in one line, with bars between them.</summary>
/// <param name="Task">what to do now; empty where a step only explains</param>
public sealed record LessonText(string Heading, string Line, string Task)
{
    public static LessonText Of(string term)
    {
        string[] parts = Texts.Get(term).Split('|');
        return new(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }
}
