/*
 * Turns the amount of a gain into switches on the slip and writes back how many are still on. Both
 * ChangeLayoutForAction overloads lead to EnableInput, which sets up the switches, opens the slip
 * and offers the button; that button calls OnActionEnded, which writes the choice, clears up and
 * hands control to the main presenter or the input handler.
 */
namespace Velmor.UI;

/// <summary>Lets a person take a gain in full or in part: one switch for each unit, all on at first.</summary>
public sealed partial class SimpleAmountPresenter : SlipPresenter
{
    readonly List<PlateSwitch> gainButtons = [];
    GainAction? action;

    /// <summary>Taking less is the way to end it.</summary>
    public override bool CanBeEndedEarly => false;

    /// <summary>
    /// Switches of an earlier, larger gain stay in the list but are hidden, so only active ones
    /// count.
    /// </summary>
    short Amount => (short)gainButtons.Count(unit => unit is { IsOn: true, Object.ActiveSelf: true });

    public override void ChangeLayoutForAction(BaseAction action)
    {
        (NestedMode, mainPresenter) = (false, null);
        EnableInput(action);
    }

    public override void ChangeLayoutForAction(BaseAction action, ActionPresenter mainPresenter)
    {
        base.ChangeLayoutForAction(action, mainPresenter);
        EnableInput(action);
    }

    public override void OnActionEnded()
    {
        // The choice is written before Clear, because TidyUp sets the action to null.
        if (action is { } step) Write(step, Amount);
        Clear();
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        if (NestedMode) mainPresenter!.OnNestedActionEnded();
        else HumanInputHandler.Instance.OnInputEnded();
    }

    void EnableInput(BaseAction step)
    {
        action = (GainAction)step;
        // Combat cards are limited by what the game has left: a gain of 3 with 2 cards left shows
        // 2 switches.
        int units = action is GainCombatCard ? Math.Min(step.Amount, GameController.GameManager.CombatCardsLeft()) : step.Amount;
        string sign = SignOf(action);
        while (gainButtons.Count < units) AddUnit();
        for (int id = 0; id < gainButtons.Count; id++)
        {
            gainButtons[id].Sign.Sprite = SkinPictures.Get(sign);
            // Set without notice, so that preparing the switches does not run SelectAmount and its
            // sound for each.
            gainButtons[id].SetWithoutNotify(true);
            gainButtons[id].Object.SetActive(id < units);
        }
        // Begin comes before the early end below, since Clear returns without tidying up when no
        // step is open.
        Begin();
        if (units == 0)   // the last combat card is gone, and a notice says so
        {
            OnActionEnded();
            return;
        }
        Hub.playersFactions.HidePassCoinPresenter();
        Slip.Sign.Sprite = SkinPictures.Get(sign);
        Speak();
        Slip.Offer("Inputs/Take", OnActionEnded);
        CountUnits();
    }

    protected override void Speak()
    {
        string sign = SignOf(action!);
        Slip.Say(Texts.Get(sign is "Coin" or "Popularity" or "Power" ? $"PlayerMat/Gain{sign}" : $"Inputs/Gain{sign}"), Texts.Get("Inputs/Amount"));
        CountUnits();
    }

    static string SignOf(GainAction step) => step is GainResource resource ? TradeButtonsPanel.SignOf(resource.ResourceToGain) : $"{step.GetGainType()}";

    void SelectAmount()
    {
        WorldSFXManager.PlaySound(SoundEnum.ProduceSwitch, AudioSourceType.Buttons);
        CountUnits();
    }

    void CountUnits() => Slip.Button.Label.Text = Amount == 0 ? Texts.Get("Inputs/TakeNothing") : string.Format(Texts.Get("Inputs/Take"), Amount);

    static void Write(GainAction step, short amount)
    {
        switch (step)
        {
            case GainStat stat:
                stat.ChooseAmount(amount);
                break;
            // The guard also does the writing: SetDestinationAmount is called for an amount of 0,
            // too, and only the effects on the map need more than 0.
            case GainResource resource when resource.GetPlayer().character.position is { } hex && resource.SetDestinationAmount(hex, amount) && amount > 0:
                GameHexPresenter place = Hub.GetGameHexPresenter(hex);
                place.UpdateTempResource(resource.ResourceToGain, increase: true);
                place.ProduceAnimation(amount, resource.ResourceToGain, enemyAction: false);
                break;
        }
    }

    protected override void TidyUp() => action = null;
}
