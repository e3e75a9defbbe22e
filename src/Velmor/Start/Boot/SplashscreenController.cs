/// <summary>Fades the studio's sign and the title in and out over the background, then leaves a sign of loading.</summary>
public sealed partial class SplashscreenController : Component
{
    /// <summary>
    /// The steps run in this order and never go back. The two in the middle each pass through
    /// FadeIn, Visible and FadeOut.
    /// </summary>
    public enum Step { Uninitialized = 0, LogosSplashscreen = 1, VelmorSplashscreen = 2, Loading = 3 }
    public enum State { FadeIn = 0, Visible = 1, FadeOut = 2, Special = 3 }

    /// <summary>
    /// In seconds. The delay and two steps of 0.5 + 2 + 0.5 make 6.1 seconds until Loading, and
    /// slightly more in practice, since each change waits for a frame and then starts again from
    /// zero.
    /// </summary>
    const float INITIAL_DELAY = 0.1f;
    const float LOGOS_FADE_IN_TIME = 0.5f, LOGOS_DURATION = 2, LOGOS_FADE_OUT_TIME = 0.5f;
    const float LABEL_FADE_IN_TIME = 0.5f, LABEL_DURATION = 2, LABEL_FADE_OUT_TIME = 0.5f;

    Graphic background = null!, companiesLogo = null!, labelLogo = null!;
    SceneObject loader = null!;

    Step currentStep;
    State currentState;
    float timer, currentStateTime;
    /// <summary>
    /// The times of the current step, copied here by GoToNextStep so that GoToNextState needs no
    /// knowledge of which step it is in.
    /// </summary>
    float currentStepFadeInTime, currentStepDuration, currentStepFadeOutTime;
    Graphic[] imagesToFade = [];

    public bool HasEnded() => currentStep == Step.Loading;

    protected override void OnCreated() => (currentStep, currentState, timer, currentStateTime) = (Step.Uninitialized, State.Special, 0, INITIAL_DELAY);

    protected override void OnFrame()
    {
        // Unscaled time keeps the splash running at its own pace, whatever the speed of the game
        // clock.
        timer += Clock.UnscaledDeltaTime;
        // Must come before the change of state, which sets the timer to zero. A last frame at 0.52
        // of 0.5 seconds gives 1.04, clamped to 1, so that a fade ends exactly at full or at
        // nothing.
        Fade();
        if (timer >= currentStateTime) GoToNextState();
    }

    void Fade()
    {
        if (currentState == State.FadeIn) SetAlpha(timer / currentStateTime);
        else if (currentState == State.FadeOut) SetAlpha(1 - timer / currentStateTime);
    }

    void SetAlpha(float alpha)
    {
        foreach (Graphic image in imagesToFade) image.Color = image.Color with { A = Math.Clamp(alpha, 0, 1) };
    }

    void GoToNextState()
    {
        timer = 0;
        switch (currentState)
        {
            case State.FadeIn:
                (currentState, currentStateTime) = (State.Visible, currentStepDuration);
                break;
            case State.Visible:
                (currentState, currentStateTime) = (State.FadeOut, currentStepFadeOutTime);
                break;
            case State.FadeOut:
            // The condition belongs to Special alone. In the Loading step Special matches no case,
            // and the splash stays as it is.
            case State.Special when currentStep == Step.Uninitialized:
                // Set before GoToNextStep, because the Loading step replaces it with Special. The
                // time is read after the call, because the call sets it.
                currentState = State.FadeIn;
                GoToNextStep();
                currentStateTime = currentStepFadeInTime;
                break;
        }
        // The background stays while the studio's sign goes.
        if (currentStep == Step.LogosSplashscreen && currentState == State.Visible) imagesToFade = [companiesLogo];
    }

    void GoToNextStep()
    {
        switch (currentStep)
        {
            case Step.Uninitialized:
                currentStep = Step.LogosSplashscreen;
                (currentStepFadeInTime, currentStepDuration, currentStepFadeOutTime) = (LOGOS_FADE_IN_TIME, LOGOS_DURATION, LOGOS_FADE_OUT_TIME);
                ShowFaded(background, companiesLogo);
                break;
            case Step.LogosSplashscreen:
                currentStep = Step.VelmorSplashscreen;
                (currentStepFadeInTime, currentStepDuration, currentStepFadeOutTime) = (LABEL_FADE_IN_TIME, LABEL_DURATION, LABEL_FADE_OUT_TIME);
                // By now this holds only the studio logo, since GoToNextState narrowed the list
                // when the logo became visible. The background therefore stays active and opaque
                // behind the title.
                foreach (Graphic image in imagesToFade) image.Object.SetActive(false);
                ShowFaded(labelLogo);
                break;
            case Step.VelmorSplashscreen:
                // The largest float becomes the time of this state, so the timer does not reach it
                // in practice and the loader stays until the splash is removed.
                currentStep = Step.Loading;
                (currentState, currentStepFadeInTime) = (State.Special, float.MaxValue);
                loader.SetActive(true);
                break;
        }
    }

    void ShowFaded(params Graphic[] images)
    {
        imagesToFade = images;
        // Made transparent before it is made active, so that no image flashes up at full strength.
        SetAlpha(0);
        foreach (Graphic image in images) image.Object.SetActive(true);
    }
}
