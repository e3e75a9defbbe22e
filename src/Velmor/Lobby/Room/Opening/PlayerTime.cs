/*
 * Holds the thinking time of each player, in minutes or in days, and shows it in a NumberField.
 * Init has to come first, since it sets the unit and the limits, which are 0 until then. Buttons
 * and typing both end in Set, which clamps the value and writes it back with its unit.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>How long each player may think: minutes at one sitting, days otherwise.</summary>
public sealed class PlayerTime : Component
{
    // The server has limits of its own (LobbyCalls).
    public const int MinSynchronous = 10, DefaultSynchronous = 45, MaxSynchronous = 90, StepSynchronous = 5;
    /// <summary>
    /// These three count days, while the synchronous ones count minutes.
    /// </summary>
    public const int MinAsynchronous = 1, DefaultAsynchronous = 1, MaxAsynchronous = 30;
    public const int MinutesPerDay = 1440, MinutesPerHour = 60;

    NumberField field = null!;
    int currentTime, minTime, maxTime;
    bool asynchronous;
    string unit = "";

    public static PlayerTime Make(SceneObject parent)
    {
        NumberField field = NumberField.Make(parent, "Time", 17);
        var time = field.Object.Add<PlayerTime>();
        time.field = field;
        field.Less.Click.Bind(time.DecreaseTime);
        field.More.Click.Bind(time.IncreaseTime);
        field.Started.Bind(time.OnInputStart);
        field.Typed.Bind(time.OnValueChanged);
        return time;
    }

    public static int GetDefaultTimeInMinutes(bool asynchronous) => asynchronous ? DefaultAsynchronous * MinutesPerDay : DefaultSynchronous;

    /// <summary>
    /// The caller gets minutes for both kinds: 3 days become 3 * 1440 = 4320.
    /// </summary>
    public int GetTimeInMinutes() => asynchronous ? currentTime * MinutesPerDay : currentTime;

    public void Init(bool asynchronous)
    {
        this.asynchronous = asynchronous;
        unit = Texts.Get(asynchronous ? "Lobby/Days" : "Lobby/MinutesAbbreviation");
        (minTime, currentTime, maxTime) = asynchronous
            ? (MinAsynchronous, DefaultAsynchronous, MaxAsynchronous)
            : (MinSynchronous, DefaultSynchronous, MaxSynchronous);
        Set(currentTime);
    }

    public void IncreaseTime() => Step(1);
    public void DecreaseTime() => Step(-1);

    /// <summary>Only the number is typed.</summary>
    public void OnInputStart()
    {
        // The unit is taken out for typing, since OnValueChanged could not read a number with a
        // word behind it.
        field.Input.SetWithoutNotify(currentTime.ToString(CultureInfo.InvariantCulture));
        field.Input.SelectAll();
    }

    /// <summary>
    /// Unreadable text, such as an empty field, keeps the former time, and Set puts the unit back.
    /// </summary>
    public void OnValueChanged(string typed) => Set(int.TryParse(typed, CultureInfo.InvariantCulture, out int time) ? time : currentTime);

    void Step(int way)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiUpperBeltClick);
        // For minutes a typed 47 goes up to 52, not to a round 50, and 88 would reach 93 but is
        // cut to 90.
        Set(currentTime + way * (asynchronous ? 1 : StepSynchronous));
    }

    void Set(int time)
    {
        currentTime = Math.Clamp(time, minTime, maxTime);
        field.Less.Interactable = currentTime > minTime;
        field.More.Interactable = currentTime < maxTime;
        field.Input.SetWithoutNotify($"{currentTime} {unit}");
    }
}
