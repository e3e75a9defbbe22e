namespace Velmor.Server;

/// <summary>Accounts, signing in, friends, maintenance.</summary>
public sealed class AccountService(ServerCore server) : IService
{
    readonly ServerCore server = server;

    public void Register(Routes routes)
    {
    }

    public void Tick()
    {
    }
}
