/*
 * Shows whose choice is on view, with a faction picture, a player mat and a timer, and passes on
 * the wish to see the next or previous one. It keeps no index of its own: an arrow raises an
 * event, and the display changes only when SetFaction or SetMat is called. A tap on a picture
 * presses its right arrow, so hiding the arrows locks the picture as well. Make must have run
 * before the setters are used, since it creates the controls they write to.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>The faction and the player mat that somebody looks at while choosing, each with its arrows.</summary>
public sealed class GameRoomFactionAndMatSelectionCarousel : Component
{
    /// <summary>
    /// The names of the bots double as picture names in SetPlayerType, so renaming a member changes
    /// which picture is looked up.
    /// </summary>
    public enum PlayerType { Player, BotEasy, BotMedium, BotHard }

    const int Random = -1;

    Image playerTypeImage = null!, factionEmblem = null!;
    Label playerNameLabel = null!, factionName = null!, timerLabel = null!, matLabel = null!;
    Painting factionImage = null!;
    SceneObject timerObject = null!;
    Button leftFactionArrow = null!, rightFactionArrow = null!, leftMatArrow = null!, rightMatArrow = null!;
    bool drovenMatsUnlocked;

    /// <summary>
    /// Raised without saying what is on view; the listener has to know the current choice and
    /// answer through the setters.
    /// </summary>
    public event Action? OnFactionChangeNext, OnFactionChangePrevious, OnMatChangeNext, OnMatChangePrevious;

    public static GameRoomFactionAndMatSelectionCarousel Make(SceneObject parent)
    {
        SceneObject area = Skin.Group(parent, "Carousel");
        var carousel = area.Add<GameRoomFactionAndMatSelectionCarousel>();
        carousel.factionImage = Skin.Painting(area, "Faction", shade: PaintingShade.Foot).Fill(0, 76, 0, 0);
        carousel.factionImage.Show(new(0.5f, 0.42f), 1.25f);
        carousel.AddWho(carousel.factionImage.Object);
        // Passed as a function because the arrow does not exist yet: the field is still null here
        // and is read only at the tap.
        LeadOn(carousel.factionImage.Object, () => carousel.rightFactionArrow);
        SceneObject foot = Skin.Group(carousel.factionImage.Object, "Foot").Place(new Vector2(0.5f, 0), new(376, 70), new(0, 38));
        carousel.factionEmblem = SeatCells.Sign(foot, "").At(92, 13, 44, 44);
        Label name = carousel.factionName = Skin.Title(foot, "Name").At(144, 12, 164, 44);
        (name.Size, name.AutoSize) = (28, (14, 28));
        (name.Align, name.Color, name.Wrap) = (Alignment.MiddleLeft, Palette.Light, false);
        carousel.leftFactionArrow = Arrow(foot, "Previous", "ArrowLeft", 12, carousel.PreviousFaction_OnClick);
        carousel.rightFactionArrow = Arrow(foot, "Next", "ArrowRight", 312, carousel.NextFaction_OnClick);

        Image mat = Skin.Picture(area, "Mat", "Field");
        (mat.Kind, mat.KeepAspect) = (ImageKind.Sliced, false);
        // Both anchors lie on the bottom edge, from 0 to 1 across, and the offsets add 70 upwards:
        // a band of full width and fixed height.
        mat.Rect.AnchorMin = default;
        mat.Rect.AnchorMax = new(1, 0);
        mat.Rect.OffsetMin = default;
        mat.Rect.OffsetMax = new(0, 70);
        LeadOn(mat.Object, () => carousel.rightMatArrow);
        carousel.matLabel = Skin.Text(mat.Object, "Name", size: 19).At(70, 8, 236, 54);
        (carousel.matLabel.Font, carousel.matLabel.Align) = ("BodyBold", Alignment.MiddleCenter);
        carousel.leftMatArrow = Arrow(mat.Object, "Previous", "ArrowLeft", 12, carousel.PreviousMat_OnClick);
        carousel.rightMatArrow = Arrow(mat.Object, "Next", "ArrowRight", 312, carousel.NextMat_OnClick);
        return carousel;
    }

    /// <summary>A tap anywhere does the same as one on the right arrow.</summary>
    static void LeadOn(SceneObject face, Func<Button> next)
    {
        Image touched = Skin.Picture(face, "Touch");
        // Invisible, and there only to take the tap.
        touched.Color = Color.Clear;
        var button = touched.Object.Add<Button>();
        button.Tints = ControlTints.None;
        button.Click.Bind(() =>
        {
            // A hidden arrow means that nothing may be changed now, so the tap is ignored.
            // Otherwise it goes through the arrow's own click and thus raises the same event.
            if (next().Object.ActiveSelf) next().Press();
        });
    }

    void AddWho(SceneObject face)
    {
        SceneObject who = Skin.Pill(face, "Who").At(12, 12, 190, 34);
        playerTypeImage = SeatCells.Sign(who, "Person").At(10, 6, 21, 21);
        playerNameLabel = Skin.Text(who, "Name", size: 14.5f).At(38, 0, 144, 33);
        playerNameLabel.Font = "BodyBold";
        // A name is shown as it was typed, with no markup taking effect; if it is long, it shrinks
        // to 9 at the least and stays on one line.
        playerNameLabel.Rich = false;
        playerNameLabel.Wrap = false;
        playerNameLabel.AutoSize = (9, 14.5f);
        Image disc = SeatCells.Sign(face, "OrderDisc").Place(new Vector2(1), new(46), new(-35, -35));
        timerObject = disc.Object;
        timerLabel = Skin.Text(timerObject, "Seconds", size: 22).Fill(0, 0, 0, 1);
        (timerLabel.Font, timerLabel.Align, timerLabel.Color) = ("BodyBold", Alignment.MiddleCenter, Palette.Ink);
    }

    static Button Arrow(SceneObject face, string name, string sign, float x, Action clicked)
    {
        Button arrow = Skin.IconButton(face, name, sign).At(x, 9, 52, 52);
        arrow.Click.Bind(clicked);
        return arrow;
    }

    /// <summary>
    /// Returns the display to an unnamed person with a random choice and no arrows. Listeners of
    /// the four events stay, and the old seconds remain in the hidden timer.
    /// </summary>
    public void Reset()
    {
        SetPlayerType(PlayerType.Player);
        SetPlayerName("");
        SetActiveTimer(false);
        // Has to come before SetFaction, which reads this flag to pick the picture for a random
        // faction.
        SetDrovenMatsUnlocked(false);
        SetFaction(Random);
        SetFactionInteractable(false);
        SetMat(Random);
        SetMatInteractable(false);
    }

    public void SetPlayerType(PlayerType type)
    {
        // A number outside the enum leaves the picture as it was. BotHard, for example, loads
        // "BotHard", while Player loads "Person".
        if (Enum.IsDefined(type)) playerTypeImage.Sprite = SkinPictures.Get(type == PlayerType.Player ? "Person" : $"{type}");
    }

    public void SetPlayerName(string name) => playerNameLabel.Text = name;
    public void SetActiveTimer(bool on) => timerObject.SetActive(on);
    /// <summary>
    /// Writes the number only; whether the timer is seen is up to SetActiveTimer.
    /// </summary>
    public void SetValueTimer(int seconds) => timerLabel.Text = seconds.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Stores the flag without redrawing, so a change shows at the next SetFaction.
    /// </summary>
    public void SetDrovenMatsUnlocked(bool on) => drovenMatsUnlocked = on;

    /// <summary>
    /// Takes the number of a Faction, or -1 for random. A known faction appears in full colour
    /// under its own name; random gets a darkened picture and the word for it.
    /// </summary>
    public void SetFaction(int faction)
    {
        bool isKnown = faction != Random;
        // What is still random is any of those that take part; the picture shows one that comes only with the expansion, if it does.
        factionImage.Sprite = FactionSelectionWindow.BackgroundOf(isKnown ? (Faction)faction : drovenMatsUnlocked ? Faction.Dovida : Faction.Vuveve);
        factionImage.Picture.Color = isKnown ? Color.White : new Color(0.35f, 0.33f, 0.3f, 1);
        // The emblem lookup gets the Random of the pools and not the one of this class, so the two
        // need not be equal.
        factionEmblem.Sprite = HotseatPanelController.GetFactionSprite(isKnown ? faction : FactionAndMatPools.Random);
        factionName.Text = Texts.Get(isKnown ? "FactionMat/" + (Faction)faction : "GameScene/Random");
    }

    /// <summary>
    /// The name of the enum member is part of the text key, so renaming one in PlayerMatType needs
    /// a matching text. -1 uses the same word as a random faction.
    /// </summary>
    public void SetMat(int mat) => matLabel.Text = Texts.Get(mat == Random ? "GameScene/Random" : "PlayerMat/" + (PlayerMatType)mat);

    public void SetFactionInteractable(bool on)
    {
        // Hidden and not merely greyed out, because LeadOn asks whether the arrow is active.
        leftFactionArrow.Object.SetActive(on);
        rightFactionArrow.Object.SetActive(on);
    }

    public void SetMatInteractable(bool on)
    {
        leftMatArrow.Object.SetActive(on);
        rightMatArrow.Object.SetActive(on);
    }

    /// <summary>
    /// The ?. lets a tap pass without effect while nobody listens.
    /// </summary>
    public void NextFaction_OnClick() => OnFactionChangeNext?.Invoke();
    public void PreviousFaction_OnClick() => OnFactionChangePrevious?.Invoke();
    public void NextMat_OnClick() => OnMatChangeNext?.Invoke();
    public void PreviousMat_OnClick() => OnMatChangePrevious?.Invoke();
}
