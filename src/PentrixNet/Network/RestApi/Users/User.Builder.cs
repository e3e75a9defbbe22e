/*
 * Gathers the details of an account step by step and makes a User from them. Each setter assigns
 * one field and gives the builder back, so calls can be chained, and the User constructor reads
 * the fields through the getters. Validate looks only at the login name and the name, and reports
 * its findings as a list. Details start as null and the numbers as -1, which both stand for not
 * known.
 */
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

public sealed partial class User
{
    /// <summary>Collects the details of an account.</summary>
    public sealed partial class Builder : Builder<User>
    {
        /// <summary>
        /// Both bounds are allowed: 5 and 50 characters pass, 4 and 51 do not. The messages of
        /// Validate quote these constants, so they follow a change here.
        /// </summary>
        public const int kLoginNameMinimalLength = 5, kLoginNameMaximalLength = 50;
        public const int kNameMinimalLength = 5, kNameMaximalLength = 80;
        /// <summary>
        /// A set of single characters, not a phrase: one of them anywhere in the login name is an
        /// error.
        /// </summary>
        public const string kLoginNameForbbidenCharacters = "\"#$%&*/;<=>?\\^|~§";

        string? email;
        string? loginName;
        string? password;
        string? name;
        UserGender? gender;
        DateTime? birthday;
        string? zipcode;
        string? country;
        UserLanguages? language;
        string? timeZone;
        /// <summary>
        /// Null in a flag means that nothing was said, which differs from false.
        /// </summary>
        bool? coppa;
        bool? newsletter;
        string? avatar;
        bool? sendSignUpEmail;
        string? wc;
        int userId = -1;
        bool? emailValid;
        int postedMsgCount = -1;
        int lastPostId = -1;
        bool? validated;
        DateTime? joinDate;
        DateTime? lastVisit;
        /// <summary>
        /// The lists are held by reference: a setter stores the caller's list and the User gets the
        /// same one, so entries added later show in all three places.
        /// </summary>
        List<string>? features;
        List<BoardGame>? boardGames;
        List<OnlineGame>? onlineGames;
        List<PartnerAccount>? partners;

        public Builder() { }

        /// <summary>
        /// The assignment happens while the argument is evaluated, before With runs, and With
        /// ignores the value. Null clears a detail again, and no setter checks what it is given.
        /// </summary>
        public Builder Email(string? value) => With(email = value);
        public Builder LoginName(string? value) => With(loginName = value);
        public Builder Password(string? value) => With(password = value);
        public Builder Name(string? value) => With(name = value);
        public Builder Gender(UserGender? value) => With(gender = value);
        public Builder Birthday(DateTime? value) => With(birthday = value);
        public Builder Zipcode(string? value) => With(zipcode = value);
        public Builder Country(string? value) => With(country = value);
        public Builder Language(UserLanguages? value) => With(language = value);
        public Builder TimeZone(string? value) => With(timeZone = value);
        public Builder Coppa(bool? value) => With(coppa = value);
        public Builder Newsletter(bool? value) => With(newsletter = value);
        public Builder Avatar(string? value) => With(avatar = value);
        public Builder SendSignUpEmail(bool? value) => With(sendSignUpEmail = value);
        public Builder WC(string? value) => With(wc = value);
        public Builder UserId(int value) => With(userId = value);
        public Builder EmailValid(bool? value) => With(emailValid = value);
        public Builder PostMsgCount(int value) => With(postedMsgCount = value);
        public Builder LastPostId(int value) => With(lastPostId = value);
        public Builder Validated(bool? value) => With(validated = value);
        public Builder JoinDate(DateTime? value) => With(joinDate = value);
        public Builder LastVisit(DateTime? value) => With(lastVisit = value);
        public Builder Features(List<string>? value) => With(features = value);
        public Builder BoardGames(List<BoardGame>? value) => With(boardGames = value);
        public Builder OnlineGames(List<OnlineGame>? value) => With(onlineGames = value);
        public Builder Partners(List<PartnerAccount>? value) => With(partners = value);

        /// <summary>
        /// The getters return what is stored at this moment, without checks or defaults.
        /// </summary>
        public string? GetEmail => email;
        public string? GetLoginName => loginName;
        public string? GetPassword => password;
        public string? GetName => name;
        public UserGender? GetGender => gender;
        public DateTime? GetBirthday => birthday;
        public string? GetZipcode => zipcode;
        public string? GetCountry => country;
        public UserLanguages? GetLanguage => language;
        public string? GetTimeZone => timeZone;
        public bool? GetCoppa => coppa;
        public bool? GetNewsletter => newsletter;
        public string? GetAvatar => avatar;
        public bool? GetSendSignUpEmail => sendSignUpEmail;
        public string? GetWC => wc;
        public int GetUserId => userId;
        public bool? GetEmailValid => emailValid;
        public int GetPostedMsgCount => postedMsgCount;
        public int GetLastPostId => lastPostId;
        public bool? GetValidated => validated;
        public DateTime? GetJoinDate => joinDate;
        public DateTime? GetLastVisit => lastVisit;
        public List<string>? GetFeatures => features;
        public List<BoardGame>? GetBoardGame => boardGames;
        public List<OnlineGame>? GetOnlineGames => onlineGames;
        public List<PartnerAccount>? GetPartners => partners;

        /// <summary>Lets a setter give the builder back after its assignment.</summary>
        Builder With(object? _) => this;

        /// <summary>
        /// Checks nothing itself; finding problems is the work of Validate.
        /// </summary>
        protected override User Make() => new(this);

        /// <summary>
        /// Collects the problems instead of stopping at the first, and returns null, not an empty
        /// list, when there is none. The login a|b gives two errors, one for its 3 characters and
        /// one for the |. Utils is spelled out because Builder alone means the nested class here.
        /// </summary>
        public override List<Utils.Builder.BuilderErrors>? Validate()
        {
            var errors = new List<Utils.Builder.BuilderErrors>();
            // A login that was not set has a null length, which matches neither bound, so it
            // passes; an empty one has length 0 and fails.
            if (loginName?.Length is < kLoginNameMinimalLength or > kLoginNameMaximalLength)
                errors.Add(new("LoginName",
                    $"User LoginName length must be not be less than {kLoginNameMinimalLength} characters and more than {kLoginNameMaximalLength} characters"));
            // IndexOfAny gives -1 when nothing is found, and the whole expression is null for a
            // login that was not set; neither counts as >= 0.
            if (loginName?.AsSpan().IndexOfAny(kLoginNameForbbidenCharacters) >= 0)
                errors.Add(new("LoginName", $"User LoginName cannot contain any character in the following set : '{kLoginNameForbbidenCharacters}'"));
            // Works as for the login name, null included, but with 80 as the upper bound; no
            // characters are forbidden here.
            if (name?.Length is < kNameMinimalLength or > kNameMaximalLength)
                errors.Add(new("Name",
                    $"User Name length must be not be less than {kNameMinimalLength} characters and more than {kNameMaximalLength} characters"));
            return errors.Count > 0 ? errors : null;
        }
    }
}
