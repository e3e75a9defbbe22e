namespace Velmor.UI;

/// <summary>Mechs of one side that stand on the same hex make room for each other.</summary>
public partial class UnitPresenter
{
    const float RoomSeconds = 0.25f;

    float size = 1;

    /// <summary>Where pieces of this player came, went or were placed anew.</summary>
    public static void MakeRoom(Player player)
    {
        UnitPresenter[] mechs = [.. player.matFaction.mechs.Select(static mech => GameController.GetUnitPresenter(mech)).OfType<UnitPresenter>()];
        foreach (UnitPresenter piece in mechs)
            piece.Resize(piece.hex == null ? 1 : HexPlaces.MechInCompany(mechs.Count(other => other.hex == piece.hex)));
    }

    void Resize(float to)
    {
        if (size == to) return;
        size = to;
        Tweens.Kill(SizeId);
        if (Object.ActiveInHierarchy && !Hub.GameIsLoaded) Transform.TweenScale(to, RoomSeconds).Id(SizeId);
        else Transform.LocalScale = new(to);
    }

    (UnitPresenter, string) SizeId => (this, nameof(Resize));
}
