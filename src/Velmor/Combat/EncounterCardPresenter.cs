/*
 * Stands between an encounter card and the actions its options start, as an IActionProxy; options
 * are named by number.
 */
namespace Velmor.UI;

/// <summary>An encounter and its three options.</summary>
public class EncounterCardPresenter : Component, IActionProxy
{
    /// <summary>
    /// Static, so a handler stays attached until removed, whichever presenter is in use.
    /// </summary>
    public static event Action? encounterEnd;

    public SceneObject? encounterCardSmall;

    public void SetOptions(EncounterCard card) { }
    public void Close() { }
    public void CloseAfterLoadingTheGame() { }
    public void GrayOutOption(int option) { }
    public void DisableOption(int option) { }
    public void DisableAllOptions() { }
    public void SectionActionFinished() { }
    public void SectionActionSelected(SectionAction action, int gainActionId) { }
}
