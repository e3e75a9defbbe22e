using static KeyboardShortcut;

namespace Velmor.UI;

/// <summary>Lets a match be played from the keyboard. Almost every key presses the button that the mouse would press.</summary>
public sealed partial class KeyboardShortcuts : Component
{
    static KeyboardShortcuts? instance;
    public static KeyboardShortcuts? Instance => instance.Alive();

    public readonly KeyboardShortcut[] keyboardShortcuts = KeyBindings.All;

    /// <summary>Until the match stands on the board.</summary>
    bool shortcutsLocked = true;
    /// <summary>A question or the banner takes the key that closes it; nobody else shall find it in the same frame.</summary>
    bool keysWereTaken;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static bool IsMyTurn => !Match.IsMultiplayer || Match.IsMyTurn();
    static bool KeysAreTaken => YesNoDialog.IsAnyShown || Dropdown.IsAnyOpen || Hub.turnInfoPanel is { WaitsForKey: true, IsHandingOver: false };

    /// <summary>The player wants them.</summary>
    public static bool AreEnabled => OptionsManager.IsOn(OptionsManager.PREFS_KEY_SHORTCUTS_ENABLED);

    /// <summary>The keys belong to a text that is being typed, also the one that ends it.</summary>
    public static bool IsTyping => Ui.KeysWereWritten || Ui.Selected is InputField { IsFocused: true };

    /// <summary>A slower camera, and no look at other players.</summary>
    public static bool SlowKeyIsHeld => KeyBindings.IsHeld(ActionsEnum.SlowCameraMovementDown);

    /// <summary>While one prepares a battle, the keys of the camera turn the dial.</summary>
    public bool TurnsDial => Hub.Combat.preperationPanel.IsOpen;

    internal bool CanBeUsed =>
        !shortcutsLocked && !Match.SpectatorMode && AreEnabled && OptionsManager.IsShotcutsActive && !IsTyping && !Hub.menu.IsMenuElementVisible();

    protected override void OnCreated()
    {
        instance = this;
        GameController.OnGameLoaded += Unlock;
    }

    protected override void OnDestroyed() => GameController.OnGameLoaded -= Unlock;

    void Unlock() => shortcutsLocked = false;

    protected override void OnFrame()
    {
        if (CanBeUsed && !keysWereTaken && !KeysAreTaken)
            foreach (KeyboardShortcut binding in keyboardShortcuts)
                if (Input.KeyDown(binding.keyCode)) Launch(MeaningOf(binding.action));
        foreach (KeyboardShortcut binding in keyboardShortcuts)
            if (Input.KeyUp(binding.keyCode)) KeyUpActionLauncher(binding.action);
    }

    /// <summary>Until the next player has taken the device, nobody plays for him.</summary>
    void Launch(ActionsEnum action)
    {
        if (!SharedDevice.ChangesHands || action == ActionsEnum.Undo) KeyDownActionLauncher(action);
        else if (action == ActionsEnum.ActionAccept) ScreenKeys.Press(NextThing);
        else if (action is >= ActionsEnum.Choice1 and <= ActionsEnum.Choice8) LookAt(action - ActionsEnum.Choice1);
    }

    /// <summary>
    /// Whoever presses the key that ends turns while something waits for a confirmation means that. It takes no device, though:
    /// pressed once more, it would take that of the next player.
    /// </summary>
    static ActionsEnum MeaningOf(ActionsEnum action) => action == ActionsEnum.EndTurn && !SharedDevice.ChangesHands
        && (Waits(Hub.matFaction.oneTimeBonusAccept) || Waits(NextThing)) ? ActionsEnum.ActionAccept : action;

    static bool Waits(Button? button) => button.Alive() is { } shown && ScreenKeys.IsReachable(shown);

    protected override void OnLateFrame() => keysWereTaken = KeysAreTaken;

    public void KeyDownActionLauncher(ActionsEnum action)
    {
        GameController hub = Hub;
        switch (action)
        {
            case ActionsEnum.CameraUp or ActionsEnum.CameraRight: TurnDial(1); break;
            case ActionsEnum.CameraDown or ActionsEnum.CameraLeft: TurnDial(-1); break;
            case ActionsEnum.ActionAccept: Accept(); break;
            case ActionsEnum.EndTurn: EndStepOrTurn(); break;
            case ActionsEnum.Undo: ScreenKeys.Press(hub.undoController.undoButton); break;
            case ActionsEnum.ShowHideRecruitmentTab: FlipTab(PlayerTab.Recruits); break;
            case ActionsEnum.ShowHideMechTab: FlipTab(PlayerTab.Mechs); break;
            case ActionsEnum.ShowHideStructureTab: FlipTab(PlayerTab.StructureBonus); break;
            case ActionsEnum.ShowHideObjectiveTab: FlipTab(PlayerTab.Objectives); break;
            case ActionsEnum.ShowHideScoreTab or ActionsEnum.ShowHideStarTab: FlipTab(PlayerTab.Score); break;
            case ActionsEnum.ExpandTopPanel: hub.playerStats.Expand(); break;
            case ActionsEnum.ExpandDownTopPanel: hub.playerStats.ExpandDown(); break;
            case >= ActionsEnum.FactoryTop1 and <= ActionsEnum.Section4Bottom: PressOnMat(action - ActionsEnum.FactoryTop1); break;
            case >= ActionsEnum.LoadUnloadEverything and <= ActionsEnum.LoadUnloadAllResources: Exchange(action); break;
            case ActionsEnum.ExpandShrinkBottomPanel: ResizeMat(); break;
            case ActionsEnum.FastForward: FastForward(); break;
            case >= ActionsEnum.Choice1 and <= ActionsEnum.Choice8: Choose(action - ActionsEnum.Choice1); break;
            case ActionsEnum.MinMaxOdrerPanel: ChangeSizeOfWhatIsOpen(); break;
            case ActionsEnum.OpenCloseChat: ChatOfMatch?.KeyboardShortcut_OpenClose(); break;
            case ActionsEnum.ChatFocus: ChatOfMatch?.KeyboardShortcut_Focus(); break;
            case ActionsEnum.RevealCombatCards when SharedDevice.IsShared: hub.ShowCombatCards(); break;
        }
    }

    public void KeyUpActionLauncher(ActionsEnum action)
    {
        if (action == ActionsEnum.ActionAccept) DoMouseUp();
        else if (action is >= ActionsEnum.Choice1 and <= ActionsEnum.Choice7) StopLookingAt(action - ActionsEnum.Choice1);
        else if (action == ActionsEnum.RevealCombatCards && SharedDevice.IsShared && !shortcutsLocked) Hub.HideCombatCards();
    }

    static IngameChatManager? ChatOfMatch => Hub.chat;
}
