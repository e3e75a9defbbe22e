namespace Velmor.UI;

/// <summary>Tells what an element of the interface is.</summary>
public class TooltipInfo : Component, ITooltipInfo
{
    /// <summary>Terms of the short and the long text.</summary>
    public string Basic = "", Extended = "";
    /// <summary>The tooltip does not change over this element.</summary>
    public bool block;
    /// <summary>The terms are complete; otherwise they belong to the family of the tooltips.</summary>
    public bool customPath;

    public string InfoBasic() => TextOf(Basic).TrimEnd(' ', ':');
    public string InfoAdv() => TextOf(Extended);

    string TextOf(string term) => term == "" ? "" : Texts.Get(customPath ? term : $"Tooltips/{term}");
}
