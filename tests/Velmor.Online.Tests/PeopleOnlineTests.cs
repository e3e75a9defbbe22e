/*
 * Plays matches between simulated devices and a server and checks that they still agree after a
 * disturbance such as lost packets, a restart or a player who leaves. Each test builds its own
 * TestHouse from a fixed seed, drives it to a round or a condition with PlayUntil and RunUntil,
 * disturbs it and drives it further. The closing assertions count only because play has moved on
 * past the disturbance by then.
 */
namespace Velmor.Online.Tests;

/// <summary>People at devices of their own, who click what they see.</summary>
public sealed class PeopleOnlineTests
{
    [Fact]
    public void A_match_survives_a_bad_network_and_a_new_server()
    {
        using var house = new TestHouse(seed: 4, bots: 1, "Anna", "Benno");
        house.Net.Lose(percent: 10).Double(percent: 10).Delay(longest: 20);
        house.PlayUntil(round: 5);
        house.RestartServer();
        house.PlayUntil(round: 8);
        house.AssertAllAgree();
        house.PlayToTheEnd();
    }

    [Fact]
    public void Who_sees_another_match_gets_that_of_the_server()
    {
        using var house = new TestHouse(seed: 3, bots: 0, "Anna", "Benno");
        house.PlayUntil(round: 2);
        house.Faults.WrongDigest = true;
        // Both devices must have met the wrong digest before it is switched off, or the number
        // taken below could still grow from the fault itself.
        house.RunUntil(() => house.Devices.TrueForAll(device => device.Differences() > 0), acts: true);
        house.Faults.WrongDigest = false;
        int found = house.Devices.Sum(device => device.Differences());
        house.PlayUntil(round: 6);
        house.AssertBoardsAreRight();
        // An equal sum means that the rounds up to 6 brought no new difference, so one repair was
        // enough.
        Assert.Equal(found, house.Devices.Sum(device => device.Differences()));
    }

    [Fact]
    public void Who_left_finds_the_way_back_from_the_lobby()
    {
        using var house = new TestHouse(seed: 5, bots: 0, "Anna", "Benno");
        house.PlayUntil(round: 2);
        house.Devices[0].Leave();
        house.PlayUntil(round: 3);
        house.RunUntil(house.Devices[0].ComeBack, acts: true);
        house.PlayUntil(round: 6);
        house.AssertAllAgree();
    }

    [Fact]
    public void Who_cannot_sign_in_again_at_once_comes_back_later_by_himself()
    {
        using var house = new TestHouse(seed: 7, bots: 0, "Anna", "Benno") { LetsPeopleGo = true };
        house.PlayUntil(round: 2);
        house.RestartServer();
        house.LetsNobodyIn = true;
        int steps = 0;
        // The condition is only a counter that turns true at its 301st check, which keeps the
        // house running while nobody is let in.
        house.RunUntil(() => ++steps > 300);
        // Neither playing nor outside: the devices are still on their way back and have not given
        // up.
        Assert.DoesNotContain(house.Devices, device => device.IsPlaying() || device.IsOutside());
        house.LetsNobodyIn = false;
        house.RunUntil(() => house.Devices.TrueForAll(device => device.IsPlaying()));
        house.PlayUntil(round: 4);
        house.AssertAllAgree();
        Assert.Equal(2, house.Devices.Count);
    }

    [Fact]
    public void A_turn_counts_although_its_player_leaves_at_once()
    {
        using var house = new TestHouse(seed: 8, bots: 0, overDays: true, clock: null, "Anna", "Benno");
        house.Net.Delay(longest: 20);
        house.PlayUntil(round: 2);
        Device anna = house.Devices[0];
        anna.LeaveWithTurn();
        house.RunUntil(anna.IsOutside, acts: true);
        // Benno's turn can come only if the server took Anna's, although she is already outside.
        house.RunUntil(() => house.NameAtTurn == "Benno");
    }

    [Fact]
    public void A_bot_takes_the_seat_of_whoever_went_to_the_menu_without_a_connection()
    {
        using var house = new TestHouse(seed: 9, bots: 0, "Anna", "Benno");
        house.PlayUntil(round: 2);
        // With everything lost, her leaving cannot reach the server over the net. The bot must
        // come after the net is back.
        house.Net.Lose(percent: 100);
        house.RunUntil(house.Devices[0].GiveConnectionUp);
        house.Net.Lose(percent: 0);
        house.RunUntil(() => house.HasBot("Anna"));
    }

    [Fact]
    public void Somebody_watches_without_a_seat()
    {
        using var house = new TestHouse(seed: 6, bots: 1, "Anna", "Benno");
        house.PlayUntil(round: 3);
        Device clara = house.Watch("Clara");
        house.PlayUntil(round: 6);
        house.AssertAllAgree();
        clara.Do(nameof(DeviceSide.WatchLastSeat));
        house.RestartServer();
        house.PlayUntil(round: 8);
        house.AssertAllAgree();
        // The choice was made before the restart, so it has to outlive the old server.
        Assert.True(clara.Ask<bool>(nameof(DeviceSide.WatchesLastSeat)));
    }
}
