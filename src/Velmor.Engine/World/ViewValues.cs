namespace Velmor.Engine;

/// <summary>A number or a colour that a view hands to its shader under a name.</summary>
public readonly record struct ViewValue(float X, float Y, float Z, float W)
{
    public static implicit operator ViewValue(float value) => new(value, 0, 0, 0);
    public static implicit operator ViewValue(Color value) => new(value.R, value.G, value.B, value.A);
    public static implicit operator float(ViewValue value) => value.X;
    public static implicit operator Color(ViewValue value) => new(value.X, value.Y, value.Z, value.W);
}

/// <summary>A view with named values of its own. Names that no shader knows are kept and do nothing.</summary>
public abstract class ValuedView : Component
{
    readonly List<(string Name, ViewValue Value)> values = [];

    /// <summary>Grows whenever the view looks different.</summary>
    public int Changes { get; private set; }

    /// <summary>What the back end remembers about this view.</summary>
    public object? Kept { get; set; }

    protected void Changed()
    {
        Changes++;
        Transform.WorldChanges++;
    }

    public void Set(string name, ViewValue value)
    {
        int index = IndexOf(name);
        if (index < 0) values.Add((name, value));
        else if (values[index].Value == value) return;
        else values[index] = (name, value);
        Changed();
    }

    public ViewValue Get(string name) => Get(name, default);

    public ViewValue Get(string name, ViewValue whenNeverSet)
    {
        int index = IndexOf(name);
        return index < 0 ? whenNeverSet : values[index].Value;
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    int IndexOf(string name)
    {
        for (int i = 0; i < values.Count; i++)
            if (values[i].Name == name) return i;
        return -1;
    }
}
