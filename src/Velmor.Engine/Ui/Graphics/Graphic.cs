namespace Velmor.Engine;

/// <summary>Something that is seen on a canvas.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;
    public bool TakesPointerHits { get; set; } = true;
    public Look Look { get; set; }
    /// <summary>Set by the control that shows its state with this graphic.</summary>
    internal Color StateTint = Color.White;

    /// <summary>
    /// Adds what is to be seen, measured from the pivot of the own rectangle. Groups, looks and the way to the window are applied to it afterwards.
    /// An effect calls the base and changes the quads that came in.
    /// </summary>
    public abstract void Draw(QuadList quads);
}
