namespace Velmor.UI;

/// <summary>All awards: which are won, how the others are, and the cards that they open.</summary>
public sealed partial class AwardsPage : Component
{
    SceneObject grid = null!;
    ScrollView list = null!;
    Progress share = null!;
    Label count = null!;
    Action? closed;
    readonly List<Sprite> shown = [];

    /// <param name="closed">called when the player goes back</param>
    public void Open(Action closed)
    {
        this.closed = closed;
        Object.SetActive(true);
    }

    void Close()
    {
        Object.SetActive(false);
        closed?.Invoke();
    }

    protected override void OnEnabled()
    {
        Achievements[] all = Enum.GetValues<Achievements>();
        int won = all.Count(IsWon);
        (share.Share, count.Text) = ((float)won / all.Length, $"{won} / {all.Length}");
        StartRoutine(ShowCards(MakeCells(all)));
        list.Position = new(0, 1);
    }

    static bool IsWon(Achievements award) => AchievementManager.IsAchievementUnlocked(award, checkAlsoInPlayerPerfs: true);

    /// <summary>A picture takes a moment to load, so each frame shows one.</summary>
    IEnumerator ShowCards(List<(Painting Place, string Deck, int Card, bool IsOpen)> cards)
    {
        foreach ((Painting place, string deck, int card, bool isOpen) in cards)
        {
            yield return null;
            place.Sprite = AwardParts.PictureOf(deck, card);
            if (place.Sprite is { } picture) shown.Add(picture);
            if (!isOpen) AwardParts.Lock(place, LockSize);
        }
    }

    /// <summary>The pictures are large, and only this page shows so many of them.</summary>
    protected override void OnDisabled()
    {
        grid.DestroyChildren();
        foreach (Sprite picture in shown) picture.Release();
        shown.Clear();
    }
}
