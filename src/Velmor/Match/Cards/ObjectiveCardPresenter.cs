/*
 * Shows one objective at a time and, when it is completed, plays its sealing before it goes away.
 * SetCard opens it and Refresh derives all that is visible from the card's status and the current
 * turn; Claim only asks the game controller, and OnCompleted answers once the objective is really
 * done. Each way out ends in Leave, which clears objectiveCard, so null there means closed. While
 * the sealing sequence runs, Close does nothing and the sequence itself leaves at its end.
 */
namespace Velmor.UI;

/// <summary>One objective, large: the own ones can be claimed here, those of others come with their seal on.</summary>
public sealed partial class ObjectiveCardPresenter : Component
{
    const float SetAsideAlpha = 0.45f, StarSeconds = 0.6f;

    SceneObject card = null!;
    Label title = null!, description = null!, setAsideHint = null!, stamp = null!;
    Image logo = null!, seal = null!;
    Painting picture = null!;
    Button claim = null!;
    UiGroup fading = null!;

    ObjectiveCard? objectiveCard;
    /// <summary>While the seal is put on, the card stays, whatever else goes on.</summary>
    Sequence? sealing;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public void SetCard(ObjectiveCard objectiveCard, Sprite? logo)
    {
        // A sequence still running for the previous card would end in Leave and shut the new one.
        sealing?.Kill();
        sealing = null;
        this.objectiveCard = objectiveCard;
        Object.SetActive(true);
        MapDarkness.Instance.Hold(this);
        this.logo.Sprite = logo;
        picture.Sprite = PictureOf(objectiveCard);
        Refresh();
    }

    /// <summary>
    /// Desktop finds the picture by name and mobile by position: card 7 is "objective_07" in one
    /// bundle and index 6 in the other. A missing bundle, or an index out of range, gives null.
    /// </summary>
    static Sprite? PictureOf(ObjectiveCard card)
    {
        if (!PlatformManager.IsMobile)
            return AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES)?.Sprite($"objective_{card.CardId:00}");
        return AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES_INGAME)?.Sprites.ElementAtOrDefault(card.CardId - 1);
    }

    void Refresh()
    {
        if (objectiveCard is not { } shown) return;
        title.Text = GameController.GetObjectiveTitle(shown.CardId);
        description.Text = GameController.GetObjectiveDescription(shown.CardId);
        bool isOpen = shown.status == ObjectiveCard.ObjectiveStatus.Open, isDone = shown.status == ObjectiveCard.ObjectiveStatus.Completed;
        bool canBeClaimed = isOpen && OwnIndex >= 0 && Match.CanBeCompletedNow(shown);
        // An own open objective keeps its button even when it can't be claimed yet; it is then
        // only disabled.
        claim.Object.SetActive(isOpen && OwnIndex >= 0);
        claim.Interactable = canBeClaimed;
        claim.Label.Text = $"{ObjectiveSheet.LabelOf(shown)}  {RichTextHelper.GetSpriteTag("StarUnlocked")} 1";
        // PlayerCurrent can't be null here: canBeClaimed needs an OwnIndex of 0 or more, which
        // exists only with a current human player.
        setAsideHint.Object.SetActive(canBeClaimed && Match.PlayerCurrent!.matFaction.faction != Faction.Vuveve);
        stamp.Object.SetActive(!isOpen);
        stamp.Term = isDone ? "GameScene/Completed" : "GameScene/Obsolete";
        seal.Object.SetActive(isDone);
        // OnCompleted enlarges the seal, and a killed sequence may leave it at any size.
        seal.Transform.LocalScale = Vector3.One;
        fading.Alpha = shown.status == ObjectiveCard.ObjectiveStatus.Disabled ? SetAsideAlpha : 1;
    }

    /// <summary>Its place in the hand of the player who acts at this device; below 0 for all other cards.</summary>
    int OwnIndex => objectiveCard != null && Match.IsMyTurn() && Match.PlayerCurrent is { IsHuman: true } player
        ? player.objectiveCards.IndexOf(objectiveCard) : -1;

    void Claim()
    {
        // The match may have gone on since the card was opened.
        if (OwnIndex is >= 0 and var index && Match.CanBeCompletedNow(objectiveCard!)) Hub.CompleteObjectiveWithWarning(index);
        else Refresh();
    }

    /// <summary>A seal falls on the card, and its star flies to those that the player has.</summary>
    public void OnCompleted(ObjectiveCard completed)
    {
        if (completed != objectiveCard || !IsActive) return;
        // Comes before the enlarging, as Refresh shows the seal but also sets its scale back to 1.
        Refresh();
        seal.Transform.LocalScale = new(1.8f);
        // The seal falls for 0.25 s, the card shakes for 0.15 s, and the pause lasts as long as
        // the star's flight. The star is a child of this object, so leaving earlier would hide it
        // on its way.
        sealing = Tweens.Sequence(this).Append(seal.Transform.TweenScale(1, 0.25f).Ease(EaseKind.CubicIn))
            .Append(card.Transform.TweenShake(new(0, 0, 2), 0.15f, 40)).Call(SendStar).Pause(StarSeconds).Done(Leave);
    }

    void SendStar()
    {
        Image star = Skin.Picture(Object, "Star", "StarUnlocked").Place(new(0.5f), new(34));
        star.TakesPointerHits = false;
        star.Transform.Position = MiddleOf(seal.Rect);
        star.Transform.TweenPosition(MiddleOf(Hub.playerStats.Object.Rect), StarSeconds).Ease(EaseKind.QuadInOut).Done(star.Object.Destroy);
    }

    static Vector3 MiddleOf(RectTransform rect)
    {
        // Corners 0 and 2 lie opposite each other, so their mean is the centre. World positions
        // are needed because seal and player stats have different parents.
        Vector3[] corners = rect.GetWorldCorners();
        return (corners[0] + corners[2]) / 2;
    }

    public void Close()
    {
        if (sealing is not { IsRunning: true }) Leave();
    }

    void Leave()
    {
        // A second call must not unload the bundle again.
        if (objectiveCard == null) return;
        objectiveCard = null;
        sealing = null;
        // Runs OnDisabled, which gives back the darkness that SetCard took.
        Object.SetActive(false);
        // Must pick the same bundle as PictureOf, or the one that was loaded stays.
        string bundle = PlatformManager.IsMobile ? AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES_INGAME : AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES;
        AssetBundleManager.UnloadAssetBundle(bundle, false);
    }

    /// <summary>
    /// A language change missed while disabled does no harm, since SetCard refreshes the texts on
    /// opening.
    /// </summary>
    protected override void OnEnabled() => OptionsManager.OnLanguageChanged += Refresh;

    protected override void OnDisabled()
    {
        OptionsManager.OnLanguageChanged -= Refresh;
        MapDarkness.Instance?.Release(this);
    }
}
