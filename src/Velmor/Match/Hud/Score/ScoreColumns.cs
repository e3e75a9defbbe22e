namespace Velmor.UI;

/// <summary>How wide the columns of a score list are; 0 leaves a column out.</summary>
public sealed record ScoreColumns(float Height, float Gap, float Text, float Logo, float Name, float Tier, float Points, float Coins, float Total, float Rating)
{
    /// <summary>What all rows together may take; 0 when there is no limit.</summary>
    public float Room { get; init; }

    /// <summary>What a row may take; 0 where that follows from the page around the list.</summary>
    public float Width { get; init; }

    public ScoreColumns WithRoomFor(int players) =>
        Room == 0 ? this : this with { Height = Math.Min(Height, Room / players - 2), Text = players > 5 ? 15 : Text };

    /// <summary>The same columns, narrower if they need more than this width.</summary>
    public ScoreColumns FitInto(float width)
    {
        const float Edges = 10;
        int logos = TopMenuScoreLegend.ShowsLaurels ? 2 : 1;   // place and emblem
        ScoreColumn[] shown = [.. ScoreColumn.In(this).Where(column => column.IsNeeded())];
        float gaps = Edges + Gap * (logos + shown.Length) + logos * Logo;
        float needed = Name + shown.Sum(column => column.Width(this));
        float share = Math.Min(1, (width - gaps) / needed);
        return this with
        {
            Name = Name * share,
            Tier = Tier * share,
            Points = Points * share,
            Coins = Coins * share,
            Total = Total * share,
            Rating = Rating * share,
        };
    }

    /// <summary>In the tab panel of the desktop.</summary>
    public static readonly ScoreColumns Narrow = new(Height: 25, Gap: 3, Text: 11, Logo: 18, Name: 46, Tier: 0, Points: 32, Coins: 22, Total: 26, Rating: 0)
    {
        Width = TabPanelWindow.RoomOnPage,
    };
    /// <summary>On phones and at the end of a match.</summary>
    public static readonly ScoreColumns Wide = new(Height: 44, Gap: 6, Text: 17, Logo: 30, Name: 104, Tier: 74, Points: 62, Coins: 38, Total: 48, Rating: 80);
    /// <summary>In the phones' top menu.</summary>
    public static readonly ScoreColumns ForPhones = Wide with { Height = 50, Text = 18, Room = 270 };
}
