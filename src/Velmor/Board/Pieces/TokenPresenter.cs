/*
 * Binds a faction token of the rules to its object on the board. SetTokenLogic stores the token or
 * clears it with null, and Owner is read through it.
 */
namespace Velmor.BoardPresenter;

/// <summary>The faction token that lies on a hex.</summary>
public partial class TokenPresenter : Component, ITooltipInfo, ISeismograph
{
    public delegate void TokenInteraction(TrapToken trap);
    /// <summary>A trap was sprung.</summary>
    public static event TokenInteraction? UnitTokenInteraction;

    public FactionAbilityToken? LogicToken { get; private set; }
    /// <summary>
    /// Looked up at each read, so it follows the token's present owner, and is null without a
    /// token.
    /// </summary>
    public Player? Owner => LogicToken?.Owner;

    public virtual string InfoBasic() => "";
    public virtual string InfoAdv() => "";
    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius) { }
    public void SetTokenLogic(FactionAbilityToken? token) => LogicToken = token;
    public void UpdatePresenter(Unit? unit) { }
    public void ShowAndPlaceToken(FactionAbilityToken token, Vector3 from) { }
    public void SetActive(bool active) => Object.SetActive(active);
    public void SetPosition(Vector3 position) => Transform.Position = position;
    /// <summary>
    /// Relative to the parent, so a turned parent turns the token too.
    /// </summary>
    public void SetRotation(Vector3 angles) => Transform.LocalEulerAngles = angles;
    public void ForceFinishAnimation() { }
}
