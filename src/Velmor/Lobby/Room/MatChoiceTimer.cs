using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>The seconds that somebody has left to choose. It goes on while its room is not shown.</summary>
public sealed partial class MatChoiceTimer : Component
{
    public const int DEFAULT_CHOICE_TIME_IN_SECONDS = 60, DEFAULT_BOT_AUTO_CHOICE_TIME_IN_SECONDS = 57, DEFAULT_ADDITIONAL_TIME_FOR_ENEMY = 10;

    Tween? ticks;
    int timeLeft;
    bool isActive;

    /// <summary>Tell the seconds left, the end of the time, and the end of the time that is granted after it.</summary>
    public event Action<int>? OnTimeChanged;
    public event Action? OnTimePassed, OnAdditionalTimePassed;

    public int TimeLeft => timeLeft;
    public new bool IsActive => isActive;

    public void Activate()
    {
        if (isActive) return;
        (isActive, timeLeft) = (true, DEFAULT_CHOICE_TIME_IN_SECONDS);
        Tick(DecreaseTimeLeft);
        Object.SetActive(true);
        UpdateText();
        OnTimeChanged?.Invoke(timeLeft);
    }

    public void ActivateAdditionalTimerForEnemy()
    {
        timeLeft = DEFAULT_ADDITIONAL_TIME_FOR_ENEMY;
        Tick(DecreaseAdditionalTimeLeft);
    }

    public void Deactivate()
    {
        if (!isActive) return;
        isActive = false;
        (OnTimeChanged, OnTimePassed, OnAdditionalTimePassed) = (null, null, null);
        ticks?.Kill();
        Object.SetActive(false);
    }

    public void SetTime(int time)
    {
        if (time >= 0) timeLeft = time;
    }

    void Tick(Action tick)
    {
        ticks?.Kill();
        ticks = Tweens.Sequence(this).Pause(1).Call(tick).Loop(-1).Unscaled();
    }

    void DecreaseTimeLeft()
    {
        if (--timeLeft > 0)
        {
            UpdateText();
            OnTimeChanged?.Invoke(timeLeft);
            return;
        }
        ticks?.Kill();
        // A listener may start the next countdown.
        Action? passed = OnTimePassed;
        (OnTimeChanged, OnTimePassed) = (null, null);
        passed?.Invoke();
    }

    void DecreaseAdditionalTimeLeft()
    {
        if (--timeLeft > 0) return;
        ticks?.Kill();
        Action? passed = OnAdditionalTimePassed;
        OnAdditionalTimePassed = null;
        Object.SetActive(false);
        passed?.Invoke();
    }

    public void UpdateText()
    {
        if (timeLeftText != null) timeLeftText.Text = timeLeft.ToString(CultureInfo.InvariantCulture);
        ShowShare();
    }
}
