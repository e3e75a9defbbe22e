namespace Velmor.UI;

/// <summary>A line that tells, in another player's turn online, what that player did last.</summary>
public sealed class LastActionInfoPresenter : Component
{
    const char FactionMark = '^';

    Label ActionInfoText = null!;
    Image FactionImage = null!;
    GameManager? followed;
    string lastMessage = "";
    bool updateNeeded;

    public static readonly Template<LastActionInfoPresenter> Template = new(parent =>
    {
        SceneObject row = Skin.Row(parent, "LastAction", 8).Place(new(0.5f, 1), new(420, 30), new(0, -24));
        row.Get<HorizontalLayoutGroup>()!.ChildAlignment = Alignment.MiddleCenter;
        var line = row.Add<LastActionInfoPresenter>();
        line.FactionImage = Skin.Picture(row, "Faction");
        var size = line.FactionImage.Object.Add<LayoutElement>();
        (size.PreferredWidth, size.PreferredHeight) = (24, 24);
        line.FactionImage.Enabled = false;
        line.ActionInfoText = Skin.Text(row, "Text", size: 13);
        return line;
    });

    static bool OthersAct => GameController.GameManager is { IsMultiplayer: true } match && match.PlayerOwner != match.PlayerCurrent;

    protected override void OnEnabled()
    {
        followed = GameController.GameManager;
        if (followed != null) followed.ObtainActionInfo += OnActionInfo;
    }

    protected override void OnDisabled()
    {
        if (followed != null) followed.ObtainActionInfo -= OnActionInfo;
    }

    void OnActionInfo(string info)
    {
        if (OthersAct) (lastMessage, updateNeeded) = (info, true);
    }

    protected override void OnFrame()
    {
        if (!updateNeeded || !OthersAct) return;
        updateNeeded = false;
        ActionInfoText.Text = Parse(lastMessage);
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
