/*
 * Sorts meshes into land, resting and moving, and sprites and lines into resting and moving.
 * Update also sets the flags and touched areas that tell what must be drawn again; they hold until
 * the next Update, which clears them first. What outlives a run is in the items that the views
 * keep: their level, their shadow and the times of their last changes. Things that are gone are
 * found by going through the last run's lists.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Sorts everything on the board by how much it moves, and finds out which of the kept pictures still hold.
/// </summary>
sealed class BoardScene(GraphicsDevice device)
{
    /// <summary>A thing that has not changed for this long is at rest.</summary>
    const double RestAfter = 0.25;

    readonly List<Ball> touched = [], touchedResting = [];
    readonly List<MeshItem> meshes = [], oldMeshes = [];
    readonly List<FlatItem> flats = [], oldFlats = [];
    /// <summary>
    /// Counts only the runs that sort, so an item seen in the last of them has frame - 1 even after
    /// many skipped updates.
    /// </summary>
    long frame, changesSeen = -1;

    public List<MeshItem> Land { get; } = [];
    public List<MeshItem> Resting { get; } = [];
    public List<MeshItem> Moving { get; } = [];
    public List<FlatItem> RestingFlats { get; } = [];
    public List<FlatItem> MovingFlats { get; } = [];

    /// <summary>Where the land looks different now: what has changed in it, and what casts another shadow.</summary>
    public ReadOnlySpan<Ball> Touched => CollectionsMarshal.AsSpan(touched);
    /// <summary>Where something came to rest, or rested until now.</summary>
    public ReadOnlySpan<Ball> TouchedResting => CollectionsMarshal.AsSpan(touchedResting);
    public bool LandChanged { get; private set; }
    public bool RestingChanged { get; private set; }
    public bool MovingChanged { get; private set; }
    public bool ShadowsChanged { get; private set; }
    public bool IsEmpty => meshes.Count == 0 && flats.Count == 0;

    public void Update(Picture picture, double now)
    {
        LandChanged = RestingChanged = MovingChanged = ShadowsChanged = false;
        touched.Clear();
        touchedResting.Clear();
        // Rest comes with time and not with a change, so the sorting goes on while anything is
        // listed as moving, even if the world stands still.
        if (Transform.WorldChanges == changesSeen && Moving.Count == 0 && MovingFlats.Count == 0) return;
        changesSeen = Transform.WorldChanges;
        frame++;
        Clear();
        foreach (MeshView view in picture.Meshes) Sort(view.Kept as MeshItem ?? New(view), now);
        foreach (SpriteView view in picture.Sprites) Sort(view.Kept as FlatItem ?? New(view), now);
        foreach (LineView view in picture.Lines) Sort(view.Kept as FlatItem ?? New(view), now);
        // Sort has stamped what is still there; an item with an older stamp has left the picture.
        foreach (MeshItem item in oldMeshes)
            if (item.SeenIn != frame) Leave(item);
        foreach (FlatItem item in oldFlats)
            if (item.SeenIn != frame && !item.IsEmpty) MarkChanged(item.Level);
        SortByOrder(RestingFlats);
        SortByOrder(MovingFlats);
    }

    void Clear()
    {
        oldMeshes.Clear();
        oldMeshes.AddRange(meshes);
        oldFlats.Clear();
        oldFlats.AddRange(flats);
        meshes.Clear();
        flats.Clear();
        Land.Clear();
        Resting.Clear();
        Moving.Clear();
        RestingFlats.Clear();
        MovingFlats.Clear();
    }

    static MeshItem New(MeshView view)
    {
        var item = new MeshItem(view);
        view.Kept = item;
        return item;
    }

    static FlatItem New(ValuedView view)
    {
        var item = new FlatItem(view);
        view.Kept = item;
        return item;
    }

    void Sort(MeshItem item, double now)
    {
        // Something that was away and returns is new as well, as its stamp is older than the last
        // run.
        bool isNew = item.SeenIn != frame - 1;
        // Taken before Refresh, which may move the ball: the place that it leaves is touched as
        // much as the new one.
        Ball before = item.Ball;
        (bool changed, bool moved) = item.Refresh(device);
        if (changed && !isNew)
        {
            item.ChangedAt = now;
            if (moved) item.MovedAt = now;
        }
        // Something changed at 10.0 is Moving at 10.2 and Resting at 10.3. Land stays Land even
        // while it changes.
        Level level = item.IsLand ? Level.Land : now - item.ChangedAt < RestAfter ? Level.Moving : Level.Resting;
        // Goes by the last move, not the last change: a piece that changes without moving keeps
        // its shadow.
        bool casts = item.MayCast && (item.IsLand || now - item.MovedAt >= RestAfter);
        if (changed || isNew || level != item.Level)
        {
            // Both the list that loses the item and the one that gets it look different now.
            if (!isNew) MarkChanged(item.Level);
            MarkChanged(level);
            if (!isNew && item.Level == Level.Resting) touchedResting.Add(before);
            if (level == Level.Resting) touchedResting.Add(item.Ball);
        }
        // A shadow that comes or goes, or one that is there and has moved or is new.
        bool castsAnew = casts != item.Casts || casts && (moved || isNew);
        ShadowsChanged |= castsAnew;
        if (castsAnew || item.IsLand && (changed || isNew))
        {
            if (!isNew && moved) touched.Add(before);
            touched.Add(item.Ball);
        }
        (item.Level, item.Casts, item.SeenIn) = (level, casts, frame);
        // Kept even without a buffer, so that its leaving is noticed; only the lists by level go
        // without it.
        meshes.Add(item);
        if (item.Buffer != null) ListOf(level).Add(item);
    }

    void Sort(FlatItem item, double now)
    {
        bool isNew = item.SeenIn != frame - 1;
        bool changed = item.Refresh();
        if (changed && !isNew) item.ChangedAt = now;
        Level level = now - item.ChangedAt < RestAfter ? Level.Moving : Level.Resting;
        // A change counts even if the item is empty now, as it may have shown something before.
        if (changed || (isNew || level != item.Level) && !item.IsEmpty)
        {
            if (!isNew) MarkChanged(item.Level);
            MarkChanged(level);
        }
        (item.Level, item.SeenIn) = (level, frame);
        flats.Add(item);
        if (!item.IsEmpty) (level == Level.Moving ? MovingFlats : RestingFlats).Add(item);
    }

    void Leave(MeshItem item)
    {
        MarkChanged(item.Level);
        if (item.Casts) ShadowsChanged = true;
        if (item.Casts || item.IsLand) touched.Add(item.Ball);
        else if (item.Level == Level.Resting) touchedResting.Add(item.Ball);
        // The view still keeps the item and may bring it back; its shadow then counts as a new
        // one.
        item.Casts = false;
    }

    List<MeshItem> ListOf(Level level) => level switch { Level.Land => Land, Level.Resting => Resting, _ => Moving };

    void MarkChanged(Level level)
    {
        if (level == Level.Land) LandChanged = true;
        else if (level == Level.Resting) RestingChanged = true;
        else MovingChanged = true;
    }

    /// <summary>Equal ones keep their places; the lists are nearly in order already.</summary>
    static void SortByOrder(List<FlatItem> items)
    {
        for (int i = 1; i < items.Count; i++)
        {
            FlatItem item = items[i];
            int to = i;
            // Only a greater order makes way, so equal ones are not swapped: 1, 3, 2 takes a
            // single step.
            for (; to > 0 && items[to - 1].Order > item.Order; to--) items[to] = items[to - 1];
            items[to] = item;
        }
    }
}
