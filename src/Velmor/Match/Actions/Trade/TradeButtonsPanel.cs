/*
 * Runs one reusable sign: TradePresenter attaches it to a hex, clicks go back to that presenter
 * together with the hex, and Hide shrinks it before Clear lets it go. AttachedHex tells whether
 * the sign is in use, and it stays set while the sign shrinks.
 */
namespace Velmor.UI;

/// <summary>Over a hex that can receive goods: a button for each kind. On phones it only marks the hex, and the slip holds the kinds.</summary>
public sealed partial class TradeButtonsPanel : HexSign
{
    const float HidingSeconds = 0.2f;

    /// <summary>Its children are the buttons, in the order of <see cref="GameBoard.Goods"/>.</summary>
    public SceneObject ResourceButtons = null!;
    public Plate? FieldSelectButton;
    internal TradePresenter tradePresenter = null!;

    public static string SignOf(ResourceType good) => good.Capitalised();

    public void AttachTradePanel(GameHexPresenter hex)
    {
        // A sign may be reused while it still shrinks; that tween would end in Clear and take the
        // sign off its new hex.
        Tweens.Kill(Transform);
        Transform.LocalScale = Vector3.One;
        SetButtonsInteractable(true);
        AttachToHex(hex);
        EnableMarker(true, 1);
    }

    public GameHexPresenter? GetAttachedGameHex() => AttachedHex;

    /// <summary>Shrinks away.</summary>
    public void Hide()
    {
        // Presses stop at once, although the sign stays visible for another 0.2 seconds.
        SetButtonsInteractable(false);
        EnableMarker(false, 1);
        Transform.TweenScale(0.01f, HidingSeconds).Done(Clear);
    }

    public override void Clear()
    {
        SetChosen(false);
        base.Clear();
    }

    /// <summary>
    /// Each child must carry a Button. On phones there are no children, so nothing happens.
    /// </summary>
    public void SetButtonsInteractable(bool interactable)
    {
        foreach (Transform child in ResourceButtons.Transform.Children)
        {
            Button button = child.Object.Get<Button>()!;
            button.Interactable = interactable;
            // Removing the handler first keeps it single: enabling twice still gives one sound per
            // hover.
            ButtonHooverSFXDisable(button);
            if (interactable && button.Object.Get<PointerEventsController>() is { } pointer) pointer.buttonHoover += HooverButtonSound;
        }
    }

    public void SetChosen(bool chosen)
    {
        // A null rim takes the green mark away.
        if (FieldSelectButton != null) FieldSelectButton.Rim = chosen ? chosenRim : null;
    }

    public void ReportClickedResource(ResourceType resource)
    {
        if (AttachedHex is { } hex) tradePresenter.ResourceSelected(resource, hex);
    }

    public void ReportClickedMobile()
    {
        if (AttachedHex is { } hex) tradePresenter.GameHexSelected(hex);
    }

    public static void HooverButtonSound() => WorldSFXManager.PlaySound(SoundEnum.PlayersBoardShowEnemysboardRelease, AudioSourceType.Buttons);

    /// <summary>Silences one button under the pointer.</summary>
    public static void ButtonHooverSFXDisable(Button button)
    {
        if (button.Object.Get<PointerEventsController>() is { } pointer) pointer.buttonHoover -= HooverButtonSound;
    }
}
