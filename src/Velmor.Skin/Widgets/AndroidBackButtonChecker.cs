/// <summary>Gives the back key of a phone its meaning: it presses the way back that was shown last.</summary>
public sealed class AndroidBackButtonChecker : GenericSingletonClass<AndroidBackButtonChecker>
{
    static readonly List<InvokeButtonOnAndroidBack> buttonsToInvoke = [];

    static AndroidBackButtonChecker() => App.Resetting += () =>
    {
        buttonsToInvoke.Clear();
        NoWayBack = null;
    };

    /// <summary>The key was pressed where no screen is open.</summary>
    public static event Action? NoWayBack;

    public static void AddButtonToList(InvokeButtonOnAndroidBack buttonToInvoke) => buttonsToInvoke.Add(buttonToInvoke);
    public static void RemoveButtonFromList(InvokeButtonOnAndroidBack buttonToInvoke) => buttonsToInvoke.Remove(buttonToInvoke);

    /// <summary>For a window that lies in front while pages open behind it.</summary>
    public static void KeepLast(SceneObject window)
    {
        InvokeButtonOnAndroidBack[] ways = [.. window.GetAllInChildren<InvokeButtonOnAndroidBack>().Where(buttonsToInvoke.Remove)];
        buttonsToInvoke.AddRange(ways);
    }

    protected override void OnFrame()
    {
        if (!PlatformManager.IsAndroid || !Input.KeyDown(Key.Escape) || Dropdown.IsAnyOpen) return;
        if (buttonsToInvoke.Count > 0) buttonsToInvoke[^1].ClickButton();
        else NoWayBack?.Invoke();
    }
}

/// <summary>Marks the button that leads back from its screen.</summary>
public sealed class InvokeButtonOnAndroidBack : Component
{
    /// <summary>By default the one on the same object. Windows that close themselves have none.</summary>
    public Button? button { get; set; }

    protected override void OnEnabled()
    {
        if (PlatformManager.IsAndroid) AndroidBackButtonChecker.AddButtonToList(this);
    }

    protected override void OnDisabled()
    {
        if (PlatformManager.IsAndroid) AndroidBackButtonChecker.RemoveButtonFromList(this);
    }

    /// <summary>Also when the button is not interactive: nobody shall be caught on a screen.</summary>
    public void ClickButton() => (button ?? Object.Get<Button>())?.Click.Raise();
}
