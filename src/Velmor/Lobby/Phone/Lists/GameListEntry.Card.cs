/*
 * Lays out a game entry as a card for the phone grid. MakeCard marks the entry as a card,
 * BuildCard creates its plate, texts and buttons at fixed measures within CardSize, and AddToCard
 * places the settings in two columns between the heading and the buttons.
 */
namespace Velmor.Multiplayer;

/// <summary>For fingers, a game is a card.</summary>
public sealed partial class GameListEntry
{
    public static readonly Vector2 CardSize = new(277, 172);

    const float ButtonFrom = 12, ButtonBesideSigns = 62, ButtonTo = 265;

    bool isCard;

    public static GameListEntry MakeCard(SceneObject container, string id)
    {
        var card = Skin.Group(container, id).Add<GameListEntry>();
        card.isCard = true;
        return card;
    }

    SceneObject BuildCard(SceneObject place)
    {
        SceneObject plate = Skin.DarkPlate(place, "Plate");
        ownRoom = Skin.LitPlate(plate, "OwnRoom");
        backgroundFrame = Skin.Rim(plate, yourTurn);
        kindSign = Skin.Picture(plate, "Kind").At(12, 13, 26, 26);
        gameName = Line(plate, "Name", 16, 7, 22, 46, 222);
        (gameName.Font, gameName.Rich) = ("BodyBold", false);
        gameType = Line(plate, "Type", 12.5f, 28, 17, 46, 222);
        gameType.Color = Palette.Faded;
        content = Skin.Group(plate, "Settings");
        forfeitButton = Skin.IconButton(plate, "Forfeit", "WhiteFlag").At(14, 124, 40, 40);
        forfeitButton.Click.Bind(ForfeitGame);
        joinResumeButton = Skin.Button(plate, "Do", "").At(ButtonFrom, 124, ButtonTo - ButtonFrom, 40);
        joinResumeButton.Label.AutoSize = (9, 15);
        return plate;
    }

    /// <summary>
    /// Makes way for the forfeit button, which ends at 14 + 40 = 54: the main button then starts at
    /// 62 and shrinks from 253 to 203, with its right edge unmoved.
    /// </summary>
    void LeaveRoomBesideButton() => joinResumeButton.At(ButtonBesideSigns, 124, ButtonTo - ButtonBesideSigns, 40);

    /// <summary>Two beside each other: what every game has comes first.</summary>
    SettingEntry AddToCard(string term)
    {
        // Games to join have fixed places, whatever order the terms come in. Other kinds fill up
        // in order of adding, as ChildCount is read before the new entry exists.
        int place = (kind, term) switch
        {
            (Kind.ToJoin, playersTerm) => 0,
            (Kind.ToJoin, playersTimeTerm) => 1,
            (Kind.ToJoin, eloTerm or promoCardsTerm) => 2,
            (Kind.ToJoin, _) => 3,
            _ => content.Transform.ChildCount,
        };
        // Place 3 lands at 14 + 130 = 144 across and 48 + 36 = 84 down. Elo in place 2 spans both
        // columns.
        return SettingEntry.Make(content, term[(term.IndexOf('/') + 1)..], 14)
            .At(14 + place % 2 * 130, 48 + place / 2 * 36, place == 2 && term == eloTerm ? 250 : 126, 38);
    }
}
