/*
 * Builds the panel's objects from code and hands them to its fields: one plate for faction and
 * player, a smaller one below for the mat. The whole starts inactive, until
 * ActivateIntroductionPanel shows it.
 */
namespace Velmor.UI;

public sealed partial class IntroductionPanel
{
    public static readonly Template<IntroductionPanel> Template = new(parent =>
    {
        SceneObject screen = Skin.Group(parent, "Introduction");
        var panel = screen.Add<IntroductionPanel>();
        panel.group = screen.Add<UiGroup>();
        // The panel is only looked at, so the pointer passes through it.
        panel.group.TakesPointerHits = false;
        // Waits 2000 units to the right of the middle, and the mat's plate as far to the left: the
        // places from which ShowInfo lets them slide in.
        panel.FactionInfo = Skin.Panel(screen, "Faction").Place(new(0.5f, 0), new(330, 76), new(2 * Away, 108));
        panel.emblem = Skin.Picture(panel.FactionInfo, "Emblem").Place(new(0, 0.5f), new(52), new(42, 0));
        panel.FactionName = Skin.Title(panel.FactionInfo, "Name").Fill(80, 30, 16, 8);
        (panel.FactionName.Align, panel.FactionName.Size, panel.FactionName.Wrap) = (Alignment.MiddleLeft, 27, false);
        panel.PlayerName = Skin.Text(panel.FactionInfo, "Player", size: 15).Fill(80, 9, 16, 42);
        (panel.PlayerName.Rich, panel.PlayerName.Wrap, panel.PlayerName.AutoSize) = (false, false, (9, 15));
        panel.PlayerMatInfo = Skin.Panel(screen, "Mat").Place(new(0.5f, 0), new(210, 34), new(-2 * Away, 48));
        panel.playerMatName = Skin.Title(panel.PlayerMatInfo, "Name");
        panel.playerMatName.Size = 16;
        screen.SetActive(false);
        return panel;
    });
}
