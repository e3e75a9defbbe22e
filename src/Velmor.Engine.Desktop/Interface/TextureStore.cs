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
    /// <summary>Bytes of pictures, after which reading has left a lot to clean up.</summary>
    const int Much = 16 << 20;

    readonly Texture2D missing = Single(device, 0x80FF00FF), none = Single(device, 0);
    readonly HashSet<Sprite> awaited = [];
    /// <summary>Being read. A picture that somebody lets go of meanwhile gets no texture any more.</summary>
    readonly ConcurrentDictionary<Sprite, bool> expected = [];
    /// <summary>What is on the screen already comes before what is only prepared.</summary>
    readonly ConcurrentQueue<(Sprite Sprite, PicturePixels? Pixels)> read = [], readInHaste = [];
    (Sprite Sprite, TextureUpload Upload)? current;
    int bytesRead;

    /// <summary>Many pictures have been read, and no more are waiting.</summary>
    public event Action? MuchWasRead;

    /// <param name="mayWait">the picture is asked for in every frame: a large one is read beside the game and appears a little later</param>
    public Texture2D Of(Sprite sprite, bool mayWait = false)
    {
        if (sprite.Texture is Texture2D { IsDisposed: false } texture) return texture;
        if (mayWait && sprite.PixelWidth * sprite.PixelHeight > Large)
        {
            if (awaited.Add(sprite)) Prepare([sprite], readInHaste);
            return none;
        }
        texture = Read(sprite) is { } pixels ? TextureUpload.Whole(device, pixels) : missing;
        ForgetBindings(device);
        Keep(sprite, texture);
        return texture;
    }

    /// <summary>Reads pictures beside the game. They get their textures in one of the next frames.</summary>
    public void Prepare(IReadOnlyList<Sprite> sprites) => Prepare(sprites, read);

    void Prepare(IReadOnlyList<Sprite> sprites, ConcurrentQueue<(Sprite, PicturePixels?)> queue)
    {
        foreach (Sprite sprite in sprites)
        {
            if (HasTexture(sprite)) continue;
            expected[sprite] = true;
            Follow(sprite);
        }
        Task.Run(() =>
        {
            foreach (Sprite sprite in sprites)
                if (IsWanted(sprite)) queue.Enqueue((sprite, Read(sprite)));
        });
    }

    /// <summary>Goes on with the textures of what has been read. Call it once a frame.</summary>
    public void Continue()
    {
        if (current == null && read.IsEmpty && readInHaste.IsEmpty) return;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < ForUploads && (current != null || Begin()))
        {
            if (current is not { } now || !now.Upload.Continue()) continue;
            if (IsWanted(now.Sprite)) Keep(now.Sprite, now.Upload.Texture);
            else now.Upload.Texture.Dispose();
            current = null;
        }
        ForgetBindings(device);
        if (bytesRead < Much || current != null || !read.IsEmpty || !readInHaste.IsEmpty) return;
        bytesRead = 0;
        MuchWasRead?.Invoke();
    }

    bool Begin()
    {
        if (!readInHaste.TryDequeue(out (Sprite Sprite, PicturePixels? Pixels) next) && !read.TryDequeue(out next)) return false;
        bytesRead += next.Pixels?.Levels[0].Length ?? 0;
        if (!IsWanted(next.Sprite)) return true;
        if (next.Pixels == null) Keep(next.Sprite, missing);
        else current = (next.Sprite, new(device, next.Pixels));
        return true;
    }

    /// <summary>It was neither drawn nor let go meanwhile.</summary>
    bool IsWanted(Sprite sprite) => !HasTexture(sprite) && expected.ContainsKey(sprite);

    static bool HasTexture(Sprite sprite) => sprite.Texture is Texture2D { IsDisposed: false };

    void Keep(Sprite sprite, Texture2D texture)
    {
        StopWaiting(sprite);
        sprite.Texture = texture;
        Follow(sprite);
    }

    void Follow(Sprite sprite)
    {
        sprite.Released -= Release;
        sprite.Released += Release;
    }

    void StopWaiting(Sprite sprite)
    {
        awaited.Remove(sprite);
        expected.TryRemove(sprite, out _);
    }

    void Release(Sprite sprite)
    {
        StopWaiting(sprite);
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
