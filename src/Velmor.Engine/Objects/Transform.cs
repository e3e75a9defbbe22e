namespace Velmor.Engine;

public enum Space { Self, World }

/// <summary>Place, rotation and scale of an object, and its place in the tree.</summary>
public partial class Transform : IDestroyable
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 localToWorld = Matrix4x4.Identity;
    bool matrixIsKept;

    internal Transform() { }

    /// <summary>Raised whenever something in the world really moves; rectangles never count. The board picture is drawn anew then.</summary>
    public static long WorldChanges { get; internal set; }

    public SceneObject Object { get; internal set; } = null!;
    public bool IsDestroyed => Object.IsDestroyed;

    /// <summary>The pivot point, measured in the parent.</summary>
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            Moved();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => Angles.Of(localRotation);
        set => LocalRotation = Angles.Euler(value);
    }

    public Vector3 Position
    {
        get => Parent == null ? LocalPosition : LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.Rotation) * value);
    }

    public Vector3 EulerAngles
    {
        get => Angles.Of(Rotation);
        set => Rotation = Angles.Euler(value);
    }

    /// <summary>The scales of this object and everything above it, multiplied.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>For row vectors: local × parent's.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (matrixIsKept) return localToWorld;
            localToWorld = LocalMatrix();
            if (Parent != null) localToWorld *= Parent.LocalToWorld;
            matrixIsKept = true;
            return localToWorld;
        }
    }

    Matrix4x4 LocalMatrix()
    {
        Matrix4x4 matrix = localRotation.IsIdentity
            ? Matrix4x4.CreateScale(localScale)
            : Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        matrix.Translation = LocalPosition;
        return matrix;
    }

    public void Rotate(Vector3 euler, Space space = Space.Self)
    {
        Quaternion turn = Angles.Euler(euler);
        if (space == Space.Self) LocalRotation = Quaternion.Normalize(localRotation * turn);
        else Rotation = Quaternion.Normalize(turn * Rotation);
    }

    public void LookAt(Vector3 point, Vector3 up) => Rotation = Angles.Look(point - Position, up);
    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public Vector3 TransformPoint(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 point)
    {
        if (Matrix4x4.Invert(LocalToWorld, out Matrix4x4 inverse)) return Vector3.Transform(point, inverse);
        // A branch shrunk to nothing has no inverse; the distance is the best answer left.
        return Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));
    }

    /// <summary>Call after every change of the placement: drops the matrices kept here and below.</summary>
    protected void Moved()
    {
        if (this is not RectTransform) WorldChanges++;
        Forget();
    }

    /// <summary>A kept matrix was worked out from the parent's, so where none is kept, none is kept below either.</summary>
    internal void Forget()
    {
        if (!matrixIsKept) return;
        matrixIsKept = false;
        foreach (Transform child in children) child.Forget();
    }
}
