namespace Velmor.Server;

/// <summary>A part of the server with calls of its own.</summary>
public interface IService
{
    void Register(Routes routes);
    /// <summary>Once a second, alone like a call: silent players, clocks.</summary>
    void Tick();
}
