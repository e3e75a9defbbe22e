/*
 * Shows a podium card with portrait, laurel, emblem, score and name. Make lays out the card from
 * the size it is given, and SetupPlayerSummaryInfo must follow to fill it; that can be repeated
 * for another player, since it sets pictures, texts and rim anew.
 */
namespace Velmor.UI;

/// <summary>One of the first three players on the podium.</summary>
public sealed class FactionSummaryEndGame : Component
{
    SceneObject winnerBorder = null!;
    Image laurelImage = null!, emblem = null!, portrait = null!;
    Painting factionBackgroundImage = null!;
    Label scoreValue = null!, nickname = null!;

    public static FactionSummaryEndGame Make(SceneObject parent, string name, float x, float y, float width, float height)
    {
        SceneObject card = Skin.Group(parent, name).At(x, y, width, height);
        var summary = card.Add<FactionSummaryEndGame>();
        summary.factionBackgroundImage = Skin.Painting(card, "Background", shade: PaintingShade.Foot);
        summary.factionBackgroundImage.Show(new(0.25f, 0.5f));
        // The default faction holds only until SetupPlayerSummaryInfo sets the sprite. On a card
        // 200 high the portrait is 120 by 150, with its centre 118 above the lower edge.
        summary.portrait = Portraits.Add(card, "Character", default, UnitType.Character)
            .Place(new(0.5f, 0), new(height * 0.6f, height * 0.75f), new(0, 58 + height * 0.3f));
        summary.laurelImage = Skin.Picture(card, "Laurel").At(8, 8, 44, 40);
        summary.emblem = Skin.Picture(card, "Emblem").At(18, 15, 24, 24);
        summary.scoreValue = Skin.Title(card, "Score").Place(new(0.5f, 0), new(width - 12, 34), new(0, 42));
        (summary.scoreValue.Size, summary.scoreValue.Color) = (30, Color.Hex("#FFD06A"));
        summary.nickname = Skin.Text(card, "Name").Place(new(0.5f, 0), new(width - 12, 20), new(0, 17));
        // Player names are shown as written, without reading markup in them.
        summary.nickname.Rich = false;
        summary.nickname.Align = Alignment.MiddleCenter;
        summary.nickname.Wrap = false;
        summary.nickname.Font = "BodyBold";
        summary.nickname.AutoSize = (8, 15);
        summary.winnerBorder = Skin.Rim(card, Color.Hex("#FFD36A")).Object;
        return summary;
    }

    public void SetupPlayerSummaryInfo(int placeOnPodium, Faction faction, int score, string nicknameText, Sprite? placeLaurel, Sprite? factionBackground)
    {
        (laurelImage.Sprite, factionBackgroundImage.Sprite) = (placeLaurel, factionBackground);
        (emblem.Sprite, portrait.Sprite) = (SkinPictures.Get($"{faction}Emblem"), Portraits.Of(faction, UnitType.Character));
        // Places count from 0, so only the first place gets the rim.
        winnerBorder.SetActive(placeOnPodium == 0);
        (nickname.Text, scoreValue.Text) = (nicknameText, $"{score}");
    }
}
