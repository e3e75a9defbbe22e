/*
 * Lists for each player the lands that the first mech ability opens across rivers. Make builds a
 * hidden panel beside the page. When it is switched on, OnEnabled calls Refresh, which rebuilds
 * all lines and remembers who has unlocked the ability. OnFrame compares that copy with the match
 * and refreshes again on a change.
 */
namespace Velmor.UI;

/// <summary>Whose units cross rivers, and onto which lands. What a faction has yet to learn is faded, as on its own page.</summary>
public sealed class RiverwalkPreview : Component
{
    const int Riverwalk = 0;   // among the abilities of the mechs
    const float Emblem = 24, Land = 30, Line = 24, Edge = 11, Gap = 6;
    /// <summary>
    /// 24 + 6 + 5 * 30 + 2 * 11 = 202. The factor 5 is the number of lands below and must change
    /// with it.
    /// </summary>
    const float Width = Emblem + Gap + Land * 5 + 2 * Edge;
    static readonly HexType[] lands = [HexType.mountain, HexType.forest, HexType.farm, HexType.tundra, HexType.village];

    /// <summary>
    /// A lazy query: each pass over it reads the match anew. Refresh therefore stores a copy,
    /// against which OnFrame can see a change.
    /// </summary>
    static IEnumerable<bool> Unlocked => GameController.GameManager.players.Select(static player => player.matFaction.SkillUnlocked[Riverwalk]);

    SceneObject lines = null!;
    bool[] unlocked = [];

    /// <summary>Stands beside the page and goes with it.</summary>
    public static RiverwalkPreview Make(SceneObject page)
    {
        SceneObject panel = Skin.Panel(page, "Riverwalk");
        panel.Add<LayoutElement>().Ignore = true;
        panel.Add<Canvas>().Order = CanvasOrder.Hud + 1;   // the log stands there, too
        (panel.Rect.AnchorMin, panel.Rect.AnchorMax, panel.Rect.Pivot) = (new(0, 1), new(0, 1), new(1, 1));
        (panel.Rect.SizeDelta, panel.Rect.AnchoredPosition) = (new(Width, 60), new(-Gap, -2));
        var column = panel.Add<VerticalLayoutGroup>();
        (column.Padding, column.Spacing) = (new(Edge, Edge, 7, 9), 5);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        // The height follows the lines; the 60 set above is just a start.
        panel.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        Label title = Skin.Title(panel, "Title", "Tooltips/RiversBasic");
        (title.Align, title.Size, title.Wrap) = (Alignment.MiddleLeft, 14.5f, false);
        var preview = panel.Add<RiverwalkPreview>();
        preview.lines = Skin.Column(panel, "Lines", 3);
        panel.SetActive(false);
        return preview;
    }

    public void Refresh()
    {
        // Nothing is built while hidden, since OnEnabled refreshes when the panel opens.
        if (!IsActive) return;
        unlocked = [.. Unlocked];
        lines.DestroyChildren();
        foreach (Player player in GameController.GameManager.players) AddLine(player.matFaction);
    }

    void AddLine(MatFaction mat)
    {
        AbilityPerk ability = mat.abilities[Riverwalk];
        // A mix of land flags without a name of its own is not a defined value and is read land by
        // land. A value that has a name counts as leading to all lands and is explained in words
        // below.
        bool isUnlocked = mat.SkillUnlocked[Riverwalk], leadsAnywhere = Enum.IsDefined(ability);
        SceneObject line = Skin.Row(lines, $"{mat.faction}", Gap);
        Image emblem = Skin.Picture(line, "Emblem").Sized(Emblem, Line);
        emblem.Sprite = GameController.factionInfo[mat.faction].logo;
        SceneObject signs = Skin.Row(line, "Lands", 0);
        foreach (HexType land in lands)
        {
            Image sign = Skin.Picture(signs, land.Capitalised()).Sized(Land, 22);
            // The cast relies on each land having the same bit in HexType as in AbilityPerk.
            bool isReached = leadsAnywhere || ability.HasFlag((AbilityPerk)land);
            sign.Sprite = BoardPictures.Get("Terrain" + land.Capitalised());
            // A land out of reach turns clear but keeps its room, so that the same land stands in
            // one column for all factions.
            sign.Color = Color.White with { A = !isReached ? 0 : isUnlocked ? 1 : 0.5f };
        }
        if (leadsAnywhere) AddWords(FactionTexts.MechAbility(mat.faction, Riverwalk), isUnlocked);
        // Comes from the faction itself and not from a mech, so it is bright without any
        // unlocking.
        if (mat.factionPerk == AbilityPerk.Swim) AddWords(FactionTexts.Ability(mat.faction), holds: true);
    }

    void AddWords(string text, bool holds)
    {
        Label words = Skin.Text(lines, "Words", size: 10);
        (words.Text, words.Color) = (text, holds ? Palette.Light : Palette.Faded);
    }

    protected override void OnEnabled() => Refresh();
    protected override void OnDisabled() => Object.SetActive(false);   // the page opens without it

    protected override void OnFrame()
    {
        if (!unlocked.SequenceEqual(Unlocked)) Refresh();
    }
}
