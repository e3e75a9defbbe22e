/*
 * Works out what the one main button does, whether it can be used, and which hint stands above it.
 * AdjustStartButton and UpdateHint derive this from the turn, the host and who is ready, and
 * nothing watches these, so whoever changes them has to call both, as RefreshNext does. One's own
 * readiness is shown before the server has answered and is turned back if the request fails.
 */
namespace Velmor.Multiplayer;

/// <summary>What comes next: the red button and the line above it.</summary>
public sealed partial class GameRoom
{
    /// <summary>
    /// Kept so that SetStart can take it off before it adds the next one. Otherwise one click would
    /// run both.
    /// </summary>
    Action? startAction;

    /// <summary>The button always does exactly one thing.</summary>
    void SetStart(string term, Action? clicked, bool usable)
    {
        textOnStartButton.Term = term;
        start.Interactable = usable;
        if (startAction != null) start.Click.Remove(startAction);
        startAction = clicked;
        if (clicked != null) start.Click.Add(clicked);
    }

    void AdjustStartButton()
    {
        if (roomData == null) return;
        if (ChoosingMats && !AllHaveChosen)
        {
            // It is not enough that the seat is one's own: it must still be choosing, so the
            // button rests once the choice is confirmed.
            bool isMyTurn = SlotAt(matAndFactionChoose!.GetCurrentSlot()) is { IsChoosing: true };
            SetStart("Lobby/Ready", isMyTurn ? ConfirmChoice : null, isMyTurn);
        }
        else if (ChoosingMats) SetStart("Lobby/Start", Me.IsAdmin ? StartGame : null, Me.IsAdmin);
        else if (!Me.IsAdmin) SetStart("Lobby/Ready", ChangeReadyState, !ownReady.IsOnItsWay);
        else if (roomData.AllRandom) SetStart("Lobby/Start", StartGame, CanStart);
        else SetStart("Lobby/StartSelectingMats", StartSelectingMats, CanStart);
    }

    void ConfirmChoice()
    {
        PlayClick();
        // The seat's clock is given the same EndSetting, so the button and the clock end a choice
        // in one way.
        slots[matAndFactionChoose!.GetCurrentSlot()].EndSetting();
    }

    OwnReady ownReady = new();

    /// <summary>Ready, or after all not.</summary>
    public void ChangeReadyState()
    {
        PlayClick();
        bool ready = !Me.IsReady;
        ShowReady(ready);
        // Comes before RefreshNext, which locks the button as long as an answer is awaited.
        ownReady.OnSent();
        RefreshNext();
        // Made before sending, because IfSameRoom remembers the room of the moment it is called.
        // Made in the failure branch, it would compare the later room with itself.
        Action<string> refused = IfSameRoom(() =>
        {
            // Who has become the host meanwhile is ready in any case.
            if (!ChoosingMats && !Me.IsAdmin) ShowReady(!ready);
            OnReadyAnswered(isTaken: false);
        });
        LobbyRestAPI.UpdateReadyState(IfSameRoom(() => OnReadyAnswered(isTaken: true)), error =>
        {
            Log.Warning($"Nobody could be told who is ready: {error}");
            refused("");
        });
    }

    void OnReadyAnswered(bool isTaken)
    {
        ownReady.OnAnswer(isTaken);
        RefreshNext();
    }

    void RefreshNext()
    {
        AdjustStartButton();
        UpdateHint();
    }

    void ShowReady(bool ready)
    {
        Me.IsReady = ready;
        SlotOf(Me.PlayerStats.Id)?.SetReady(ready);
        ShowOwnReady(ready);
    }

    /// <summary>Who is ready has nothing more to do, so the button steps back.</summary>
    void ShowOwnReady(bool ready)
    {
        readyImage.Object.SetActive(ready);
        Skin.Dress(start, ready ? ButtonKind.Plain : ButtonKind.Main);
    }

    public void SetHintText(string text) => hint.Text = text;

    public void UpdateHint() => SetHintText(HintTerm() is { Length: > 0 } term ? Texts.Get("Lobby/" + term) : "");

    /// <summary>
    /// An empty term means that no hint is shown.
    /// </summary>
    string HintTerm()
    {
        if (ChoosingMats)
        {
            if (AllHaveChosen) return Me.IsAdmin ? "" : "WaitingForGameMaster";
            return SlotAt(matAndFactionChoose!.GetCurrentSlot()) is { IsMine: true } ? "SelectMats" : "OpponentChoosing";
        }
        if (Me.IsAdmin)
        {
            if (CanStart) return "";
            // Asked before readiness, because a host who is alone lacks company even when
            // everybody present is ready.
            if (HumanPlayersCount() < FewestPeople) return "SLSWaitForAtLeastTwoPlayers";
            return roomData?.AllRandom == true ? "SLSWaitForOtherPlayers" : "AdminInfo";
        }
        if (!Me.IsReady) return "SLSTapReady";
        return AllPlayersReady() ? "WaitingForGameMaster" : "SLSWaitForOtherPlayers";
    }
}
