/*
 * Shows a faction's tokens as buttons on a slip, either to pick one for placing or only to look.
 * Make builds one button for each token of a fixed faction. OpenToPlace and OpenPreview both go
 * through Open, which stores the callback, brings the buttons up to date and shows the slip; a
 * null callback is what makes it a preview. UpdateTokens reads the present supply of PlayerMaster,
 * not the one the buttons were built from.
 */
namespace Velmor.UI;

/// <summary>Phones: the flags or traps of a faction on a slip, large enough for fingers: to place one, or only to see which are left.</summary>
public sealed class TokensPanelMobile : Component
{
    const float OnBoard = 0.3f;

    Slip slip = null!;
    Plate[] buttons = [];
    string kind = "";
    Action<int>? chosen;

    /// <summary>Nothing can be chosen.</summary>
    public bool isPreview { get; private set; }
    public bool IsOpen => slip.IsShown;

    static Player? Owner => GameController.GameManager.PlayerMaster;

    /// <param name="faction">one that has tokens</param>
    public static TokensPanelMobile Make(SceneObject slips, Faction faction)
    {
        string kind = faction == Faction.Dovida ? "Trap" : "Flag";
        Slip slip = Slip.Make(slips, $"{kind}s");
        var panel = slip.Object.Add<TokensPanelMobile>();
        (panel.slip, panel.kind) = (slip, kind);
        slip.Sign.Sprite = SkinPictures.Get(faction == Faction.Dovida ? "TrapBack" : "FlagFront");
        slip.CloseButton.Object.SetActive(true);
        slip.CloseButton.Click.Bind(panel.Close);
        // This supply belongs to no player and serves only to count the tokens and read their
        // penalties. The ids given to the buttons later index the owner's supply, so both must
        // agree in count and order.
        TokenSupply supply = new MatFaction(null, faction).FactionTokens!;
        panel.buttons = [.. Enumerable.Range(0, supply.GetTokensCount()).Select(id => panel.MakeButton(id, supply.GetToken(id) as TrapToken))];
        return panel;
    }

    Plate MakeButton(int id, TrapToken? trap)
    {
        Plate button = Skin.Plate(slip.More, trap == null ? $"Flag{id}" : $"{trap.Penalty}", trap == null ? "FlagFront" : $"{trap.Penalty}", 50, 42);
        // The field is read at the click, so one binding serves every opening. In a preview and
        // after Close it is null, and the click does nothing.
        button.Click.Bind(() => chosen?.Invoke(id));
        button.Tints = ControlTints.None;
        button.Object.Add<UiGroup>();
        if (trap == null) return button;
        Label amount = Skin.Text(button.Object, "Amount", size: 12).Place(new(1, 0), new(20, 14), new(-9, 10));
        (amount.Font, amount.Text) = ("BodyBold", $"-{trap.Amount}");
        return button;
    }

    /// <param name="chosen">told which token</param>
    public void OpenToPlace(Action<int> chosen) => Open(chosen);

    public void OpenPreview() => Open(null);

    /// <summary>
    /// The mode must be set before UpdateTokens, which picks heading, button state and visibility
    /// by isPreview.
    /// </summary>
    void Open(Action<int>? chosen)
    {
        (this.chosen, isPreview) = (chosen, chosen == null);
        UpdateTokens();
        slip.Show();
    }

    public void UpdateTokens()
    {
        if (Owner?.matFaction.FactionTokens is not { } supply) return;
        int left = supply.GetUnplacedTokensCount();
        string heading = isPreview ? $"GameScene/{kind}s" : $"GameScene/Place{kind}";
        // The lambda holds left as counted now, so the number in the heading changes only when
        // UpdateTokens runs again.
        slip.Say(() => (Texts.Get(heading), string.Format(Texts.Get("TopMenu/TokensLeft"), left, supply.GetTokensCount())));
        for (int id = 0; id < buttons.Length; id++)
        {
            // A trap knows itself whether it is placed. Flags are only counted: with left = 3, ids
            // 0 to 2 pass as in hand and id 3 as on the board.
            bool isLeft = supply.GetToken(id) is TrapToken trap ? !trap.IsTokenPlaced() : id < left;
            buttons[id].Interactable = isLeft && !isPreview;
            // Flags are all alike: there is nothing to choose.
            buttons[id].Object.SetActive(isPreview || id == 0 || supply.GetToken(id) is TrapToken);
            buttons[id].State = isPreview ? PlateState.Off : PlateState.Plain;
            buttons[id].Object.Get<UiGroup>()!.Alpha = isLeft ? 1 : OnBoard;
        }
    }

    public void Close()
    {
        chosen = null;
        slip.Hide();
    }
}
