using Velmor.GameLogic;
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// The rules keep their source of chance, the seats that messages ask and the clock once for the process. A server has
/// many matches, so each brings its own while it is worked on; nobody else works with the rules meanwhile.
/// </summary>
readonly struct RulesOfMatch : IDisposable
{
    static readonly Lock gate = new();

    readonly Random chance;
    readonly IOnlineSeats seats;
    readonly TimeProvider clock;

    public RulesOfMatch(Random chance, IOnlineSeats seats, TimeProvider clock)
    {
        gate.Enter();
        (this.chance, this.seats, this.clock) = (GameManager.random, OnlineSeats.Current, GameServices.Clock);
        (GameManager.random, OnlineSeats.Current, GameServices.Clock) = (chance, seats, clock);
    }

    public void Dispose()
    {
        (GameManager.random, OnlineSeats.Current, GameServices.Clock) = (chance, seats, clock);
        gate.Exit();
    }
}
