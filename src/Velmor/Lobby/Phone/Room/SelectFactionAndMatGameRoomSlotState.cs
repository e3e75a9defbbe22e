/*
 * Shows a seat's player with the faction, the player mat and the seconds left while these are
 * chosen. Make builds the parts, the owner passes each change to the Set methods, and Reset takes
 * back everything but the player's name. In SetPlayerFaction one number decides the emblem, the
 * name, the painting and the ability note together. The component neither counts down nor checks a
 * choice; it keeps the last ids it was given.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>A seat while factions and player mats are chosen.</summary>
public sealed class SelectFactionAndMatGameRoomSlotState : GameRoomSlotState
{
    /// <summary>
    /// No choice yet, which both the faction and the mat show as random.
    /// </summary>
    const int None = -1;

    Label playerNameLabel = null!, factionNameLabel = null!, playerMatNameLabel = null!, timerLabel = null!;
    Painting playerFactionImage = null!;
    Image emblem = null!, goldFrame = null!, timerDisc = null!;
    HotseatAbilityChangeInfo abilityChangeInfo = null!;

    public int SelectedFactionID { get; private set; } = None;
    public int SelectedMatID { get; private set; } = None;
    /// <summary>
    /// Set from outside and cleared by Reset; nothing that the seat shows hangs on it.
    /// </summary>
    public bool IsSelected { get; set; }

    public static SelectFactionAndMatGameRoomSlotState Make(SceneObject seat, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        SceneObject whole = Skin.Group(seat, "Selecting");
        var state = whole.Add<SelectFactionAndMatGameRoomSlotState>();
        state.playerFactionImage = Skin.Painting(whole, "Painting", shade: PaintingShade.Left);
        state.playerFactionImage.Show(new(0.475f, 0.505f), 1.9f);
        SceneObject panel = Middle(whole, "Middle");
        // The random sign and the emblem have the same place. Only the emblem is switched on and
        // off, so the random sign is what remains when no faction is known.
        SeatCells.Sign(panel, "RandomLogo").At(14, 26, 48, 48);
        state.emblem = SeatCells.Sign(panel, "").At(14, 26, 48, 48);
        state.playerNameLabel = Name(panel, 74, 16, 146, 24);
        (state.playerNameLabel.Wrap, state.playerNameLabel.Shortens) = (false, true);
        state.factionNameLabel = Line(panel, "Faction", 42);
        state.factionNameLabel.Font = "BodyBold";
        state.playerMatNameLabel = Line(panel, "Mat", 62);
        state.abilityChangeInfo = HotseatAbilityChangeInfo.Make(panel, abilityNote).At(226, 56, 40, 40);
        state.goldFrame = Skin.Rim(whole, Color.Hex("#FFD36A")).Fill(-2, -1, -2, -2);
        state.timerDisc = SeatCells.Sign(panel, "OrderDisc").At(222, 8, 42, 42);
        state.timerLabel = Skin.Text(state.timerDisc.Object, "Seconds", size: 20).Fill(0, 0, 0, 1);
        (state.timerLabel.Font, state.timerLabel.Align, state.timerLabel.Color) = ("BodyBold", Alignment.MiddleCenter, Palette.Ink);
        return state;
    }

    static Label Line(SceneObject panel, string name, float y)
    {
        Label line = Skin.Text(panel, name, size: 14).At(74, y, 150, 20);
        (line.Wrap, line.AutoSize) = (false, (9, 14));
        return line;
    }

    public void SetPlayerName(string name) => (playerNameLabel.Text, playerNameLabel.Color) = (name, ColorOf(name));

    /// <summary>
    /// The number is stored as it comes, even outside the known range, which runs from 0 up to but
    /// not including Random. For -1 the emblem, the painting and the ability note go away, and the
    /// name reads as random.
    /// </summary>
    public void SetPlayerFaction(int faction)
    {
        SelectedFactionID = faction;
        bool isKnown = faction is >= 0 and < FactionAndMatPools.Random;
        emblem.Object.SetActive(isKnown);
        if (isKnown) emblem.Sprite = HotseatPanelController.GetFactionSprite(faction);
        // The term is built from the name of the enum member, so renaming a member of Faction
        // would lose its text.
        factionNameLabel.Text = Texts.Get(isKnown ? "FactionMat/" + (Faction)faction : "GameScene/Random");
        SetPlayerFactionImage(isKnown ? FactionSelectionWindow.BackgroundOf((Faction)faction) : null);
        // Outside a room the player count is null, the comparison is false, and the note stays
        // off.
        if (isKnown && PlayerInfo.me.CurrentLobbyRoom?.Players > MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS) abilityChangeInfo.Activate((Faction)faction);
        else abilityChangeInfo.Deactivate();
    }

    /// <summary>
    /// Only None reads as random here; any other number is turned into a term by way of
    /// PlayerMatType.
    /// </summary>
    public void SetPlayerMat(int mat)
    {
        SelectedMatID = mat;
        SetPlayerMatName(mat == None ? Texts.Get("GameScene/Random") : Texts.Get("PlayerMat/" + (PlayerMatType)mat));
    }

    /// <summary>
    /// An empty text falls back to the word for random, in capitals by the rules of the current
    /// culture.
    /// </summary>
    public void SetPlayerMatName(string text) =>
        playerMatNameLabel.Text = text != "" ? text : Texts.Get("GameScene/Random").ToUpper(CultureInfo.CurrentCulture);

    /// <summary>
    /// Null hides the painting and also lets go of the former picture.
    /// </summary>
    public void SetPlayerFactionImage(Sprite? image)
    {
        playerFactionImage.Object.SetActive(image != null);
        playerFactionImage.Sprite = image;
    }

    public void SetActiveGoldFrame(bool on) => goldFrame.Object.SetActive(on);
    public void SetActiveTimer(bool on) => timerDisc.Object.SetActive(on);
    public void SetValueTimer(int seconds) => timerLabel.Text = seconds.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Goes through the setters so that the stored ids and what the seat shows change together.
    /// </summary>
    public void Reset()
    {
        SetPlayerFaction(None);
        SetPlayerMat(None);
        IsSelected = false;
        SetActiveGoldFrame(false);
        SetActiveTimer(false);
        SetValueTimer(0);
    }
}
