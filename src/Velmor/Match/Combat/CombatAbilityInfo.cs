namespace Velmor.UI;

/// <summary>Tells a fighter which ability the other side has used.</summary>
public sealed class CombatAbilityInfo : Component
{
    Label abilityText = null!;

    /// <summary>A slip above the battle frame.</summary>
    internal static readonly Template<CombatAbilityInfo> Template = new(parent =>
    {
        BattleMeasures measures = BattleMeasures.For(parent);
        SceneObject sheet = Skin.Parchment(parent, "AbilityInfo").Place(new(0.5f, 0), new(320, 32), new(0, measures.Bottom + measures.Height + 52));
        var info = sheet.Add<CombatAbilityInfo>();
        info.abilityText = Skin.Text(sheet, "Text", size: 12).Fill(12, 2, 34, 2);
        (info.abilityText.Color, info.abilityText.AutoSize) = (Palette.Ink, (8, 12));
        Skin.IconButton(sheet, "Close", "Close").Place(new(1, 0.5f), new(22), new(-17, 0)).Click.Bind(info.OnCloseClicked);
        return info;
    });

    /// <param name="byBot">of this match: such a bot gains power by attacking with the sword, and takes some when it defends with the shield</param>
    public void ShowInfoAboutUsedCombatAbility(AbilityPerk ability, bool byBot = false)
    {
        bool isKnown = ability is AbilityPerk.Camaraderie or AbilityPerk.Artillery or AbilityPerk.Scout or AbilityPerk.Disarm
            or AbilityPerk.Sword or AbilityPerk.Shield or AbilityPerk.Ronin;
        string user = byBot && ability is (AbilityPerk.Sword or AbilityPerk.Shield) ? "ByBot" : "";
        if (isKnown) abilityText.Term = $"GameScene/{ability}Used{user}";
        WorldSFXManager.PlaySound(SoundEnum.AttackCombatAbilityInfo, AudioSourceType.WorldSfx);
        Object.SetActive(true);
    }

    void OnCloseClicked()
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        Hide();
    }

    public void Hide() => Object.SetActive(false);
}
