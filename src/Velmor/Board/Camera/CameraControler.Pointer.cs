namespace Cellwork;

/// <summary>What the pointer does on the board.</summary>
public partial class CameraControler
{
    public List<Canvas> UI = [];
    public List<SceneObject> tooltipBlockers = [];
    public SceneObject? tooltip;
    public Vector2 mouselastPos;
    public GameHexPresenter? hooverHex;
    /// <summary>Lists that open over the board; each adds itself.</summary>
    public readonly List<DropdownChecker> dropdowns = [];

    public bool TooltipsEnabled => false;

    /// <summary>True when no element of the interface is under the pointer.</summary>
    public bool MouseHitTestUI() => !Ui.PointerIsOver;
    public bool isAnyDropdownDown() => !PlatformManager.IsMobile && dropdowns.Exists(list => list.Alive() is { isDropdownDown: true });
    public GameHexPresenter? PointedHex() => null;
    public void HooverReset() { }
}
