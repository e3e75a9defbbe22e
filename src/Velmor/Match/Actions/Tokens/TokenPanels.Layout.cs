/*
 * Builds by code the world-space signs that stand over a moved piece: the three token offers and
 * the popup for a sprung trap. Build makes the frame the three offers share, a round trigger with
 * a hidden panel above it, and each Template fills that panel with its buttons and stores them in
 * the presenter's fields. Those fields are the link to the rest of each partial class, so a
 * Template must set them before the presenter is shown. The penalty popup has no trigger or panel
 * and is put together on its own.
 */
namespace Velmor.UI;

public abstract partial class TokenPanelPresenter
{
    /// <summary>
    /// The divisions are on floats: 4 - 62 / 2 gives -27, the centre of a panel whose top edge is
    /// at 4.
    /// </summary>
    const float TriggerSize = 34, PanelHeight = 62, BelowTrigger = 4 - PanelHeight / 2;

    /// <summary>The sign and an empty panel above it, standing in the world.</summary>
    protected static T Build<T>(SceneObject parent, string sign, string title, float width) where T : TokenPanelPresenter, new()
    {
        // One step above the board labels and one below the trap penalty popup, which must cover
        // an offer. The sheet is named after the concrete presenter type.
        SceneObject sheet = Skin.WorldCanvas(typeof(T).Name, CanvasOrder.BoardLabels + 1, parent, coversBoard: true);
        var presenter = sheet.Add<T>();
        presenter.rotateTowardsCamera = sheet.Add<RotateTowardsCamera>();
        presenter.rotateTowardsCamera.ignoreScaling = true;
        SceneObject holder = Skin.Group(sheet, "Signs").Place(new(0.5f), new(10, 10));
        // The scale is read from the presenter, so this has to follow Add<T>.
        holder.Add<SignOverPiece>().parentScale = presenter.normalScale.X;

        Image trigger = Skin.Picture(holder, "Trigger", "RoundButton").Place(new(0.5f), new(TriggerSize, TriggerSize + 1), new(0, TriggerSize / 2));
        // The icon lets the pointer through, because TrapPointerEvents compares the object that
        // was hit with its own and would not recognise a child.
        Skin.Picture(trigger.Object, "Icon", sign).Fill(7, 8, 7, 6).TakesPointerHits = false;
        presenter.tokenPanelTrigger = trigger.Object;
        // Trigger and panel each get their own TrapPointerEvents, since each one watches just its
        // own object. Whether the pointer has left both is found by asking both.
        presenter.tokenPanelTriggerEvents = trigger.Object.Add<TrapPointerEvents>();
        presenter.triggerPulseAnimation = trigger.Object.Add<PulseAnimation>();
        (presenter.triggerPulseAnimation.scaleOffset, presenter.triggerPulseAnimation.time) = (new(0.16f, 0.16f, 0), 0.6f);

        // The panel hangs on the holder beside the trigger, not under it, so neither is switched
        // or pulsed with the other.
        SceneObject panel = presenter.tokenPanel = Skin.Panel(holder, "Panel").Place(new(0.5f), new(width, PanelHeight));
        presenter.tokenPanelEvents = panel.Add<TrapPointerEvents>();
        // It overlaps the sign a little, so that the pointer gets there without leaving both.
        presenter.tokenYFinalPosition = TriggerSize + PanelHeight / 2 - 4;
        // A long title stays on one line and shrinks from size 10 down to 6 within the panel's
        // width less 16.
        Label heading = Skin.Text(panel, "Title", title, 10).Place(new(0.5f, 1), new(width - 16, 14), new(0, -13));
        heading.Color = Palette.Brass;
        heading.Align = Alignment.MiddleCenter;
        heading.Wrap = false;
        heading.AutoSize = (6, 10);
        // It starts hidden, and the presenter brings it out later. Hiding it also resets CanClose
        // in its TrapPointerEvents.
        panel.SetActive(false);
        return presenter;
    }

    /// <summary>
    /// Makes a button 30 wide and hands back the image of its "Icon" child, so that callers can
    /// change the picture later. The picture may be null when it is not known yet. Skin.IconButton
    /// has to create that child, or the lookup fails here.
    /// </summary>
    protected static Button PictureButton(SceneObject parent, string name, Sprite? picture, Vector2 position, out Image image)
    {
        Button button = Skin.IconButton(parent, name, "").Place(new(0.5f, 0), new(30, 31), position);
        image = button.Object.Find("Icon")!.Get<Image>()!;
        image.Sprite = picture;
        return button;
    }
}

public partial class PlaceFlagPanel
{
    public static readonly Template<PlaceFlagPanel> Template = new(parent =>
    {
        var panel = Build<PlaceFlagPanel>(parent!, "FlagFront", "GameScene/PlaceFlag", 104);
        // Button and number share the 104 wide panel: the button covers -29 to 1 across, the
        // number 5 to 31.
        panel.placeFlagButton = PictureButton(panel.tokenPanel, "Place", SkinPictures.Get("FlagFront"), new(-14, 24), out _);
        panel.placeFlagButton.Click.Bind(panel.TokenSelected);
        panel.flagAmount = Skin.Text(panel.tokenPanel, "Amount", size: 15).Place(new(0.5f, 0), new(26, 20), new(18, 24));
        panel.flagAmount.Font = "BodyBold";
        return panel;
    });
}

public partial class PlaceTrapPanel
{
    /// <summary>
    /// Makes one button per trap in the faction's supply. The index in the supply is what
    /// TokenSelected receives, so the order of the buttons must stay that of the supply.
    /// </summary>
    public static readonly Template<PlaceTrapPanel> Template = new(parent =>
    {
        var panel = Build<PlaceTrapPanel>(parent!, "TrapBack", "GameScene/PlaceTrap", 178);
        panel.buttons = Skin.Group(panel.tokenPanel, "Buttons");
        // A throwaway faction mat, made without a player, is read for the kinds and amounts of
        // traps. The layout therefore needs no running match, and nothing here changes a player's
        // tokens.
        TokenSupply supply = new MatFaction(null, Faction.Dovida).FactionTokens!;
        for (int i = 0; i < supply.GetTokensCount(); i++)
        {
            // The click handler captures this copy. The loop variable is shared by all handlers,
            // so after the loop each would report the token count.
            int id = i;
            var trap = (TrapToken)supply.GetToken(id);
            // Buttons are 30 wide at a pitch of 35: ids 0, 1, 2 and 3 stand at -64, -29, 6 and 41.
            Button button = PictureButton(panel.buttons, $"{trap.Penalty}", SkinPictures.Get($"{trap.Penalty}"), new(-64 + 35 * id, 24), out Image image);
            button.Click.Bind(() => panel.TokenSelected(id));
            Label amount = Skin.Text(button.Object, "Amount", size: 10).Place(new(1, 0), new(20, 12), new(-5, 5));
            (amount.Font, amount.Align, amount.Text) = ("BodyBold", Alignment.MiddleCenter, $"-{trap.Amount}");
            // Button and picture go into the field pair of their penalty, so two traps with the
            // same penalty would leave only the later one there. A penalty without a case gets a
            // button but no field.
            switch (trap.Penalty)
            {
                case PayType.Coin: (panel.coinTrap, panel.coinTrapImage) = (button, image); break;
                case PayType.Popularity: (panel.popularityTrap, panel.popularityTrapImage) = (button, image); break;
                case PayType.Power: (panel.powerTrap, panel.powerTrapImage) = (button, image); break;
                case PayType.CombatCard: (panel.combatCardTrap, panel.combatCardTrapImage) = (button, image); break;
            }
        }
        panel.tokenLeftAmount = Skin.Text(panel.tokenPanel, "Left", size: 15).Place(new(1, 0), new(18, 20), new(-16, 24));
        panel.tokenLeftAmount.Font = "BodyBold";
        return panel;
    });
}

public partial class ArmTrapPanel
{
    public static readonly Template<ArmTrapPanel> Template = new(parent =>
    {
        var panel = Build<ArmTrapPanel>(parent!, "TrapBack", "GameScene/ArmTrap", 104);
        // No picture yet, as it depends on the trap being armed; currentTrapImage is kept so that
        // one of the sprites below can be put in.
        panel.armTrapButton = PictureButton(panel.tokenPanel, "Arm", null, new(0, 24), out panel.currentTrapImage);
        panel.armTrapButton.Click.Bind(panel.TrapArmed);
        (panel.coinsTrap, panel.popularityTrap) = (SkinPictures.Get("Coin"), SkinPictures.Get("Popularity"));
        (panel.powerTrap, panel.cardsTrap) = (SkinPictures.Get("Power"), SkinPictures.Get("CombatCard"));
        return panel;
    });
}

public partial class TrapTriggered
{
    /// <summary>On phones the interface is larger than signs on the board.</summary>
    static float Size => PlatformManager.IsMobile ? 1.35f : 1;

    public static readonly Template<TrapTriggered> Template = new(parent =>
    {
        SceneObject sheet = Skin.WorldCanvas("TrapPenalty", CanvasOrder.BoardLabels + 2, parent);
        var popup = sheet.Add<TrapTriggered>();
        SceneObject holder = Skin.Group(sheet, "Signs").Place(new(0.5f), new(10));
        holder.Add<SignOverPiece>();
        // Size and height above the piece grow together: on phones the plate is 99.9 by 48.6 and
        // stands at 24.3.
        popup.plate = Skin.Panel(holder, "Plate").Place(new(0.5f), new Vector2(74, 36) * Size, new(0, 18 * Size));
        // Taken before any animation has moved the plate, because ShowTrapPenalty puts it back
        // here and counts the rise from here.
        popup.restingPlace = popup.plate.Rect.AnchoredPosition;
        popup.fading = popup.plate.Add<UiGroup>();
        popup.penaltyText = Skin.Text(popup.plate, "Penalty", size: 21 * Size);
        (popup.penaltyText.Font, popup.penaltyText.Align, popup.penaltyText.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        popup.penaltyText.Color = Color.Hex("#FF7A62");
        return popup;
    });
}
