/*
 * Checks small helpers that do not depend on one another: address validation, random numbers, the
 * state machine, list and text helpers, the logger and the input field. Tests that need time,
 * input or the log open their own TestApp and close it at the end. The logger test also changes
 * static state, the test mode and a log listener, and puts both back itself.
 */
using System.Numerics;
using PentrixNet.Utils.Extensions;

namespace PentrixNet.Tests;

public sealed class UtilityTests
{
    /// <summary>
    /// The part after the @ decides several cases: bb.com passes while b.com is too short, and
    /// museums is too long an ending. The line break at the end matters because $ in a regular
    /// expression also matches just before one.
    /// </summary>
    [Theory]
    [InlineData("a@bb.com", true)]
    [InlineData("first.last+game@some-place.example.org", true)]
    [InlineData("\"any thing\"@bb.com", true)]
    [InlineData("a@[127.0.0.1]", true)]
    [InlineData("a@b.com", false)]
    [InlineData("a..b@bb.com", false)]
    [InlineData("a.@bb.com", false)]
    [InlineData("a@bb.museums", false)]
    [InlineData("a@bb.com\n", false)]
    [InlineData("nobody", false)]
    [InlineData(null, false)]
    public void Addresses_are_told_from_other_texts(string? text, bool valid) => Assert.Equal(valid, EmailFormatValidator.IsValidEmail(text));

    [Fact]
    public void An_address_that_is_hard_to_judge_does_not_hold_up_the_game()
    {
        // Processor time is measured instead of the clock, so a busy machine does not fail the
        // test.
        TimeSpan before = Environment.CpuUsage.TotalTime;
        // A long run of fitting letters with a wrong one at the end is what makes a backtracking
        // expression try very many splits.
        Assert.False(EmailFormatValidator.IsValidEmail("a@" + new string('a', 5000) + "!"));
        Assert.InRange((Environment.CpuUsage.TotalTime - before).TotalSeconds, 0, 2);
    }

    [Fact]
    public void The_same_seed_gives_the_same_numbers()
    {
        var random = new LCGRandomGenerator(1);
        // These numbers fit the well-known step x * 1664525 + 1013904223 modulo 2^32; from seed 1
        // the first is 1015568748.
        Assert.Equal([1015568748u, 1586005467u], [random.Rand(), random.Rand()]);
        // Seed 0 draws 1013904223 first. Its remainder by the width 10 is 3, so the result is 10 +
        // 3.
        Assert.Equal(13u, new LCGRandomGenerator(0).Range(10, 20));
        List<int> first = [.. Enumerable.Range(0, 20)], second = [.. first];
        new LCGRandomGenerator(5).Shuffle(first);
        new LCGRandomGenerator(5).Shuffle(second);
        Assert.Equal(first, second);
        // Without this check a Shuffle that does nothing would pass as well.
        Assert.NotEqual(Enumerable.Range(0, 20), first);
        Assert.Throws<ArgumentOutOfRangeException>(() => random.RandomIndex<int>([]));
        var system = new SystemRandomGenerator(9);
        uint drawn = system.Rand();
        // Setting the seed, even to the same value, starts the series from the beginning.
        system.Seed = 9;
        Assert.Equal(drawn, system.Rand());
        // The upper end is excluded, so Range(3, 6) gives 3, 4 or 5.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.InRange(system.Range(3, 6), 3u, 5u));
    }

    [Fact]
    public void States_follow_their_conditions()
    {
        using var app = new TestApp();
        var log = new List<string>();
        bool goOn = false;
        var machine = new StateMachine("door");
        ActionState closed = machine.AddActionState("closed", null, () => log.Add("wait"), () => log.Add("leave"));
        ActionState open = machine.AddActionState("open", () => log.Add("enter"));
        // No source state is named, so this transition also holds for closed. The one below leaves
        // open only after half a second.
        machine.AddTransition(open, () => goOn);
        machine.AddTransition(open, closed, 0.5f);
        machine.CurrentState = closed;
        machine.Update();
        goOn = true;
        machine.Update();
        machine.Update();
        // The state still does its own work in the update that leaves it, hence the second wait
        // before leave.
        Assert.Equal(["wait", "wait", "leave", "enter"], log);
        // PreviousState is set only by the update that makes the change. One more update has
        // passed here, so it is null, while the check at the end comes straight after the change.
        Assert.Equal((open, null), (machine.CurrentState, machine.PreviousState));
        app.Run(0.6f);
        machine.Update();
        Assert.Equal((closed, open), (machine.CurrentState, machine.PreviousState));
    }

    [Fact]
    public void Lists_answer_also_when_they_are_empty()
    {
        // The search starts at -1, which is therefore the answer for empty, null and wholly
        // negative lists.
        Assert.Equal([-1, 9, -1], [ListExtension.Max([-5, -7]), ListExtension.Max([3, 9, 9]), ListExtension.Max((List<int>?)null)]);
        Assert.Equal(4, ListExtension.Max([null, 4, null, 2]));
        Assert.Null(ListExtension.Max([null, null]));
        // Diff keeps what is in just one of the two lists, each value once: the shared 3 goes and
        // the double 2 is merged.
        Assert.Equal([1, 2, 4], ((int[])[1, 2, 2, 3]).Diff([3, 4]));
        List<int> list = [1, 2, 3];
        // The calls run from left to right on the same list; the last one finds it empty and
        // returns the default, 0.
        Assert.Equal((1, 3, 2, 0),
            (ListExtension.RemoveFirst(list), ListExtension.RemoveLast(list), ListExtension.RemoveLast(list), ListExtension.RemoveFirst(list)));
    }

    [Fact]
    public void Values_become_texts()
    {
        Assert.Equal("2 weeks, 2 days, 1 hour, 1 second", new TimeSpan(16, 1, 0, 1).ToStringExtended());
        // Fractions are cut off and not rounded, and parts that are zero are left out, so half a
        // second becomes an empty text.
        Assert.Equal(["59 seconds", ""], [TimeSpan.FromSeconds(59.9).ToStringExtended(), TimeSpan.FromSeconds(0.5).ToStringExtended()]);
        // 0.5 * 255 is 127.5 and becomes 128, or 80 in hex. The flag adds the alpha value, which
        // is full when none is given.
        Assert.Equal(["FF8000", "FF8000FF"], [new Color(1, 0.5f, 0).ToHex(false), new Color(1, 0.5f, 0).ToHex(true)]);
        Assert.Equal("ff", Format.HexStringFromString("255"));
        Assert.Throws<FormatException>(() => Format.HexStringFromString("many"));
    }

    [Fact]
    public void No_secret_reaches_the_log_however_deep_it_lies()
    {
        using var app = new TestApp();
        var lines = new List<string>();
        void Keep(Severity severity, string text, string stack)
        {
            if (text.Contains("[Module]")) lines.Add($"{severity}: {text}");   // the first call also tells that the logger has started
        }
        Log.Written += Keep;
        // Secrets lie at three depths: at the top, in a dictionary inside a list, and in an object
        // turned into a table. Their entries must vanish with their keys, while the null of
        // CreatedAt stays.
        QuorLogger.Info("Module", "Sending", new()
        {
            ["name"] = "Ann",
            ["password"] = "hush",
            ["add"] = new List<Dictionary<string, object?>> { new() { ["partner"] = 3, ["partner_extra[token]"] = "hush" } },
            ["account"] = Reflection.HashtableFromObject(new PentrixNet.Network.RestApi.PartnerAccount(12, "me", "hush", "app")),
        });
        // The text is built by a function so that a suppressed message costs nothing; a call to it
        // would throw and fail the test.
        QuorLogger.Debug("Module", () => throw new InvalidOperationException("never asked"));
        // In test mode an error is written as a warning, which the last check reads from the
        // second line.
        QuorLogger.EnableTestMode = true;
        QuorLogger.Error("Module", "Broken");
        QuorLogger.EnableTestMode = false;
        Log.Written -= Keep;
        Assert.Equal(2, lines.Count);
        Assert.Contains("""Z][Info][Module] Sending {"name":"Ann","add":[{"partner":3}]"""
            + ""","account":{"PartnerId":12,"PartnerUser":"me","App_Id":"app","CreatedAt":null}}""", lines[0]);
        Assert.StartsWith("Warning: [", lines[1]);
    }

    [Fact]
    public void Only_the_return_key_confirms_a_modified_field()
    {
        using var app = new TestApp();
        var field = new SceneObject("Field", app.Canvas).Add<InputField>();
        var confirmed = new List<string>();
        // The listener is bound before the field is modified, so the change has to cover listeners
        // that are already there.
        field.EndEdit.Bind(confirmed.Add);
        ModifyInputFieldOnEndEditBehaviour.ModifyBehaviour(field);
        field.Text = "Ann";
        field.Activate();
        app.Frame();
        // Leaving the field without the return key would normally end the edit and must confirm
        // nothing here.
        field.Deactivate();
        app.Frame();
        Assert.Empty(confirmed);
        field.Activate();
        app.Frame();
        app.KeyPress(Key.Return);
        app.Frame();
        Assert.Equal(["Ann"], confirmed);
    }
}
