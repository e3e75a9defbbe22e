using System.Reflection;
using System.Runtime.Loader;

namespace Velmor.Online.Tests;

/// <summary>
/// Takes one call of a device: verb, address, headers as "name: value", body, seconds until it is given up. Then the answer's
/// status and body; status 0 for none.
/// </summary>
public delegate void Carrier(string verb, string address, string[] headers, byte[] body, float timeLimit, Action<int, byte[]> answer);

/// <summary>
/// The game keeps much of its state once for the process. So each device is a copy of the whole program, and only standard
/// types pass between it and the test.
/// </summary>
sealed class Device
{
    sealed class Copy(string name) : AssemblyLoadContext(name)
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name!.StartsWith("Velmor", StringComparison.Ordinal) || name.Name == "PentrixNet"
                ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll"))
                : null;
    }

    /// <summary>Copies whose program has ended. Another one can begin there, as tests do one after another.</summary>
    static readonly Stack<Type> free = [];

    readonly Type side;

    public Device(string name, int seed, bool phone, Carrier carrier)
    {
        Name = name;
        side = free.TryPop(out Type? used) ? used
            : new Copy(name).LoadFromAssemblyName(typeof(DeviceSide).Assembly.GetName()).GetType(typeof(DeviceSide).FullName!)!;
        Play = Of<Func<bool, bool>>(nameof(DeviceSide.Play));
        Differences = Of<Func<int>>(nameof(DeviceSide.Differences));
        IsOutside = Of<Func<bool>>(nameof(DeviceSide.IsOutside));
        IsChoosing = Of<Func<bool>>(nameof(DeviceSide.IsChoosing));
        IsQuiet = Of<Func<bool>>(nameof(DeviceSide.IsQuiet));
        BoardFaults = Of<Func<string>>(nameof(DeviceSide.BoardFaults));
        WhoseTimeRuns = Of<Func<string>>(nameof(DeviceSide.WhoseTimeRuns));
        Stand = Of<Func<string>>(nameof(DeviceSide.Stand));
        Scores = Of<Func<string>>(nameof(DeviceSide.Scores));
        End = mayHaveLostMatch =>
        {
            Of<Action<bool>>(nameof(DeviceSide.End))(mayHaveLostMatch);
            free.Push(side);
        };
        // The delegate's own type is another one there.
        Of<Action<int, bool, Action<string, string, string[], byte[], float, Action<int, byte[]>>>>(nameof(DeviceSide.Start))(seed, phone, carrier.Invoke);
    }

    public string Name { get; }

    /// <summary>0.2 s; true when its player did something.</summary>
    public Func<bool, bool> Play { get; }
    public Func<int> Differences { get; }
    /// <summary>In the lobby or the menu.</summary>
    public Func<bool> IsOutside { get; }
    /// <summary>In the midst of a step of the own: what is picked for it has left the piles already.</summary>
    public Func<bool> IsChoosing { get; }
    /// <summary>Nothing is to be sent, to be received or to be shown.</summary>
    public Func<bool> IsQuiet { get; }
    /// <summary>What its board shows otherwise than it is.</summary>
    public Func<string> BoardFaults { get; }
    /// <summary>The names of those whose clocks count down there.</summary>
    public Func<string> WhoseTimeRuns { get; }
    /// <summary>For the message of a failed test.</summary>
    public Func<string> Stand { get; }
    /// <summary>The final scores as they have been shown, the winner first; empty before.</summary>
    public Func<string> Scores { get; }
    /// <summary>Fails when the device logged errors; told whether its player may have lost the match for a while.</summary>
    public Action<bool> End { get; }

    public void SignIn(string address) => Of<Action<string, string>>(nameof(DeviceSide.SignIn))(address, Name);

    public void OpenRoom(int seats, bool overDays) => Of<Action<int, bool>>(nameof(DeviceSide.OpenRoom))(seats, overDays);
    public void JoinRoom(string id) => Of<Action<string>>(nameof(DeviceSide.JoinRoom))(id);
    public void Watch(string id) => Of<Action<string>>(nameof(DeviceSide.Watch))(id);
    public void AddBot(int slot, int level) => Of<Action<int, int>>(nameof(DeviceSide.AddBot))(slot, level);
    public void StartMatch() => Of<Action>(nameof(DeviceSide.StartMatch))();
    public void Leave() => Of<Action>(nameof(DeviceSide.Leave))();
    public bool GiveConnectionUp() => Of<Func<bool>>(nameof(DeviceSide.GiveConnectionUp))();
    public void LeaveWithTurn() => Of<Action>(nameof(DeviceSide.LeaveWithTurn))();
    public bool IsPlaying() => Of<Func<bool>>(nameof(DeviceSide.IsPlaying))();
    public bool ComeBack() => Of<Func<bool>>(nameof(DeviceSide.ComeBack))();
    public bool HasRightAward() => Of<Func<bool>>(nameof(DeviceSide.HasRightAward))();
    public string RoomId => Of<Func<string>>(nameof(DeviceSide.RoomId))();

    /// <summary>A step of <see cref="DeviceSide"/> that only one test needs.</summary>
    public void Do(string step) => Of<Action>(step)();
    public TResult Ask<TResult>(string question) => Of<Func<TResult>>(question)();
    public TResult Ask<T, TResult>(string question, T about) => Of<Func<T, TResult>>(question)(about);
    public void Do<T>(string step, T value) => Of<Action<T>>(step)(value);
    public void Do<T1, T2>(string step, T1 first, T2 second) => Of<Action<T1, T2>>(step)(first, second);
    public void Do<T1, T2, T3>(string step, T1 first, T2 second, T3 third) => Of<Action<T1, T2, T3>>(step)(first, second, third);

    T Of<T>(string method) where T : Delegate => side.GetMethod(method)!.CreateDelegate<T>();
}
