/*
 * Switches the replay between normal speed and fastForwardSpeed. Each change goes through
 * SetSpeed, which keeps icon, tooltip, the hold on GameSpeed and fastForwardAnimationsActive in
 * step. What the player wishes lies in the preferences and is written here only by a click in
 * FastForwardAnimations; the flag just remembers the speed set last. The rest swaps two buttons on
 * phones and darkens the picture.
 */
namespace Velmor.UI;

/// <summary>How fast the steps are shown.</summary>
public partial class ShowEnemyMoves
{
    public float fastForwardSpeed = 3;
    public float FastForwardSpeed => fastForwardSpeed;
    public Button? fastForwardButton;
    public Image? fastForwardIcon;
    /// <summary>The button shows the present speed, not the one that a click would bring.</summary>
    public Sprite? normalSpeedImage, fastSpeedImage;
    public float vinietteIntensityDefault = 0.38f;

    static bool WantsFastForward => OptionsManager.IsOn(OptionsManager.PREFS_KEY_FAST_FORWARD);

    /// <summary>Lessons have a speed of their own.</summary>
    public void SetupButtonOnStart()
    {
        if (WantsFastForward && !Match.IsCampaign) SetupFastSpeed();
        else SetupNormalSpeed();
    }

    public void SetupNormalSpeed() => SetSpeed(fast: false);
    public void SetupFastSpeed() => SetSpeed(fast: true);

    void SetSpeed(bool fast)
    {
        // Icon and button may be missing; the speed changes all the same.
        if (fastForwardIcon.Alive() is { } icon) icon.Sprite = fast ? fastSpeedImage : normalSpeedImage;
        if (fastForwardButton.Alive()?.Object.Get<TooltipInfo>() is { } info) info.Basic = fast ? "FastForwardOnBasic" : "FastForwardBasic";
        if (fast) GameSpeed.Hold(this, fastForwardSpeed);
        else GameSpeed.Release(this);
        fastForwardAnimationsActive = fast;
    }

    public void FastForwardAnimations()
    {
        if (Match.IsCampaign) return;
        // Judged by the clock, not by the flag: at 1 the click goes fast and stores 1, at 3 it
        // goes back and stores 0.
        bool fast = Clock.TimeScale == 1;
        SetSpeed(fast);
        Prefs.SetInt(OptionsManager.PREFS_KEY_FAST_FORWARD, fast ? 1 : 0);
    }

    public void ResumeAnimationsSpeed() => SetSpeed(WantsFastForward);
    /// <summary>
    /// Goes by the flag, so the end of a pause does not bring back a stored wish that
    /// SetupNormalSpeed has overruled.
    /// </summary>
    public void OnPauseEnd() => SetSpeed(fastForwardAnimationsActive);
    /// <summary>The final scores keep their own speed.</summary>
    public void OnOptionChanged(bool active) => SetSpeed(active && !Match.GameFinished);

    public void UpdateFastForwardButton()
    {
        if (!PlatformManager.IsMobile || Match.PlayerCurrent is not { } current) return;
        // Without multiplayer only bots count as others: when several people share a device, the
        // undo button stays for each of them.
        bool othersAct = Match.IsMultiplayer ? current != Match.PlayerOwner : !current.IsHuman;
        fastForwardButton?.Object.SetActive(othersAct);
        Hub.undoController.undoButton.Object.SetActive(!othersAct);
    }

    /// <summary>Darkens the edges of the picture while others act.</summary>
    public void EnableAnimationVignette() => SetVignette(0.467f);
    public void DisableAnimationVignette() => SetVignette(vinietteIntensityDefault);

    static void SetVignette(float intensity)
    {
        if (Camera.Main is { } camera) camera.Vignette = intensity;
    }
}
