using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Whoever asks a person for the choices that the steps of a section action need.</summary>
public interface IInputHandler
{
    void EnableInputForPayAction(PayAction action);
    void EnableInputForGainAction(GainAction action);

    /// <summary>The section action is being broken off: close whatever is open.</summary>
    void OnBreakSectionAction();

    /// <summary>The choice stands in the step: let the section action go on.</summary>
    void OnInputEnded();
}
