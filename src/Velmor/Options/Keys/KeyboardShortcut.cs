/// <summary>One key and what it does in a match.</summary>
public readonly record struct KeyboardShortcut(Key keyCode, KeyboardShortcut.ActionsEnum action)
{
    /// <summary>
    /// An action gets its key only in KeyBindings.All. One without an entry there, such as
    /// SelectAnother, is never held, and must not be given to NamesFor, whose search would yield a
    /// default binding instead of failing.
    /// </summary>
    public enum ActionsEnum
    {
        /// <summary>
        /// CameraUp has the value zero, so a default KeyboardShortcut carries it too and cannot be
        /// told from a real binding by its action.
        /// </summary>
        CameraUp, CameraDown, CameraLeft, CameraRight, CameraZoomIn, CameraZoomOut, CameraRorateLeft, CameraRotateRight,
        ActionAccept, EndTurn, SelectAnother, ShowiHideOptions, Undo, ShowHideHUD,
        ShowHideStarTab, ShowHideScoreTab, ShowHideStructureTab, ShowHideObjectiveTab, ShowHideRecruitmentTab, ShowHideMechTab, ShowHideFactionTab,
        ExpandTopPanel, ExpandDownTopPanel,
        FactoryTop1, FactoryTop2, FactoryBottom,
        Section1Top1, Section1Top2, Section1Bottom, Section2Top1, Section2Top2, Section2Bottom,
        Section3Top1, Section3Top2, Section3Bottom, Section4Top1, Section4Top2, Section4Bottom,
        LoadUnloadEverything, LoadAllUnloadOneWorker, LoadUnloadWood, LoadUnloadFood, LoadUnloadOil, LoadUnloadMetal, LoadUnloadAllResources,
        SendChatMsg, OpenCloseChat, SlowCameraMovementDown, ExpandShrinkBottomPanel, FastForward,
        Choice1, Choice2, Choice3, Choice4, Choice5, Choice6, Choice7, Choice8,
        MinMaxOdrerPanel, ChatFocus, RevealCombatCards,
    }
}
