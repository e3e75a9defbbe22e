/*
 * Describes an account with get-only properties, which the private constructor copies from a
 * Builder. Accounts read from a reply and accounts that a caller puts together both pass through
 * that builder, so a detail left unset there is null or -1 here. Equals goes by value, through the
 * nested tuple that Compared makes.
 */
namespace PentrixNet.Network.RestApi;

/// <summary>
/// The text in a reply must match a name exactly: MALE is read, male gives null.
/// </summary>
public enum UserGender { MALE, FEMALE, UNSPECIFIED }
/// <summary>
/// Also matched by exact name, so fr is read and FR gives null; a language that is not listed here
/// is null too.
/// </summary>
public enum UserLanguages { en, fr, de, it, es }

/// <summary>An account at the services. It never changes; <see cref="Builder"/> makes one. What is not known is null, a number -1.</summary>
public sealed partial class User
{
    public sealed record BoardGame(string? code, string? name, DateTime? registeredDate);
    public sealed record OnlineGame(string? game, int nbGames, int karma, float rankScore, int rank, DateTime? lastGame, string? variant);

    /// <summary>
    /// Private, so a User is made through the builder's Make. Nothing is checked or converted here.
    /// A new detail needs its field, setter and getter in the builder, a line here, and a place in
    /// Compared if it is to count for equality.
    /// </summary>
    User(Builder builder)
    {
        Email = builder.GetEmail;
        LoginName = builder.GetLoginName;
        Password = builder.GetPassword;
        Name = builder.GetName;
        Gender = builder.GetGender;
        Birthday = builder.GetBirthday;
        Zipcode = builder.GetZipcode;
        Country = builder.GetCountry;
        Language = builder.GetLanguage;
        TimeZone = builder.GetTimeZone;
        Coppa = builder.GetCoppa;
        Newsletter = builder.GetNewsletter;
        Avatar = builder.GetAvatar;
        SendSignUpEmail = builder.GetSendSignUpEmail;
        Wc = builder.GetWC;
        UserId = builder.GetUserId;
        EmailValid = builder.GetEmailValid;
        PostedMsgCount = builder.GetPostedMsgCount;
        LastPostId = builder.GetLastPostId;
        Validated = builder.GetValidated;
        JoinDate = builder.GetJoinDate;
        LastVisit = builder.GetLastVisit;
        Features = builder.GetFeatures;
        Boardgames = builder.GetBoardGame;
        Onlinegames = builder.GetOnlineGames;
        Partners = builder.GetPartners;
    }

    public string? Email { get; }
    public string? LoginName { get; }
    /// <summary>Only on the way to the services.</summary>
    public string? Password { get; }
    public string? Name { get; }
    public UserGender? Gender { get; }
    public DateTime? Birthday { get; }
    public string? Zipcode { get; }
    public string? Country { get; }
    public UserLanguages? Language { get; }
    public string? TimeZone { get; }
    /// <summary>Whether the rules for children's accounts hold.</summary>
    public bool? Coppa { get; }
    public bool? Newsletter { get; }
    /// <summary>The picture's address.</summary>
    public string? Avatar { get; }
    public bool? SendSignUpEmail { get; }
    /// <summary>The web code.</summary>
    public string? Wc { get; }
    public int UserId { get; }
    /// <summary>False: the services could not reach the user there.</summary>
    public bool? EmailValid { get; }
    public int PostedMsgCount { get; }
    public int LastPostId { get; }
    public bool? Validated { get; }
    public DateTime? JoinDate { get; }
    public DateTime? LastVisit { get; }
    /// <summary>
    /// Null when not known, empty when there are none. Equals tells these two apart, since the
    /// counts are null and 0.
    /// </summary>
    public List<string>? Features { get; }
    public List<BoardGame>? Boardgames { get; }
    public List<OnlineGame>? Onlinegames { get; }
    public List<PartnerAccount>? Partners { get; }

    /// <summary>The picture plays no part, and of lists only their lengths.</summary>
    public override bool Equals(object? other) => other is User user && Compared.Equals(user.Compared);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    /// <summary>
    /// The tuple is boxed, and its Equals goes through the nested groups element by element. Two
    /// users with two features each can be equal even if the features differ, while a difference in
    /// Password or Birthday makes them unequal. A property that is left out here, as Avatar is,
    /// does not count.
    /// </summary>
    object Compared =>
    (
        (UserId, LoginName, Country, EmailValid, Language, TimeZone, PostedMsgCount),
        (LastPostId, Validated, JoinDate, LastVisit, Zipcode, Birthday, Email),
        (Gender, Coppa, Name, Newsletter, Password, Wc, SendSignUpEmail),
        (Features?.Count, Boardgames?.Count, Onlinegames?.Count, Partners?.Count)
    );
}
