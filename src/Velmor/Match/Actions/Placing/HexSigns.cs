/*
 * Draws a clickable disc with a sign over each given hex. Show replaces the former discs and
 * follows BoardGate.Changed; Clear stops following and destroys them, so it has to be called when
 * the discs are no longer needed. A disc is active only while areWanted is set and BoardGate lets
 * its hex through, and ShowWhatIsInReach works this out again when either changes.
 */
namespace Velmor.UI;

/// <summary>A light disc over each hex on which something new can be placed. A click on the disc is one on its hex.</summary>
sealed class HexSigns
{
    const float Height = 2;
    static float Size => PlatformManager.IsMobile ? 54 : 40;

    readonly List<(GameHexPresenter Hex, SceneObject Disc)> signs = [];
    bool areWanted;

    public void Show(IEnumerable<GameHexPresenter> hexes, string sign)
    {
        // Also takes the handler off BoardGate.Changed, so that showing twice doesn't add it
        // twice.
        Clear();
        foreach (GameHexPresenter hex in hexes) signs.Add((hex, Disc(hex, sign)));
        BoardGate.Changed += ShowWhatIsInReach;
        SetActive(true);
    }

    public void Clear()
    {
        BoardGate.Changed -= ShowWhatIsInReach;
        foreach ((_, SceneObject disc) in signs) disc.Alive()?.Destroy();
        signs.Clear();
    }

    public void SetActive(bool active)
    {
        areWanted = active;
        ShowWhatIsInReach();
    }

    void ShowWhatIsInReach()
    {
        foreach ((GameHexPresenter hex, SceneObject disc) in signs) disc.Alive()?.SetActive(areWanted && BoardGate.Lets(hex));
    }

    static SceneObject Disc(GameHexPresenter hex, string sign) => new Template<SceneObject>(board =>
    {
        SceneObject sheet = Skin.WorldCanvas("HexSign", CanvasOrder.BoardLabels + 1, board, coversBoard: true);
        sheet.Transform.Position = HexCoordinates.HexToWorld3D(hex.position);
        SceneObject holder = Skin.Group(sheet, "Sign").Place(new(0.5f), new(Size));
        holder.Add<SignOverPiece>().height = Height;
        Image plate = Skin.Picture(holder, "Disc", "MedalOn");
        // The icon lies over the plate and has to let clicks through to the plate's button.
        Skin.Picture(plate.Object, "Icon", sign).Place(new(0.5f), new(Size * 0.6f)).TakesPointerHits = false;
        plate.Object.Add<Button>().Click.Bind(() => GameController.SetFocusHex(hex));
        return sheet;
    }).Make(GameController.Instance.gameBoardPresenter.Object);
}
