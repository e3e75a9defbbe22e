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

    /// <summary>Other methods than these get each key before the window library and hand it back without a new report; its letter would be lost.</summary>
    static readonly bool comesThroughLibrary = Environment.GetEnvironmentVariable("XMODIFIERS") is not { } names || !names.Contains("@im=")
        || new[] { "ibus", "fcitx", "none", "local" }.Any(name => names.Contains("@im=" + name));

    static bool isOn, isPressed, comesAgain, holdsControl;

    /// <summary>After text input has been started.</summary>
    public static void Switch(bool on)
    {
        isOn = on && Sdl.Driver == "x11" && comesThroughLibrary;
        (isPressed, comesAgain) = (false, false);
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
    /// A key that the system keeps for an accent is reported without an event of its own. Its letter comes with the next press,
    /// and no report lies between question and text: the method is asked, but about a letter with Ctrl, which it leaves alone.
    /// </summary>
    /// <param name="message">of the window library, before it deals with what it holds</param>
    public static void BeforeEvent(byte* message)
    {
        if (!isOn) return;
        ReleaseControl();
        byte* system = *(byte**)(message + 8) + 8;
        isPressed = *(int*)system == KeyPress;
        bool comesAlone = isPressed && (comesAgain || IsUnknown(*(int*)(system + 84)));
        Sdl.Report(EventWatch.TextInput, comesAlone);
        if (!comesAlone) return;
        comesAgain = false;
        holdsControl = (Sdl.HeldWithOthers & ControlHeld) == 0;
        if (holdsControl) Sdl.HeldWithOthers |= ControlHeld;
    }

    /// <summary>
    /// The window library reports no such key, only its text. Password managers and keyboards on the screen put letters there that the layout lacks.
    /// </summary>
    static bool IsUnknown(int keyCode) => keyCode is < 9 or 103 or 109 or 120 or 128 or > 135;

    public static void AfterKey()
    {
        if (!isOn) return;
        ReleaseControl();
        (comesAgain, isPressed) = (!isPressed, false);
        Sdl.Report(EventWatch.TextInput, true);
    }

    /// <summary>Without a key before it: this was the letter with the accent. If a key comes first, there was none for the two.</summary>
    public static void AfterText() => isPressed = false;

    static void ReleaseControl()
    {
        if (holdsControl) Sdl.HeldWithOthers &= ~ControlHeld;
        holdsControl = false;
    }
}
