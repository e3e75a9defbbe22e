namespace Velmor.UI;

/// <summary>Whoever lets resources be dragged into units.</summary>
public interface IHooksResourceControllerUser
{
    void CursorHitUnit(ResourcePresenter resourcePresenter, UnitPresenter unitPresenter);
    bool UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor);
}
