namespace Cellwork;

/// <summary>Tells what is under a pointer that rests.</summary>
public partial class CameraControler
{
    const float ShortAfter = 0.5f, LongAfter = 1.5f, BesidePointer = 8, BelowPointer = 20, AboveFinger = 30;
    const Layer Explained = Layer.Tokens | Layer.Hex2d | Layer.Units | Layer.Structures | Layer.Default | Layer.CameraPlane | Layer.Resources;

    /// <summary>While one of them is shown, there are no tooltips.</summary>
    public List<SceneObject> tooltipBlockers = [];
    public SceneObject? tooltip, tooltipContainer;
    public Label? tooltipTextBasic, tooltipTextAdvanced;
    public Vector2 mouselastPos;
    /// <summary>In real time.</summary>
    public double mouseLastMoved;
    Vector3 lastView;
    bool tokenWasExplained;
    /// <summary>Lists that open over the board; each adds itself.</summary>
    public readonly List<DropdownChecker> dropdowns = [];

    public bool TooltipsEnabled =>
        !tooltipBlockers.Exists(blocker => blocker.Alive() is { ActiveInHierarchy: true })
        && OptionsManager.IsOn(OptionsManager.PREFS_KEY_TOOLTIPS_ACTIVE);

    public bool isAnyDropdownDown() => !PlatformManager.IsMobile && dropdowns.Exists(list => list.Alive() is { isDropdownDown: true });

    void UpdateTooltip()
    {
        if (tooltip.Alive() == null) return;
        NoteMovement();
        if (Clock.RealTime - mouseLastMoved <= ShortAfter || !TooltipsEnabled || !Input.PointerIsInside)
        {
            tooltip!.SetActive(false);
            return;
        }
        TooltipInfo? element = Ui.HitsAt(Input.Pointer) is [.., var front] ? front.Object.GetInParents<TooltipInfo>() : null;
        if (element != null && (element.block || isAnyDropdownDown())) return;
        (string Basic, string Advanced)? texts = null;
        if (element != null) texts = (element.InfoBasic(), element.InfoAdv());
        else if (mouseHitTestNoUI) texts = TextsOfBoard();   // numbers that lie on the board hide nothing
        if (texts is { } found && found.Basic != "")
            ShowTooltip(found.Basic, Clock.RealTime - mouseLastMoved > LongAfter ? found.Advanced : "");
        else tooltip!.SetActive(false);
    }

    /// <summary>
    /// What the player brings under the pointer is no more at rest than the pointer itself;
    /// nobody asked for what a flight brings there.
    /// </summary>
    void NoteMovement()
    {
        Vector3 view = Transform.Position;
        if (Input.Pointer != mouselastPos) mouseLastMoved = Clock.RealTime;
        else if (Input.ButtonDown(0)) mouseLastMoved = double.PositiveInfinity;   // who clicks knows what is there, and may click again
        else if (Vector3.Distance(view, lastView) > 0.01f)
            mouseLastMoved = AnimateCamera.Instance is { IsHeldByPlayer: true } ? Clock.RealTime : double.PositiveInfinity;
        mouselastPos = Input.Pointer;
        lastView = view;
    }

    /// <summary>Phones: a finger that rests on the hex of a flag or a trap asks what that is. Its release chooses nothing then.</summary>
    void ExplainHeldToken()
    {
        if (Input.ButtonDown(0)) (mouseLastMoved, tokenWasExplained) = (Clock.RealTime, false);
        bool isHeld = Input.Button(0) && mouseLastDownOnMap && !drag && Input.Touches.Count < 2 && !GameController.Instance.hookController.IsSomethingDragged();
        if (isHeld && Clock.RealTime - mouseLastMoved > ShortAfter && PointedToken() is { } token)
        {
            tokenWasExplained = true;
            ShowTooltip(token.InfoBasic(), token.InfoAdv());
        }
        else tooltip!.SetActive(false);
    }

    TokenPresenter? PointedToken()
    {
        if (!Colliders.Cast(lens.ScreenToRay(Input.Pointer), Reach, Layer.Tokens | Layer.Hex2d, out Hit hit)) return null;
        TokenPresenter? token = hit.Object.GetInParents<TokenPresenter>() ?? HexNamed(hit.Object.Name)?.token?.Get<TokenPresenter>();
        return token is { Object.ActiveInHierarchy: true } ? token : null;
    }

    (string, string)? TextsOfBoard()
    {
        if (!isGame || !Colliders.Cast(lens.ScreenToRay(Input.Pointer), Reach, Explained, out Hit hit)) return null;
        ITooltipInfo? thing = hit.Object.GetInParents<ITooltipInfo>() ?? HexNamed(hit.Object.Name);
        return thing switch
        {
            null => null,
            TokenPresenter token => (token.InfoBasic(), token.InfoAdv()),
            _ => (TextOf(thing.InfoBasic()), TextOf(thing.InfoAdv())),
        };
    }

    /// <summary>What is explained on the board leaves the slip readable that says what to do there.</summary>
    float FootBeside(float pointer)
    {
        if (!isGame || GameController.Instance.slips.Get<SlipStack>()?.Front is not { } slip) return 0;
        Span<Vector3> corners = stackalloc Vector3[4];
        slip.Rect.GetWorldCorners(corners);
        return pointer > corners[1].Y ? corners[1].Y : 0;
    }

    static string TextOf(string term) => term == "" ? "" : Texts.Get(term.Contains('/') ? term : $"Tooltips/{term}");

    void ShowTooltip(string basic, string advanced)
    {
        (tooltipTextBasic!.Text, tooltipTextAdvanced!.Text) = (basic, advanced);
        tooltipTextAdvanced.Object.SetActive(advanced != "");
        RectTransform panel = tooltip!.Rect, room = tooltipContainer!.Rect;
        // Pixels from the bottom left become units of the container; the panel hangs from its upper left corner.
        Vector2 scale = room.Size / Display.Size, at = (Input.Pointer + new Vector2(BesidePointer, 0)) * scale;
        // Beside the edge it would hide what it explains.
        if (at.X > room.Width - panel.Width) at = new(Math.Max(0, room.Width - panel.Width), at.Y - BelowPointer);
        if (PlatformManager.IsMobile) at.Y += panel.Height + AboveFinger;
        at.Y = Math.Min(room.Height, Math.Max(at.Y, FootBeside(Input.Pointer.Y) * scale.Y + panel.Height));
        panel.AnchoredPosition = at;
        tooltip!.SetActive(true);
    }
}
