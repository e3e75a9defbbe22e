/*
 * Finds the pile of a resource type among the hex's resources, which start empty and must be
 * filled before. The calls for producing, paying and moving resources leave the hex unchanged.
 */
namespace Velmor.BoardPresenter;

/// <summary>Resources that arrive on the hex and leave it.</summary>
public abstract partial class GameHexPresenter
{
    public int spawnResourceIndex, payResourceIndex;

    public void UpdateTempResource(ResourceType type, bool increase, bool isProduction = false, int amountToProduce = 0) { }
    public void ProduceAnimation(int amountToProduce, ResourceType type, bool enemyAction) { }
    public void PayResourcesAnimation(int amountToPay, ResourceType type, bool enemyAction) { }
    public void OneResourceUpdate(ResourceType resourceToUpdate, int amountToProduce, bool gainUpdate) { }
    public void ShowResourceAnimAfterMove(ResourceType type, Vector3 unitPosition, int amount) { }
    public void ExchangeShowResourceMove(ResourceType type, Vector3 unitPosition, bool fromUnit, int amount, bool lastAnimation) { }
    public void ForceResourceModelToFinishMove() { }
    /// <summary>
    /// Throws when the hex has no pile of this type, where GetResourcePresenter answers null.
    /// </summary>
    public HexResource GetHexResourceData(ResourceType resource) => resources.First(pile => pile.resourceType == resource);
}
