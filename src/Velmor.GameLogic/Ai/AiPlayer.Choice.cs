namespace Velmor.GameLogic;

/// <summary>Which action the bot takes.</summary>
public partial class AiPlayer
{
    public virtual AiRecipe Bot() => throw new NotImplementedException();
    public void StrategicAnalysisRun() => throw new NotImplementedException();

    /// <summary>The resource that the bot buys unless a recipe names others; never a combat card unless nothing is wanted.</summary>
    public ResourceType TradeResourceType() => throw new NotImplementedException();
}
