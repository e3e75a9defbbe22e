namespace Velmor.Engine;

/// <summary>What draws, plays and owns the window. It knows no widgets and no game classes.</summary>
public interface IBackEnd
{
    void Draw(Picture picture);
    /// <summary>These will be drawn, but not yet.</summary>
    void Prepare(IReadOnlyList<Sprite> sprites);

    /// <summary>Returns the voice, which the two calls below take.</summary>
    object StartSound(AudioClip clip, float loudness, bool loop);
    void SetLoudness(object voice, float loudness);
    void StopSound(object voice);

    void ApplyDisplay(int width, int height, bool fullScreen);
    void SetVSync(bool on);
    void SetFrameRate(int framesPerSecond);
    void SetHandPointer(bool on);
    /// <summary>Whether the system may darken the screen while nobody touches anything.</summary>
    void LetScreenSleep(bool allowed);
    void SavePicture(string file);
    string GetClipboard();
    void SetClipboard(string text);
}
