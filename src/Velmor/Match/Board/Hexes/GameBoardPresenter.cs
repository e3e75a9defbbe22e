/*
 * Leaves the drawing to subclasses and fixes the order of a redraw in UpdateBoard. Hex views take
 * the places of their pieces from the shared positionsTemplate, so it has to be set before a
 * position is asked for. The blackout is optional, and its calls do nothing without one.
 */
namespace Velmor.BoardPresenter;

/// <summary>The board on the screen: finds the view of a hex and redraws the board from the rules.</summary>
public abstract class GameBoardPresenter : Component
{
    public enum Status { NotReady, Preparation, TerrainGeneration, Finishing, RecalculatingNormals, Foreground, PlacingVelmorObjects, Ready }

    public Status status;
    public GameHexPresenterObjectsPositions positionsTemplate = null!;
    public MapBlackout? mapBlackout;

    public abstract void Initialize();
    public abstract void InitializeFromSave();
    /// <summary>None for a forbidden hex.</summary>
    public abstract GameHexPresenter GetGameHexPresenter(GameHex hex);
    public abstract GameHexPresenter GetGameHexPresenter(int x, int y);
    public abstract void UpdateStaticObjects();
    public abstract void UpdateHexOwnerships();
    public abstract void UpdateUnits(bool updateUnits);
    public abstract void UpdateTokens();
    public abstract void UpdatePiles();

    /// <summary>
    /// Passing false for updateUnits does not skip UpdateUnits; the flag is handed on to it.
    /// UpdateTokens and UpdatePiles are not called from here.
    /// </summary>
    public void UpdateBoard(bool updateUnits, bool updateStaticObjects)
    {
        if (updateStaticObjects) UpdateStaticObjects();
        UpdateHexOwnerships();
        UpdateUnits(updateUnits);
    }

    public void EnableMapBlackout() => mapBlackout?.Activate();
    public void DisableMapBlackout() => mapBlackout?.Deactivate();
    public void RevertResourcesLabels(GameHexPresenter hex) => mapBlackout?.ShowResourcesLabels(hex);
}
