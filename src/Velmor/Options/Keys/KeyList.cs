/*
 * Shows the keys of a match as pairs of labels, a term and its keys. Fill makes the labels in the
 * order of the table of lines, and ShowKeys finds the line of each label by its index, so the two
 * must stay in step. While the list is enabled, it writes the key names anew at each change of
 * language.
 */
using static KeyboardShortcut.ActionsEnum;

/// <summary>The keys of a match, only to read.</summary>
sealed class KeyList : Component
{
    const int LinesPerColumn = 10;
    const float LineHeight = 25;

    /// <summary>
    /// "HideAll" and "Hints" have no actions because their keys are not in KeyBindings; ShowKeys
    /// names those two keys itself and recognises the lines by their terms.
    /// </summary>
    static readonly (string Term, KeyboardShortcut.ActionsEnum[] Actions)[] lines =
    [
        ("Accept", [ActionAccept]), ("EndTurn", [EndTurn]), ("Undo", [Undo]), ("Menu", [ShowiHideOptions]), ("Choices", [Choice1, Choice2, Choice3, Choice4]),
        ("Section1", [Section1Top1, Section1Top2, Section1Bottom]), ("Section2", [Section2Top1, Section2Top2, Section2Bottom]),
        ("Section3", [Section3Top1, Section3Top2, Section3Bottom]), ("Section4", [Section4Top1, Section4Top2, Section4Bottom]),
        ("Factory", [FactoryTop1, FactoryTop2, FactoryBottom]),
        ("Move", [CameraUp, CameraLeft, CameraDown, CameraRight]), ("Slowly", [SlowCameraMovementDown]), ("Turn", [CameraRorateLeft, CameraRotateRight]),
        ("Zoom", [CameraZoomIn, CameraZoomOut]), ("Mat", [ExpandShrinkBottomPanel]),
        ("Tabs", [ShowHideRecruitmentTab, ShowHideMechTab, ShowHideStructureTab, ShowHideObjectiveTab, ShowHideScoreTab]),
        ("Load", [LoadUnloadEverything, LoadAllUnloadOneWorker, LoadUnloadAllResources]), ("FastForward", [FastForward]), ("HideAll", []), ("Hints", []),
    ];

    readonly List<Label> keys = [];

    public static void Fill(SceneObject sheet)
    {
        var list = sheet.Add<KeyList>();
        for (int i = 0; i < lines.Length; i++)
        {
            float x = 20 + i / LinesPerColumn * 328, y = 18 + i % LinesPerColumn * LineHeight;
            Label name = Skin.Text(sheet, lines[i].Term, "Keys/" + lines[i].Term).At(x, y, 150, 22);
            Label key = Skin.Text(sheet, lines[i].Term + "Keys").At(x + 154, y, 156, 22);
            (key.Font, key.Color) = ("BodyBold", Palette.Brass);
            foreach (Label label in (Label[])[name, key]) (label.Wrap, label.AutoSize) = (false, (7, 12));
            list.keys.Add(key);
        }
    }

    protected override void OnEnabled()
    {
        OptionsManager.OnLanguageChanged += ShowKeys;
        ShowKeys();
    }

    /// <summary>
    /// The event is static and would otherwise keep a closed list alive and go on calling it.
    /// </summary>
    protected override void OnDisabled() => OptionsManager.OnLanguageChanged -= ShowKeys;

    void ShowKeys()
    {
        // Counts the labels, not the lines, so a call before Fill has added any does nothing.
        for (int i = 0; i < keys.Count; i++)
            keys[i].Text = lines[i].Term switch
            {
                "HideAll" => KeyBindings.NameOf(Key.F11),
                "Hints" => KeyBindings.NameOf(Key.LeftAlt),
                _ => KeyBindings.NamesFor(lines[i].Actions),
            };
    }
}
