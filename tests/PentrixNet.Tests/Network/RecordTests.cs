/*
 * Checks the value records of the account services without a network. Each test makes its own
 * objects, so none depends on another having run. Two rules matter to callers: validation puts its
 * findings in a list beside the value, and equality leaves out what does not change the meaning.
 */
using PentrixNet.Network.RestApi;

namespace PentrixNet.Tests;

public sealed class RecordTests
{
    [Theory]
    [InlineData("Annette", "Annette B", "")]
    [InlineData(null, null, "")]
    [InlineData("a%b", "Ann", "LoginName LoginName Name")]
    [InlineData("abcde", "12345", "")]
    public void Names_are_checked_before_they_are_sent(string? login, string? name, string badFields)
    {
        Either<User, List<Builder.BuilderErrors>> built = new User.Builder().LoginName(login).Name(name).Build(mustValidate: true);
        // The list has an entry per broken rule, not per field: "a%b" with "Ann" gives LoginName
        // twice and Name once. Null for both names breaks no rule.
        Assert.Equal(badFields, string.Join(' ', (built.Error ?? []).Select(error => error.badField)));
        Assert.Equal(badFields == "", built.Value != null);
        Assert.Equal(17, User.Builder.kLoginNameForbbidenCharacters.Distinct().Count());
    }

    [Fact]
    public void Users_are_compared_without_their_pictures()
    {
        User Make(string avatar, params string[] features) => new User.Builder().UserId(3).Avatar(avatar).Features([.. features]).Build(false).Value!;
        Assert.Equal(Make("a", "x"), Make("b", "y"));
        Assert.NotEqual(Make("a", "x"), Make("a"));
        // Pictures do not count, so the difference lies in the features: an empty list is not the
        // same as none set.
        Assert.NotEqual(Make("a"), new User.Builder().UserId(3).Build(false).Value);
    }

    [Fact]
    public void Awards_and_achievements_are_compared_by_what_they_mean()
    {
        // Two awards without content are not equal to each other.
        Assert.False(new Award().Equals(new Award()));
        Assert.Equal(new Award("Win1", 3), new Award("Win1", 3));
        Achievement Make(string status, params string[] languages) =>
            new(new() { tag = "Win", status = status, texts = [.. languages.Select(language => new JsonAchievement.Text { lang = language })] });
        // Neither the letter case of the status nor the order of the languages counts.
        Assert.Equal(Make("ACTIVE", "en", "de"), Make("active", "de", "en"));
        Assert.Equal([AchievementStatus.Retired, AchievementStatus.Null, AchievementStatus.Null],
            ((string[])["RETIRED", "", "strange"]).Select(status => Make(status).Status));
    }

    [Fact]
    public void A_product_survives_the_cache()
    {
        const string sent = """{"id":5,"name":"Other \"game\"","status":"soon","tile":{"width":2,"height":1,"image_url":"t"}"""
            + ""","images":[{"image_url":"i","thumb_url":"j"}],"awards":[{"name":"Prize","image_url":null}]}""";
        var product = new ShowcaseProduct(ApiShowcaseProduct.FromJson(sent)!);
        var read = new ShowcaseProduct(ApiShowcaseProduct.FromJson(product.ToJson())!);
        Assert.Equal(product.ToJson(), read.ToJson());
        Assert.Equal((5, "Other \"game\"", ProductStatus.soon, 2, "j", "Prize"),
            (read.Id, read.Name, read.Status, read.Tile.Width, read.Images[0].ThumbUrl, read.Awards[0].Name));
        // JSON that is cut off gives null and no exception.
        Assert.Null(ApiShowcaseProduct.FromJson(sent[..40]));
    }
}
