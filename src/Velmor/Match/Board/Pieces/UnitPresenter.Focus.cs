namespace Velmor.UI;

/// <summary>The line round a piece that can be chosen, and presses on it.</summary>
public partial class UnitPresenter : IBoardDown, IBoardClick
{
    const float FadeSeconds = 0.75f;

    /// <summary>Can move, chosen, has moved. Yellow would not show on the yellow faction.</summary>
    static readonly Color[] fresnelColors = [Color.Hex("#FFF9E8"), new(0, 1, 0), new(0, 0, 1)];

    public Outline? outline;
    Tween? outlineFade, rangeFade;

    public void SetFocus(bool hasFocus, int color = 0)
    {
        if (outline != null) OutlineActivation(hasFocus, color, false);
    }

    /// <param name="force">switches off at once, though a person may still be looking for what can move</param>
    public void OutlineActivation(bool on, int color, bool force)
    {
        outlineFade?.Kill();
        outlineFade = null;
        bool waits = !on && !force && Match.PlayerCurrent is { IsHuman: true, ActionInProgress: false };
        if (waits) outlineFade = Tweens.After(Hub.rangeVisibilityTime, () => SetOutlineEnabled(false, 0), owner: this);
        else SetOutlineEnabled(on, color);
    }

    void SetOutlineEnabled(bool on, int color)
    {
        if (outline == null) return;
        (outline.Width, outline.Color, outline.Enabled) = (1, fresnelColors[Math.Clamp(color, 0, fresnelColors.Length - 1)], on);
    }

    public void ForceToHideMovesHighlight()
    {
        rangeFade?.Kill();
        rangeFade = null;
        OutlineActivation(false, 0, true);
        if (UnitLogic != null) Moves?.HideMoveHexesHighlight(UnitLogic, true);
    }

    /// <summary>Shows for a while where the unit could go.</summary>
    public void ShowDistanceRange()
    {
        rangeFade?.Kill();
        if (UnitLogic == null) return;
        Moves?.ShowPossibleMoves(UnitLogic, false, false);
        OutlineActivation(true, 0, true);
        if (Match.moveManager.action != null) return;
        Sequence fade = Tweens.Sequence(this).Pause(Hub.rangeVisibilityTime);
        if (outline is { } line) fade.Append(Tweens.To(() => line.Width, width => line.Width = width, 0, FadeSeconds, line));
        rangeFade = fade.Done(() =>
        {
            Moves?.HideMoveHexesHighlight(UnitLogic, false);
            OutlineActivation(false, 0, true);
        });
    }

    static bool IgnoresPresses =>
        CameraControler.BlockEverything || Ui.PointerIsOver || Hub.darkenUI is { ActiveInHierarchy: true }
            || Hub.gameBoardPresenter.mapBlackout is { IsOn: true };

    internal static SoundEnum ClickSoundOf(Unit? unit) => unit switch
    {
        Mech => SoundEnum.ClickMech,
        Worker => SoundEnum.ClickWorker,
        _ => SoundEnum.ClickMainCharracter,
    };

    public void OnBoardDown()
    {
        if (IgnoresPresses || !Hub.DragAndDrop) return;
        GameController.SetFocusUnit(this);
        WorldSFXManager.PlaySound(ClickSoundOf(UnitLogic), AudioSourceType.WorldSfx);
        ShowRangeBetweenActions();
    }

    public void OnBoardClick()
    {
        // The ground sticks to the pointer, so a pan that began on a piece also ends there.
        if (IgnoresPresses || CameraControler.Instance.IsPanning) return;
        if (Input.Key(Key.LeftControl))
        {
            UnitGetLoaded?.Invoke(this);
            return;
        }
        if (Hub.DragAndDrop) return;
        GameController.SetFocusUnit(this);
        ShowRangeBetweenActions();
    }

    void ShowRangeBetweenActions()
    {
        if (Match.PlayerCurrent is { ActionInProgress: false }) ShowDistanceRange();
    }
}
