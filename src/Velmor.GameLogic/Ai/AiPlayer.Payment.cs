using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What the bot pays with.</summary>
public partial class AiPlayer
{
    public bool Pay4Action(PayResource payResource) => throw new NotImplementedException();

    public List<ResourceBundle> FindResources(ResourceType resType, int resAmount, out bool fulfilled) => throw new NotImplementedException();
}
