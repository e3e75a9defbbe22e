/*
 * Carries out the key actions of a match by doing what the matching button or panel does. Accept
 * and CloseWhatIsOpen ask the things on the screen in a fixed order and stop at the first that
 * takes the key. PressOnMat turns a key number into a section and a plate, and Exchange chooses
 * between loading and unloading by what the unit carries. When Accept finds nothing it feeds a
 * mouse press, and holdsMouse remembers that until DoMouseUp releases it.
 */
using static KeyboardShortcut;

namespace Velmor.UI;

/// <summary>What the keys do that mean one thing.</summary>
public sealed partial class KeyboardShortcuts
{
    const int KeysPerSection = 3;

    /// <summary>The key holds the mouse button down.</summary>
    bool holdsMouse;

    static Slip? FrontSlip => Hub.slips.Get<SlipStack>()?.Front;
    /// <summary>
    /// The offer of a shared device goes before the front slip, and the slip counts only while it
    /// offers a next thing. Null when there is neither.
    /// </summary>
    internal static Button? NextThing => SharedDevice.Offer ?? (FrontSlip is { OffersNextThing: true } slip ? slip.Button : null);
    static ExchangePanelPresenter Goods => ((MovePresenter)HumanInputHandler.Instance.movePresenter).exchangePanel;

    void TurnDial(int by)
    {
        if (TurnsDial) Hub.Combat.combatPanel.Left.powerSlider.Value += by;
    }

    /// <summary>Whatever the screen asks for; with nothing to accept, a click where the pointer is.</summary>
    void Accept()
    {
        GameController hub = Hub;
        if (hub.encounterCardPresenter.KeyboardShortcut_Uncover()) return;
        // An open battle keeps the key to itself: even if nothing in it accepts, the return
        // prevents a click on what lies under the pointer.
        if (hub.Combat.combatPanel is { IsOpen: true } battle)
        {
            if (!battle.KeyboardShortcut_Accept()) ScreenKeys.Press(NextThing);
            return;
        }
        if (ScreenKeys.Press(hub.matFaction.oneTimeBonusAccept) || ScreenKeys.Press(NextThing)) return;
        DoMouseDown();
    }

    /// <summary>The key of the menu first says no to a question, or closes what lies over the board.</summary>
    public bool CloseWhatIsOpen()
    {
        if (!CanBeUsed || keysWereTaken || SharedDevice.ChangesHands) return false;
        GameController hub = Hub;
        if (((GainWorkerPresenter)HumanInputHandler.Instance.gainWorkerPresenter).KeyboardShortcut_Reject()) return true;
        if (hub.Combat.combatPanel.KeyboardShortcut_Reject() || hub.encounterCardPresenter.KeyboardShortcut_Close()) return true;
        if (hub.objectiveCardPresenter.IsActive)
        {
            hub.objectiveCardPresenter.Close();
            return true;
        }
        if (hub.playersFactions.passCoinsPresenter is { IsActive: true } coins)
        {
            coins.Dismiss();
            return true;
        }
        return hub.endGamePreviewStats.KeyboardShortcut_Leave() || hub.endGameSequencePresenter.statsPresenter.KeyboardShortcut_Leave();
    }

    void EndStepOrTurn()
    {
        if (Hub.Combat.combatPanel.IsOpen || !IsMyTurn) return;
        // The running step is tried first, and the button is pressed only if there was none to
        // end. One press thus never ends both step and turn.
        if (!HumanInputHandler.Instance.EndStepByKey()) ScreenKeys.Press(Hub.endTurnButton);
    }

    static void FlipTab(PlayerTab tab)
    {
        // The numbers of PlayerTab are places in tabToggles, so the two orders must agree.
        Toggle toggle = Hub.tabToggles[(int)tab];
        if (toggle.Interactable && toggle.IsActive) toggle.IsOn = !toggle.IsOn;
    }

    /// <param name="key">three for each section, those of the factory card first</param>
    static void PressOnMat(int key)
    {
        List<MatPlayerSectionPresenter> sections = Hub.matPlayer.matSection;
        // Keys 0 to 2 belong to the factory card. Key 7 gives section 7 / 3 - 1 = 1 and remainder
        // 1, the second top plate of that section.
        int section = key < KeysPerSection ? MatPlayer.FactorySection : key / KeysPerSection - 1;
        // The mat may have fewer sections than there are keys; such a key does nothing.
        if (section >= sections.Count) return;
        Plate[] top = sections[section].topActionPresenter.gainActionButton;
        // With two top plates active the middle key takes index 1; with one active, Min(1, 0) lets
        // it press the first plate as well.
        ScreenKeys.Press((key % KeysPerSection) switch
        {
            0 => top[0],
            1 => top[Math.Min(1, top.Count(static option => option.Object.ActiveSelf) - 1)],
            _ => sections[section].downActionPresenter.gainActionButton[0],
        });
    }

    void Exchange(ActionsEnum action)
    {
        ExchangePanelPresenter goods = Goods;
        // Goods do not move by key while something is being dragged.
        if (!goods.IsActive || Hub.hook.IsSomethingDragged()) return;
        switch (action)
        {
            case ActionsEnum.LoadUnloadEverything:
                // Loading goes on as long as a resource is left behind or a mech still has workers
                // on its hex. Only a full load is put down again.
                if (!goods.AllResourcesLoaded() || goods.GetContext() is { containerUnit: Mech, HexWorkers.Count: > 0 }) goods.LoadEverything();
                else goods.UnloadEverything();
                break;
            case ActionsEnum.LoadAllUnloadOneWorker:
                // With nobody aboard all workers get on; after that each press sets down one.
                // Three aboard need three presses, and the fourth loads them again.
                if (goods.GetContext() is { HexWorkers.Count: > 0, LoadedWorkers.Count: 0 }) goods.LoadAllWorkersToMech();
                else if (goods.GetContext().LoadedWorkers.Count > 0) goods.UnloadWorkerFromMech(0);
                break;
            case ActionsEnum.LoadUnloadAllResources:
                // A single good aboard is enough to unload them all, so a mixed load is emptied
                // before anything is loaded.
                if (Enum.GetValues<ResourceType>().Where(IsGood).Any(good => goods.ValueOf(good) > 0)) goods.PassAllToField();
                else goods.PassAllToUnit();
                break;
            default:
                ResourceType resource = action switch
                {
                    ActionsEnum.LoadUnloadWood => ResourceType.wood,
                    ActionsEnum.LoadUnloadFood => ResourceType.food,
                    ActionsEnum.LoadUnloadOil => ResourceType.oil,
                    _ => ResourceType.metal,
                };
                // Unloading goes piece by piece, loading all at once: with two aboard, two presses
                // put them down and the third takes up everything of that kind.
                if (goods.ValueOf(resource) > 0) goods.PassOneResourceToField(resource);
                else goods.PassAllResourcesToUnit(resource);
                break;
        }
    }

    static bool IsGood(ResourceType type) => type is ResourceType.wood or ResourceType.food or ResourceType.oil or ResourceType.metal;

    static void ResizeMat()
    {
        // Without a stage on the mat there is no size to change.
        if (Hub.matPlayer.Object.Get<MatStage>() is not { } stage) return;
        if (stage.IsLow) Hub.MaximizePlayerMat();
        else Hub.MinimizePlayerMat();
    }

    static void FastForward()
    {
        // When the button cannot be pressed, the animations are sped up directly.
        if (!ScreenKeys.Press(ShowEnemyMoves.Instance.fastForwardButton)) ShowEnemyMoves.Instance.FastForwardAnimations();
    }

    /// <summary>The battle steps aside for the board, the encounter into its corner; a table of points tells more or less.</summary>
    static void ChangeSizeOfWhatIsOpen()
    {
        if (Hub.Combat.combatPanel.IsOpen) ScreenKeys.Press(Hub.Combat.combatPanel.medal);
        else if (Hub.encounterCardPresenter.IsActive) Hub.encounterCardPresenter.KeyboardShortcut_ChangeSize();
        else if (Hub.endGamePreviewStats.IsActive) Hub.endGamePreviewStats.KeyboardShortcut_Details();
        else if (Hub.endGameSequencePresenter.statsPresenter.IsActive) Hub.endGameSequencePresenter.statsPresenter.KeyboardShortcut_Details();
    }

    // Through the game's own queue: no other program is ever clicked.
    public void DoMouseDown()
    {
        holdsMouse = true;
        Input.Feed(InputEvent.Button(0, true));
    }

    /// <summary>
    /// Releases the button only if DoMouseDown pressed it. When Accept has pressed a control
    /// instead, letting go of the key feeds nothing and does not break off a hold of the real
    /// mouse.
    /// </summary>
    public void DoMouseUp()
    {
        if (holdsMouse) Input.Feed(InputEvent.Button(0, false));
        holdsMouse = false;
    }
}
