/*
 * Builds a token's scene object on the token layer and adds its presenter.
 */
namespace Velmor.BoardPresenter;

public partial class TokenPresenter
{
    public static readonly Template<TokenPresenter> Template = new(parent =>
    {
        var piece = new SceneObject("Token", parent) { Layer = Layer.Tokens };
        return piece.Add<TokenPresenter>();
    });
}
