namespace Velmor.Tests;

static class Pages
{
    /// <summary>What is in front leaves with one press of Escape.</summary>
    public static void EscapeCloses(this TestApp app, string name)
    {
        Assert.NotNull(Scenes.FindObject(name));
        app.KeyPress(Key.Escape);
        Assert.Null(Scenes.FindObject(name));
    }
}
