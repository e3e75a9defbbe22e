using System.Text.RegularExpressions;
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>
/// Takes steps of a local game back. States are kept when a person's turn begins and after each action; the newest of
/// them is the state in which the player is now.
/// </summary>
public sealed partial class UndoController : Component
{
    public Button undoButton = null!;
    readonly Stack<UndoFrame> undoStack = [];
    UndoTypes undoType;
    /// <summary>The last step back reached the oldest state that the mode allows.</summary>
    bool oldestStateAchieved = true;
    UndoFrame? shown;
    ActionManager? followed;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static bool IsPossibleAtAll => Match is { IsMultiplayer: false, IsCampaign: false };
    static bool IsBattle => Match.combatManager.IsPlayerInCombat();
    /// <summary>Nobody looks at an encounter and goes back, and on phones a move is taken back only when it is over.</summary>
    static bool IsDeciding => Match.LastEncounterCard != null || PlatformManager.IsMobile && Match.actionManager.lastSelectedGainAction is GainMove;

    public int StatesKept => undoStack.Count;

    /// <summary>The match after what a person did last, whoever acts now; none before that.</summary>
    public string? NewestState => InPresentMode(undoStack.FirstOrDefault());

    /// <summary>The match as a person's latest turn began, or as it was loaded in the midst of that turn; none before that.</summary>
    public string? TurnStart => InPresentMode(undoStack.FirstOrDefault(static frame => frame.Section < 0) ?? undoStack.LastOrDefault());

    /// <summary>The player may have chosen another mode since.</summary>
    string? InPresentMode(UndoFrame? frame) => frame == null ? null : KeptMode().Replace(frame.State, $"UndoType=\"{(int)undoType}\"", 1);

    [GeneratedRegex("UndoType=\"[0-9]\"")]
    private static partial Regex KeptMode();

    /// <summary>The match was loaded in the midst of a turn, and no other turn of a person has begun since.</summary>
    public bool BeganInMidTurn => undoStack.Count > 0 && undoStack.All(static frame => frame.Section >= 0);

    public bool CanPushStateToStack() =>
        IsPossibleAtAll && !Hub.GameIsLoaded && Match is { PlayerCurrent.IsHuman: true, GameFinished: false };

    public bool CanUndo() => undoStack.Count > 0;

    /// <summary>A person's turn begins. The camera is still where somebody else acted, and about to fly to the person's own place.</summary>
    public void OnAutosave() => PushToStack(Hub.factionCamera[Match.PlayerCurrent!.matFaction.faction]);

    public void PushToStack() => PushToStack(Hub.cameraControler.Serialize());

    /// <summary>The same state reported twice is kept once.</summary>
    void PushToStack(Vector3 camera)
    {
        if (!CanPushStateToStack()) return;
        var frame = new UndoFrame(Match.actionLog.GetLogAmount(), GameController.Game.SaveToString(), camera, Hub.factionCamera)
        {
            Section = Match.PlayerCurrent!.currentMatSection,
            IsInBattle = IsBattle,
        };
        if (undoStack.TryPeek(out UndoFrame? newest) && newest.IsSameState(frame)) return;
        undoStack.Push(frame);
        if (undoStack.Count > 1) oldestStateAchieved = false;
    }

    /// <summary>A person did something beside the actions, such as passing coins: it is taken back by itself, or with the action that runs.</summary>
    public void AfterSideStep()
    {
        if (!CanPushStateToStack() || Match.actionManager.SectionActionSelected() || IsBattle || Match.LastEncounterCard != null) return;
        PushToStack();
        TriggerUndoInteractivityChange(CanUndo());
    }

    /// <summary>The battles of a person's turn are over. They are taken back as a whole, with the move that led to them.</summary>
    public void AfterBattles()
    {
        if (!CanPushStateToStack()) return;
        if (undoStack.Count > 1 && (undoStack.Peek().IsInBattle || IsKeptAlready(undoStack.Peek()))) undoStack.Pop();
        PushToStack();
        TriggerUndoInteractivityChange(Match.LastEncounterCard == null);
    }

    /// <summary>Only its encounter or its factory cards have been opened since.</summary>
    static bool IsKeptAlready(UndoFrame newest) => IsOfThisSection(newest) && newest.LogEntries == Match.actionLog.GetLogAmount();

    static bool IsOfThisSection(UndoFrame frame) => frame.Section == Match.PlayerCurrent!.currentMatSection;

    /// <summary>Drops what this turn has brought last, but never its beginning: factory cards may open in the midst of a move.</summary>
    public void PopFromStack()
    {
        if (CanPushStateToStack() && undoStack.TryPeek(out UndoFrame? newest) && IsOfThisSection(newest)) undoStack.Pop();
    }

    public void Undo()
    {
        if (!CanUndo()) return;
        undoButton.Interactable = false;
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        int before = undoStack.Count;
        // An action that cannot be paid is left out, and phones drop the way to the factory: then no state was kept since the section was chosen.
        bool isActing = Match.actionManager.SectionActionSelected() || !IsOfThisSection(undoStack.Peek());
        bool endedByBot = Match.PlayerCurrent is { IsHuman: false };
        Hub.PrepareBeforeUndo();
        LoadPreviousState(isActing);
        Hub.AfterUndo();
        if (endedByBot) Hub.ShowTurnInfo();   // nobody here was at turn when the scores came
        SetUndoInteractivity((undoType != UndoTypes.SingleTurn || undoStack.Count != before) && !oldestStateAchieved);
    }

    /// <param name="sectionActionSelected">an action runs: only that is taken back</param>
    public void LoadPreviousState(bool sectionActionSelected)
    {
        if (undoStack.Count < 2) oldestStateAchieved = true;
        else if (sectionActionSelected || Match.GameFinished) oldestStateAchieved |= undoType == UndoTypes.SingleTurn;
        else
        {
            undoStack.Pop();
            oldestStateAchieved |= undoStack.Count == 1 || undoType == UndoTypes.SingleTurn;
        }
        LoadFrame(undoStack.Peek());
        AnalyticsEventData.IncreaseUndoCounter();
    }

    public void LoadFrame(UndoFrame frame)
    {
        GameController.Game.LoadFromString(frame.State);
        Match.UndoType = undoType;
        shown = frame;
    }

    /// <summary>After a step back the cameras stand where they stood then.</summary>
    /// <returns>false when another state was put on the board in another way</returns>
    public bool RestoreCameras()
    {
        if (shown is not { } frame) return false;
        foreach ((Faction faction, Vector3 stand) in frame.FactionCameras) Hub.factionCamera[faction] = stand;
        Hub.cameraControler.Load(frame.Camera);
        shown = null;
        return true;
    }

    public void UpdateUndoType()
    {
        undoType = Match.UndoType;
        if (undoType == UndoTypes.SingleTurn) SetOldest(true);
        else if (undoType == UndoTypes.Off) SetUndoInteractivity(false);
        else if (undoStack.Count > 1) SetOldest(false);

        void SetOldest(bool reached)
        {
            oldestStateAchieved = reached;
            SetUndoInteractivity(!reached && (Match.GameFinished || !IsDeciding));
        }
    }

    /// <summary>The match on the board was replaced.</summary>
    public void PrepareAfterGameLoad(bool undo)
    {
        UpdateUndoType();
        FollowActions();
        if (undo) return;
        ClearStack();
        // The first reading of a state takes long; better now than with the first step back.
        if (IsPossibleAtAll && Match.GetPlayersWithoutAICount() > 0) GameLogic.Game.TestLoadSave(GameController.Game.SaveToString());
    }

    public void ClearStack()
    {
        undoStack.Clear();
        undoButton.Interactable = false;
    }

    /// <summary>While a bot plays there is no step of a person to take back; its end of the match can be.</summary>
    public void SetUndoInteractivity(bool interactable) =>
        undoButton.Interactable = interactable && IsPossibleAtAll && !IsBattle && Match is { PlayerCurrent.IsHuman: true } or { GameFinished: true };

    public void TriggerUndoInteractivityChange(bool interactable)
    {
        if (undoType != UndoTypes.Off) SetUndoInteractivity(interactable);
    }

    public void TriggerUnlimitedUndoInteractivityChange(bool interactable)
    {
        if (undoType == UndoTypes.Unlimited) SetUndoInteractivity(interactable);
    }

    public void OnEndTurn() => TriggerUndoInteractivityChange(false);

    protected override void OnCreated()
    {
        UpdateUndoType();
        SetUndoInteractivity(true);
    }

    protected override void OnEnabled() => FollowActions();
    protected override void OnDisabled() => LetGoOfActions();

    void FollowActions()
    {
        LetGoOfActions();
        followed = Match.actionManager;
        followed.SectionActionFinished += PushToStack;
    }

    void LetGoOfActions()
    {
        if (followed != null) followed.SectionActionFinished -= PushToStack;
        followed = null;
    }

    void UndoToggleSFX()
    {
        if (undoButton.Interactable) ButtonsSFXManager.Instance.PlaySound(SoundEnum.PlayersBoardShowEnemysboardRelease);
    }
}
