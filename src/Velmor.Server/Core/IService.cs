namespace Velmor.Server;

/// <summary>A part of the server with calls of its own.</summary>
public interface IService
{
    void Register(Routes routes);
    /// <summary>Once a second, alone like a call: silent players, clocks.</summary>
    void Tick();
    /// <summary>What of that takes long, a little of it alone at a time, so that nobody's call waits for all.</summary>
    /// <returns>whether something is left</returns>
    bool GoOnTicking() => false;
}
