using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>A message that repeats another device's step on the running match.</summary>
public interface IExecutableMessage
{
    void Execute(GameManager gameManager);
}
