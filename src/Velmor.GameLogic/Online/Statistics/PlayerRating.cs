namespace VelmorWebRole.ServerLogic;

/// <summary>The rating of one player while the result of a ranked game is worked out.</summary>
public class PlayerRating(Guid id)
{
    const int GamesUntilRanked = 5;

    int ratingChanged;

    public PlayerRating(Guid id, int place) : this(id) => Place = place;

    public Guid Id { get; } = id;
    public int Rating { get; private set; }
    /// <summary>The sum of what each opponent alone would make of the rating.</summary>
    public double NewRating { get; private set; }
    public int OldRating { get; private set; }
    /// <summary>Has not played enough ranked games yet, so the rating still moves in long steps.</summary>
    public bool IsProvisional { get; private set; } = true;
    public bool IsRanked => !IsProvisional;
    /// <summary>1 for the winner; players with the same place have drawn.</summary>
    public int Place { get; private set; }
    public int NumberOfGamesPlayed { get; private set; }

    public void SetPlace(int newPlace) => Place = newPlace;

    public void IncreaseRating(int amount) => Rating += amount;

    public void UpdateData(int rating, int numberOfGamesPlayed)
    {
        Rating = OldRating = rating;
        NewRating = 0;
        NumberOfGamesPlayed = numberOfGamesPlayed;
        if (numberOfGamesPlayed > GamesUntilRanked)
            IsProvisional = false;
    }

    public void IncreaseNewRating(double value)
    {
        NewRating += value;
        ratingChanged++;
    }

    public void ApplyChange()
    {
        if (ratingChanged == 0)
            return;
        OldRating = Rating;
        Rating = (int)Math.Round(NewRating / ratingChanged, MidpointRounding.ToEven);
        ratingChanged = 0;
        NewRating = 0;
    }
}
