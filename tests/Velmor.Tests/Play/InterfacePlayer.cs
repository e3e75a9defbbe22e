namespace Velmor.Tests.Play;

/// <summary>
/// Somebody who knows no rules and sees only the screen: whatever is visible, enabled and in front may be clicked, and now and
/// then it is. Every click is a real one of the pointer.
/// </summary>
sealed partial class InterfacePlayer(TestApp app, Random chance, PlayDiary diary)
{
    const int ClicksToRemember = 12;

    readonly Queue<string> last = [];
    readonly List<string> turn = [];
    Vector2 lastPoint;

    /// <summary>How often something beside the game itself is clicked.</summary>
    public double Curiosity { get; init; } = 0.02;
    public string LastClicks => $"{string.Join(", ", last)} (now: {string.Join(", ", Choices.Select(choice => choice.Name))})";
    /// <summary>How a turn that does not end began.</summary>
    public string TurnSoFar => string.Join(", ", turn.Take(150).Select(click => string.Join("/", click.Split('/')[^Math.Min(3, click.Split('/').Length)..])));

    public void BeginTurn() => turn.Clear();

    /// <returns>false when there is nothing to do but to watch</returns>
    public bool Act()
    {
        List<Choice> choices = Choices;
        bool leadsOn = choices.Exists(choice => choice.Weight > Curiosity);
        if (!leadsOn && (choices.Count == 0 || chance.NextDouble() > Curiosity / 2)) return false;
        Choice chosen = Draw(choices);
        Remember(chosen.Name);
        if (chosen.IsControl) diary.Used(chosen.Name);
        lastPoint = chosen.At;
        if (chosen.CanBeDragged) Drag(chosen.At);
        else app.Click(chosen.At);
        return leadsOn;
    }

    Choice Draw(List<Choice> choices)
    {
        List<double> weights = [.. choices.Select(Interest)];
        double drawn = chance.NextDouble() * weights.Sum();
        return choices[Math.Max(0, weights.FindIndex(weight => (drawn -= weight) <= 0))];
    }

    /// <summary>What was just tried again and again becomes dull.</summary>
    double Interest(Choice choice)
    {
        int tried = last.Count(click => click == choice.Name);
        return choice.Weight / (1 + tried * tried);
    }

    void Remember(string click)
    {
        turn.Add(click);
        last.Enqueue(click);
        if (last.Count > ClicksToRemember) last.Dequeue();
    }

    /// <summary>Picks it up and lets it go over one of the places that light up then.</summary>
    void Drag(Vector2 from)
    {
        app.MoveTo(from);
        Input.Feed(InputEvent.Button(0, true));
        app.Frames(2);
        List<Choice> places = [.. Hexes(), .. Pieces()];
        if (places.Count > 0)
        {
            Choice target = Draw(places);
            Remember($"dragged to {target.Name}");
            diary.Note("drags a piece");
            for (int i = 1; i <= 4; i++) app.MoveTo(Vector2.Lerp(from, target.At, i / 4f));
        }
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
    }

    /// <summary>What nobody does on purpose: clicks twice or with other buttons, presses keys, turns the wheel, holds on, lets the pointer rest.</summary>
    public void Misbehave()
    {
        switch (lastPoint == default ? 0 : chance.Next(12))
        {
            case < 6:
                PressAnyKey();
                break;
            case < 9:
                Remember("again");
                app.Click(lastPoint);
                break;
            case 9:
                Remember("held");
                Input.Feed(InputEvent.Button(0, true));
                app.Run(0.8f);
                Input.Feed(InputEvent.Button(0, false));
                app.Frame();
                break;
            case 10:
                Remember("wheel");
                Input.Feed(InputEvent.Wheel(chance.Next(-3, 4)));
                app.Click(lastPoint, button: 1);
                break;
            default:
                Remember("rest");
                app.MoveTo(Display.Size * new Vector2(chance.NextSingle(), chance.NextSingle()));
                app.Run(1.5f);
                break;
        }
    }

    void PressAnyKey()
    {
        Key key = chance.Next(4) == 0 ? Key.Escape : chance.Next(10) == 0 ? Key.LeftAlt : KeyBindings.All[chance.Next(KeyBindings.All.Length)].keyCode;
        Remember($"key {key}");
        diary.Note($"presses {key}");
        app.KeyPress(key);
    }
}
