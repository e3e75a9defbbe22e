using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The choice among the factory cards. The others see their backs, and then the one that was taken.</summary>
public sealed partial class FactoryCardsPresenter : Component
{
    const float SecondsToLookAtTakenCard = 4;

    /// <summary>A card has been taken at this device.</summary>
    public event Action? OnFactoryCardChoosen;

    readonly Aside aside = new();
    /// <summary>The cards that lie there, in their order.</summary>
    readonly List<SceneObject> factoryCards = [];
    SceneObject row = null!;
    Slip? cardSelectionInfo;
    /// <summary>Online a choice counts once, however often one clicks.</summary>
    bool cardChoosen;
    bool displayedCards;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    /// <summary>The person at this device would go without a card by ending the turn.</summary>
    public bool IsBeingChosen => displayedCards && Match.IsMyTurn();

    /// <summary>Opens the choice for the current player.</summary>
    public void SetCards()
    {
        if (displayedCards) return;
        Open(Match.factoryCards.Count);
        Hub.waitInfoFactory.SetActive(false);
        Hub.Tabs.DisableEndTurnObjectives();
        MusicManager.Instance.PrepareFactoryMusic();
        for (int i = 0; i < Match.factoryCards.Count; i++)
        {
            int index = i;
            factoryCards.Add(FactoryCardView.Make(row, Match.factoryCards[i], cardSize, () => ChooseCard(index)).Object);
        }
        FactoryCardView.Arrange(row, cardSize);
        if (Hub.GameIsLoaded) AskForChoice();
        else Arrive();
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.factory_popup, Contexts.ingame);
    }

    void AskForChoice() => Caption(static () => (Texts.Get("GameScene/ChooseFactoryCard"), Texts.Get("Cards/BecomesFifthSection")));

    /// <summary>Somebody chooses at another device.</summary>
    public void ShowEmptyCards(int amount)
    {
        if (displayedCards) return;
        Open(amount);
        for (int i = 0; i < amount; i++) factoryCards.Add(FactoryCardView.MakeBack(row));
        FactoryCardView.Arrange(row, cardSize);
        Faction choosing = Match.PlayerCurrent!.matFaction.faction;
        Caption(() => (Texts.Get("GameScene/FactoryCard"), string.Format(Texts.Get("GameScene/IsChoosing"), GameController.GetNameAmongFriends(choosing))));
    }

    /// <summary>The card that somebody took at another device turns round.</summary>
    /// <param name="cardIndex">the card's number</param>
    /// <param name="positionIndex">its place in the row</param>
    public void ShowCard(int cardIndex, int positionIndex)
    {
        if (!Object.ActiveInHierarchy || positionIndex < 0 || positionIndex >= factoryCards.Count) return;
        SceneObject face = FactoryCardView.Make(row, new FactoryCard(cardIndex, Match), cardSize, take: null).Object;
        factoryCards[positionIndex].Destroy();
        factoryCards[positionIndex] = face;
        face.Transform.SiblingIndex = positionIndex;
        FactoryCardView.Arrange(row, cardSize);
        face.Transform.LocalScale = new(0, 1, 1);
        face.Transform.TweenScaleX(1, 0.25f);
        Tweens.After(SecondsToLookAtTakenCard, () =>
        {
            if (!Match.IsMyTurn()) Clear();
        }, owner: this);
    }

    /// <summary>None on cards that only lie there.</summary>
    internal Button? ButtonOf(int index) => factoryCards.ElementAtOrDefault(index)?.Get<FactoryCardView>()?.TakeButton;

    /// <summary>Takes the card at this place of the offer.</summary>
    public void ChooseCard(int index)
    {
        if (!displayedCards || cardChoosen || index < 0 || index >= Match.factoryCards.Count) return;
        cardChoosen = true;
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.factory_card_selected;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        WorldSFXManager.PlaySound(SoundEnum.FactoryCardClick, AudioSourceType.Buttons);
        Match.AddFactoryCard(index);
        Hub.AddFactoryCard();
        FlyToMat(factoryCards[index]);
        Clear();
        if (Match.IsMultiplayer) Match.FactoryCardChoose(index);
        OnFactoryCardChoosen?.Invoke();
        // Workers that were driven away may have opened the choice in the midst of a move, which is taken back as a whole.
        if (!Match.actionManager.SectionActionSelected()) Hub.undoController.PushToStack();
    }

    public void Clear()
    {
        if (!displayedCards) return;
        displayedCards = false;
        Object.SetActive(false);
        factoryCards.Clear();
        row.DestroyChildren();
        AssetBundleManager.UnloadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_FACTORY, true);
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        if (!Match.IsMultiplayer || Match.PlayerCurrent == Match.PlayerOwner) MusicManager.Instance.EndFactoryMusic();
        if (Hub.GameIsLoaded) return;
        Hub.UpdateStats(true, true);
        if (Match.IsMyTurn()) Hub.EndTurnButtonEnable();
    }

    /// <summary>The card as the fifth section of the mat.</summary>
    public MatPlayerSectionPresenter? GenerateSectionPresenter(SceneObject? slot, FactoryCard card)
    {
        var section = slot?.GetInChildren<FactoryMatPlayerSectionPresenter>();
        section?.ShowCard(card);
        return section;
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        LieStill();
        cardSelectionInfo?.Hide();
        MapDarkness.Instance?.Release(this);
        aside.GiveBack();
    }
}
