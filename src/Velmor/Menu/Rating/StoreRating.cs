namespace Velmor.UI;

/// <summary>The window of a store in which games are rated.</summary>
public interface IStoreRating
{
    bool IsRequestAllowed { get; }
    void RequestReview(bool skipConfirmation);
}

/// <summary>The store from which this program came.</summary>
public static class StoreRating
{
    static StoreRating() => App.Resetting += () => Store = null;

    /// <summary>Programs that came from no store have none.</summary>
    public static IStoreRating? Store { get; set; }

    public static void Ask()
    {
        if (Store is { IsRequestAllowed: true } store) store.RequestReview(skipConfirmation: false);
    }
}
