/*
 * Builds the row of a lower action, in one form for the four mat actions and a shorter one for
 * factory cards. Make and MakeFactory create the row, its option and the button for choosing a
 * recruit, and fill the fields that the updating code later shows, hides and colours. Phones get a
 * single slot with a number where other devices get a row of slots, so which fields are null or
 * empty depends on both the platform and the type.
 */
namespace Velmor.UI;

public sealed partial class PlayerDownActionPresenter
{
    const int MostCosts = 4;

    internal static PlayerDownActionPresenter Make(SceneObject section, DownActionType type)
    {
        var down = MakeRow<PlayerDownActionPresenter>(section, "Down", MatMeasures.Now.DownRow);
        down.actionType = type;
        // AddOption has to run first: it appends the listener that is bound as actionListeners[0]
        // below.
        down.AddExchange(down.AddOption(110), type);
        down.actionListeners[0].Bind(down.ClickAction);
        (down.recruitBackground, down.recruit, down.recruitBonus) = down.AddField("Recruit", RecruitBonuses[(int)type]);
        // AddNeighbour hangs the emblems on recruitBackground, so AddField must have run.
        down.recruitNeighbourRight = down.AddNeighbour(1, -4.5f);
        down.recruitNeighbourLeft = down.AddNeighbour(0, 2.5f);
        if (!IsPhone) down.actionLabel = down.AddHeading(NameOf(type), "BodyBold", 10, Palette.Faded, 6);
        down.recruitButton = down.AddRowButton("RecruitButton");
        Fill(down.recruitButton, SignOf(type), RecruitBonuses[(int)type]);
        return down;
    }

    /// <summary>Every factory card moves one unit.</summary>
    internal static PlayerDownActionPresenter MakeFactory(SceneObject section)
    {
        var down = MakeRow<PlayerDownActionPresenter>(section, "Down", MatMeasures.Now.DownRow);
        down.actionType = DownActionType.Factory;
        SceneObject row = Skin.Row(down.AddOption(60).Object, "Exchange", 3, Alignment.MiddleCenter).Fill(2, 2, 2, 0);
        Label amount = Skin.Text(row, "Amount", size: 12.5f);
        (amount.Text, amount.Font) = ("1", "BodyBold");
        // ShowContent colours mainGain without a null check, so a factory card needs one too;
        // coins and the recruit images stay null here.
        down.mainGain = Skin.Picture(row, "Gain", "Move").Sized(19, 19);
        down.mainGain.TakesPointerHits = false;
        down.actionListeners[0].Bind(down.ClickAction);
        if (!IsPhone) down.actionLabel = down.AddHeading(NameOf(DownActionType.Factory), "BodyBold", 10, Palette.Faded, 6);
        // Gets no signs, but has to exist because Reset hides it without a null check.
        down.recruitButton = down.AddRowButton("RecruitButton");
        return down;
    }

    /// <summary>The goods to be paid, an arrow, and what comes for them.</summary>
    void AddExchange(Plate option, DownActionType type)
    {
        SceneObject row = Skin.Row(option.Object, "Exchange", 0, IsPhone ? Alignment.MiddleCenter : Alignment.MiddleLeft).Fill(IsPhone ? 2 : 5, 2, 2, 0);
        // Enlist falls to the last case. Factory does not come here, as MakeFactory builds its own
        // row.
        string good = type switch { DownActionType.Upgrade => "Oil", DownActionType.Deploy => "Metal", DownActionType.Build => "Wood", _ => "Food" };
        if (IsPhone) AddCostNumber(row, good);
        // On phones the loop does not run and actionCost stays empty. Elsewhere all four slots are
        // made and UpdateSection shows as many as the price: at 3, slots 0 to 2.
        for (int i = 0; i < (IsPhone ? 0 : MostCosts); i++)
        {
            Slot slot = Skin.CostSlot(row, $"Cost{i}", good, 16).Sized(14.5f, 16);
            slot.Sign.Place(new(0.5f), new(13));
            actionCost = [.. actionCost, slot];
            // Sign i must sit on slot i. At a price of 3 with 2 upgrades left, UpdateSection turns
            // on the signs from index 1, so slots 1 and 2 show one.
            AddCheaperSign(slot.Object, default);
        }
        Skin.Picture(row, "Arrow", "ArrowRight").Sized(11, 10).TakesPointerHits = false;
        mainGain = Skin.Picture(row, "Gain", SignOf(type)).Sized(IsPhone ? 23 : 20, IsPhone ? 21 : 18);
        mainGain.TakesPointerHits = false;
        coins = Skin.Text(row, "Coins", size: IsPhone ? 13.5f : 11.5f);
        (coins.Font, coins.Wrap) = ("BodyBold", false);
    }

    /// <summary>One slot with a number is easier to read on a small screen than a row of slots.</summary>
    void AddCostNumber(SceneObject row, string good)
    {
        costSlot = Skin.CostSlot(row, "Cost", good, 23).Sized(34, 23);
        costSlot.Sign.Place(new(1, 0.5f), new(17), new(-11, 0));
        // Has to stay a direct child of the slot: ShowCheaperMark takes the number's parent as the
        // place for its mark.
        costNumber = Skin.Text(costSlot.Object, "Number", size: 14).Place(new(0, 0.5f), new(12, 20), new(9, 0));
        (costNumber.Font, costNumber.Align) = ("BodyBold", Alignment.MiddleRight);
        // Three signs, shifted by 0, -7 and -14; UpdateSection shows the first ones, one for each
        // upgrade left.
        for (int i = 0; i < MostCosts - 1; i++) AddCheaperSign(costSlot.Object, -7 * i);
    }

    void AddCheaperSign(SceneObject cost, float x)
    {
        const float Size = 8;
        Image sign = Skin.Picture(cost, "CanFall", "UpgradeDecrease").Place(Vector2.One, new(Size), new(x - 2, 0));
        sign.TakesPointerHits = false;
        cheaperSigns = [.. cheaperSigns, sign];
    }

    /// <summary>The term of the heading.</summary>
    internal static string NameOf(DownActionType type) => type == DownActionType.Factory ? "MatHelp/FactoryMove" : $"PlayerMat/{type}";

    /// <summary>
    /// On a factory card recruitBackground is null, and the inherited method then only sets the
    /// margins of the row.
    /// </summary>
    internal void PlaceField(bool isNarrow) => PlaceField(recruitBackground, isNarrow, fromRight: 15);

    Image AddNeighbour(float side, float shift)
    {
        // The side is the anchor: 0 is the left edge, 1 the right. As a child of the field, the
        // emblem shrinks with it when PlaceField scales the field down.
        Image marker = Skin.Picture(recruitBackground!.Object, $"Neighbour{side}").Place(new(side, 1), new(11), new(shift, -4.5f));
        marker.TakesPointerHits = false;
        marker.Object.SetActive(false);
        return marker;
    }

    /// <summary>
    /// Reads from left to right: recruit, the action that sets it off, arrow, one of the bonus. The
    /// pictures let pointer hits through to the button.
    /// </summary>
    static void Fill(Plate button, string reason, string bonus)
    {
        SceneObject row = Skin.Row(button.Object, "Signs", 5, Alignment.MiddleCenter).Fill(4, 3, 4, 1);
        Skin.Picture(row, "Recruit", "Recruit").Sized(22, 22).TakesPointerHits = false;
        Skin.Picture(row, "Reason", reason).Sized(18, 18).TakesPointerHits = false;
        Skin.Picture(row, "Arrow", "ArrowRight").Sized(11, 11).TakesPointerHits = false;
        Label amount = Skin.Text(row, "Amount", size: 13);
        (amount.Text, amount.Font) = ("1", "BodyBold");
        Skin.Picture(row, "Bonus", bonus).Sized(18, 18).TakesPointerHits = false;
    }
}
