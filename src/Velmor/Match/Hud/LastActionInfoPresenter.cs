namespace Velmor.UI;

/// <summary>A line that tells, in another player's turn online, what that player did last.</summary>
public sealed class LastActionInfoPresenter : Component
{
    const char FactionMark = '^';

    SceneObject plate = null!;
    Label ActionInfoText = null!;
    Image FactionImage = null!;
    GameManager? followed;
    string lastMessage = "";
    bool updateNeeded;

    public static readonly Template<LastActionInfoPresenter> Template = new(parent =>
    {
        var line = Skin.Group(parent, "LastAction").Place(new(0.5f, 1), new(420, 30), new(0, -106)).Add<LastActionInfoPresenter>();   // below banner and notices
        line.plate = Skin.Panel(line.Object, "Plate");
        SceneObject row = Skin.Row(line.plate, "Row", 8, Alignment.MiddleCenter).Fill(12, 2, 12, 2);
        line.FactionImage = Skin.Picture(row, "Faction").Sized(24, 24);
        line.FactionImage.Enabled = false;
        line.ActionInfoText = Skin.Text(row, "Text", size: 13);
        line.plate.SetActive(false);
        return line;
    });

    static bool OthersAct => GameController.GameManager is { IsMultiplayer: true } match && match.PlayerOwner != match.PlayerCurrent;

    protected override void OnEnabled() => Follow(GameController.GameManager);
    protected override void OnDisabled() => Follow(null);

    /// <summary>The server's full state replaces the match.</summary>
    void Follow(GameManager? match)
    {
        if (match == followed) return;
        if (followed != null) followed.ObtainActionInfo -= OnActionInfo;
        followed = match;
        if (followed != null) followed.ObtainActionInfo += OnActionInfo;
    }

    void OnActionInfo(string info)
    {
        if (OthersAct) (lastMessage, updateNeeded) = (info, true);
    }

    protected override void OnFrame()
    {
        Follow(GameController.GameManager);
        if (updateNeeded && OthersAct)
        {
            updateNeeded = false;
            ActionInfoText.Text = Parse(lastMessage);
        }
        plate.SetActive(ActionInfoText.Text != "" && OthersAct);
    }

    /// <summary>A mark and a digit before the text name the faction.</summary>
    string Parse(string info)
    {
        if (info.Length < 2 || info[0] != FactionMark) return info;
        if (info[1] is >= '0' and <= '6') FactionImage.Sprite = GameController.factionInfo[(Faction)(info[1] - '0')].logo;
        FactionImage.Enabled = true;
        return info[2..];
    }
}
