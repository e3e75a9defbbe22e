/// <summary>What a picker shows while the seat leaves the choice to the deal.</summary>
static class RandomView
{
    public static SceneObject Make(SceneObject sheet, string infoTerm)
    {
        SceneObject view = Skin.Group(sheet, "Random");
        Skin.Picture(view, "Emblem", "RandomEmblem").Place(new(0.5f), new(150, 150), new(0, 60)).TakesPointerHits = false;
        Skin.Title(view, "Name", "GameScene/Random").Place(new(0.5f), new(500, 50), new(0, -50)).Size = 38;
        Skin.Message(view, "Info", infoTerm, 14).Place(new(0.5f), new(520, 40), new(0, -88)).Color = Palette.Faded;
        return view;
    }
}
