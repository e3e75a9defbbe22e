/// <summary>One player in the list of the loading screen.</summary>
public sealed class LoadingPlayerInfo : Component
{
    Label factionName = null!, playerName = null!;
    Image factionIcon = null!;

    public static readonly Template<LoadingPlayerInfo> Template = new(parent =>
    {
        SceneObject row = Skin.Row(parent, "Player", 8);
        var info = row.Add<LoadingPlayerInfo>();
        info.factionIcon = Skin.Picture(row, "Icon").Sized(22, 22);
        SceneObject texts = Skin.Row(row, "Texts", 6);
        // Rich is switched off for this label, so markup in a player's name appears as typed. The
        // size may shrink from 13 to 7 to fit a long name.
        info.playerName = Skin.Text(texts, "Name", size: 13);
        (info.playerName.Font, info.playerName.AutoSize, info.playerName.Rich) = ("BodyBold", (7, 13), false);
        info.playerName.Object.KeepWidth(96, 18);
        info.factionName = Skin.Text(texts, "Faction", size: 11);
        info.factionName.Color = Palette.Faded;
        return info;
    });

    /// <summary>
    /// Expects the faction's name already translated. Text and icon are both overwritten, so a row
    /// can be filled again, and a null icon removes the former one.
    /// </summary>
    public void FillPlayerInfo(string faction, string player, Sprite? icon)
    {
        (factionName.Text, playerName.Text) = (faction, player);
        factionIcon.Sprite = icon;
    }
}
