/// <summary>Opens the window in which developers grant achievements by hand.</summary>
public sealed class AddAchievementDebug : Component
{
    public Button addAchievmentWindowButton = null!;
    public AchievementsDebugWindow achievementsWindow = null!;

    /// <summary>
    /// Added and removed in pairs, so that switching the object off and on again does not make one
    /// click count twice.
    /// </summary>
    protected override void OnEnabled() => addAchievmentWindowButton.Click.Add(OpenWindow);
    protected override void OnDisabled() => addAchievmentWindowButton.Click.Remove(OpenWindow);

    void OpenWindow() => achievementsWindow.Object.SetActive(true);
}

/// <summary>Lists the achievements that are still to be had; a click grants one.</summary>
public sealed class AchievementsDebugWindow : Component
{
    public static readonly Template<AchievementsDebugWindow> Template = new(parent =>
    {
        SceneObject frame = Skin.Window(parent, "AchievementsDebugWindow", 320, 400);
        var window = frame.Add<AchievementsDebugWindow>();
        window.achivementsScrollViewContent = Skin.List(frame, "List").Fill(20, 64, 20, 20).Content;
        // Hangs on the middle of the lower edge; the caption key is empty because the text is set
        // directly below.
        window.exitButton = Skin.Button(frame, "Exit", "").Place(new(0.5f, 0), new(110, 30), new(0, 36));
        window.exitButton.Label.Text = "Close";   // only developers see it
        return window;
    });

    public SceneObject achivementsScrollViewContent = null!;
    public Button exitButton = null!;

    protected override void OnEnabled() => exitButton.Click.Add(Close);
    protected override void OnDisabled() => exitButton.Click.Remove(Close);
    /// <summary>
    /// The list is filled on the first run, not at each opening. An achievement won elsewhere in
    /// the meantime keeps its entry until somebody clicks it.
    /// </summary>
    protected override void OnFirstRun() => SpawnAchivementsButtons();

    void SpawnAchivementsButtons()
    {
        // Goes through the enum itself, so a new member of Achievements shows up here without
        // further work.
        foreach (Achievements achievement in Enum.GetValues<Achievements>())
            if (!AchievementManager.IsAchievementUnlocked(achievement, false))
                AchievementButton.Template.Make(achivementsScrollViewContent).InstantiateButton(achievement);
    }

    /// <summary>
    /// Only hides the window; its entries are still there when AddAchievementDebug activates it
    /// again.
    /// </summary>
    void Close() => Object.SetActive(false);
}

/// <summary>Grants one achievement and goes.</summary>
public sealed class AchievementButton : Component
{
    public static readonly Template<AchievementButton> Template = new(parent =>
    {
        Button button = Skin.Button(parent, "Achievement", "", ButtonKind.Small);
        var entry = button.Object.Add<AchievementButton>();
        (entry.achivementButton, entry.buttonName) = (button, button.Label);
        return entry;
    });

    public Label buttonName = null!;
    public Button achivementButton = null!;
    /// <summary>
    /// Holds the enum's default value until InstantiateButton is called, so whoever makes an entry
    /// from the template has to call that before a click can come.
    /// </summary>
    Achievements achievementToSend;

    public void InstantiateButton(Achievements achievement)
    {
        achievementToSend = achievement;
        // The bare name of the enum member, not a translated title.
        buttonName.Text = achievement.ToString();
    }

    protected override void OnEnabled() => achivementButton.Click.Add(UnlockAchievementThirdParty);
    protected override void OnDisabled() => achivementButton.Click.Remove(UnlockAchievementThirdParty);

    /// <summary>
    /// The entry removes itself after the call, so the same achievement cannot be granted from it
    /// twice.
    /// </summary>
    void UnlockAchievementThirdParty()
    {
        GameServiceController.Instance.SetAchievement(achievementToSend);
        Object.Destroy();
    }
}
