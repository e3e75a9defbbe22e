namespace Velmor.Server;

/// <summary>Lobby, rooms, the choice of factions and mats, what players see of each other.</summary>
public sealed class RoomService(ServerCore server) : IService
{
    readonly ServerCore server = server;

    public void Register(Routes routes)
    {
    }

    public void Tick()
    {
    }
}
