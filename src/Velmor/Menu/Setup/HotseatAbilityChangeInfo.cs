/*
 * Puts a sign on a seat and opens the shared note for the seat's faction. Activate remembers the
 * faction and shows the sign only if its ability changes; a click then passes that faction to the
 * note, and on standalone hovering does too, with the note closing when the pointer leaves.
 */
namespace Velmor.UI;

/// <summary>A small sign on a seat whose faction plays by another text in games of six or seven.</summary>
public sealed class HotseatAbilityChangeInfo : Component
{
    HotseatAbilityChangeInfoMaximized note = null!;
    Faction faction;

    public static HotseatAbilityChangeInfo Make(SceneObject cell, HotseatAbilityChangeInfoMaximized note)
    {
        Button sign = Skin.IconButton(cell, "AbilityChange", "Info");
        sign.Object.Find("Icon")!.Fill(3, 4, 3, 3);
        var info = sign.Object.Add<HotseatAbilityChangeInfo>();
        info.note = note;
        sign.Click.Bind(info.Maximize_OnClick);
        if (PlatformManager.IsStandalone)
        {
            var pointer = sign.Object.Add<PointerEventsController>();
            pointer.buttonHoover += info.Maximize_OnClick;
            pointer.buttonHooverExit += note.Deactivate_OnClick;
        }
        sign.Object.SetActive(false);
        return info;
    }

    public void Activate(Faction shown)
    {
        faction = shown;
        Object.SetActive(HasChangedAbility(shown));
    }

    public void Deactivate() => Object.SetActive(false);

    /// <summary>
    /// The note throws for other factions, so a faction added here needs its title and description
    /// there too.
    /// </summary>
    public static bool HasChangedAbility(Faction faction) => faction is Faction.Dezevez or Faction.Varuza;

    public void Maximize_OnClick() => note.Activate(faction);
}
