using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Makes textures out of sprites, when they are first drawn or before.</summary>
sealed class TextureStore(GraphicsDevice device)
{
    /// <summary>Reading more pixels than this would be felt as a pause.</summary>
    const int Large = 200 * 200;
    /// <summary>Milliseconds of a frame for pictures that were read beside the game.</summary>
    const double ForUploads = 2;

    readonly Texture2D missing = Single(device, 0x80FF00FF), none = Single(device, 0);
    readonly HashSet<Sprite> awaited = [];
    /// <summary>What is on the screen already comes before what is only prepared.</summary>
    readonly ConcurrentQueue<(Sprite Sprite, PicturePixels? Pixels)> read = [], readInHaste = [];
    (Sprite Sprite, TextureUpload Upload)? current;

    /// <param name="mayWait">the picture is asked for in every frame: a large one is read beside the game and appears a little later</param>
    public Texture2D Of(Sprite sprite, bool mayWait = false)
    {
        if (sprite.Texture is Texture2D { IsDisposed: false } texture) return texture;
        if (mayWait && sprite.PixelWidth * sprite.PixelHeight > Large)
        {
            if (awaited.Add(sprite)) Task.Run(() => readInHaste.Enqueue((sprite, Read(sprite))));
            return none;
        }
        texture = Read(sprite) is { } pixels ? TextureUpload.Whole(device, pixels) : missing;
        ForgetBindings(device);
        Keep(sprite, texture);
        return texture;
    }

    /// <summary>Reads pictures beside the game. They get their textures in one of the next frames.</summary>
    public void Prepare(IReadOnlyList<Sprite> sprites) => Task.Run(() =>
    {
        foreach (Sprite sprite in sprites)
            if (!HasTexture(sprite)) read.Enqueue((sprite, Read(sprite)));
    });

    /// <summary>Goes on with the textures of what has been read. Call it once a frame.</summary>
    public void Continue()
    {
        if (current == null && read.IsEmpty && readInHaste.IsEmpty) return;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < ForUploads && (current != null || Begin()))
        {
            if (current is not { } now || !now.Upload.Continue()) continue;
            if (HasTexture(now.Sprite)) now.Upload.Texture.Dispose();   // it was drawn meanwhile
            else Keep(now.Sprite, now.Upload.Texture);
            current = null;
        }
        ForgetBindings(device);
    }

    bool Begin()
    {
        if (!readInHaste.TryDequeue(out (Sprite Sprite, PicturePixels? Pixels) next) && !read.TryDequeue(out next)) return false;
        if (HasTexture(next.Sprite)) return true;
        if (next.Pixels == null) Keep(next.Sprite, missing);
        else current = (next.Sprite, new(device, next.Pixels));
        return true;
    }

    static bool HasTexture(Sprite sprite) => sprite.Texture is Texture2D { IsDisposed: false };

    void Keep(Sprite sprite, Texture2D texture)
    {
        awaited.Remove(sprite);
        sprite.Texture = texture;
        sprite.Released -= Release;
        sprite.Released += Release;
    }

    void Release(Sprite sprite)
    {
        if (sprite.Texture is Texture2D texture && texture != missing) texture.Dispose();
    }

    /// <summary>A new texture stays bound without the framework noticing. Call after making one, before the next thing is drawn.</summary>
    public static void ForgetBindings(GraphicsDevice device)
    {
        for (int slot = 0; slot < 4; slot++) device.Textures[slot] = null;
    }

    static PicturePixels? Read(Sprite sprite)
    {
        try
        {
            return PicturePixels.Read(sprite);
        }
        catch (Exception error)
        {
            Log.Warning($"The picture \"{sprite.Name}\" cannot be shown: {error.Message}");
            return null;
        }
    }

    public static Texture2D Single(GraphicsDevice device, uint color)
    {
        var texture = new Texture2D(device, 1, 1);
        texture.SetData([color]);
        return texture;
    }
}
