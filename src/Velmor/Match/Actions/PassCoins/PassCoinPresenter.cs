/*
 * Runs the giving of coins from the choice of the receiver to the booking. Show stores the
 * receiver, or none, and Open brings up the window or slip; on the slip a chosen emblem leads back
 * to Show with that player. The slider holds the amount, and its changes refresh the texts through
 * ShowAmount. Accept checks the amount once more, passes the coins, reports them in multiplayer
 * and closes before the displays are brought up to date. Closing forgets the receiver, so each
 * opening starts afresh.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>Lets the player whose turn it is give coins to another one.</summary>
public sealed partial class PassCoinPresenter : Component
{
    /// <summary>
    /// None while the receiver is still being asked for and after closing, so OnLateFrame and
    /// ShowAmount check it first.
    /// </summary>
    Player? chosenPlayer;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static Player Giver => Match.PlayerCurrent!;

    int Amount
    {
        get => (int)slider.Value;
        set
        {
            // With 5 coins, one more than 5 asks for 6, is cut to 5 and ends on the next line
            // without a sound; one less than 0 does the same.
            value = Math.Clamp(value, 0, Giver.Coins);
            if (value == Amount) return;
            slider.Value = value;
            WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV2, AudioSourceType.Buttons);
        }
    }

    /// <summary>Only in the own turn.</summary>
    public static bool CanBeShown() => Match.PlayerCurrent is { IsHuman: true } current && !Hub.device.IsAwaited
        && (!Match.IsMultiplayer || Match.GameStarted && Match.PlayerOwner == current);

    /// <summary>Asks first who receives the coins.</summary>
    public void Show()
    {
        if (!CanBeShown()) return;
        chosenPlayer = null;
        Open();
    }

    /// <summary>
    /// The number is the place in Match.players.
    /// </summary>
    public void Show(int playerID) => Show(Match.players[playerID]);

    public void Show(Player chosenPlayer)
    {
        if (!CanBeShown() || chosenPlayer == Match.PlayerMaster) return;
        // Set before Open, which decides by it between asking for a receiver and asking for an
        // amount.
        this.chosenPlayer = chosenPlayer;
        Open();
    }

    public void AddCoin() => Amount++;
    public void RemoveCoin() => Amount--;
    public void RemoveAll() => Amount = 0;

    /// <summary>A second click gives none.</summary>
    public void AddAll() => Amount = Amount == Giver.Coins ? 0 : Giver.Coins;

    public void Accept()
    {
        if (chosenPlayer is not { } receiver || Amount == 0) return;
        // The slider keeps the limit from its last reset: if 5 are chosen and only 3 are left,
        // nothing is given and the choice starts again at 0 of 3.
        if (Amount > Giver.Coins)   // some were spent meanwhile
        {
            ResetAmount();
            return;
        }
        WorldSFXManager.PlaySound(SoundEnum.EncounterCoinFlip, AudioSourceType.WorldSfx);
        PassCoins.PassCoinsBetweenPlayers(Match, Giver, receiver, Amount);
        // Amount reads the slider, not the purse, so the message carries the number just given
        // although the giver has fewer coins by now.
        if (Match.IsMultiplayer) Match.OnActionSent(new PassCoinsMessage((int)Giver.matFaction.faction, (int)receiver.matFaction.faction, Amount));
        Dismiss();
        Hub.UpdateStats(true, false);
        Hub.matPlayer.UpdatePrices();
        Hub.playersFactions.UpdateStatus();
        if (Hub.endGamePreviewStats.Object.ActiveSelf) Hub.ShowScorePreview();
        Hub.undoController.AfterSideStep();
    }

    public void Dismiss() => SetActive(false);
    public void OnUndo() => Dismiss();
    public void SetActive(bool active) => Object.SetActive(active);

    void Open()
    {
        // Has to come first: the slip is made when this is first shown, and the next line asks for
        // it.
        SetActive(true);
        if (slip != null) ShowReceivers(slip);
        else PlaceBesideRow();
        if (chosenPlayer != null) ResetAmount();
    }

    void PlaceBesideRow()
    {
        const float Gap = 2, Above = 4;
        Vector3 corner = Hub.playersFactions.EntryOf(chosenPlayer!).Rect.GetWorldCorners()[2];
        // Sets the corner of the window on the corner of the row; the gap can be added only after
        // that, relative to the place reached.
        window.Position = corner;
        window.AnchoredPosition += new Vector2(Gap, Above);
    }

    /// <summary>The row moves when the window changes.</summary>
    protected override void OnLateFrame()
    {
        if (slip == null && chosenPlayer != null) PlaceBesideRow();
    }

    void ResetAmount()
    {
        (slider.Max, slider.Value) = (Giver.Coins, 0);
        emblem.Sprite = GameController.factionInfo[chosenPlayer!.matFaction.faction].logo;
        // Called outright, because a new receiver needs new texts even if the slider stood at 0
        // already.
        ShowAmount();
    }

    void ShowAmount()
    {
        if (chosenPlayer is not { } receiver) return;
        string name = RichTextHelper.Plain(receiver.Name), title = string.Format(Texts.Get("Inputs/PassCoinsTo"), name);
        // With 8 coins and an amount of 3 the giver keeps 5, and a receiver who had 2 is shown
        // with 5. The button for all stays usable at the full amount, as it then goes back to
        // none.
        int kept = Giver.Coins - Amount;
        (less.Interactable, more.Interactable, all.Interactable) = (Amount > 0, kept > 0, Giver.Coins > 0);
        Button confirm = slip?.Button ?? give;
        (confirm.Label.Text, confirm.Interactable) = (string.Format(Texts.Get("Inputs/GiveCoins"), Amount), Amount > 0);
        if (slip != null) slip.Say(title, string.Format(Texts.Get("Inputs/PassCoinsKeep"), kept));
        else (heading.Text, line.Text) = (title, string.Format(Texts.Get("Inputs/PassCoinsLine"), kept, name, receiver.Coins + Amount));
    }

    /// <summary>Phones: the emblems of the others, or how much the chosen one gets.</summary>
    void ShowReceivers(Slip slip)
    {
        if (chosenPlayer == null) playerSelectionPanel.Show();
        else playerSelectionPanel.Hide();
        // The amount has no meaning before there is a receiver.
        foreach (Component part in (Component[])[less, slider, more, all]) part.Object.SetActive(chosenPlayer != null);
        if (chosenPlayer == null)
        {
            slip.OfferNothing();
            slip.Sign.Sprite = SkinPictures.Get("Coin");
            slip.Say(static () => (Texts.Get("GameScene/PassCoinsTitle"), Texts.Get("Inputs/PassCoinsWhom")));
        }
        else slip.Offer("Inputs/Give", Accept);
        slip.Show();
    }

    /// <summary>
    /// Goes through Show, so whether coins may be given now is checked again.
    /// </summary>
    void OnPlayerSelected(Player player) => Show(player);

    protected override void OnCreated()
    {
        if (PlatformManager.IsMobile) MakeSlip();
    }

    protected override void OnEnabled()
    {
        // The giver is whoever has the turn, so the choice must not outlast it.
        GameController.OnEndTurnClick += Dismiss;
        OptionsManager.OnLanguageChanged += ShowAmount;
    }

    protected override void OnDisabled()
    {
        GameController.OnEndTurnClick -= Dismiss;
        OptionsManager.OnLanguageChanged -= ShowAmount;
        // The slip hangs among the slips of the match, not under this object, and has to be hidden
        // separately.
        slip.Alive()?.Hide();
        chosenPlayer = null;
    }
}
