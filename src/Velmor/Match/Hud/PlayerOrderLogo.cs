namespace Velmor.UI;

public class PlayerOrderLogo : Component
{
    public Image[] stars = [];
    public Image factioEmblem = null!;

    public void SetupStarsImage(Sprite? picture) { }
    public void SetupEmblemImage(Sprite? picture) { }
}
