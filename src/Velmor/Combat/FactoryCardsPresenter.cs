/*
 * Names factory cards by number and position. GenerateSectionPresenter may return null, so callers
 * must check for a section.
 */
namespace Velmor.UI;

/// <summary>The choice among the factory cards.</summary>
public class FactoryCardsPresenter : Component
{
    public void SetCards() { }
    public void ShowEmptyCards(int amount) { }
    public void ShowCard(int card, int position) { }
    public void Clear() { }
    public MatPlayerSectionPresenter? GenerateSectionPresenter(SceneObject? slot, FactoryCard card) => null;
}
