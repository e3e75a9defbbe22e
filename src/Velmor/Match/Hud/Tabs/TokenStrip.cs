namespace Velmor.UI;

/// <summary>The flags or traps of a faction that has them. Those that lie on the board are faint; pointing at them shows where.</summary>
public sealed class TokenStrip : Component
{
    const int Most = 4;
    static readonly string[] trapSigns = ["Coin", "Popularity", "Power", "CombatCard"];

    static float OnBoard => PlatformManager.IsMobile ? 0.3f : 0.5f;

    readonly List<GameHexPresenter> marked = [];
    Image[] tokensIcons = [], penalties = [];

    /// <summary>Whose faction the page describes.</summary>
    Player? owner;

    public static TokenStrip Make(SceneObject page)
    {
        // On the painting at the top, beside its button: below the mechs it would lie under the mat.
        SceneObject row = Skin.Row(page, "Tokens", 2, Alignment.MiddleCenter).Place(new(1, 1), new(94, 28), new(-92, -27));
        row.Add<LayoutElement>().Ignore = true;
        row.Add<Image>().Color = Color.Hex("#160C07") with { A = 0.74f };
        var strip = row.Add<TokenStrip>();
        strip.tokensIcons = [.. Enumerable.Range(0, Most).Select(id => Skin.Picture(row, $"Token{id}").Sized(24, 24))];
        strip.penalties = [.. strip.tokensIcons.Select(icon => Skin.Picture(icon.Object, "Penalty").Place(new(1, 0), new(13), new(-4, 4)))];
        var pointer = row.Add<PointerTrigger>();
        pointer.Enter.Bind(_ => strip.OnTokensHoover(true));
        pointer.Exit.Bind(_ => strip.OnTokensHoover(false));
        return strip;
    }

    public void Show(Player player)
    {
        owner = player;
        UpdateTokens();
    }

    public void UpdateTokens()
    {
        TokenSupply? supply = owner?.matFaction.FactionTokens;
        Object.SetActive(supply != null);
        if (supply == null) return;
        Transform.SetAsLastSibling();
        int inHand = supply.GetUnplacedTokensCount();
        bool tellsPlaced = GameController.Instance.device.IsWith(owner!);   // nobody else knows which traps lie on the board
        for (int id = 0; id < Most; id++)
        {
            var trap = supply.GetToken(id) as TrapToken;
            bool isPlaced = trap != null ? trap.IsTokenPlaced() : id >= inHand;
            tokensIcons[id].Sprite = SkinPictures.Get(trap != null ? "TrapBack" : "FlagFront");
            penalties[id].Object.SetActive(trap is { Penalty: not PayType.Resource });
            if (trap is { Penalty: not PayType.Resource }) penalties[id].Sprite = SkinPictures.Get(trapSigns[(int)trap.Penalty]);
            tokensIcons[id].Color = penalties[id].Color = Color.White with { A = isPlaced && tellsPlaced ? OnBoard : 1 };
        }
    }

    /// <summary>An action may have marked the same hexes: its marks come back.</summary>
    void OnTokensHoover(bool isHovering)
    {
        if (marked.Count > 0)
        {
            foreach (GameHexPresenter hex in marked) hex.SetFocus(false, HexMarkers.MarkerType.MoveToEncounter);
            marked.Clear();
            BoardMarks.MakeRoom(false);
        }
        if (!isHovering || owner?.matFaction.FactionTokens?.GetPlacedTokens() is not { Count: > 0 } placed) return;
        BoardMarks.MakeRoom(true);
        marked.AddRange(placed.Select(static token => GameController.Instance.GetGameHexPresenter(token.Position!)));
        foreach (GameHexPresenter hex in marked) hex.SetFocus(true, HexMarkers.MarkerType.MoveToEncounter);
    }

    protected override void OnEnabled() => UpdateTokens();
    protected override void OnDisabled() => OnTokensHoover(false);
}
