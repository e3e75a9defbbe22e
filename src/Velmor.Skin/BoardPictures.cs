namespace Velmor;

/// <summary>The pictures that lie on the board.</summary>
static class BoardPictures
{
    public static Sprite? Get(string name) => Bundle.Load("board")?.Sprite(name);
}
