namespace Velmor.GameLogic;

/// <summary>How a bot carries out the bottom half of a section.</summary>
public partial class AiAction
{
    public void ActionDownExecute(AiPlayer player) => throw new NotImplementedException();
}
