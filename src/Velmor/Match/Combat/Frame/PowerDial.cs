namespace Velmor.UI;

/// <summary>The power that a side puts into a battle: a half circle of steps, lit from the left, with a knob that follows the pointer round.</summary>
public sealed partial class PowerDial : Slider, IScroll
{
    public const int Steps = CombatManager.HighestPowerOnDial;
    const float OutOfReach = 0.25f;

    int reach = Steps;
    bool isSecret, showsReach;

    /// <summary>The power that there is. Steps beyond it are dim and cannot be set.</summary>
    public int Reach
    {
        get => reach;
        set
        {
            reach = Math.Clamp(value, 0, Steps);
            Max = reach;
            ShowValue();
        }
    }

    /// <summary>The other side does not know the value yet.</summary>
    public bool IsSecret
    {
        get => isSecret;
        set
        {
            isSecret = value;
            ShowValue();
        }
    }

    /// <summary>Lets the value be set here; otherwise the dial only shows it.</summary>
    public void Use(bool use)
    {
        Interactable = use;
        knob.Object.SetActive(use);
        ShowValue();
    }

    /// <summary>Stands at a value, also when it was on its way to another one.</summary>
    public void Show(int value)
    {
        WholeNumbers = true;
        SetWithoutNotify(value);
    }

    /// <summary>Runs to a value.</summary>
    public Tween RunTo(int value, float seconds)
    {
        WholeNumbers = false;
        return Tweens.To(() => Value, SetWithoutNotify, value, seconds, this).Done(() => WholeNumbers = true);
    }

    protected override void ShowValue()
    {
        if (number == null) return;
        int lit = isSecret ? 0 : (int)MathF.Round(Value);
        for (int i = 0; i < Steps; i++)
        {
            steps[i].Sprite = i < lit ? litSteps[i] : plainSteps[i];
            steps[i].Color = Color.White with { A = i < lit || i < reach ? 1 : OutOfReach };
        }
        number.Text = isSecret ? "?" : showsReach && Interactable ? $"{lit}<color=#B99A70><size=60%>/{reach}</size></color>" : $"{lit}";
        (float sin, float cos) = MathF.SinCos(Value * MathF.PI / Steps);
        knob.Rect.AnchoredPosition = Middle + new Vector2(-cos, sin) * KnobRadius;
    }

    /// <summary>A press on a step sets that step. Left of them all is 0.</summary>
    protected override float ValueAt(Vector2 point)
    {
        const float Ahead = 0.35f, FirstStep = 0.3f;
        Vector2 way = Rect.ToLocal(point) - Middle;
        float step = way.Y < 0 ? way.X < 0 ? 0 : Steps : MathF.Atan2(way.Y, -way.X) * Steps / MathF.PI;
        return step < FirstStep ? 0 : Math.Clamp(MathF.Round(step + Ahead), 1, Steps);
    }

    public void OnScroll(PointerEvent e)
    {
        if (IsUsable) Value += MathF.Sign(e.Wheel);
    }
}
