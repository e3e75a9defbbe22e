/*
 * Checks how scenes are loaded, replaced, stacked and unloaded, and how the program ends. A scene
 * is registered as a name with building steps; Scenes.Load returns a SceneLoad, which the
 * following frames carry forward until the scene is activated. Diary notes the hooks of its
 * objects in a static list, so tests that read it clear it first.
 */
namespace Velmor.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Fact]
    public void A_scene_is_built_in_steps_and_wakes_as_a_whole()
    {
        Diary.Lines.Clear();
        var old = new SceneObject("Old");
        Scenes.Register("match", [_ => new SceneObject("Hub").Add<Diary>(), scene => new SceneObject("Panel", scene.Find("Hub")).Add<Diary>()]);
        // Loading must go on while the game's time stands still; activation sets the scale back to
        // 1.
        Clock.TimeScale = 0;
        SceneLoad load = Scenes.Load("match");
        app.Frame();
        // One of two steps is done after one frame. The second frame finishes building, and only
        // the third wakes the new scene and removes the old one.
        Assert.Equal(0.5f, load.Progress);
        app.Frame();
        Assert.Equal(1, load.Progress);
        Assert.Empty(Diary.Lines);
        Assert.NotNull(old.Alive());

        var told = new List<string>();
        Scenes.ActiveChanged += (from, to) => told.Add($"{from.Name}>{to.Name}");
        Scenes.Loaded += scene => told.Add($"{scene.Name} with {Diary.Lines.Count} hooks");
        app.Frame();
        // The first scene has no name. Loaded comes after both objects were created and enabled,
        // which makes 4 lines, but before their first run in the same frame.
        Assert.Equal([">match", "match with 4 hooks"], told);
        Assert.Equal(["Hub created", "Panel created", "Hub enabled", "Panel enabled", "Hub first"], Diary.Lines[..5]);
        Assert.Null(old.Alive());
        Assert.Equal(1, Clock.TimeScale);
        Assert.True(load.IsDone);
        Assert.Same(load.Scene, Scenes.Active);
    }

    [Fact]
    public void A_later_target_wins_and_the_dropped_one_never_wakes()
    {
        Diary.Lines.Clear();
        // The empty second step keeps this load unfinished after one frame, so the next one can
        // still push it out.
        Scenes.Register("first", [_ => new SceneObject("First").Add<Diary>(), _ => { }]);
        Scenes.Register("second", []);
        SceneLoad dropped = Scenes.Load("first");
        app.Frame();
        app.Load("second");
        app.Frames(5);
        Assert.False(dropped.IsDone);
        Assert.Empty(Diary.Lines);
        Assert.Equal("second", Scenes.Active.Name);
    }

    [Fact]
    public void On_top_of_another_and_off_again()
    {
        Scenes.Register("below", [_ => new SceneObject("Thing")]);
        Scenes.Register("above", [_ => new SceneObject("Other").SurviveSceneChanges()]);
        app.Load("below");
        SceneLoad more = Scenes.Load("above", additive: true);
        // Holds the built scene back; five frames are more than its single step needs.
        more.AllowActivation = false;
        app.Frames(5);
        Assert.False(more.IsDone);
        more.AllowActivation = true;
        app.Frame();
        Assert.True(more.IsDone);
        Assert.Equal("below", Scenes.Active.Name);
        Assert.Equal(["below", "above"], Scenes.All.Select(scene => scene.Name));

        string told = "";
        Scenes.ActiveChanged += (from, to) => told = $"{from.Name}>{to.Name}";
        Scenes.Unload(Scenes.Active);
        // Unloading works at once, without a frame, and the remaining scene becomes the active
        // one.
        Assert.Equal("below>above", told);
        Assert.Null(Scenes.FindObject("Thing"));
        Assert.NotNull(Scenes.FindObject("Other"));
    }

    [Fact]
    public void Ending_the_program_ends_everything_once()
    {
        Diary.Lines.Clear();
        var last = new SceneObject("Last").Add<Quitter>();
        App.Quit();
        // Quit only asks for the end, which comes with the next frame.
        Assert.False(App.IsQuitting);
        app.Frame();
        Assert.True(App.HasEnded);
        Assert.True(last.Told);
        Assert.Null(last.Alive());
        app.Frame();
    }

    sealed class Quitter : Component
    {
        public bool Told;
        /// <summary>
        /// Stays false if the hook comes after the component was destroyed.
        /// </summary>
        protected override void OnApplicationQuit() => Told = this.Alive() != null;
    }
}
