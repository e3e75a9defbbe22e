namespace Velmor;

/// <summary>The signs of what a hex yields. The piles come with the hexes.</summary>
static class ResourcesScene
{
    public static void Build(Scene scene)
    {
        FlatWorld world = scene.First<GameController>()!.gameBoardPresenter;
        world.resourceTypeLayer = new SceneObject("ResourceTypeLayer", world.Object).Add<ResourceTypeLayer>();
        world.resourceTypeLayer.fieldTemplate = world.positionsTemplate.Object;
        world.resourceTypeLayer.takenEncounter = BoardPictures.Get("EncounterTaken");
    }
}
