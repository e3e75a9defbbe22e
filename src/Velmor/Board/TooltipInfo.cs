namespace Velmor.UI;

/// <summary>Tells what an element of the interface is.</summary>
public class TooltipInfo : Component, ITooltipInfo
{
    /// <summary>Terms of the short and the long text.</summary>
    public string Basic = "", Extended = "";
    /// <summary>The tooltip does not change over this element.</summary>
    public bool block;
    public bool customPath;

    public string InfoBasic() => "";
    public string InfoAdv() => "";
}
