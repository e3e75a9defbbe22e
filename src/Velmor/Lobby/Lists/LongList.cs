namespace Velmor.Multiplayer;

/// <summary>Keeps a list of hundreds of rows as quick as one of ten: rows stay empty until they come into view.</summary>
public sealed class LongList : Component
{
    readonly List<ListedRow> rows = [];
    RectTransform viewport = null!;

    /// <summary>Adds it to a list; rows anywhere below it find it by themselves.</summary>
    public static LongList On(ScrollView list)
    {
        var rows = list.Object.Add<LongList>();
        rows.viewport = list.Viewport.Rect;
        return rows;
    }

    internal void Join(ListedRow row) => rows.Add(row);
    internal void Leave(ListedRow row) => rows.Remove(row);

    protected override void OnLateFrame()
    {
        float scale = viewport.WorldScale.Y, middle = viewport.TransformPoint(new(0, viewport.Area.Center.Y, 0)).Y, reach = viewport.Height * scale / 2;
        foreach (ListedRow row in rows)
        {
            if (!row.HasPlace || !row.IsActive) continue;
            row.Show(Math.Abs(row.Transform.Position.Y - middle) <= reach + row.Rect.Height * scale);
        }
    }
}

/// <summary>A row of a <see cref="LongList"/>.</summary>
public abstract class ListedRow : Component
{
    SceneObject? content;
    LongList? list;

    /// <summary>The list has laid it out.</summary>
    internal bool HasPlace { get; private set; }

    protected override void OnCreated()
    {
        list = Object.GetInParents<LongList>();
        list?.Join(this);
    }

    protected override void OnDestroyed() => list?.Leave(this);
    protected override void OnRectChanged() => HasPlace = true;

    internal void Show(bool inView)
    {
        if (!inView) content?.SetActive(false);
        else if (content != null) content.SetActive(true);
        else
        {
            content = new Template<SceneObject>(Build).Make(Object);
            Fill();
        }
    }

    /// <summary>What it tells of has changed.</summary>
    protected void Refresh()
    {
        if (content != null) Fill();
    }

    /// <summary>Makes what the row shows, when it is first seen.</summary>
    protected abstract SceneObject Build(SceneObject row);
    protected abstract void Fill();
}
