/*
 * Fills a User.Builder from an ApiUser reply, turning texts into dates, enums and typed entries
 * through ApiText, which gives null for what is empty or unreadable. The Read methods convert one
 * list entry each, and the entry's type picks the overload. Password, newsletter, sign-up mail and
 * web code are not in a reply and keep their null.
 */
namespace PentrixNet.Network.RestApi;

public sealed partial class User
{
    public sealed partial class Builder
    {
        /// <summary>
        /// The three flags are plain bools in ApiUser, so one that the reply lacks ends up false,
        /// not null; a missing number ends up -1.
        /// </summary>
        internal Builder(ApiUser reply)
        {
            (userId, postedMsgCount, lastPostId) = (reply.user_id, reply.posted_msg_count, reply.last_post_id);
            (emailValid, validated, coppa) = (reply.email_valid, reply.validated, reply.coppa);
            (loginName, name, email) = (ApiText.Text(reply.login_name), ApiText.Text(reply.name), ApiText.Text(reply.email));
            (country, zipcode) = (ApiText.Text(reply.country), ApiText.Text(reply.zipcode));
            (timeZone, avatar) = (ApiText.Text(reply.time_zone), ApiText.Text(reply.avatar));
            (language, gender) = (ApiText.Name<UserLanguages>(reply.language), ApiText.Name<UserGender>(reply.gender));
            (joinDate, lastVisit, birthday) = (ApiText.Date(reply.join_date), ApiText.Date(reply.last_visit), ApiText.Date(reply.birthday));
            // Copies the list, so the builder does not share it with the reply.
            features = reply.features?.ToList();
            // ApiText.List would turn a missing list into an empty one; the null test keeps "not
            // known" apart from "none".
            boardGames = reply.boardgames == null ? null : [.. ApiText.List(reply.boardgames, Read)];
            onlineGames = reply.onlinegames == null ? null : [.. ApiText.List(reply.onlinegames, Read)];
            partners = reply.partners == null ? null : [.. ApiText.List(reply.partners, Read)];
        }
    }

    static PartnerAccount Read(ApiPartner partner) => new(partner.partner_id, partner.partner_user_id, ApiText.Date(partner.created_at));

    internal static BoardGame Read(ApiBoardGame game) => new(game.code, game.name, ApiText.Date(game.registered_date));

    internal static OnlineGame Read(ApiOnlineGame game) =>
        new(game.game, game.nbgames, game.karma, game.rankscore, game.rank, ApiText.Date(game.lastgame), game.variant);
}
