namespace Velmor.UI;

/// <summary>The factory is the goal of the whole board: it is seen first, and then its cards rise from it.</summary>
public sealed partial class FactoryCardsPresenter
{
    const float LookSeconds = 0.9f, NextCard = 0.08f, RiseSeconds = 0.4f, SmallAtFirst = 0.15f;
    const float NearFactory = 0.12f;

    void Arrive()
    {
        Vector2 factory = Hub.GetGameHexPresenter(Match.gameBoard.factory).GetWorldPosition();
        ShowEnemyMoves.Instance.LookAt([factory], NearFactory);
        ShowEnemyMoves.Instance.BaseParticleActivation(VectorUtils.Vector2To3D(factory));
        Sequence rise = Tweens.Sequence(this);
        for (int i = 0; i < factoryCards.Count; i++) rise.Insert(LookSeconds + i * NextCard, RiseFrom(factory, factoryCards[i].Transform));
        rise.Done(AskForChoice);
    }

    /// <summary>Hidden on their way, the cards are in their places when they are seen again.</summary>
    void LieStill()
    {
        foreach (SceneObject card in factoryCards) card.Transform.LocalScale = Vector3.One;
        FactoryCardView.Arrange(row, cardSize);
    }

    Sequence RiseFrom(Vector2 place, Transform card)
    {
        Vector3 end = card.LocalPosition, start = default;
        card.LocalScale = default;
        return Tweens.Sequence(this)
            .Call(() =>
            {
                WorldSFXManager.PlaySound(SoundEnum.CardIn, AudioSourceType.Buttons);
                Vector3 pixel = Camera.Main!.WorldToScreen(VectorUtils.Vector2To3D(place));
                card.Position = new(pixel.X, pixel.Y, card.Position.Z);
                start = card.LocalPosition;
            })
            .Append(Tweens.To(() => 0f, share =>
            {
                card.LocalPosition = Vector3.Lerp(start, end, share);
                card.LocalScale = new(float.Lerp(SmallAtFirst, 1, share));
            }, 1, RiseSeconds, this).Ease(EaseKind.CubicOut));
    }
}
