namespace Velmor.Multiplayer;

/// <summary>Joins a running online game again.</summary>
public static class ReconnectManager
{
    public static bool IsActive;

    static ReconnectManager() => App.Resetting += () => IsActive = false;
}
