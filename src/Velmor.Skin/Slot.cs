namespace Velmor;

/// <summary>A hollow for one good, coin or card. Made by <see cref="Skin.Slot"/> and <see cref="Skin.CostSlot"/>.</summary>
public sealed class Slot : Component
{
    static readonly Color used = new(0.5f, 0.5f, 0.5f, 0.8f);
    bool isDone;

    /// <summary>Set by the function that made it.</summary>
    public Image Frame = null!, Sign = null!, Tick = null!;
    internal bool IsCost;

    /// <summary>Paid or used: the sign turns grey under a tick.</summary>
    public bool IsDone
    {
        get => isDone;
        set
        {
            if (value && !isDone) Tick.Transform.TweenScale(1, 0.2f);
            isDone = value;
            Tick.Transform.LocalScale = new(value ? 1.2f : 1);
            Tick.Object.SetActive(value);
            Sign.Color = value ? used : Color.White;
            Frame.Sprite = SkinPictures.Get(IsCost && !value ? "SlotPay" : "Slot");
        }
    }
}
