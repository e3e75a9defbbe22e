namespace Velmor.BoardPresenter;

/// <summary>Resources that arrive on the hex and leave it.</summary>
public abstract partial class GameHexPresenter
{
    const float FlightHeight = 2, FlightTime = 0.5f;
    /// <summary>Between one paid resource and the next.</summary>
    const float PaymentInterval = 0.5f;
    const float CombatCardScale = 0.5f;

    /// <summary>Models of the running production and payment that are still under way.</summary>
    public int spawnResourceIndex, payResourceIndex;

    /// <summary>Where a pile rests. It changes when the board is seen from another side.</summary>
    public abstract Vector3 GetResourcePosition(ResourceType type);

    /// <summary>One resource more or less on a pile.</summary>
    public void UpdateTempResource(ResourceType type, bool increase, bool isProduction = false, int amountToProduce = 0)
    {
        ResourcePresenter pile = GetResourcePresenter(type)!;
        int count = pile.temporaryResourceValue + (increase ? 1 : -1);
        pile.UpdateTempResource(count);
        if (!increase) Rise(ResourcePresenter.TakeModel(type), pile.GetDefaultPosition(), () => payResourceIndex--);
        else if (count == 1) pile.DropIn(FlightHeight, FlightTime);
        else if (count > 1) Drop(pile, 0, () => spawnResourceIndex--);
    }

    /// <summary>Drops one model fewer than the amount: the first one lands through <see cref="UpdateTempResource"/>.</summary>
    /// <param name="enemyAction">the replay waits for the last one</param>
    public void ProduceAnimation(int amountToProduce, ResourceType type, bool enemyAction)
    {
        ResourcePresenter pile = GetResourcePresenter(type)!;
        spawnResourceIndex = 0;
        for (int i = 1; i < amountToProduce; i++)
        {
            spawnResourceIndex++;
            Drop(pile, 0.05f + 0.2f * Chance.Value, () => SpawnResourceAnimationEnd(type, amountToProduce, enemyAction));
        }
    }

    static void Drop(ResourcePresenter pile, float delay, Action landed)
    {
        Vector3 place = pile.GetDefaultPosition();
        SceneObject model = ResourcePresenter.TakeModel(pile.resourceType);
        model.Transform.Position = place with { Y = place.Y + FlightHeight };
        model.SetActive(true);
        model.Transform.TweenPositionY(place.Y, FlightTime).Ease(EaseKind.ExpoIn).Delay(delay).Done(() =>
        {
            ResourcePresenter.PlayPutDownSound(pile.resourceType);
            model.SetActive(false);
            landed();
        });
    }

    void SpawnResourceAnimationEnd(ResourceType type, int amountToProduce, bool enemyAction)
    {
        bool isLast = spawnResourceIndex == 1;
        spawnResourceIndex--;
        if (!isLast || !enemyAction) return;
        GetGameHexLogic().skipTopActionPresentationUpdate = false;
        OneResourceUpdate(type, amountToProduce, gainUpdate: true);
        BoardReports.TellStepShown();
    }

    /// <summary>The paid resources leave one after the other; a combat card may stand in for one.</summary>
    public void PayResourcesAnimation(int amountToPay, ResourceType type, bool enemyAction)
    {
        payResourceIndex = 0;
        int shown = type == ResourceType.combatCard ? 1 : GetResourcePresenter(type)!.temporaryResourceValue;
        for (int id = 0; id < amountToPay; id++)
        {
            payResourceIndex++;
            PayResourceAnimation(id, type, enemyAction, shown - id - 1);
        }
    }

    void PayResourceAnimation(int id, ResourceType type, bool enemyAction, int remaining)
    {
        bool isCard = type == ResourceType.combatCard;
        Vector3 place = GetResourcePresenter(isCard ? ResourceType.food : type)!.GetDefaultPosition();
        SceneObject model = ResourcePresenter.TakeModel(type);
        if (isCard) model.Transform.LocalScale = new(CombatCardScale);
        model.Transform.Position = place;
        model.SetActive(true);
        Tweens.After(id * PaymentInterval, () =>
        {
            if (enemyAction) OneResourceUpdate(type, remaining, gainUpdate: false);
            Rise(model, place, () => PayResourceAnimationEnd(type, enemyAction, remaining));
        }, owner: model);
    }

    static void Rise(SceneObject model, Vector3 place, Action gone)
    {
        model.Transform.Position = place;
        model.SetActive(true);
        model.Transform.TweenPositionY(FlightHeight, FlightTime).Ease(EaseKind.ExpoIn).Done(() =>
        {
            model.SetActive(false);
            gone();
        });
    }

    void PayResourceAnimationEnd(ResourceType type, bool enemyAction, int remaining)
    {
        payResourceIndex--;
        if (!enemyAction || payResourceIndex != 0) return;
        GetGameHexLogic().skipDownActionPresentationUpdate = false;
        OneResourceUpdate(type, remaining, gainUpdate: false);
        BoardReports.TellStepShown();
    }

    /// <summary>Sets the count that a pile shows. A card that paid for a resource changes no pile.</summary>
    /// <param name="gainUpdate">shows what lay here right after the gain, even when some of it has been spent since</param>
    public void OneResourceUpdate(ResourceType resourceToUpdate, int amountToProduce, bool gainUpdate)
    {
        if (GetResourcePresenter(resourceToUpdate) is not { } pile) return;
        GameHex hex = GetGameHexLogic();
        int count = gainUpdate ? hex.snapshotResourcesAfterTopAction.GetValueOrDefault(resourceToUpdate)
            : PlatformManager.IsStandalone ? hex.resources.GetValueOrDefault(resourceToUpdate)
            : amountToProduce;
        pile.UpdateTempResource(count);
    }

    /// <summary>A unit that has arrived puts down what it carried.</summary>
    public void ShowResourceAnimAfterMove(ResourceType type, Vector3 unitPosition, int amount) =>
        GetResourcePresenter(type)!.MoveResource(amount, toField: true, unitPosition, lastAnimation: false);

    public void ExchangeShowResourceMove(ResourceType type, Vector3 unitPosition, bool fromUnit, int amount, bool lastAnimation) =>
        GetResourcePresenter(type)!.MoveResource(amount, fromUnit, unitPosition, lastAnimation);

    public void ForceResourceModelToFinishMove()
    {
        foreach (HexResource pile in resources) pile.resourceObject.Get<ResourcePresenter>()!.ForceResourceModelToFinishMove();
    }

    public HexResource GetHexResourceData(ResourceType resource) => resources.First(pile => pile.resourceType == resource);
}
