/*
 * Turns the chosen figure on the stand and keeps the skins of the figures. A choice of faction or
 * figure ends in ShowChosen, which swings the stand in and brings the controls into line. A choice
 * of skin goes into PieceSkins and then through Store, which saves it and lets the faction
 * presenters renew their meshes. Dragging takes over from the swing, and both go through Turn, so
 * angle stays in step with the transform.
 */
namespace Velmor.UI;

/// <summary>The figure on the turntable: whose, which one, and whether it is painted. Choices are stored at once and hold for the board, too.</summary>
public sealed partial class ShowroomPlatformPresenter : Component
{
    const float sensitivity = 0.4f, RestingAngle = -62, ThirdOfATurn = 120, TurnSeconds = 0.4f;

    ShowroomUnitPresenter[] unitPresenters = [];
    ShowroomUnitPresenter activePresenter = null!;
    int unitType, allModelsType;
    /// <summary>What the player had chosen before all figures became alike.</summary>
    (Faction Faction, UnitType Type, int Skin)[] chosenBefore = [];
    float angle = RestingAngle;
    Vector2 mouseReference;
    bool isHeld;

    static int MouseButton => Input.Touches.Count > 0 ? 0 : 1;

    public void SetActiveUnitPresenter(int index)
    {
        // The old presenter must hide its figure before the field is replaced, or two factions
        // would stand there together.
        activePresenter.ShowUnit(-1);
        activePresenter = unitPresenters[index];
        ShowChosen();
    }

    public void EnableChosenUnit(int index)
    {
        unitType = index;
        ShowChosen();
    }

    void ShowChosen()
    {
        activePresenter.ShowUnit(unitType);
        // The swing runs from −62 − 120 = −182 degrees to −62; an earlier one is killed first, as
        // both would write angle.
        Tweens.Kill(this);
        Turn(RestingAngle - ThirdOfATurn);
        Tweens.To(() => angle, Turn, RestingAngle, TurnSeconds, this).Ease(EaseKind.CubicOut);
        ShowTexts();
        CheckSkinSettings();
        Play();
    }

    void CheckSkinSettings() => paint.SetWithoutNotify(activePresenter.SkinOf(unitType));

    void SetSkinOnUnits(int skin)
    {
        // Set quietly, so no listener of the toggle answers and the other figures keep the skins
        // they have now.
        if (skin != allModelsType) allModelTypesToggle.SetWithoutNotify(false);
        PieceSkins.Set(activePresenter.Faction, ShowroomUnitPresenter.Types[unitType], skin);
        Store();
    }

    /// <summary>Every figure of every faction becomes like the one that is shown, or again what it was before.</summary>
    void SetSkinOnAllUnits(bool on)
    {
        if (on)
        {
            // This and the snapshot are read before the loop below overwrites the stored skins;
            // switching off writes the snapshot back.
            allModelsType = activePresenter.SkinOf(unitType);
            chosenBefore =
            [
                .. from presenter in unitPresenters
                   from type in ShowroomUnitPresenter.Types
                   select (presenter.Faction, type, PieceSkins.Get(presenter.Faction, type)),
            ];
        }
        foreach ((Faction faction, UnitType type, int skin) in chosenBefore) PieceSkins.Set(faction, type, on ? allModelsType : skin);
        Store();
        CheckSkinSettings();
    }

    void Store()
    {
        Prefs.Save();
        foreach (ShowroomUnitPresenter faction in unitPresenters) faction.UpdateSkinSetting();
        Play();
    }

    protected override void OnFrame()
    {
        if (Input.ButtonDown(MouseButton)) (isHeld, mouseReference) = (Ui.HitsAt(Input.Pointer).Count == 0, Input.Pointer);
        if (!Input.Button(MouseButton)) isHeld = false;
        // A press without movement leaves the swing running.
        if (!isHeld || Input.Pointer == mouseReference) return;
        Tweens.Kill(this);
        // Counts from the last movement: 100 units to the right turn by 0.4 · −100 = −40 degrees.
        Turn(angle + sensitivity * (mouseReference.X - Input.Pointer.X));
        mouseReference = Input.Pointer;
    }

    void Turn(float to)
    {
        angle = to;
        Transform.LocalEulerAngles = new(0, to, 0);
    }

    static void Play() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiUpperBeltClick);
}
