namespace Velmor.UI;

/// <summary>Something the pointer can ask what it is.</summary>
public interface ITooltipInfo
{
    string InfoBasic();
    string InfoAdv();
}
