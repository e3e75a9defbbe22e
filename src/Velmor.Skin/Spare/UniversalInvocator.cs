/// <summary>Raises a callback if there is one. The arguments come as one list, in their order.</summary>
public static class UniversalInvocator
{
    public static void Event_Invocator(Action? action) => action?.Invoke();

    /// <summary>
    /// The list is read only when there is an action; with null even a missing or short list does
    /// no harm. Otherwise a value of the wrong type or too few values throw before the action runs.
    /// </summary>
    public static void Event_Invocator<T>(Action<T>? action, object?[] parameters) => action?.Invoke((T)parameters[0]!);

    public static void Event_Invocator<T1, T2>(Action<T1, T2>? action, object?[] parameters) =>
        action?.Invoke((T1)parameters[0]!, (T2)parameters[1]!);

    public static void Event_Invocator<T1, T2, T3>(Action<T1, T2, T3>? action, object?[] parameters) =>
        action?.Invoke((T1)parameters[0]!, (T2)parameters[1]!, (T3)parameters[2]!);

    /// <summary>
    /// Values beyond the fourth are ignored.
    /// </summary>
    public static void Event_Invocator<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? action, object?[] parameters) =>
        action?.Invoke((T1)parameters[0]!, (T2)parameters[1]!, (T3)parameters[2]!, (T4)parameters[3]!);
}
