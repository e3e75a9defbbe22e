/*
 * Builds the slip for paying a resource cost and redraws it as the payment goes on. Furnish
 * creates the plates for the kinds and the slots for the pieces once; Speak then refreshes them
 * from the action, the payment and the current selection, without changing any pick. Clicks run
 * the other way, into Choose and OnResourceReturn, which change the selection or the picks and
 * come back to Speak through Offer. The arrays for the kinds follow the order of GameBoard.Goods,
 * so one index means the same good in both.
 */
namespace Velmor.UI;

public sealed partial class PayResourcePresenter
{
    /// <summary>
    /// Slots are made for this many pieces. A cost of 3 hides the last one; a piece beyond the
    /// fourth would have no slot.
    /// </summary>
    const int MostPieces = 4;

    public static readonly Template<PayResourcePresenter> Template = new(parent => Skin.Group(parent, "PayResource").Add<PayResourcePresenter>());

    readonly Plate[] kindButtons = new Plate[GameBoard.Goods.Length];
    readonly Label[] kindCounts = new Label[GameBoard.Goods.Length];
    readonly Slot[] slots = new Slot[MostPieces];
    readonly Button[] returnButtons = new Button[MostPieces];
    SceneObject kindRow = null!;
    /// <summary>Stands between two goods that have to be different.</summary>
    Image unlike = null!;

    protected override void Furnish(SceneObject more)
    {
        (Vector2 plate, float slot) = PlatformManager.IsMobile ? (new Vector2(50, 42), 36f) : (new Vector2(31, 34), 30f);
        kindRow = Skin.Row(more, "Kinds", 2);
        for (int i = 0; i < GameBoard.Goods.Length; i++)
        {
            // Declared inside the loop, so that the click handler of each plate keeps its own
            // good.
            ResourceType kind = GameBoard.Goods[i];
            kindButtons[i] = Skin.Plate(kindRow, kind.Capitalised(), kind.Capitalised(), plate.X, plate.Y);
            kindButtons[i].Click.Bind(() => Choose(kind));
            kindCounts[i] = Skin.Text(kindButtons[i].Object, "Count", size: 11).Place(new(1, 0), new(16, 14), new(-9, 9));
            (kindCounts[i].Font, kindCounts[i].Align) = ("BodyBold", Alignment.MiddleRight);
        }
        SceneObject slotRow = Skin.Row(more, "Slots", 2);
        for (int i = 0; i < MostPieces; i++)
        {
            // A for loop has one variable for all rounds. Without this copy every handler would
            // pass 4, its value after the loop.
            int index = i;
            slots[i] = Skin.CostSlot(slotRow, $"Slot{i}", size: slot);
            returnButtons[i] = slots[i].Object.Add<Button>();
            returnButtons[i].Tints = ControlTints.None with { Hovered = Color.Hex("#FFE2A6") };
            returnButtons[i].Click.Bind(() => OnResourceReturn(index));
            // Made after the first slot and before the second, which gives it its place in the
            // row. It is shown or hidden by ShowSlots.
            if (i == 0) (unlike = Skin.Picture(slotRow, "Unlike", "Inequality").Sized(slot / 2, slot / 2)).TakesPointerHits = false;
        }
    }

    /// <summary>
    /// IndexOf gives -1 for a kind that is not among the goods; the pattern turns that into null
    /// instead of an index error.
    /// </summary>
    public Plate? GetResourceButton(ResourceType kind) => Array.IndexOf(GameBoard.Goods, kind) is >= 0 and var index ? kindButtons[index] : null;

    protected override void Speak()
    {
        // Has to come before Request, which reads from kindRow whether a good is being asked for.
        ShowKinds();
        ShowSlots();
        Slip.Sign.Sprite = SkinPictures.Get(action.IsEncounter ? SignOf(action) : Purpose?.Sign ?? SignOf(action));
        Slip.Say(Heading(), Ask($"Paying/{Request()}"));
    }

    /// <summary>Phones show them for a hex with several goods.</summary>
    void ShowKinds()
    {
        // Null means that kinds are looked for on the whole board: on the desktop, and on a phone
        // with a fixed kind or before a hex is tapped.
        GameHex? hex = AsksForHexFirst ? selectedHex?.GetGameHexLogic() : null;
        // selectedHex stays set after a piece is paid, so the hex is tested again and the row
        // closes once it has nothing more to give.
        bool hasChoice = action.AnyResource && (!AsksForHexFirst || hex != null && payment.KindsOn(hex).Any());
        kindRow.SetActive(hasChoice);
        if (!hasChoice) return;
        for (int i = 0; i < GameBoard.Goods.Length; i++)
        {
            ResourceType kind = GameBoard.Goods[i];
            bool isOpen = hex != null ? payment.CanPick(hex, kind) : payment.HexesWith(kind).Any();
            kindButtons[i].State = !isOpen ? PlateState.Off : hex == null && kind == resourceChoosen ? PlateState.Chosen : PlateState.Plain;
            kindButtons[i].Interactable = isOpen;
            kindCounts[i].Text = hex == null ? "" : $"{payment.LeftOn(hex, kind)}";
            // Goods that have run out on the hex vanish. One that still lies there but may not be
            // picked, such as a kind already used when the goods must differ, stays in sight,
            // switched off.
            kindButtons[i].Object.SetActive(hex == null || payment.LeftOn(hex, kind) > 0);
        }
    }

    void ShowSlots()
    {
        int paid = payment.Picks.Count;
        for (int i = 0; i < MostPieces; i++)
        {
            slots[i].Object.SetActive(i < action.Amount);
            slots[i].Sign.Sprite = SkinPictures.Get(i < paid ? payment.Picks[i].resourceType.Capitalised() : SignOf(action));
            // The comparison i < paid is worked out first, so IsDone is assigned just when it
            // changes.
            if (slots[i].IsDone != i < paid) slots[i].IsDone = i < paid;
            // With 2 pieces paid, a phone can take back slot 0 or 1, the desktop slot 1 alone.
            // OnResourceReturn keeps to the same rule.
            returnButtons[i].Interactable = i < paid && (PlatformManager.IsMobile || i == paid - 1);
        }
        unlike.Object.SetActive(action.DifferentResources && action.Amount > 1);
    }

    static string SignOf(PayResource cost) => cost.AnyResource ? "AnyResource" : cost.ResourceToPay.Capitalised();

    /// <summary>The bottom action that is being paid for.</summary>
    (string Term, string Sign)? Purpose => action.LogInfoType switch
    {
        LogInfoType.Upgrade => ("PlayerMat/Upgrade", "Upgrade"),
        LogInfoType.Deploy => ("PlayerMat/Deploy", "Mech"),
        LogInfoType.Build => ("PlayerMat/Build", "Building"),
        LogInfoType.Enlist => ("PlayerMat/Enlist", "Recruit"),
        _ => null,
    };

    string Heading()
    {
        int due = action.Amount - payment.Picks.Count;
        // A cost of 2 different goods starts with the text for different goods; after one pick a
        // single piece is due and the ordinary text is used. A fixed kind is named without a
        // count.
        string goods = !action.AnyResource ? Texts.Get($"Paying/{action.ResourceToPay.Capitalised()}")
            : Texts.Count(action.DifferentResources && due > 1 ? "Paying/DifferentGoods" : "Paying/Goods", due);
        return Purpose is { } purpose && !action.IsEncounter
            ? string.Format(Texts.Get("Paying/PayFor"), Texts.Get(purpose.Term), goods)
            : string.Format(Texts.Get("Paying/Pay"), goods);
    }

    string Request()
    {
        // The order decides: an open row of kinds comes first, then the chance to pay with a card,
        // and then whether the kind or the pile is to be clicked.
        if (AsksForHexFirst && kindRow.ActiveSelf) return "ChooseGood";
        if (payment.CanPickCard) return "ClickPilesOrCard";
        return action.AnyResource && !AsksForHexFirst ? "ChooseKind" : "ClickPiles";
    }
}
