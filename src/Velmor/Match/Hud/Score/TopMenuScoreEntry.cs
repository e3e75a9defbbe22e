/*
 * Fills a score row from a player's final stats. UpdateEntry sets laurel, emblem, nickname and the
 * visible columns, then calls UpdateEntryLanguage, which can also run alone to renew the
 * translated texts. The texts of the numbers come from the ScoreColumn stored with each label, and
 * those columns use the static formatting methods below.
 */
namespace Velmor.UI;

/// <summary>What one player's match is worth.</summary>
public sealed partial class TopMenuScoreEntry : Component
{
    public Player? player;
    /// <summary>
    /// Null until SetPlaceOnPodium, which draws nothing itself; the next UpdateEntry does.
    /// </summary>
    int? placeOnPodium;

    public Faction Faction => player?.matFaction.faction ?? Faction.Dezevez;

    /// <param name="basic">only the points; otherwise how they come about</param>
    public void UpdateEntry(PlayerEndGameStats playerStats, bool basic)
    {
        laurelCell.SetActive(TopMenuScoreLegend.ShowsLaurels);
        // SetLaurel switches the cell on again, so it must not run when laurels are not shown.
        if (TopMenuScoreLegend.ShowsLaurels) SetLaurel(placeOnPodium);
        factionLogo.Sprite = GameController.factionInfo[Faction].logo;
        nicknameText.Text = Multiplayer.MultiplayerController.Instance.NameInSeat(IntroductionPanel.GetPlayerName(Faction), Faction);
        foreach ((ScoreColumn column, Label text) in numbers) text.Object.SetActive(column.IsNeeded());
        UpdateEntryLanguage(playerStats, basic);
    }

    public void UpdateEntryLanguage(PlayerEndGameStats playerStats, bool basic)
    {
        if (factionNameText != null) factionNameText.Text = GameController.GetFactionName(Faction);
        // Hidden columns get their text too, so every column's Text function runs on each call.
        foreach ((ScoreColumn column, Label text) in numbers) text.Text = column.Text(playerStats, basic);
    }

    /// <param name="place">counted from 0</param>
    public void SetLaurel(int? place)
    {
        // Null counts as off the podium. Places 0 to 2 use the pictures Laurel1 to Laurel3.
        bool isOnPodium = place is >= 0 and < 3;
        laurelImage.Object.SetActive(isOnPodium);
        if (isOnPodium) laurelImage.Sprite = SkinPictures.Get($"Laurel{place + 1}");
        laurelCell.SetActive(true);
    }

    public void SetPlaceOnPodium(int place) => placeOnPodium = place;

    public static string GetTierString(int level) => string.Format(Texts.Get("Statistics/Tier"), level switch { 3 => "III", 2 => "II", _ => "I" });
    public static string GetColorizedString(string data, string color) => $"<color={color}>{data}</color>";
    /// <summary>
    /// Shows how the points arise: 12 points at a multiplier of 3 give "3 x 4". A multiplier of 0
    /// gives "0 x 0" instead of a division by zero.
    /// </summary>
    public static string GetEquation(int score, int multiplier, string color) =>
        $"{GetColorizedString($"{multiplier}", color)} x {(multiplier == 0 ? 0 : score / multiplier)}";
    /// <summary>
    /// A loss carries its minus sign and a gain has no plus: 1200 to 1215 gives "1215 (15)".
    /// </summary>
    public static string GetELOString(int oldRating, int rating) => $"{rating} ({rating - oldRating})";

    /// <summary>
    /// The fallback includes its own quotes, since GetColorizedString inserts the value unchanged
    /// into the colour tag.
    /// </summary>
    public static string GetPopularityRichTextColor(int popularity) => PopularityTrack.PopularityTier(popularity) switch
    {
        1 => "#61C6E9FF",
        2 => "#FEBE37FF",
        3 => "#0DFE2AFF",
        _ => "\"white\"",
    };
}
