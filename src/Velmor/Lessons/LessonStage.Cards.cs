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
        Show(IsLookingBack ? OnlyToRead(cards[card]) : cards[card]);
    }

    /// <summary>What it pointed at may be covered by now.</summary>
    LessonStep OnlyToRead(LessonStep step)
    {
        Func<SceneObject?>[] seen = [.. step.Controls.Select<Func<SceneObject?>, Func<SceneObject?>>(control => () => IfSeen(control()))];
        step = step with { Until = null, CanBePassed = false, EndsLesson = false, Controls = seen };
        return IsCovered(Display.Size / 2, CanvasOrder.BoardUnder) ? step with { Places = [], Pieces = [], Plan = [] } : step;
    }

    SceneObject? IfSeen(SceneObject? control) =>
        Spotlight.PlaceOf(control) is { } place
            && !IsCovered(place.Center * Canvas.Of(Transform)!.Root.ScaleFactor, Canvas.Of(control!.Transform)!.Order) ? control : null;

    /// <summary>By a page, a card or a battle.</summary>
    static bool IsCovered(Vector2 pixel, int order) =>
        Ui.HitsAt(pixel).Exists(hit => Canvas.Of(hit.Transform)!.Order is >= CanvasOrder.Popup and < CanvasOrder.Lesson and var above && above > order);

    void OnNext()
    {
        if (IsLookingBack) Leaf(1);
        else saidNext = true;
    }

    void ShowCardNumber()
    {
        int number = card + 1;
        Sheet.MissionProgress.Write(() => Progress(number));
        // The last words may come with the scores, when there is no board to point at.
        Sheet.BackButton.Object.SetActive(card > 0 && !GameController.GameManager.GameFinished);
    }
}
