namespace Velmor.Server;

/// <summary>The account-services kit's own calls, and the sink of telemetry.</summary>
public sealed class KitService(ServerCore server) : IService
{
    readonly ServerCore server = server;

    public void Register(Routes routes)
    {
    }

    public void Tick()
    {
    }
}
