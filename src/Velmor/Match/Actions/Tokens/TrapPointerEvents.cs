namespace Velmor.UI;

/// <summary>Reports the pointer on a token sign or its panel. It counts as gone only after a while, so that it can cross from one to the other.</summary>
public class TrapPointerEvents : Component, IPointerEnter, IPointerExit, IPointerClick
{
    const int FRAMES_TO_SKIP = 10;

    Routine? exitCheck;

    public Action? OnEnter { get; set; }
    public Action? OnExit { get; set; }
    public Action? OnClick { get; set; }
    /// <summary>The pointer is elsewhere.</summary>
    public bool CanClose { get; set; } = true;

    /// <summary>A routine ends with its object hidden, and with it the pointer's stay.</summary>
    protected override void OnDisabled() => CanClose = true;

    public void OnPointerEnter(PointerEvent e)
    {
        exitCheck?.Stop();
        if (!CanClose) return;
        CanClose = false;
        OnEnter?.Invoke();
    }

    public void OnPointerExit(PointerEvent e)
    {
        exitCheck?.Stop();
        if (!CanClose) exitCheck = StartRoutine(CheckExit());
    }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke();

    IEnumerator CheckExit()
    {
        do
            for (int frame = 0; frame < FRAMES_TO_SKIP; frame++) yield return null;
        while (Ui.HitsAt(Input.Pointer).Exists(hit => hit.Object == Object));
        CanClose = true;
        OnExit?.Invoke();
    }
}
