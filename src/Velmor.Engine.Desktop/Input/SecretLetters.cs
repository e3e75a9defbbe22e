namespace Velmor.Engine.Desktop;

/// <summary>
/// Lets the letters of a password arrive without an input method, whose list would show them. On a Mac there is no way to do so: the field hides
/// there what is composed, too.
/// Under X11 the window library asks the method about a key while it reports texts, then it reports the key, then its text. So texts are on only
/// from the key on, until the system's next event.
/// </summary>
static unsafe class SecretLetters
{
    const int KeyPress = 2, ControlHeld = 0x40;

    /// <summary>Between these the window library knows each key, however the system counts them. It reports no other for certain.</summary>
    const int FirstKey = 9, LastKey = 97;

    /// <summary>Other methods than these get each key before the window library and hand it back without a new report; its letter would be lost.</summary>
    static readonly bool comesThroughLibrary = Environment.GetEnvironmentVariable("XMODIFIERS") is not { } names || !names.Contains("@im=")
        || new[] { "ibus", "fcitx", "none", "local" }.Any(name => names.Contains("@im=" + name));

    static bool isOn, holdsControl;

    /// <summary>After text input has been started.</summary>
    public static void Switch(bool on)
    {
        isOn = on && Sdl.Driver == "x11" && comesThroughLibrary;
        ReleaseControl();
        Sdl.Report(EventWatch.SystemEvent, isOn);
        if (isOn) Sdl.Report(EventWatch.TextInput, false);
        else if (on && Sdl.Driver != "cocoa")
        {
            Sdl.StopTextInput();
            Sdl.Report(EventWatch.TextInput, true);
        }
    }

    /// <summary>
    /// Letters with an accent come as key 0, without a report of a key, and so do those that the layout lacks: password managers and keyboards on the
    /// screen put them on a free key. For these the method is asked, but about a letter with Ctrl, which it leaves alone.
    /// </summary>
    /// <param name="message">of the window library, before it deals with what it holds</param>
    public static void BeforeEvent(byte* message)
    {
        if (!isOn) return;
        ReleaseControl();
        byte* system = *(byte**)(message + 8) + 8;
        bool mayComeAlone = *(int*)system == KeyPress && *(int*)(system + 84) is < FirstKey or > LastKey;
        Sdl.Report(EventWatch.TextInput, mayComeAlone);
        holdsControl = mayComeAlone && (Sdl.HeldWithOthers & ControlHeld) == 0;
        if (holdsControl) Sdl.HeldWithOthers |= ControlHeld;
    }

    public static void AfterKey()
    {
        if (!isOn) return;
        ReleaseControl();
        Sdl.Report(EventWatch.TextInput, true);
    }

    static void ReleaseControl()
    {
        if (holdsControl) Sdl.HeldWithOthers &= ~ControlHeld;
        holdsControl = false;
    }
}
