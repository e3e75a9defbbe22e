/*
 * Fills the loading screen from the current match. Init hides the optional panels, lets the
 * filling methods show those they have data for, and then hides what a campaign does not use. It
 * serves both states of MatchStands: before, the progress is shown; after, the start values appear
 * and, outside the campaign, the start button. The chosen background is kept in static fields so
 * that both fillings can show the same picture, while subclasses name the faction pictures and may
 * trim the layout.
 */
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>What the loading screen tells about the match.</summary>
public abstract partial class MatchLoadingScreen
{
    /// <summary>
    /// Background numbers 0 to 6 belong to factions, 7 to 9 to the shared pictures.
    /// </summary>
    const int FirstSharedBackground = 7, SharedBackgrounds = 3;
    /// <summary>From this many players on, one faction has a weaker ability.</summary>
    const int ManyPlayers = 6;

    static int selectedBackground;
    /// <summary>The picture of this loading is chosen.</summary>
    static bool loadingContinuation;

    /// <summary>The only person in a match against bots or in a mission.</summary>
    static Player? OnlyPerson => Match.GetPlayersWithoutAICount() == 1 && (Match.IsAIHotSeat || Match.IsCampaign) ? Match.GetPlayersWithoutAI().First() : null;

    public void Init()
    {
        GameManager match = Match;
        readyOnceFlag = false;
        ContentHolder.SetActive(true);
        // Hidden first because the filling methods only switch panels on or return early; a panel
        // from an earlier filling would otherwise stay.
        SceneObject[] shownLater = [StartButton.Object, MultiplayerInfo, ObjectivePanel, StructureBonusPanel, gameReady];
        foreach (SceneObject part in shownLater) part.SetActive(false);
        FactionAbilityPanel.SetActive(true);
        // Once the match stands the tip already shown is kept, so that it does not change while
        // somebody reads it.
        if (!MatchStands || tipString == "") UpdateHint();
        else CurrentStateInfo.Text = tipString;

        // Null when a local match has several people. Then nobody's faction or objectives are
        // shown, and the background is a shared one.
        Player? own = match.IsMultiplayer ? match.PlayerOwner : OnlyPerson;
        if (match.IsMultiplayer) PlayerList.FillPlayerInfoList(MultiplayerController.Instance.playersInGame, FactionLogos);
        else PlayerList.FillPlayerInfoList(match.players, FactionLogos);
        PlayerList.Object.SetActive(!match.IsCampaign);
        FillStructureBonusInfo();
        FillMultiplayerInfo(own);
        MultiplayerInfo.SetActive(own != null || match.IsCampaign);
        SetBackground(own?.matFaction.faction);
        // Must follow the filling methods, which may just have switched these panels on.
        if (match.IsCampaign)
        {
            ObjectivePanel.SetActive(false);
            StructureBonusPanel.SetActive(false);
            FactionAbilityPanel.SetActive(false);
        }
        ShowPressAnyKeyText();
        if (MatchStands)
        {
            AnalyticsEventLogger.Instance.LogMatchStart();
            AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        }
        if (own != null) ShowStartingValues(own);
        // Comes last because it reads what the steps above decided, including ChooseResumeLayout,
        // which may hide MultiplayerInfo.
        MultiplayerInfo.Parent!.SetActive(MultiplayerInfo.ActiveSelf || StructureBonusPanel.ActiveSelf);   // the other column takes its place
    }

    /// <summary>The match stands: the button takes the place of the progress.</summary>
    void ShowPressAnyKeyText()
    {
        Progress.SetActive(!MatchStands);
        StartButton.Object.SetActive(MatchStands && !Match.IsCampaign);
        StartButton.Label.Term = SceneController.gameFromSave ? "GameScene/Resume" : "GameScene/StartGame";
    }

    void ShowStartingValues(Player player)
    {
        matFactionName.Text = Texts.Get($"FactionMat/{player.matFaction.faction}");
        matPlayerName.Text = NameOf(player.matPlayer.matType);
        (startPower.Text, startAmmo.Text) = ($"{player.Power}", $"{player.combatCards.Count}");
        (startCoins.Text, startPopularity.Text) = ($"{player.Coins}", $"{player.Popularity}");
        gameReadyTitle.Term = SceneController.gameFromSave || ReturnsToRunningMatch ? "GameScene/PresentValues" : "GameScene/StartingValues";
        // Phones show the values while still loading, the desktop only once the match stands.
        gameReady.SetActive(PlatformManager.IsMobile || MatchStands);
        if (SceneController.gameFromSave) ChooseResumeLayout();
    }

    /// <summary>
    /// Mats 0 to 6 have names of their own; any higher number is called the tutorial.
    /// </summary>
    static string NameOf(PlayerMatType mat) => Texts.Get((int)mat < 7 ? $"PlayerMat/{mat}" : "MainMenu/Tutorial");

    /// <summary>Small screens leave out what who goes on with a match knows.</summary>
    protected virtual void ChooseResumeLayout() { }

    void FillMultiplayerInfo(Player? player)
    {
        if (player == null) return;
        Faction faction = player.matFaction.faction;
        FactionEmblem.Sprite = FactionLogos[(int)faction];
        // Dezevez reads the text ending in "A" from six players on; with five it has the ordinary
        // one.
        string ability = faction == Faction.Dezevez && Match.PlayerCount >= ManyPlayers ? "FactionAbilityDescriptionA" : "FactionAbilityDescription";
        FactionAbilityName.Text = Texts.Get($"FactionMat/{faction}FactionAbilityName");
        FactionAbilityDescription.Text = Clean(Texts.Get($"FactionMat/{faction}{ability}"));
        // Leaves ObjectivePanel hidden, as Init set it, for spectators and for players with fewer
        // cards than there are titles.
        if (Match.SpectatorMode || player.objectiveCards.Count < ObjectiveTitles.Length) return;
        for (int i = 0; i < ObjectiveTitles.Length; i++)
        {
            int card = player.objectiveCards[i].CardId;
            ObjectiveCard.ObjectiveStatus status = player.objectiveCards[i].status;
            string star = status == ObjectiveCard.ObjectiveStatus.Completed ? "<sprite name=StarUnlocked> " : "";
            ObjectiveTitles[i].Text = star + Texts.Get($"Objectives/ObjectiveTitle{card}");
            // The opacity is set in both cases, so a title faded by an earlier filling becomes
            // full again.
            ObjectiveTitles[i].Color = ObjectiveTitles[i].Color with { A = status == ObjectiveCard.ObjectiveStatus.Disabled ? 0.5f : 1 };
            ObjectiveDescriptions[i].Text = Clean(Texts.Get($"Objectives/ObjectiveDescription{card}"));
        }
        ObjectivePanel.SetActive(true);
    }

    void FillStructureBonusInfo()
    {
        if (Match.StructureBonus is not { } bonus) return;
        StructureBonusTitle.Text = Texts.Get($"StructureBonus/BonusName{bonus.CardId}");
        StructureBonusDescription.Text = Clean(Texts.Get($"StructureBonus/BonusDescription{bonus.CardId}"));
        // Card numbers start at 1 and the symbols at 0, so card 1 takes symbol 0. A number without
        // a symbol gives no picture instead of an exception.
        StructureBonusIcon.Sprite = StructureBonusSymbols.ElementAtOrDefault(bonus.CardId - 1);
        StructureBonusPanel.SetActive(true);
    }

    /// <summary>A bar marks where a card breaks its line.</summary>
    static string Clean(string text) => text.Replace('|', ' ');

    void SetBackground(Faction? faction)
    {
        // The filling before the match stands chooses a picture and sets the flag. The filling
        // after it finds the flag, keeps the picture and clears the flag, so the next loading
        // chooses anew.
        if (loadingContinuation && MatchStands) loadingContinuation = false;
        else
        {
            selectedBackground = faction is { } own ? (int)own : FirstSharedBackground + Chance.Range(0, SharedBackgrounds);
            loadingContinuation = true;
        }
        // Without the bundle or the picture, whatever was shown before stays.
        if (GetBackground(selectedBackground) is not { } picture) return;
        (BackgroundPicture.Sprite, BackgroundPicture.Color) = (picture, Color.White);
        BackgroundPicture.Object.Get<AspectFitter>()!.Ratio = picture.Size.X / picture.Size.Y;
    }

    /// <summary>
    /// Numbers below 7 ask the subclass for a name. The others count from 01: 7 gives
    /// "Background_LoadingScreen_01" and 9 gives "Background_LoadingScreen_03".
    /// </summary>
    protected Sprite? GetBackground(int index) =>
        AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite(
            index < FirstSharedBackground ? FactionBackground((Faction)index) : $"Background_LoadingScreen_{index - FirstSharedBackground + 1:00}");

    protected abstract string FactionBackground(Faction faction);
    protected abstract float FirstWait { get; }
}
