namespace Velmor.UI;

/// <summary>TooDear: can be pressed, but only to hear so. Watched: somebody else chooses.</summary>
enum EncounterOptionState { Open, TooDear, Taken, Watched }

/// <summary>One of the three things that a player can do with an encounter.</summary>
sealed partial class EncounterOption : Component
{
    const float TakenAlpha = 0.45f;
    static readonly Color used = new(0.5f, 0.5f, 0.5f);

    public Button Button { get; private set; } = null!;
    Label text = null!;
    ExchangeChips chips = null!;
    SceneObject tick = null!;

    public EncounterOptionState State { get; private set; }

    /// <param name="number">from 1 to 3</param>
    public void Write(EncounterCard card, int number, SectionAction action)
    {
        text.Text = GameController.GetEncounterOption(card.CardId, number);
        chips.Show(CardSigns.Price(action), CardSigns.Gain(action));
        Show(State);
    }

    public void Show(EncounterOptionState state)
    {
        State = state;
        text.Color = state switch { EncounterOptionState.TooDear => Color.Red, EncounterOptionState.Taken => used, _ => Color.Black };
        chips.IsTooDear = state == EncounterOptionState.TooDear;
        chips.Alpha = state == EncounterOptionState.Taken ? TakenAlpha : 1;
        tick.SetActive(state == EncounterOptionState.Taken);
        Button.Interactable = state is EncounterOptionState.Open or EncounterOptionState.TooDear;
        Button.Target!.Color = Color.White;
        ((Image)Button.Target).Sprite = SkinPictures.Get(state == EncounterOptionState.Taken ? "PaperButtonDisabled" : "PaperButton");
        ShowNotEnough(false);
    }

    /// <summary>The price shakes in a red rim.</summary>
    public void ShowNotEnough(bool on)
    {
        if (chips.PriceRim is not { } rim) return;
        rim.Object.SetActive(on);
        Transform price = rim.Object.Parent!.Transform;
        Tweens.Complete(price);
        if (on) price.TweenShake(new(0, 0, 14), 0.4f);
    }
}
