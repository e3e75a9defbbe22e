/*
 * Covers the lobby when the program wakes, and makes up for the time slept. OnApplicationPause
 * notes the slot being chosen and the time, then measures the absence; OnFrame calls
 * ReturnFromPause once updates are ready and the message queue is empty.
 */
namespace Velmor.Multiplayer;

/// <summary>While a phone sleeps, nothing arrives and no clock runs.</summary>
public sealed partial class Lobby
{
    const int NoSlot = -1;
    /// <summary>Seconds to choose a faction and a mat.</summary>
    const int TimeToChoose = 60;

    /// <summary>The program goes on, but has heard nothing yet.</summary>
    bool appUnpaused;
    DateTime pauseDateTime;
    TimeSpan diffTimeSpan;
    int pauseSelectionSlot = NoSlot;

    protected override void OnApplicationPause(bool paused)
    {
        appUnpaused = !paused;
        if (paused)
        {
            pauseSelectionSlot = gameRoomPanelMobile?.SlotChoosing ?? NoSlot;
            pauseDateTime = Clock.Now;
            RequestController.getUpdateReady = false;
        }
        else
        {
            Wait();
            diffTimeSpan = Clock.Now - pauseDateTime;
        }
        RequestController.OnAppPausedStateChanged(paused);
    }

    void ReturnFromPause()
    {
        appUnpaused = false;
        CorrectChoiceClock();
        pauseSelectionSlot = NoSlot;
        waitingPanel.Deactivate();
    }

    /// <summary>
    /// A choice that was open before the pause loses the time away: 45 seconds left become 25 after
    /// 20 away, and 0 after 70. Another slot of his own is counted as if opened when the pause
    /// began.
    /// </summary>
    void CorrectChoiceClock()
    {
        if (gameRoomPanelMobile is not { ChoiceTimeLeft: { } timeLeft } room) return;
        int away = (int)diffTimeSpan.TotalSeconds, current = room.SlotChoosing;
        room.ChoiceTimeLeft = current == pauseSelectionSlot ? Math.Max(0, timeLeft - away)
            : room.IsOwnSlot(current) ? Math.Max(0, TimeToChoose - away)
            : TimeToChoose;
    }
}
