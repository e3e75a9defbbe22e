namespace Velmor.UI;

/// <summary>What a step of a lesson says. In the texts the three parts stand in one line, with bars between them.</summary>
/// <param name="Task">what to do now; empty where a step only explains</param>
public sealed record LessonText(string Heading, string Line, string Task)
{
    public static LessonText Of(string term)
    {
        LessonText text = Read(Texts.Get(term));
        // Phones replace the parts that are different there.
        return PlatformManager.IsMobile && Texts.TryGet(term.Replace("/", "OnPhones/"), out string other) ? text.With(Read(other)) : text;
    }

    LessonText With(LessonText other) => new(Either(other.Heading, Heading), Either(other.Line, Line), Either(other.Task, Task));

    static string Either(string first, string second) => first == "" ? second : first;

    static LessonText Read(string text)
    {
        string[] parts = text.Split('|');
        return new(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }
}
