using Velmor.Multiplayer;
using HintType = Velmor.UI.GameController.EndTurnHintType;

namespace Velmor.UI;

/// <summary>The end-turn button with its hint, and what is asked before a turn ends.</summary>
public sealed class EndTurnControl : Component
{
    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public HintType hintType;
    /// <summary>Online, another player acts inside the own turn: a click on the button is remembered instead.</summary>
    bool endTurnCacheMode, endTurnCached;

    public void Reset()
    {
        bool anyPeople = Match.GetPlayersWithoutAICount() > 0;   // bots end their turns by themselves
        Hub.endTurnButton.Object.SetActive(anyPeople);
        Hub.endTurnButton.Interactable = false;
        Hub.endTurnHint.Write(static () => HintText(HintType.ChoseActionFirst));
        hintType = HintType.ChoseActionFirst;
        Hub.endTurnHintButton.SetActive(anyPeople);
        Highlight(false);
    }

    /// <summary>Battles that the turn has led to are fought first.</summary>
    public void Enable()
    {
        if (Match.combatManager.IsPlayerInCombat())
        {
            Disable();
            hintType = HintType.Combat;
            return;
        }
        if (Hub.CardIsDue)
        {
            Disable();
            return;
        }
        Hub.endTurnButton.Interactable = true;
        Highlight(Match.PlayerCurrent is { IsHuman: true } player && OnlyEndTurnIsLeft(player));
        Hub.endTurnHintButton.SetActive(false);
        HideHint();
    }

    public void Disable()
    {
        Hub.endTurnButton.Interactable = false;
        Hub.endTurnHintButton.SetActive(Hub.endTurnButton.Object.ActiveSelf);
        HideHint();
        Highlight(false);
    }

    /// <summary>Nothing else is left to be done.</summary>
    public void Suggest() => Highlight(true);

    void Highlight(bool isNext)
    {
        Skin.Dress(Hub.endTurnButton, isNext ? ButtonKind.Main : ButtonKind.Plain);
        Hub.endTurnButtonText.Font = "Headline";
        Hub.endTurnGlow.Object.SetActive(isNext);
    }

    static bool OnlyEndTurnIsLeft(Player player) => !player.ActionInProgress && (player.downActionFinished
        || player.topActionFinished && player.matPlayer.GetPlayerMatSection(player.currentMatSection)?.ActionDown.CanPlayerPayActions() == false);

    /// <summary>Tells why the turn cannot be ended, or hides that again.</summary>
    public void ToggleHint()
    {
        if (!Match.IsMyTurn() || Match.PlayerCurrent is not { IsHuman: true }) return;
        Hub.endTurnHint.Write(() => HintText(hintType));
        bool show = !Hub.endTurnHint.Object.ActiveSelf;
        Hub.endTurnHint.Object.SetActive(show);
        Hub.endTurnShade.SetActive(show);
    }

    /// <summary>A click on the end-turn button.</summary>
    public void OnClicked()
    {
        EndTurn();
        WorldSFXManager.PlaySound(SoundEnum.EndOfTurnButtonClick, AudioSourceType.Buttons);
    }

    void EndTurn()
    {
        Player player = Match.PlayerCurrent!;
        if (!player.PlayerMatSectionSelected()) Reset();
        else if (endTurnCacheMode)
        {
            endTurnCached = true;
            Hub.endTurnButton.Interactable = false;
            Hub.endTurnHintButton.SetActive(true);
        }
        else if (player.topActionInProgress && HumanInputHandler.Instance.GetSelectedPresenter() != null)
            HumanInputHandler.Instance.AskToEndBefore(EndTurnUnlessMoreWaits);
        else if (WarningBeforeNextTurn(player) is { } term) Ask(term, Hub.NextTurn);
        else Hub.NextTurn();
    }

    /// <summary>A step that was ended may have led to a battle, to a card or to another step.</summary>
    void EndTurnUnlessMoreWaits()
    {
        if (Hub.endTurnButton.Interactable && !Match.EncounterWaits) EndTurn();
    }

    /// <summary>One is enough; what has been paid for comes first, because it would be lost.</summary>
    static string? WarningBeforeNextTurn(Player player)
    {
        if (!OptionsManager.IsWarningsActive) return null;
        if (player.bottomActionInProgress) return "GameScene/WarningBottomInProgress";
        if (player.CanCompleteAnyObjective()) return "GameScene/WarningObjective";
        return BottomActionIsOpen(player) ? "GameScene/WarningBottomActive" : null;
    }

    public static bool BottomActionIsOpen(Player player) =>
        !player.downActionFinished && player.matPlayer.GetPlayerMatSection(player.currentMatSection)?.ActionDown is { } action
        && action.CanPlayerPayActions() && action.CanPlayerGainFromActions()
        && GameController.Instance.ChosenSection is not { downActionPresenter.IsShut: true };

    public void Ask(string term, YesNoDialog.OnClick yes)
    {
        Label? message = Hub.endTurnMessage ?? Hub.endTurnWarning.Object.GetInChildren<Label>();
        if (message != null) message.Text = Texts.Get(term);
        Hub.endTurnWarning.Show(GameController.factionInfo[Match.PlayerCurrent!.matFaction.faction].logo, yes, null);
    }

    IEnumerator ClickAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        OnClicked();
    }

    /// <summary>Online: whether this device's player may act.</summary>
    public void OnInputEnabled(bool enabled)
    {
        if (Match.SpectatorMode) return;
        Hub.waitInfoRecruit.SetActive(!enabled && !Match.GameFinished);
        if (!enabled)
        {
            Hub.Tabs.FocusAllObjectiveCards(false);
            hintType = HintType.WaitForOpponent;
            endTurnCacheMode = true;
            return;
        }
        endTurnCacheMode = false;
        Match.CheckObjectiveCards();
        Enable();
        if (!endTurnCached || Match.actionManager.MoreHumanPlayersToGetBonus()) return;
        endTurnCached = false;
        StartRoutine(ClickAtEndOfFrame());
    }

    /// <summary>Online: the clock of the last person ran out. Whether the match is over, and who has won, says the server alone.</summary>
    public void RunOutOfTime()
    {
        if (!Match.IsMultiplayer || !MultiplayerController.Instance.RunOutOfTime || Match.GetPlayersWithoutAICount() != 1) return;
        Hub.gameFinishedTimeOut = true;
        Match.GameFinishedState(true);
        if (PlatformManager.IsMobile) Hub.endGameSequencePresenter.UpdateEntries(true);
        Log.Info("Only one human player");
        if (MultiplayerController.Instance.MatchIsOver) MultiplayerController.Instance.LeaveGame();   // the scores have come, and are shown now
        else Hub.ExitGame();   // somebody who is away may still come back and play on
    }

    public void HideHint()
    {
        Hub.endTurnHint.Object.SetActive(false);
        Hub.endTurnShade.SetActive(false);
    }

    static string HintText(HintType type) => type switch
    {
        HintType.Combat => Texts.Get("GameScene/CombatEndTurnHint"),
        HintType.WaitForOpponent => Texts.Get("GameScene/WaitForOpponent"),
        HintType.ChoseFactoryCard => Texts.Get("GameScene/ChooseFactoryCard"),
        HintType.GameEnded => Texts.Get("GameScene/GameEnded"),
        _ when Match.EncounterIsBeignResolved() => Texts.Get("GameScene/FinishEncounterFirst"),
        _ when Match.PlayerCurrent is { ActionInProgress: true } => Texts.Get("GameScene/FinishActionFirst"),
        _ when Hub.matPlayer.AwaitsConfirmation => Texts.Get("GameScene/ConfirmFirst"),
        _ => Texts.Get("GameScene/ChooseAnyAction"),
    };
}
