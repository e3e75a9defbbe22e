/*
 * Shows one faction at a time for a seat, or a cover when the choice is random, and reports the
 * accepted value with the player's id through an event. ShowValue decides between the two views
 * and ShowFaction fills the texts, pictures and bonuses from the current value. On mobile the
 * description starts shortened, and a button switches between the short and the whole text.
 */
using Velmor.Analytics;

/// <summary>Shows the factions: who they are, what they can do and with what they start.</summary>
public sealed partial class FactionSelectionWindow : SelectionWindow
{
    public event Action<int, int>? OnPlayerFactionSelection;

    /// <summary>
    /// Read only when a faction is shown. Setting it does not redraw, so it must be set before the
    /// faction is shown.
    /// </summary>
    bool moreThan5Players;

    public FactionSelectionWindow() =>
        Taken = new(TakenValues.Random, static faction => MatAndFactionSelection.IsDLCFaction((Faction)faction));

    protected override Screens Screen => Screens.faction_selecton_window;
    protected override string HeadTerm => "MainMenu/FactionOf";
    protected override string HolderOf(int value) => panel.HolderOfFaction(value);

    /// <summary>Two abilities have another text then.</summary>
    public void MoreThat5Players(bool state) => moreThan5Players = state;

    /// <summary>
    /// Gives null when the bundle is not there.
    /// </summary>
    public static Sprite? BackgroundOf(Faction faction) =>
        AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");

    protected override void Accept() => OnPlayerFactionSelection?.Invoke(GetPlayerId(), Current);

    protected override void ShowValue()
    {
        // The random value is no faction, so it must not reach ShowFaction, which casts it and
        // looks up texts by its name.
        bool isKnown = Current != Random;
        factionDetails.SetActive(isKnown);
        scene.SetActive(isKnown);
        randomOptionCover.SetActive(!isKnown);
        if (isKnown) ShowFaction((Faction)Current);
    }

    void ShowFaction(Faction faction)
    {
        background.Sprite = BackgroundOf(faction);
        factionLogo.Sprite = HotseatPanelController.GetFactionSprite((int)faction);
        (factionName.Text, factionName.Color) = (Text("Fullname"), FactionsInfoData.TextColorOf(faction));
        factionCharacterName.Text = Text("Character");
        ShowDescription(whole: PlatformManager.IsStandalone);
        abilities.Show(faction, moreThan5Players);
        (powerBonus.Text, ammoBonus.Text) = ($"{MatFaction.GetStartingPower(faction)}", $"{MatFaction.GetStartingAmmo(faction)}");
        // The list is shared by all factions, so it would otherwise stay where the last one was
        // scrolled to.
        scrolledDescription.Position = Vector2.One;
        FadeIn();

        string Text(string term) => Texts.Get($"FactionMat/{faction}{term}");
    }

    void FadeIn()
    {
        const float seconds = 0.25f;
        fading.Alpha = 0;
        Tweens.Complete(fading);
        fading.TweenAlpha(1, seconds);
    }

    /// <summary>Phones begin with the first words.</summary>
    void ShowDescription(bool whole)
    {
        const int asianLanguagesLength = 65, otherLanguagesLength = 118;
        string text = Texts.Get($"FactionMat/{(Faction)Current}FactionDescription");
        int length = Texts.Language is "zh-CN" or "zh-TW" or "ja" or "ko" or "ar" ? asianLanguagesLength : otherLanguagesLength;
        // With a limit of 118, a text of 118 characters stays whole, and one of 119 is cut to 118
        // and gets three dots.
        bool isLong = text.Length > length;
        factionDescription.Text = whole || !isLong ? text : text[..length] + "...";
        if (readMore == null) return;
        // Hides the whole row, so that no gap is left in the column under a short text.
        readMore.Object.Parent!.SetActive(isLong);
        readMore.Label.Term = whole ? "MainMenu/ReadLess" : "MainMenu/ReadMore";
    }

    /// <summary>
    /// No flag is kept: the dots at the end of the shown text tell that it is shortened, and so
    /// that the whole one is wanted next.
    /// </summary>
    void DescriptionShrinkExpand() => ShowDescription(whole: factionDescription.Text.EndsWith("...", StringComparison.Ordinal));
}
