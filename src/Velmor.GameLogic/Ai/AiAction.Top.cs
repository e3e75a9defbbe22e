using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>How a bot carries out the top half of a section.</summary>
public partial class AiAction
{
    public GainAction GetTopGainAction() => topAction.GetGainAction(gainActionId);

    public void ActionTopExecute(AiRecipe recipe, AiPlayer player) => throw new NotImplementedException();
    public void MoveByAnalysisPriority(AiRecipe recipe, AiPlayer player) => throw new NotImplementedException();
    public static bool ShouldTakeResources(Unit unit, List<GameHex> targets) => throw new NotImplementedException();
}
