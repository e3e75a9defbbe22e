/*
 * Builds and redraws what the person sees while a recruit and its one-time bonus are chosen.
 * MakePlates prepares the phone's plates when an action starts; ShowPlates and Speak then run
 * together whenever a recruit or bonus is pointed out or the choice starts over, and draw from
 * enlistStep, sectionID and bonusID. Clicks go back through PlateChoice to OnRecruitSelected and
 * OnBonusHighlighted, and accepting leads to OnBonusSelected. On the desktop bonusSlip stays null,
 * which ShowPlates and Speak use to tell the two layouts apart.
 */
using Velmor.Analytics;

namespace Velmor.UI;

public sealed partial class EnlistPresenter
{
    public static readonly Template<EnlistPresenter> Template = new(parent => Skin.Group(parent, "Enlist").Add<EnlistPresenter>());

    /// <summary>By the first four values of <see cref="GainType"/>.</summary>
    static readonly string[] bonusSigns = ["Coin", "Popularity", "Power", "CombatCard"];

    readonly StepTab tab = new(0);
    PlateChoice recruits = null!, bonuses = null!;
    /// <summary>Phones have the recruits on the slip, and the bonuses on another one above it. The desktop has both on the mats.</summary>
    Plate[] recruitsMobile = [], bonusesMobile = [];
    Slip? bonusSlip;

    protected override void Furnish(SceneObject more)
    {
        // Both choices get a lookup method instead of the plates themselves, so they find the
        // arrays that MakePlates fills later, anew for each action.
        recruits = new(RecruitPlate, OnRecruitSelected);
        bonuses = new(BonusPlate, OnBonusHighlighted, inTab: PlatformManager.IsStandalone);
        Hub.matFaction.oneTimeBonusAccept?.Click.Add(AcceptBonus);
        if (PlatformManager.IsStandalone) return;
        bonusSlip = Slip.Make(Hub.slips, "EnlistBonus");
        bonusSlip.CloseButton.Object.SetActive(true);
        // Closing the bonus slip takes the recruit back: AskForRecruit sets both numbers to -1,
        // and its ShowPlates hides this slip.
        bonusSlip.CloseButton.Click.Bind(AskForRecruit);
    }

    /// <summary>
    /// An index without a plate gives null, also while the phone's arrays are still empty, and
    /// PlateChoice skips such plates.
    /// </summary>
    Plate? RecruitPlate(int section) => PlatformManager.IsMobile ? recruitsMobile.ElementAtOrDefault(section)
        : Hub.matPlayer.matSection.ElementAtOrDefault(section)?.downActionPresenter.recruitButton;
    Plate? BonusPlate(int bonus) => (PlatformManager.IsMobile ? bonusesMobile : Hub.matFaction.recruitButton).ElementAtOrDefault(bonus);

    void AcceptBonus()
    {
        // OnBonusSelected turns any number outside 0 to 2 into 3, so without this check accepting
        // at -1 would take the fourth bonus.
        if (bonusID < 0) return;
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_accept_button;
        OnBonusSelected(bonusID);
    }

    void MakePlates()
    {
        // The desktop's plates lie on the mats already. The phone's have to exist before
        // AskForRecruit, whose ShowPlates would skip missing ones.
        if (PlatformManager.IsStandalone) return;
        recruitsMobile = PlateChoice.OnSlip(Slip, section => [.. SignsOf(DownActionOf(section).Type).Select(SkinPictures.Get)]);
        bonusesMobile = PlateChoice.OnSlip(bonusSlip!, bonus => [SkinPictures.Get(bonusSigns[bonus])], number: "2");
        for (int section = 0; section < recruitsMobile.Length; section++) MarkNeighbours(recruitsMobile[section], DownActionOf(section).Type);
    }

    /// <summary>As on the mat: the neighbours whose recruits already sit there.</summary>
    static void MarkNeighbours(Plate plate, DownActionType action)
    {
        const float Size = 14;
        List<Player> neighbours = GameController.GameManager.GetPlayerNeighbours(GameController.GameManager.PlayerCurrent!);
        for (int side = 0; side < neighbours.Count; side++)
        {
            if (neighbours[side].matPlayer.GetDownAction(action) is not { IsRecruitEnlisted: true }) continue;
            // The first neighbour's logo goes to corner (1, 0), the second's to (0, 0). The shift
            // of 7, half of Size, keeps it within the plate's side.
            Image mark = Skin.Picture(plate.Object, $"Neighbour{side}").Place(new(1 - side, 0), new(Size), new(side == 0 ? -7 : 7, 5));
            (mark.Sprite, mark.TakesPointerHits) = (GameController.factionInfo[neighbours[side].matFaction.faction].logo, false);
        }
    }

    /// <summary>What has to happen, and what the recruit brings each time.</summary>
    static string[] SignsOf(DownActionType action) => action switch
    {
        DownActionType.Upgrade => ["Upgrade", "ArrowRight", "Power"],
        DownActionType.Deploy => ["Mech", "ArrowRight", "Coin"],
        DownActionType.Build => ["Building", "ArrowRight", "Popularity"],
        _ => ["Recruit", "ArrowRight", "CombatCard"],
    };

    void ShowPlates()
    {
        bool choosesBonus = enlistStep == EnlistStep.SelectBonus;
        // The recruits are drawn in both steps, since another one may be picked until the bonus is
        // accepted.
        recruits.Show(sectionID, IsEnlisted);
        if (choosesBonus) bonuses.Show(bonusID, IsBonusUsed);
        // The button appears with the bonus step but can be pressed only once a bonus is pointed
        // out. 0 is a bonus, too, hence >= 0.
        ShowAccept(choosesBonus, bonusID >= 0);
        if (bonusSlip == null) return;
        if (choosesBonus) bonusSlip.Show();
        else bonusSlip.Hide();
        if (bonusID >= 0) bonusSlip.Offer("Placing/TakeIt", AcceptBonus);
        else bonusSlip.OfferNothing();
    }

    void HidePlates()
    {
        recruits.Close();
        bonuses.Close();
        bonusSlip?.Hide();
        ShowAccept(false, false);
    }

    static void ShowAccept(bool show, bool interactable)
    {
        if (Hub.matFaction.oneTimeBonusAccept is not { } accept) return;
        accept.Interactable = interactable;
        accept.Object.SetActive(show);
    }

    protected override void Speak()
    {
        bool choosesBonus = enlistStep == EnlistStep.SelectBonus;
        Slip.Sign.Sprite = SkinPictures.Get("Recruit");
        if (bonusSlip != null)
        {
            bonusSlip.Sign.Sprite = SkinPictures.Get("Coin");
            bonusSlip.Say(Texts.Get("Placing/ChooseBonus"), Texts.Get("Placing/AtOnce"));
            // Only in the bonus step is sectionID sure to name a section; while a recruit is asked
            // for it is -1, which can't be used as an index.
            bonusSlip.Explain(choosesBonus ? Hub.matPlayer.matSection[sectionID].downActionPresenter.ExplainRecruit().Text : "");
            // The bonus slip has just asked for the bonus, so the slip below it keeps asking for
            // the recruit.
            choosesBonus = false;
        }
        else Slip.SetSteps(choosesBonus ? 2 : 1, "Food", "Recruit", "Coin");
        if (choosesBonus) Slip.Say(Texts.Get("Placing/ChooseBonus"), PlateChoice.OnlyOneLeft(IsEnlisted) != null ? "" : Texts.Get("Placing/OrAnotherRecruit"));
        // On phones the recruits leave no room for more.
        else Slip.Say(Texts.Get("Placing/ChooseRecruit"), bonusSlip == null ? Texts.Get("Placing/ThenItsBonus") : "");
    }
}
