/*
 * Checks four base classes for things that exist once. They differ in who makes the instance:
 * SingletonMono only finds one that a scene has built, while the others make theirs when Instance
 * is first read. The persistent kinds also outlive a change of scene.
 */
namespace Velmor.Engine.Tests;

public sealed class SingletonTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    sealed class Menu : SingletonMono<Menu>;
    sealed class Login : Singleton<Login>;
    sealed class Holder : PersistentSingleton<Holder>;
    sealed class Notices : GenericSingletonClass<Notices>;

    [Fact]
    public void A_scenes_own_instance_is_found_while_its_scene_lives()
    {
        Scenes.Register("menu", [_ => new SceneObject("Menu").Add<Menu>()]);
        Scenes.Register("other", []);
        Assert.Null(Menu.Instance);
        // Reading Instance with nobody there gives null and also reports an error, which is taken
        // here.
        app.TakeError("Menu] instance is null!");
        app.Load("menu");
        Assert.Equal("Menu", Menu.Instance!.Object.Name);
        app.Load("other");
        Assert.Null(Menu.Instance);
        app.TakeError("instance is null!");
    }

    [Fact]
    public void A_plain_object_is_made_once() => Assert.Same(Login.Instance, Login.Instance);

    [Fact]
    public void A_persistent_one_is_made_on_a_surviving_object_and_never_again()
    {
        Scenes.Register("next", []);
        Holder holder = Holder.Instance;
        Assert.EndsWith("Holder (Singleton)", holder.Object.Name);
        app.Load("next");
        Assert.Same(holder, Holder.Instance);
        holder.Object.Destroy();
        // Once destroyed, it is not made again, unlike at the first access.
        Assert.Null(Holder.Instance);
    }

    [Fact]
    public void A_second_copy_removes_itself()
    {
        Notices first = Notices.Instance;
        Scenes.Register("more", [_ => new SceneObject("Copy").Add<Notices>()]);
        Scene scene = app.Load("more");
        // The copy takes its whole object with it, so the new scene is left without roots.
        Assert.Empty(scene.Roots);
        Assert.Same(first, Notices.Instance);
        Assert.Equal("Notices", first.Object.Name);
    }
}
