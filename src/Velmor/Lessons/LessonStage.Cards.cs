namespace Velmor.UI;

/// <summary>Cards that were read can be read again. Meanwhile nothing can be played, so the lesson waits where it was.</summary>
public sealed partial class LessonStage
{
    /// <summary>What was shown until now, the present step last.</summary>
    readonly List<LessonStep> cards = [];
    int card;

    /// <summary>What the sheet says about the number of a card.</summary>
    public Func<int, string> Progress { get; set; } = static _ => "";

    bool IsLookingBack => card < cards.Count - 1;

    /// <summary>A step with several parts has one card.</summary>
    void AddCard(LessonStep step)
    {
        if (cards is [.., { } last] && last.Id == step.Id) cards.RemoveAt(cards.Count - 1);
        cards.Add(step);
        card = cards.Count - 1;
    }

    void Leaf(int by)
    {
        card += by;
        Show(IsLookingBack ? cards[card] with { Until = null, CanBePassed = false, EndsLesson = false } : cards[card]);
    }

    void OnNext()
    {
        if (IsLookingBack) Leaf(1);
        else saidNext = true;
    }

    void ShowCardNumber()
    {
        int number = card + 1;
        Sheet.MissionProgress.Write(() => Progress(number));
        Sheet.BackButton.Object.SetActive(card > 0);
    }
}
