/*
 * Answers what HooksUnitsModule asks on a release; with a unit selected, exactly one of
 * CursorHitUnit, CursorHitHex and CursorNoHit follows.
 */
namespace Velmor.UI;

/// <summary>Whoever lets units be dragged.</summary>
public interface IHooksUnitControllerUser
{
    Unit? GetSelectedUnit();
    bool CursorRaycastBlocked();
    void CursorHitUnit(UnitPresenter unitUnderTheCursor);
    void CursorHitHex();
    void CursorNoHit();
    bool UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor);
    ExchangePanelPresenter? GetExchangePanel();
    void OnConnectionBroken();
}
