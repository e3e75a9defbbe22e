namespace Velmor.UI;

/// <summary>
/// The faction mat: the abilities of the mechs, the one-time bonuses of the recruits, and the combat cards. On the desktop the
/// first two stand behind tabs; who deploys or enlists chooses there.
/// </summary>
public sealed partial class MatFactionPresenter : Component
{
    const int Abilities = 4;

    public CombatCardsPanelPresenter combatCardsPresenter = null!;

    /// <summary>By mech. Phones have their buttons on the slip that asks for a mech.</summary>
    public Plate[] mechButton = [], mechButtonMobileShort = [];

    /// <summary>One-time bonuses, by the first four values of <see cref="GainType"/>.</summary>
    public Plate[] recruitButton = [];
    public Image[] oneTimeBonusIcon = [];
    public Label[] oneTimeBonus2 = [];
    /// <summary>Takes the chosen bonus. None on phones.</summary>
    public Button? oneTimeBonusAccept;
    /// <summary>Shows who may cross rivers, and hides it again. None on phones.</summary>
    public Button? riverwalkButton;

    public Color MechTitleColorActive = new(1, 0.875f, 0, 0.875f), MechTitleColorInactive = new(0.5f, 0.5f, 0.5f, 0.75f);
    public Color MechDescriptionColorActive = new(1, 1, 1, 0.875f);

    Player? player;
    MechRow[] rows = [];

    public void UpdateMat(Player player, GameController.FactionInfo info, bool updateInteractability)
    {
        this.player = player;
        UpdateMechTexts();
        if (!updateInteractability) return;
        foreach (Plate button in mechButton.Concat(recruitButton)) (button.Interactable, button.State, button.Rim) = (false, PlateState.Off, null);
        for (int i = 0; i < recruitButton.Length; i++) ShowBonus(i, player.matFaction.OneTimeBonusUsed((GainType)i));
        oneTimeBonusAccept?.Object.SetActive(false);
    }

    /// <summary>Also when the language changes.</summary>
    public void UpdateMechTexts()
    {
        if (player is not { matFaction: { faction: var faction } mat }) return;
        Sprite?[] icons = GameController.factionInfo[faction].mechAbilityIcons;
        ShowFaction(faction);
        for (int i = 0; i < rows.Length; i++)
        {
            bool isUnlocked = mat.SkillUnlocked[i];
            rows[i].Show(icons[i], FactionTexts.MechAbilityName(faction, i), FactionTexts.MechAbility(faction, i), isUnlocked,
                isUnlocked ? MechTitleColorActive : MechTitleColorInactive, isUnlocked ? MechDescriptionColorActive : MechTitleColorInactive);
        }
    }

    void ShowBonus(int id, bool isTaken)
    {
        oneTimeBonusIcon[id].Look = isTaken ? Look.Sepia : Look.Normal;
        oneTimeBonusIcon[id].Color = Color.White with { A = isTaken ? 0.3f : 1 };
        oneTimeBonus2[id].Color = Palette.Light with { A = isTaken ? 0.3f : 1 };
        ticks[id].Object.SetActive(isTaken);
    }

    /// <summary>Hides what is told about the options of the mat.</summary>
    public void ClearHintStories() => GameController.Instance.matPlayer.DisableHints();

    protected override void OnCreated()
    {
        OptionsManager.OnLanguageChanged += UpdateMechTexts;
        if (GameController.Instance.panelInfo is { } tabs) Fill(tabs);
    }

    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateMechTexts;
}
