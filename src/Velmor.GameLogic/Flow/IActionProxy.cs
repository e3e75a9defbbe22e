using Velmor.GameLogic.Actions;

namespace Velmor;

/// <summary>The view on which a player chooses section actions.</summary>
public interface IActionProxy
{
    void SectionActionFinished();

    /// <param name="action">The chosen section action.</param>
    /// <param name="gainActionId">The chosen gain where the gains are alternatives, else -1.</param>
    void SectionActionSelected(SectionAction action, int gainActionId);
}
