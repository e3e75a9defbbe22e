using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Screens of which there is one at a time.</summary>
static class SingleScreen
{
    /// <returns>false when there is one already: then it is that one, as it was</returns>
    public static bool TryMake<T>(Func<InterfaceSkin, Template<T>> template, string module, string refusal, out T screen) where T : Component
    {
        if (Scenes.FindAll<T>(includeHidden: true) is [var existing, ..])
        {
            QuorLogger.Error(module, refusal);
            screen = existing;
            return false;
        }
        InterfaceSkin skin = CoreApplication.Instance?.InterfaceSkin ?? throw new InvalidOperationException("The kit has not been started");
        screen = template(skin).Make();
        return true;
    }
}
