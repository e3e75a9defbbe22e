/*
 * Gives an animation one call to start and one to stop.
 */
namespace Velmor.UI;

public class PulseAnimation : Component
{
    public void StartPlaying() { }
    public void StopPlaying() { }
}
