/*
 * Checks when the hooks of components run: on building, showing, hiding and destroying, and within
 * a frame. Diary writes its hooks into one static list, whose order the tests compare, and Doer
 * runs actions handed in by a test to interfere in the middle of a frame or a destruction. Many
 * tests clear the list halfway, so that only the hooks of the next step are compared.
 */
namespace Velmor.Engine.Tests;

public sealed class WakingTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// The list is static and outlives a test, while xUnit makes a new instance of this class for
    /// each one.
    /// </summary>
    public WakingTests() => Diary.Lines.Clear();
    public void Dispose() => app.Dispose();

    [Fact]
    public void Hooks_of_a_template_run_when_all_of_it_stands()
    {
        var template = new Template<Diary>(parent =>
        {
            var first = new SceneObject("First", parent).Add<Diary>();
            new SceneObject("Second", first.Object).Add<Diary>();
            // Inside the template even finished objects stay asleep; the hooks run only after the
            // function has returned.
            Assert.Empty(Diary.Lines);
            return first;
        });
        template.Make();
        Assert.Equal(["First created", "Second created", "First enabled", "Second enabled"], Diary.Lines);
        Diary.Lines.Clear();
        app.Frame();
        // Each phase goes through all components before the next begins, so every first run comes
        // before any frame hook.
        Assert.Equal(["First first", "Second first", "First frame", "Second frame", "First late", "Second late"], Diary.Lines);
    }

    [Fact]
    public void A_hidden_thing_is_created_when_it_is_first_shown()
    {
        var parent = new SceneObject("Parent");
        parent.SetActive(false);
        var diary = new SceneObject("Child", parent).Add<Diary>();
        app.Frame();
        Assert.Empty(Diary.Lines);

        parent.SetActive(true);
        Assert.Equal(["Child created", "Child enabled"], Diary.Lines);
        parent.SetActive(false);
        // Now the child is hidden by itself as well, so showing the parent again must not enable
        // it.
        diary.Object.SetActive(false);
        parent.SetActive(true);
        Assert.Equal(["Child created", "Child enabled", "Child disabled"], Diary.Lines);
        Assert.True(parent.ActiveInHierarchy);
        Assert.False(diary.IsActive);
    }

    [Fact]
    public void Who_is_shown_during_a_frame_takes_part_from_the_next_one_on()
    {
        var late = new SceneObject("Late");
        late.SetActive(false);
        late.Add<Diary>();
        // Being shown in the middle of a frame brings created and enabled at once, but first,
        // frame and late wait for the next frame.
        new SceneObject("Key").Add<Doer>().EachFrame = () => late.SetActive(true);
        app.Frame();
        Assert.Equal(["Late created", "Late enabled"], Diary.Lines);
        Diary.Lines.Clear();
        app.Frame();
        Assert.Equal(["Late first", "Late frame", "Late late"], Diary.Lines);
    }

    [Fact]
    public void In_their_last_hooks_neighbours_still_reach_each_other()
    {
        var parent = new SceneObject("Parent");
        var diary = parent.Add<Diary>();
        var doer = new SceneObject("Child", parent).Add<Doer>();
        bool reached = false;
        // Runs in the child's OnDestroyed and asks whether the parent's component is still alive
        // and can still be found.
        doer.AtEnd = () => reached = diary.Alive() != null && parent.Get<Diary>() == diary;
        Diary.Lines.Clear();
        parent.Destroy();
        Assert.True(reached);
        // Destroy has finished when it returns; no frame is needed.
        Assert.Null(diary.Alive());
        Assert.Null(parent.Alive());
        Assert.Equal(["Parent disabled", "Parent destroyed"], Diary.Lines);

        // Calls on a destroyed object must not throw. A routine started there counts as done at
        // once, although its steps would wait for a frame.
        parent.SetActive(false);
        Assert.True(diary.StartRoutine(Steps()).IsDone);
        static IEnumerator Steps() { yield return null; }
    }

    [Fact]
    public void An_error_in_a_hook_ends_only_that_call()
    {
        // Bad is added before Good, so Good's hook runs only if the frame goes on after the error,
        // which is reported instead.
        new SceneObject("Bad").Add<Doer>().EachFrame = () => throw new InvalidOperationException("broken on purpose");
        new SceneObject("Good").Add<Diary>();
        Diary.Lines.Clear();
        app.Frame();
        app.TakeError("broken on purpose");
        Assert.Contains("Good frame", Diary.Lines);
    }

    [Fact]
    public void An_idle_frame_allocates_next_to_nothing()
    {
        for (int i = 0; i < 200; i++) new SceneObject("Picture", app.Canvas).Add<Image>();
        // The first 60 frames get one-time work such as compiling and growing lists out of the
        // way.
        app.Frames(60);
        long before = GC.GetAllocatedBytesForCurrentThread();
        app.Frames(60);
        // The limit is an average of 1024 bytes a frame: even 8 bytes for each of the 200 pictures
        // would make 1600 and fail.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 60, 0, 1024);
    }

    [Fact]
    public void Lists_bear_being_changed_by_those_in_them()
    {
        var victim = new SceneObject("Victim");
        var killer = new SceneObject("Killer").Add<Doer>();
        // Added after the Doer, so the victim's turn in the frame would come after it has been
        // destroyed.
        victim.Add<Diary>();
        killer.EachFrame = () => victim.Destroy();
        Diary.Lines.Clear();
        app.Frame();
        Assert.DoesNotContain("Victim frame", Diary.Lines);

        var mover = new SceneObject("Hidden");
        mover.SetActive(false);
        var moved = new SceneObject("Moved").Add<Diary>();
        Diary.Lines.Clear();
        moved.Transform.SetParent(mover.Transform);
        moved.Transform.SetParent(null);
        // Moving below a hidden parent disables and moving out enables again; created is not
        // repeated.
        Assert.Equal(["Moved disabled", "Moved enabled"], Diary.Lines);
    }
}

/// <summary>
/// Writes each hook it overrides as the object's name and a word. The lines of all diaries go into
/// one list, which shows the order between objects too.
/// </summary>
sealed class Diary : Component
{
    public static readonly List<string> Lines = [];
    void Write(string what) => Lines.Add($"{Object.Name} {what}");
    protected override void OnCreated() => Write("created");
    protected override void OnEnabled() => Write("enabled");
    protected override void OnDisabled() => Write("disabled");
    protected override void OnFirstRun() => Write("first");
    protected override void OnFrame() => Write("frame");
    protected override void OnLateFrame() => Write("late");
    protected override void OnDestroyed() => Write("destroyed");
}

/// <summary>
/// Lets a test act from inside a hook; an action that was not set is skipped.
/// </summary>
sealed class Doer : Component
{
    public Action? EachFrame, AtEnd;
    protected override void OnFrame() => EachFrame?.Invoke();
    protected override void OnDestroyed() => AtEnd?.Invoke();
}
