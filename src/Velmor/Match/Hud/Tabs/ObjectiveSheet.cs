/*
 * Fills a sheet from an objective card and passes clicks on to the GameController with the slot of
 * the sheet. Show sets texts, picture and stamp and leaves the claim button locked; Focus then
 * unlocks it and renews its label. LabelOf works out from the state of the match what the button
 * says.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>An objective on a sheet of parchment, with the button that claims it.</summary>
public sealed partial class ObjectiveSheet : Component
{
    static readonly Color closed = Palette.Ink with { A = 0.4f };

    Label title = null!, description = null!, stamp = null!;
    Painting picture = null!;
    Image claimRim = null!;
    Button claim = null!;
    int slot, shownPicture;

    static GameManager Match => GameController.GameManager;

    /// <summary>It can be claimed as soon as the match says so by <see cref="Focus"/>.</summary>
    public void Show(ObjectiveCard card)
    {
        Object.SetActive(true);
        title.Text = GameController.GetObjectiveTitle(card.CardId);
        description.Text = GameController.GetObjectiveDescription(card.CardId);
        // The picture is loaded only when the card changes, so Show can be repeated to renew texts
        // and status. Card 7 asks for "objective_07".
        if (shownPicture != card.CardId)
        {
            picture.Sprite = AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES)?.Sprite($"objective_{card.CardId:00}");
            picture.Sprite?.Prepare();   // before the tab or the card is opened
        }
        shownPicture = card.CardId;
        bool isOpen = card.status == ObjectiveCard.ObjectiveStatus.Open;
        title.Color = description.Color = isOpen ? Palette.Ink : closed;
        picture.Picture.Look = isOpen ? Look.Normal : Look.Sepia;
        stamp.Object.SetActive(!isOpen);
        stamp.Term = card.status == ObjectiveCard.ObjectiveStatus.Completed ? "GameScene/Completed" : "GameScene/Obsolete";
        claim.Object.SetActive(isOpen);
        // Locks the button on each call, so Focus(card, true) has to come after Show.
        Focus(card, false);
    }

    public void Focus(ObjectiveCard card, bool focus)
    {
        claim.Label!.Text = LabelOf(card);
        claim.Interactable = focus;
        claimRim.Object.SetActive(focus);
    }

    internal static string LabelOf(ObjectiveCard card)
    {
        // False when nobody is acting or the card belongs to someone else; the condition is then
        // not checked.
        bool isReached = Match.PlayerCurrent is { } acting && acting.objectiveCards.Contains(card) && card.CheckCondition();
        // The order of the tests decides the label. A running action goes before everything else,
        // while a waiting encounter counts only if the card cannot be completed right now.
        if (isReached && Match.PlayerCurrent is { ActionInProgress: true }) return Texts.Get("GameScene/ObjectiveAfterAction");
        if (card.CanDoActionAfterCompletingObjective()) return Texts.Get("GameScene/Complete");
        if (isReached && Match.EncounterWaits) return Texts.Get("GameScene/ObjectiveAfterAction");
        // A reached condition shows as blocked while no section of the player mat is selected. In
        // all other cases, also without a current player, the label names the end of the turn.
        return Match.PlayerCurrent is { } current && !current.PlayerMatSectionSelected() && card.CheckCondition()
            ? Texts.Get("GameScene/BlockedObjectiveInfo")
            : Texts.Get("GameScene/CompleteAndEndTurn");
    }

    void Enlarge() => GameController.Instance.ShowObjectiveCurrentPlayer(slot);
    void Claim()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_complete_objective_button;
        GameController.Instance.CompleteObjectiveWithWarning(slot);
    }
}
