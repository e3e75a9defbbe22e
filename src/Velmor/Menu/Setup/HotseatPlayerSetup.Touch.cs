/// <summary>On phones every tap on a cell takes the next value, and a longer press opens more.</summary>
public sealed partial class HotseatPlayerSetup
{
    /// <summary>
    /// Seconds, counted in unscaled time.
    /// </summary>
    public const float longClickTime = 0.25f;

    void FitToFingers(Stepper faction, Stepper mat)
    {
        // The first tap empties the field. Ending the edit resets isNameTyped, so that the first
        // tap of the next edit does so again.
        playerName.Object.Add<PointerTrigger>().Click.Bind(_ => OnPlayerNameInputClicked());
        playerName.EndEdit.Bind(_ => isNameTyped = false);
        // Without the arrows back, earlier values are reached by going on: types, for example, run
        // 0, 1, 2, 3 and then 0 again.
        foreach (Stepper cell in playerDetailedGroup.GetAllInChildren<Stepper>()) cell.Previous.Object.SetActive(false);
        LongPress.Add(faction, OnNextFactionButtonClicked, () => OpenLater(OnFactionDetailsClicked));
        LongPress.Add(mat, OnNextPlayerMatButtonClicked, () => OpenLater(OnPlayerMatDetailsClicked));
    }

    void OpenLater(Action open)
    {
        // A press on another cell must not open a second picker over the first.
        if (hotseatPanel.IsChoosing) return;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        open();
    }

    /// <summary>Tells a tap from a press that lasts.</summary>
    sealed class LongPress : Component
    {
        const float StillHeld = 12;

        Action held = null!;
        Vector2 pressedAt;
        /// <summary>
        /// Null while no press is being timed, otherwise the seconds since it began.
        /// </summary>
        float? pressedFor;
        bool wasHeld;

        public static void Add(Stepper cell, Action tapped, Action held)
        {
            var press = cell.Object.Add<LongPress>();
            press.held = held;
            var pointer = cell.Object.Add<PointerTrigger>();
            // wasHeld is cleared when a press begins and not when it ends. The click that follows
            // a long press can then still see it and is ignored, so the value doesn't also step.
            pointer.Down.Bind(_ => (press.pressedFor, press.wasHeld, press.pressedAt) = (0, false, Input.Pointer));
            pointer.Up.Bind(_ => press.pressedFor = null);
            cell.Field.Click.Bind(() =>
            {
                if (!press.wasHeld) tapped();
            });
        }

        protected override void OnFrame()
        {
            // Who moves the finger scrolls.
            if (Vector2.Distance(Input.Pointer, pressedAt) > StillHeld) pressedFor = null;
            // Covers a finger that was lifted, moved more than 12 away or already held long
            // enough. The timer is cleared before held is called, so one press opens one picker.
            if (pressedFor is not { } before) return;
            pressedFor = before + Clock.UnscaledDeltaTime;
            if (pressedFor < longClickTime) return;
            (pressedFor, wasHeld) = (null, true);
            held();
        }
    }
}
