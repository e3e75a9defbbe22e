/*
 * Checks how SceneTransitionManager swaps scenes behind a fading cover, with input blocked until
 * the fade is over. The constructor registers two empty scenes, loads "one" and then records the
 * manager's four events in a shared list. Each test asks for a scene, lets the kit's time run and
 * looks at the current scene, the cover and the input. Time moves only through the kit, so the
 * order of Run and the assertions matters.
 */
using TransitionType = PentrixNet.Foundation.SceneTransitionManager.TransitionType;

namespace PentrixNet.Tests;

public sealed class SceneTransitionTests : IDisposable
{
    readonly TestKit kit = new();
    readonly List<string> heard = [];

    SceneTransitionManager Transitions => kit.Root.SceneTransitionManager!;

    public SceneTransitionTests()
    {
        foreach (string name in (string[])["one", "two"]) Scenes.Register(name, [_ => { }, _ => { }]);
        Scenes.Load("one");
        // Loading "one" is finished before the handlers are attached, so the list holds only what
        // the tests cause.
        kit.Frames(5);
        Transitions.SceneWillLoad += name => heard.Add("will load " + name);
        Transitions.SceneDidLoad += scene => heard.Add("did load " + scene.Name);
        Transitions.SceneWillUnload += scene => heard.Add("will unload " + scene.Name);
        Transitions.SceneDidUnload += scene => heard.Add("did unload " + scene.Name);
    }

    [Fact]
    public void A_scene_comes_behind_a_cover_and_nobody_clicks_meanwhile()
    {
        Transitions.DisplayScene("two");
        Assert.False(Ui.Enabled);
        kit.Run(0.4f);
        Assert.True(SceneTransitionManager.IsCurrentScene("one"));
        // The old scene is still current while the cover closes. A half-second fade would stand at
        // 0.8 after 0.4 seconds, and the range leaves room for the frame steps.
        Assert.InRange(Cover!.Value, 0.7f, 0.9f);
        kit.Run(0.3f);
        Assert.True(SceneTransitionManager.IsCurrentScene("two"));
        Assert.Single(Scenes.All);
        // After 0.7 seconds the scenes have been swapped, but the transition lasts until the cover
        // has opened again.
        Assert.True(Transitions.IsTransitioning);
        kit.Run(0.5f);
        Assert.Equal((false, true, null), (Transitions.IsTransitioning, Ui.Enabled, Cover));
        Assert.Equal(["will load two", "did load two", "will unload one", "did unload one"], heard);
    }

    /// <summary>
    /// Zero and negative durations must end too, and must not leave the input blocked.
    /// </summary>
    [Theory]
    [InlineData(TransitionType.None, 1)]
    [InlineData(TransitionType.FadeIn, 0.3f)]
    [InlineData(TransitionType.FadeOut, -4)]
    [InlineData(TransitionType.FadeOutIn, 0)]
    public void Every_kind_of_transition_ends(TransitionType type, float duration)
    {
        Transitions.PreLoadScene("two");
        kit.Frames(6);
        // Preloading alone must not switch scenes, however many frames pass.
        Assert.True(SceneTransitionManager.IsCurrentScene("one"));
        Transitions.DisplayScene("two", type, duration);
        kit.Run(1.5f);
        Assert.Equal((true, false, true), (SceneTransitionManager.IsCurrentScene("two"), Transitions.IsTransitioning, Ui.Enabled));

        Transitions.DisplayScene("two", type, duration);   // the one that is there already
        kit.Run(1.5f);
        Assert.Equal((true, false, true), (SceneTransitionManager.IsCurrentScene("two"), Transitions.IsTransitioning, Ui.Enabled));
    }

    [Fact]
    public void A_scene_that_does_not_exist_leaves_the_game_usable()
    {
        Transitions.DisplayScene("nowhere");
        kit.Frames(2);
        kit.TakeError("There is no scene nowhere");
        Assert.Equal((true, false, true), (SceneTransitionManager.IsCurrentScene("one"), Transitions.IsTransitioning, Ui.Enabled));
    }

    /// <summary>
    /// Null when there is no cover in the scene, which is how the first test sees that it was
    /// removed.
    /// </summary>
    static float? Cover => Scenes.FindObject("SceneTransitionCover")?.GetInChildren<Image>()?.Color.A;

    public void Dispose() => kit.Dispose();
}
