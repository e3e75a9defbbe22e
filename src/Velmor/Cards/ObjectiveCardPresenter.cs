/*
 * Takes an objective card together with a logo that may be null.
 */
namespace Velmor.UI;

public class ObjectiveCardPresenter : Component
{
    public void SetCard(ObjectiveCard card, Sprite? logo) { }
    public void Close() { }
}
