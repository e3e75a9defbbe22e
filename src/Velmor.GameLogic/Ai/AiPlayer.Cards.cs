using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Encounters, factory cards, and turns that a person left unfinished.</summary>
public partial class AiPlayer
{
    public void HandleEncounterAndFactory() => throw new NotImplementedException();
    public void HandleEncounterAndFactoryBasic() => throw new NotImplementedException();
    public void HandleEncounterAndFactoryAdvanced() => throw new NotImplementedException();
    public bool CanGetResourcesFromEncounter(SectionAction section, int gainId) => throw new NotImplementedException();
    public void PrepareEncounterAction(GainAction action) => throw new NotImplementedException();

    public void ContinueLeaverAction() => throw new NotImplementedException();
    public AiAction CreateCurrentAction() => throw new NotImplementedException();
    public void ContinueCombat() => throw new NotImplementedException();
    public void ContinueTopAction(AiAction action) => throw new NotImplementedException();
    public void ContinueDownAction(AiAction action) => throw new NotImplementedException();
}
