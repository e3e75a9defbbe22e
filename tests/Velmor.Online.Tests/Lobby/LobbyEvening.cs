using Velmor.Multiplayer.Data;
using Velmor.Server;

namespace Velmor.Online.Tests.Rooms;

/// <summary>What is true of him, whatever the server thinks.</summary>
sealed class Visitor(int number) : DeviceOwner(number)
{
    /// <summary>With the same account; he has forgotten it there.</summary>
    public Device? Other { get; set; }
    public double OtherSince { get; set; }

    public double Reached { get; set; }
    public double ReachedSince { get; set; }
    /// <summary>Asked into a room or refused by one at this time, and has not read it yet.</summary>
    public double? Invited { get; set; }
    public string InvitedTo { get; set; } = "";
    public double? Refused { get; set; }
    /// <summary>The room that his device showed last.</summary>
    public (string Id, string Looks) Room { get; set; } = ("", "");
    /// <summary>In which he had a seat last.</summary>
    public string LastRoom { get; set; } = "";
    /// <summary>By its rule, what is wrong for him, and since when.</summary>
    public Dictionary<string, (double Since, string What)> Doubts { get; } = [];
}

/// <summary>For some minutes people do in the lobby whatever they can. Then they agree on games, which has to work whatever has happened.</summary>
sealed partial class LobbyEvening : OnlineEvening<Visitor>
{
    const int Length = 300;

    public LobbyEvening(int seed) : base(seed)
    {
        net.Delay(Of(0.1f, 0.5f, 1.5f));
        pauses = Of<double[]>([0.5, 1, 2], pauses);
        people = [.. Enumerable.Range(0, Of(3, 4, 5, 6, 8)).Select(static number => new Visitor(number))];
        people.ForEach(Start);
        PassUntil(() => people.TrueForAll(person => person.Sees == "menu" && SessionOf(person) != null), 60, "Somebody cannot sign in");
        foreach (Visitor person in people)
        {
            PlayerStats record = server.Core.Rooms.Records.Read(SessionOf(person)!.Id);
            record.ELO = Of(1000, 1000, 1000, 950, 800, 1200);
            server.Core.Alone(() =>
            {
                server.Core.Rooms.Records.Write(record);
                return true;
            });
            person.NextAct = now + chance.Next(8);
        }
    }

    Server.Lobby Lobby => server.Core.Rooms.Lobby;
    Session? SessionOf(Visitor person) => server.Core.Sessions.All.FirstOrDefault(session => session.Name == person.Name);

    protected override void Pass()
    {
        PlayUntil(Length);
        Note("They agree on games");
        Agree();
        Note("They all go home");
        foreach (Visitor person in people.Where(static person => person.Device != null)) End(person, saysGoodbye: true, double.MaxValue);
        server.Pass(15 * 60);
        JudgeEmptyServer();
    }

    protected override void PassStep()
    {
        base.PassStep();
        Watch();
    }

    protected override void Live(Visitor person)
    {
        base.Live(person);
        if (person.Other != null) Live(person.Other);
    }

    /// <summary>He goes on at another device.</summary>
    protected override void BringOtherTrouble(Visitor person, Device device, int length)
    {
        if (person.Other != null) return;
        (person.Other, person.OtherSince) = (device, now);
        Start(person);
    }

    protected override void GoOnline(Visitor person, Device device)
    {
        device.Do(nameof(DeviceSide.GoOnline));
        person.NextAct = now + SignIn;
    }

    public override void Dispose()
    {
        foreach (Visitor person in people.Where(static person => person.Other != null)) End(person, person.Other!);
        base.Dispose();
    }
}
