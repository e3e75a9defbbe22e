/*
 * Fills and shows one note about a faction whose ability changes in large games. The signs on the
 * seats call Activate with their faction, and the note stays until Deactivate_OnClick, which comes
 * from its own button on mobile and from the pointer leaving the sign on standalone. It holds no
 * state but what its labels and emblem show.
 */
namespace Velmor.UI;

/// <summary>Tells what is different about a faction in games of six or seven.</summary>
public sealed class HotseatAbilityChangeInfoMaximized : Component
{
    Label title = null!, description = null!;
    Image factionEmblem = null!;

    public static HotseatAbilityChangeInfoMaximized Make(SceneObject sheet)
    {
        SceneObject panel = Skin.Dialog(sheet, "AbilityNote", 400);
        var note = panel.Add<HotseatAbilityChangeInfoMaximized>();
        panel.Add<UiGroup>().TakesPointerHits = PlatformManager.IsMobile;   // it must not come between the pointer and the sign that shows it
        SceneObject head = Skin.Row(panel, "Head", 10);
        note.factionEmblem = Skin.Picture(head, "Emblem").Sized(36, 36);
        note.title = Skin.Title(head, "Title");
        Skin.Text(panel, "When", "MainMenu/AbilityOfMany").Color = Palette.Faded;
        note.description = Skin.Text(panel, "Description", size: 13);
        // Only mobile gets this button, since no pointer leaves the sign there to close the note.
        if (PlatformManager.IsMobile) Skin.Answer(Skin.Answers(panel), "Ok", "Common/Ok", ButtonKind.Main).Click.Bind(note.Deactivate_OnClick);
        panel.SetActive(false);
        return note;
    }

    /// <summary>
    /// All three values are worked out before any is assigned, so when GetEmblem throws for another
    /// faction, the note keeps its old content and is not opened.
    /// </summary>
    public void Activate(Faction faction)
    {
        (title.Text, description.Text, factionEmblem.Sprite) = (GetTitle(faction), GetDescription(faction), GetEmblem(faction));
        Object.SetActive(true);
    }

    public void Deactivate_OnClick() => Object.SetActive(false);

    /// <summary>
    /// For Varuza the change lies in the second mech ability, not in the faction ability, hence the
    /// 2 in the term.
    /// </summary>
    static string GetTitle(Faction faction) => faction switch
    {
        Faction.Dezevez => Texts.Get("FactionMat/DezevezFactionAbilityName"),
        Faction.Varuza => Texts.Get("FactionMat/VaruzaMechAbilityTitle2"),
        _ => "",
    };

    /// <summary>
    /// The terms ending in A hold the text for large games, the same ones that FactionAbilities
    /// picks; the names have no such variant.
    /// </summary>
    static string GetDescription(Faction faction) => faction switch
    {
        Faction.Dezevez => Texts.Get("FactionMat/DezevezFactionAbilityDescriptionA"),
        Faction.Varuza => Texts.Get("FactionMat/VaruzaMechAbilityDescription2A"),
        _ => "",
    };

    static Sprite? GetEmblem(Faction faction) => HotseatAbilityChangeInfo.HasChangedAbility(faction)
        ? SkinPictures.Get($"{faction}Logo")
        : throw new ArgumentOutOfRangeException("Faction " + faction + " is invalid faction.");
}
