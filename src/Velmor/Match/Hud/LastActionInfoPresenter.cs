/*
 * Shows the latest action text of the player whose turn it is, as long as an unfinished
 * multiplayer match runs and that player is not the owner. The event handler only stores the text
 * and its teller; OnFrame does the work on the interface, so of several messages between two
 * frames just the last is shown. Each frame also checks which match is current and empties the
 * line once the turn has passed on.
 */
namespace Velmor.UI;

/// <summary>A line that tells, in another player's turn online, what that player did last.</summary>
public sealed class LastActionInfoPresenter : Component
{
    const char FactionMark = '^';
    const float Height = 30, EmblemAndMargins = 60;

    SceneObject plate = null!;
    Label ActionInfoText = null!;
    Image FactionImage = null!;
    GameManager? followed;
    Player? teller;
    string lastMessage = "";
    bool updateNeeded;

    public static readonly Template<LastActionInfoPresenter> Template = new(parent =>
    {
        // Below banner and notices.
        var line = Skin.Group(parent, "LastAction").Place(new(0.5f, 1), new(420, Height), new(0, -106)).Add<LastActionInfoPresenter>();
        line.plate = Skin.Panel(line.Object, "Plate").Place(new(0.5f), new(0, Height));
        SceneObject row = Skin.Row(line.plate, "Row", 8, Alignment.MiddleCenter).Fill(12, 2, 12, 2);
        line.FactionImage = Skin.Picture(row, "Faction").Sized(24, 24);
        line.FactionImage.Enabled = false;
        line.ActionInfoText = Skin.Text(row, "Text", size: 13);
        line.plate.SetActive(false);
        return line;
    });

    static bool OthersAct => GameController.GameManager is { IsMultiplayer: true, GameFinished: false } match && match.PlayerOwner != match.PlayerCurrent;

    protected override void OnEnabled() => Follow(GameController.GameManager);
    protected override void OnDisabled() => Follow(null);

    /// <summary>The server's full state replaces the match.</summary>
    void Follow(GameManager? match)
    {
        // With the same match nothing happens, so the handler is never subscribed twice. Otherwise
        // the old match is left first, and its later messages no longer arrive here.
        if (match == followed) return;
        if (followed != null) followed.ObtainActionInfo -= OnActionInfo;
        followed = match;
        if (followed != null) followed.ObtainActionInfo += OnActionInfo;
    }

    void OnActionInfo(string info)
    {
        if (!OthersAct) return;
        lastMessage = info;
        teller = followed!.PlayerCurrent;
        updateNeeded = true;
    }

    protected override void OnFrame()
    {
        // Has to run before the next line: when OthersAct holds there is a current match, and
        // after this call followed is that match and not null.
        Follow(GameController.GameManager);
        if (!OthersAct || teller != followed!.PlayerCurrent) (ActionInfoText.Text, updateNeeded) = ("", false);   // that was in another turn
        if (updateNeeded)
        {
            updateNeeded = false;
            ActionInfoText.Text = Parse(lastMessage);
            // The plate grows with the text: a preferred width of 200 gives a plate of 260.
            plate.Rect.SizeDelta = new(ActionInfoText.PreferredWidth + EmblemAndMargins, Height);
        }
        // Only the plate is switched, not the component's own object, so OnFrame goes on running
        // while nothing is shown.
        plate.SetActive(ActionInfoText.Text != "" && !BannerSaysTheSame);
    }

    /// <summary>
    /// Compares finished texts, after Parse has removed the mark and translated. A missing or
    /// hidden banner counts as a different text.
    /// </summary>
    bool BannerSaysTheSame =>
        GameController.Instance.turnInfoPanel is { aiInfo.ActiveInHierarchy: true } banner && banner.aiInfoText.Text == ActionInfoText.Text;

    /// <summary>A mark and a digit before the text name the faction.</summary>
    string Parse(string info)
    {
        // "^3[Move units]" picks the logo of the faction with value 3 and passes "[Move units]" on
        // to Translate. Text without the mark comes back as it is, untranslated. The length check
        // also covers the reading of info[1].
        if (info.Length < 2 || info[0] != FactionMark) return info;
        if (info[1] is >= '0' and <= '6') FactionImage.Sprite = GameController.factionInfo[(Faction)(info[1] - '0')].logo;
        FactionImage.Enabled = true;
        return Translate(info[2..]);
    }

    /// <summary>The rules tell it in words of their own, actions in brackets.</summary>
    static string Translate(string told)
    {
        // Brackets are cut from the ends only for the lookup: "[Move units]" becomes "Move" and is
        // sought as PlayerMat/Move. A term not listed here is sought under its own words.
        string term = told.Trim('[', ']') switch
        {
            "Factory action" => "FactoryAction",
            "Move - get coins" => "MoveCoins",
            "Move units" or "Moving Character" or "Moving Mech" or "Moving Worker" => "Move",
            string action => action,
        };
        // Without an entry the text is returned as it was told, brackets included.
        return Texts.TryGet($"PlayerMat/{term}", out string text) ? text : told;
    }
}
