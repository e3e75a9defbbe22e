/*
 * Two singletons, one for flags and one for traps, each remembering in isPreview whether its
 * window was last switched to preview.
 */
namespace Velmor.UI;

public class FlagsPanelMobile : SingletonMono<FlagsPanelMobile>
{
    public bool isPreview;
    public void WindowPreview(bool enablePreview) => isPreview = enablePreview;
    public void UpdateFlagsPanels() { }
    public void PreHideTokenPanel() { }
}

public class TrapsPanelMobile : SingletonMono<TrapsPanelMobile>
{
    public bool isPreview;
    public void WindowPreview(bool enablePreview) => isPreview = enablePreview;
}
