using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The end-turn button with its hint, and what is asked before a turn ends.</summary>
public sealed partial class GameController
{
    public EndTurnHintType endTurnHintType;
    /// <summary>Online, another player acts inside the own turn: a click on the button is remembered instead.</summary>
    bool endTurnCacheMode, endTurnCached;

    public void EndTurnButtonReset()
    {
        bool anyPeople = GameManager.GetPlayersWithoutAICount() > 0;   // bots end their turns by themselves
        endTurnButton.Object.SetActive(anyPeople);
        endTurnButton.Interactable = false;
        endTurnHint.Text = HintText(EndTurnHintType.ChoseActionFirst);
        endTurnHintType = EndTurnHintType.ChoseActionFirst;
        endTurnHintButton.SetActive(anyPeople);
        HighlightEndTurn(false);
    }

    /// <summary>Battles that the turn has led to are fought first.</summary>
    public void EndTurnButtonEnable()
    {
        if (GameManager.combatManager.IsPlayerInCombat())
        {
            EndTurnButtonDisable();
            endTurnHintType = EndTurnHintType.Combat;
            return;
        }
        endTurnButton.Interactable = true;
        HighlightEndTurn(GameManager.PlayerCurrent is { IsHuman: true } player && OnlyEndTurnIsLeft(player));
        endTurnHintButton.SetActive(false);
        HideEndTurnHint();
    }

    public void EndTurnButtonDisable()
    {
        endTurnButton.Interactable = false;
        endTurnHintButton.SetActive(endTurnButton.Object.ActiveSelf);
        HideEndTurnHint();
        HighlightEndTurn(false);
    }

    /// <summary>Nothing else is left to be done.</summary>
    public void SuggestEndTurn() => HighlightEndTurn(true);

    void HighlightEndTurn(bool isNext)
    {
        Skin.Dress(endTurnButton, isNext ? ButtonKind.Main : ButtonKind.Plain);
        endTurnButtonText.Font = "Headline";
        endTurnGlow.Object.SetActive(isNext);
    }

    static bool OnlyEndTurnIsLeft(Player player) => !player.ActionInProgress && (player.downActionFinished
        || player.topActionFinished && player.matPlayer.GetPlayerMatSection(player.currentMatSection)?.ActionDown.CanPlayerPayActions() == false);

    /// <summary>Tells why the turn cannot be ended, or hides that again.</summary>
    public void EndTurnHint()
    {
        if (!GameManager.IsMyTurn() || GameManager.PlayerCurrent is not { IsHuman: true }) return;
        endTurnHint.Text = HintText(endTurnHintType);
        bool show = !endTurnHint.Object.ActiveSelf;
        endTurnHint.Object.SetActive(show);
        endTurnShade.SetActive(show);
    }

    /// <summary>A click on the end-turn button.</summary>
    public void PopupWindowsBeforeNextTurn()
    {
        Player player = GameManager.PlayerCurrent!;
        if (!player.PlayerMatSectionSelected()) EndTurnButtonReset();
        else if (endTurnCacheMode)
        {
            endTurnCached = true;
            endTurnButton.Interactable = false;
            endTurnHintButton.SetActive(true);
        }
        else if (WarningBeforeNextTurn(player) is { } term) Ask(term, NextTurn);
        else NextTurn();
        WorldSFXManager.PlaySound(SoundEnum.EndOfTurnButtonClick, AudioSourceType.Buttons);
    }

    static string? WarningBeforeNextTurn(Player player)
    {
        if (!OptionsManager.IsWarningsActive) return null;
        if (player.CanCompleteAnyObjective()) return "GameScene/WarningObjective";
        if (player.bottomActionInProgress) return "GameScene/WarningBottomInProgress";
        return !player.downActionFinished && BottomActionIsOpen(player) ? "GameScene/WarningBottomActive" : null;
    }

    static bool BottomActionIsOpen(Player player) =>
        player.matPlayer.GetPlayerMatSection(player.currentMatSection)?.ActionDown is { } action && action.CanPlayerPayActions() && action.CanPlayerGainFromActions();

    void Ask(string term, YesNoDialog.OnClick yes)
    {
        Label? message = endTurnMessage ?? endTurnWarning.Object.GetInChildren<Label>();
        if (message != null) message.Text = Texts.Get(term);
        endTurnWarning.Show(factionInfo[GameManager.PlayerCurrent!.matFaction.faction].logo, yes, null);
    }

    IEnumerator PopupWindowsBeforeNextTurnDelayed()
    {
        yield return Wait.EndOfFrame;
        PopupWindowsBeforeNextTurn();
    }

    /// <summary>Online: whether this device's player may act.</summary>
    void OnInputEnabled(bool enabled)
    {
        if (GameManager.SpectatorMode) return;
        waitInfoRecruit.SetActive(!enabled && !GameManager.GameFinished);
        if (!enabled)
        {
            FocusAllObjectiveCards(false);
            endTurnHintType = EndTurnHintType.WaitForOpponent;
            endTurnCacheMode = true;
            return;
        }
        endTurnCacheMode = false;
        GameManager.CheckObjectiveCards();
        EndTurnButtonEnable();
        if (!endTurnCached || GameManager.actionManager.MoreHumanPlayersToGetBonus()) return;
        endTurnCached = false;
        StartRoutine(PopupWindowsBeforeNextTurnDelayed());
    }

    /// <summary>Online: the clock of the last person ran out.</summary>
    public void RunOutOfTime()
    {
        if (IsLocalGame || !MultiplayerController.Instance.RunOutOfTime || GameManager.GetPlayersWithoutAICount() != 1) return;
        gameFinishedTimeOut = true;
        GameManager.GameFinishedState(true);
        if (PlatformManager.IsMobile) endGameSequencePresenter.UpdateEntries(true);
        Log.Info("Only one human player");
    }

    void HideEndTurnHint()
    {
        endTurnHint.Object.SetActive(false);
        endTurnShade.SetActive(false);
    }

    static string HintText(EndTurnHintType type) => type switch
    {
        EndTurnHintType.Combat => Texts.Get("GameScene/CombatEndTurnHint"),
        EndTurnHintType.WaitForOpponent => Texts.Get("GameScene/WaitForOpponent"),
        EndTurnHintType.ChoseFactoryCard => Texts.Get("GameScene/ChooseFactoryCard"),
        EndTurnHintType.GameEnded => Texts.Get("GameScene/GameEnded"),
        _ when GameManager.PlayerCurrent is { ActionInProgress: true } => Texts.Get("GameScene/FinishActionFirst"),
        _ => Texts.Get("GameScene/ChooseAnyAction") + "\n" + Texts.Get("GameScene/FromTheMatFirst"),
    };
}
