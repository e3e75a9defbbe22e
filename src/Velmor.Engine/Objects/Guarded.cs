namespace Velmor.Engine;

/// <summary>Calls what belongs to the game. An error there is logged and ends only that call.</summary>
public static class Guarded
{
    public static void Call(Action action)
    {
        try { action(); }
        catch (Exception error) { Log.Exception(error); }
    }

    public static void Call<T>(Action<T> action, T with)
    {
        try { action(with); }
        catch (Exception error) { Log.Exception(error); }
    }
}
