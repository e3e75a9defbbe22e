namespace PentrixNet.Utils;

/// <summary>The only way of the kit's screens to the browser.</summary>
public static class WebPage
{
    /// <summary>Addresses come from the services, so nothing but pages of the web is opened.</summary>
    public static void Open(string? address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? page) && page.Scheme is "http" or "https") Display.OpenAddress(page!.AbsoluteUri);
        else QuorLogger.Warning("WebPage", "An address that is no page of the web was not opened");
    }
}
