namespace Velmor.BoardPresenter;

public partial class TokenPresenter
{
    /// <summary>A disc with two sides. Its parent's Z axis points into the board.</summary>
    public static readonly Template<TokenPresenter> Template = new(parent =>
    {
        var piece = new SceneObject("Token", parent) { Layer = Layer.Tokens };
        var token = piece.Add<TokenPresenter>();
        token.back = Side(piece, "Back", backUp);
        token.face = Side(piece, "Face", faceUp);
        piece.Add<BoxCollider>().Size = new(0.7f, 0.7f, 0.3f);
        return token;
    });

    /// <summary>A model that stands upright when the token has these angles.</summary>
    static MeshView Side(SceneObject piece, string name, Vector3 whenTurned)
    {
        var side = new SceneObject(name, piece);
        side.Transform.LocalRotation = Quaternion.Inverse(FlatWorld.IntoTheBoard * Angles.Euler(whenTurned.X, whenTurned.Y, whenTurned.Z));
        side.Transform.LocalScale = new(HexPlaces.TokenScale);
        return side.Add<MeshView>();
    }
}
