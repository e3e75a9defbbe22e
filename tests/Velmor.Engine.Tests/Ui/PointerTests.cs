/*
 * Turns pointer input into recorded callbacks and checks which object hears them and in what
 * order. Tests build interface objects on the app's canvas with Part, hook handlers that write
 * words into the shared events list, then move, click or drag through TestApp or feed raw input
 * events, and compare the list at the end. Objects need a frame after they are built, before a
 * centre is read or a pointer is sent. xUnit makes a new instance for each case, so app and events
 * start fresh and Dispose closes the app.
 */
namespace Velmor.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> events = [];
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Anchors the part to the middle of its parent, so parts built on the same parent overlap
    /// around one centre. The Image gives the pointer something to hit.
    /// </summary>
    SceneObject Part(string name, SceneObject parent, Vector2 size)
    {
        SceneObject part = new SceneObject(name, parent).Place(new(0.5f), size);
        part.Add<Image>();
        return part;
    }

    /// <summary>
    /// Writes the object's name with each enter and exit, so the order between nested objects can
    /// be read from one list.
    /// </summary>
    PointerTrigger Watch(SceneObject target)
    {
        var trigger = target.Add<PointerTrigger>();
        trigger.Enter.Add(_ => events.Add("enter " + target.Name));
        trigger.Exit.Add(_ => events.Add("exit " + target.Name));
        return trigger;
    }

    [Fact]
    public void Parents_are_entered_with_their_children_and_left_when_the_pointer_is_gone()
    {
        SceneObject outer = Part("outer", app.Canvas, new(200, 200)), inner = Part("inner", outer, new(50, 50));
        Watch(outer);
        Watch(inner);
        app.Frame();
        Vector2 middle = TestApp.CentreOf(inner);
        // At 1280 x 720 the canvas scale is 4/3: outer reaches 133 pixels from the centre and
        // inner 33, so 100 pixels to the right is on outer alone.
        app.MoveTo(middle + new Vector2(100, 0));
        // Going on to the child must not add an exit of outer, which stays entered until the
        // pointer moves to the corner at zero.
        app.MoveTo(middle);
        app.MoveTo(middle + new Vector2(100, 0));
        app.MoveTo(default);
        Assert.Equal(["enter outer", "enter inner", "exit inner", "exit outer"], events);
        Assert.False(Ui.PointerIsOver);
    }

    [Fact]
    public void Losing_the_focus_ends_a_press_without_a_click()
    {
        SceneObject plate = Part("plate", app.Canvas, new(200, 200));
        var trigger = plate.Add<PointerTrigger>();
        trigger.Click.Add(_ => events.Add("click"));
        trigger.Down.Add(_ => events.Add("down"));
        trigger.Up.Add(_ => events.Add("up"));
        trigger.EndDrag.Add(_ => events.Add("end"));
        app.Frame();
        // With 0 the pointer rests after the press; with 40 it is dragged but stays on the plate,
        // so that round also records "end".
        foreach (float way in (float[])[0, 40])
        {
            app.MoveTo(TestApp.CentreOf(plate));
            Input.Feed(InputEvent.Button(0, true));
            app.Frame();
            app.MoveTo(TestApp.CentreOf(plate) + new Vector2(way, 0));
            // No release is fed here: the interruption alone has to bring the "up" and let the
            // button read as not held.
            Input.Feed(InputEvent.Interruption());
            app.Frames(2);
            Assert.False(Input.Button(0));
        }
        // An ordinary click afterwards shows that no half-finished press was left behind, and that
        // "up" is heard before "click".
        app.Click(plate);
        Assert.Equal(["down", "up", "down", "up", "end", "down", "up", "click"], events);
    }

    [Fact]
    public void The_front_graphic_takes_the_click_and_clipped_parts_take_none()
    {
        SceneObject back = Part("back", app.Canvas, new(200, 200)), front = Part("front", app.Canvas, new(100, 100));
        back.Add<PointerTrigger>().Click.Add(_ => events.Add("back"));
        front.Add<PointerTrigger>().Click.Add(_ => events.Add("front"));
        app.Frame();
        Vector2 middle = TestApp.CentreOf(back);
        app.Click(middle);
        // Hits are listed from back to front, so the object that takes the click comes last.
        Assert.Equal(["back", "front"], Ui.HitsAt(middle).Select(hit => hit.Object.Name));
        front.Get<Image>()!.TakesPointerHits = false;
        // The pause keeps the next click from counting as the quick second one, which is withheld
        // from whatever has newly come under the pointer.
        app.Run(0.5f);
        app.Click(middle);
        front.Get<Image>()!.TakesPointerHits = true;
        front.Add<Canvas>().Order = -1;   // now it lies behind
        app.Click(middle);
        back.Add<ClipRect>();
        Part("wide", back, new(600, 20)).Add<PointerTrigger>().Click.Add(_ => events.Add("wide"));
        app.Frame();
        // 200 pixels to the right is inside wide, which reaches 400, but outside back, which
        // reaches 133 and clips it, so the list stays at three.
        app.Click(middle + new Vector2(200, 0));
        Assert.Equal(["front", "back", "back"], events);
    }

    [Fact]
    public void A_press_released_elsewhere_is_no_click()
    {
        SceneObject button = Part("button", app.Canvas, new(100, 50));
        button.Add<Button>().Click.Add(() => events.Add("click"));
        app.Frame();
        Vector2 middle = TestApp.CentreOf(button);
        // The button reaches about 67 pixels to each side: a release 300 away is off it, while one
        // 30 away is still on it and clicks in spite of the drag.
        app.Drag(middle, middle + new Vector2(300, 0));
        Assert.Empty(events);
        app.Drag(middle, middle + new Vector2(30, 0));
        Assert.Equal(["click"], events);
        app.Click(middle, button: 1);
        Assert.Single(events);
    }

    /// <summary>
    /// Presses and releases fed without a frame between them must be played one after the other,
    /// not merged into the last state. Six clicks make twelve button events, and twelve frames
    /// follow.
    /// </summary>
    [Fact]
    public void Quick_clicks_all_arrive()
    {
        SceneObject button = Part("button", app.Canvas, new(100, 50));
        button.Add<Button>().Click.Add(() => events.Add("click"));
        app.Frame();
        Input.Feed(InputEvent.Move(TestApp.CentreOf(button)));
        for (int i = 0; i < 6; i++)
        {
            Input.Feed(InputEvent.Button(0, true));
            Input.Feed(InputEvent.Button(0, false));
        }
        Input.Feed(InputEvent.Move(default));   // belongs after the last click
        app.Frames(12);
        Assert.Equal(6, events.Count);
    }

    /// <summary>
    /// After the first click something else lies under the pointer: front has appeared, has gone,
    /// was hidden and shown again, or has a new text. A second click shortly after must be dropped
    /// in each case, and one made after half a second must count again.
    /// </summary>
    [Theory]
    [InlineData("opens")]
    [InlineData("closes")]
    [InlineData("returns")]
    [InlineData("changes")]
    public void The_second_of_two_clicks_does_not_reach_what_the_first_has_brought(string change)
    {
        SceneObject back = Part("back", app.Canvas, new(200, 200)), front = Part("front", app.Canvas, new(100, 50));
        Button below = back.Add<Button>(), above = front.Add<Button>();
        var text = new SceneObject("text", front).Add<Label>();
        // The label lies on the front button and would otherwise be a hit of its own.
        text.TakesPointerHits = false;
        front.SetActive(change != "opens");
        below.Click.Add(() => Take("back"));
        above.Click.Add(() => Take("front"));
        app.Frame();
        Vector2 place = TestApp.CentreOf(back);
        app.Click(place);
        app.Frame(0.3f);   // a slow one
        // A few pixels aside is still on both buttons, so only the short time since the first
        // click can hold this one back.
        app.Click(place + new Vector2(5, -8));
        Assert.Single(events);
        app.Run(0.5f);
        app.Click(place);
        Assert.Equal(2, events.Count);

        void Take(string name)
        {
            events.Add(name);
            if (change is "closes" or "returns") front.SetActive(false);
            if (change is "opens" or "returns") front.SetActive(true);
            if (change is "changes") text.Term = "Common/No";
        }
    }

    [Fact]
    public void The_second_of_two_clicks_does_not_fall_through_to_the_board()
    {
        new SceneObject("Camera", ui: false).Add<Camera>().Transform.Position = new(0, 0, -10);
        SceneObject piece = new("Piece", ui: false);
        piece.Add<BoxCollider>();
        piece.Add<Piece>().Events = events;
        SceneObject panel = Part("panel", app.Canvas, new(50, 50));
        panel.Add<Button>().Click.Add(() => panel.SetActive(false));
        app.Frame();
        app.Click(Display.Size / 2);
        // The piece hears presses even through the panel, so what the first click told it is
        // removed here.
        events.Clear();
        app.Click(Display.Size / 2);
        Assert.Empty(events);
        app.Run(0.5f);
        app.Click(Display.Size / 2);
        app.Click(Display.Size / 2);
        // Two quick clicks on an unchanged board both count: two downs and two clicks make four
        // entries.
        Assert.Equal(4, events.Count);
    }

    [Fact]
    public void The_pointer_counts_as_over_the_interface_until_the_frame_after_a_panel_has_gone()
    {
        SceneObject panel = Part("panel", app.Canvas, new(100, 50));
        // Stays null if the handler never runs, and Assert.True fails on null, so the check below
        // also proves that Down was heard.
        bool? seen = null;
        panel.Add<PointerTrigger>().Down.Add(_ =>
        {
            panel.SetActive(false);
            seen = Ui.PointerIsOver;
        });
        app.Frame();
        app.Click(TestApp.CentreOf(panel));
        Assert.True(seen);
        Assert.False(Ui.PointerIsOver);
    }

    [Fact]
    public void Switched_off_the_interface_sends_nothing()
    {
        SceneObject button = Part("button", app.Canvas, new(100, 50));
        Watch(button);
        button.Add<Button>().Click.Add(() => events.Add("click"));
        app.Frame();
        Ui.Enabled = false;
        app.Click(TestApp.CentreOf(button));
        Assert.Empty(events);
        Ui.Enabled = true;
        // The pointer still rests on the button, so switching on again brings the enter, but the
        // click made in between is not caught up.
        app.Frame();
        Assert.Equal(["enter button"], events);
    }

    [Fact]
    public void Board_pieces_hear_presses_even_behind_the_interface()
    {
        var camera = new SceneObject("Camera", ui: false).Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        // The collider sits on the child and the handlers on its parent, so a press has to find
        // its way up from the body that was hit.
        SceneObject piece = new("Piece", ui: false), body = new("Body", piece);
        body.Add<BoxCollider>();
        piece.Add<Piece>().Events = events;
        Part("label", app.Canvas, new(50, 50));
        app.Frame();
        app.Click(Display.Size / 2);
        Ui.BoardEvents = false;
        app.Click(Display.Size / 2);
        Assert.Equal(["down over True", "click over True"], events);
    }

    /// <summary>
    /// Notes at the moment of each call whether the pointer counts as over the interface, which a
    /// check after the click could not tell.
    /// </summary>
    sealed class Piece : Component, IBoardDown, IBoardClick
    {
        public List<string> Events = [];
        public void OnBoardDown() => Events.Add("down over " + Ui.PointerIsOver);
        public void OnBoardClick() => Events.Add("click over " + Ui.PointerIsOver);
    }

    [Fact]
    public void Elements_in_the_world_are_hit_through_the_camera()
    {
        var camera = new SceneObject("Camera", ui: false).Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        SceneObject sign = new("Sign", ui: true);
        sign.Transform.LocalScale = new(0.01f);
        sign.Add<Canvas>().Mode = CanvasMode.World;
        SceneObject button = Part("button", sign, new(100, 50));
        button.Add<Button>().Click.Add(() => events.Add("click"));
        sign.Transform.Position = new(1, 0, 0);
        app.Frame();
        // At scale 0.01 the button is 1 wide and 0.5 high around x = 1, so (1.4, 0.2) lies just
        // inside its upper right corner.
        Vector3 seen = camera.WorldToScreen(new(1.4f, 0.2f, 0));
        app.Click(new Vector2(seen.X, seen.Y));
        Assert.Equal(["click"], events);
        // A canvas in the world takes clicks without counting as interface over the board, until
        // CoversBoard says so.
        Assert.False(Ui.PointerIsOver);
        sign.Get<Canvas>()!.CoversBoard = true;
        app.Frame();
        Assert.True(Ui.PointerIsOver);
    }
}
