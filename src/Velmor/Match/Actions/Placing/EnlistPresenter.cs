namespace Velmor.UI;

/// <summary>Lets a person choose one of the recruits that are still on the mat, and the one-time bonus that it brings along.</summary>
public sealed partial class EnlistPresenter : SlipPresenter
{
    public delegate void RecruitSelect();
    public delegate void BonusSelect(int bonus);

    public static event RecruitSelect? RecruitSelected;
    public static event BonusSelect? BonusSelected;

    static EnlistPresenter() => App.Resetting += () => (RecruitSelected, BonusSelected) = (null, null);

    enum EnlistStep { None, SelectRecruit, SelectBonus }

    EnlistStep enlistStep;
    GainRecruit action = null!;
    GainAction? oneTimeBonus;
    /// <summary>The section whose recruit was chosen, and the bonus pointed out; -1 for none.</summary>
    int sectionID, bonusID;

    public bool ChoosesBonus => enlistStep == EnlistStep.SelectBonus;

    Player Player => action.GetPlayer();
    ActionPresenter Amount => HumanInputHandler.Instance.simpleAmountPresenter;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (GainRecruit)action;
        Begin();
        MakePlates();
        AskForRecruit();
        if (!EachClickIsExplained && PlateChoice.OnlyOneLeft(IsEnlisted) is { } last) OnRecruitSelected(last);
    }

    void AskForRecruit()
    {
        enlistStep = EnlistStep.SelectRecruit;
        sectionID = -1;
        bonusID = -1;
        ShowPlates();
        Speak();
        if (OptionsManager.IsActionAssist) Hub.MaximizePlayerMat();
    }

    /// <summary>Another recruit may be chosen until the bonus is.</summary>
    public void OnRecruitSelected(int sectionID)
    {
        if (enlistStep == EnlistStep.None || IsEnlisted(sectionID)) return;
        if (enlistStep == EnlistStep.SelectRecruit && OptionsManager.IsActionAssist) Hub.MinimizePlayerMat();
        (this.sectionID, enlistStep) = (sectionID, EnlistStep.SelectBonus);
        WorldSFXManager.PlaySound(SoundOf(sectionID), AudioSourceType.Buttons);
        tab.Open();
        ShowPlates();
        Speak();
        RecruitSelected?.Invoke();
    }

    /// <summary>Points a bonus out; <see cref="OnBonusSelected"/> takes it.</summary>
    public void OnBonusHighlighted(int bonusID)
    {
        if (enlistStep != EnlistStep.SelectBonus || IsBonusUsed(bonusID)) return;
        this.bonusID = bonusID;
        WorldSFXManager.PlaySound(SoundOfBonus(bonusID), AudioSourceType.Buttons);
        ShowPlates();
        Speak();
    }

    public void OnBonusSelected(int bonusID)
    {
        if (enlistStep != EnlistStep.SelectBonus) return;
        enlistStep = EnlistStep.None;
        int bonus = bonusID is >= 0 and <= 2 ? bonusID : 3;
        oneTimeBonus = Player.matFaction.GetOneTimeBonus((GainType)bonus)!;
        // Other devices are told which bonus it is, not how much of it was taken.
        if (GameController.GameManager.IsMultiplayer || Player.automaticGain.GetValueOrDefault((GainType)bonus))
        {
            GameController.GameManager.actionManager.HandleAutomaticGain(oneTimeBonus);
            OnNestedActionEnded();
        }
        else
        {
            HidePlates();
            Amount.Object.SetActive(true);
            Amount.ChangeLayoutForAction(oneTimeBonus, this);
        }
        BonusSelected?.Invoke(bonus);
    }

    /// <summary>The amount of the bonus is settled. What the rules refuse is asked again, because the step has been paid for.</summary>
    public override void OnNestedActionEnded()
    {
        if (!IsOpen) return;
        if (action.SetSectionAndBonus(DownActionOf(sectionID).Type, oneTimeBonus)) OnActionEnded();
        else AskForRecruit();
    }

    protected override void TidyUp()
    {
        enlistStep = EnlistStep.None;
        HidePlates();
        MatHint.Hide();
        tab.Close();
        Amount.Clear();
    }

    DownAction DownActionOf(int section) => Player.matPlayer.GetPlayerMatSection(section)!.ActionDown;
    bool IsEnlisted(int section) => DownActionOf(section).RecruitEnlisted();
    bool IsBonusUsed(int bonus) => Player.matFaction.OneTimeBonusUsed((GainType)bonus);

    static SoundEnum SoundOf(int section) => section switch
    {
        0 => SoundEnum.EnlistGainPowerClick,
        1 => SoundEnum.EnlistEarnCashClick,
        2 => SoundEnum.EnlistPopularityClick,
        _ => SoundEnum.EnlistBolsterAmmoClick,
    };

    static SoundEnum SoundOfBonus(int bonus) => (GainType)bonus switch
    {
        GainType.Coin => SoundEnum.RecruitBonusEarnCashClick,
        GainType.Popularity => SoundEnum.RecruitBonusPopularityClick,
        GainType.Power => SoundEnum.RecruitBonusGainPowerClick,
        _ => SoundEnum.RecruitBonusBolsterAmmoClick,
    };
}
