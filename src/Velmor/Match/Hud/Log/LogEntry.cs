/*
 * Shows one record of the log as a framed sign. Make builds the objects once and leaves Id at -1;
 * Show then fills the entry and can be called again with another record, because it replaces
 * colour and sign and builds nothing new.
 */
namespace Velmor.UI;

/// <summary>A place in the log's column: a sign in a frame of the acting faction's colour.</summary>
public sealed class LogEntry : Component
{
    Image frame = null!, sign = null!;

    /// <summary>Which entry of the log stands here.</summary>
    public int Id { get; private set; } = -1;
    public PointerTrigger Pointer { get; private set; } = null!;

    public static LogEntry Make(SceneObject parent, int number, float size)
    {
        SceneObject target = Skin.Group(parent, $"Entry{number}").Place(new(0.5f, 0), new(size));
        var entry = target.Add<LogEntry>();
        entry.frame = target.Add<Image>();
        entry.Pointer = target.Add<PointerTrigger>();
        SceneObject ground = Skin.Group(target, "Ground").Fill(2, 2, 2, 2);
        var dark = ground.Add<Image>();
        (dark.Sprite, dark.Kind, dark.TakesPointerHits) = (SkinPictures.Get("Slot"), ImageKind.Sliced, false);
        // The sign takes 60 % of the entry, rounded to whole units: a size of 48 gives 28.8, so
        // 29.
        entry.sign = Skin.Picture(ground, "Sign").Place(new(0.5f), new(MathF.Round(size * 0.6f)));
        entry.sign.TakesPointerHits = false;
        return entry;
    }

    public void Show(int id, LogInfo? log)
    {
        // Set before the null check, so an entry hidden for want of a record still carries the id
        // it was given.
        Id = id;
        Object.SetActive(log != null);
        if (log == null) return;
        frame.Color = GameController.factionInfo[log.PlayerAssigned].color;
        sign.Sprite = SkinPictures.Get(LogTitles.SignOf(log));
    }
}
