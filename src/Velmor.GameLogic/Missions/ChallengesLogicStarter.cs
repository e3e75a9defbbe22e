namespace Velmor.GameLogic;

/// <summary>Sets the challenges up.</summary>
public partial class ChallengesLogicStarter
{
}
