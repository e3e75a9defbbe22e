namespace Velmor.UI;

/// <summary>The choice among the factory cards.</summary>
public class FactoryCardsPresenter : Component
{
    public void SetCards() { }
    public void ShowEmptyCards(int amount) { }
    public void ShowCard(int card, int position) { }
    public void Clear() { }

    /// <summary>The card as the fifth section of the mat.</summary>
    public MatPlayerSectionPresenter? GenerateSectionPresenter(SceneObject? slot, FactoryCard card)
    {
        var section = slot?.GetInChildren<FactoryMatPlayerSectionPresenter>();
        section?.ShowCard(card);
        return section;
    }
}
