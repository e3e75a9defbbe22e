/*
 * With its own token a device gets an empty message list, with a changed one the status 401.
 */
namespace Velmor.Server.Tests;

public class StreamTests
{
    [Fact]
    public void A_device_polls_with_its_token()
    {
        using var server = new TestServer();
        var ann = server.Player("Ann");
        Assert.Equal("<Messages></Messages>", ann.Get("Velmor/Update?lastExecutedMessage=0").Text);
        Assert.Equal(401, (ann with { Token = "guessed" }).Get("Velmor/Update").Status);
    }
}
