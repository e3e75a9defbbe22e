namespace Velmor.UI;

/// <summary>A factory card that lies on the table; with a button while it can be taken.</summary>
sealed partial class FactoryCardView : Component
{
    const float Rise = 10, RiseSeconds = 0.12f;

    Image ground = null!;
    SceneObject sheet = null!;
    Image light = null!;

    /// <summary>None on a card that is only shown.</summary>
    public Button? TakeButton { get; private set; }

    void OnPointerCame() => PointAt(true);

    void OnPointerLeft(PointerEvent e)
    {
        if (e.FullyLeft) PointAt(false);
    }

    /// <summary>Only the card under the pointer has a red button.</summary>
    void PointAt(bool on)
    {
        if (TakeButton is not { } button) return;
        sheet.Rect.TweenAnchoredY(on ? Rise : 0, RiseSeconds);
        ground.Sprite = SkinPictures.Get(on ? "PaperButtonHovered" : "Parchment");
        light.Object.SetActive(on);
        Skin.Dress(button, on ? ButtonKind.Main : ButtonKind.Plain);
        button.Label.Font = "BodyBold";   // the word does not jump
    }
}
