/*
 * Answers for the publisher through HttpCall.Carrier and signs a user in with PentrixLogic,
 * running the app until the user is there.
 */
using System.Text;
using PentrixNet.Foundation;
using Velmor.Multiplayer;

namespace Velmor.Tests.Menu.Account;

/// <summary>Made-up services of the publisher.</summary>
static class Publisher
{
    /// <summary>To everything but a request for a token.</summary>
    public static string Answer { get; set; } = "";

    /// <summary>
    /// The carrier reads Answer at each call, so a test can change it after signing in.
    /// </summary>
    public static void SignIn(TestApp app, string name, int id)
    {
        // With two dollar signs, doubled braces mark the inserted values, so the closing braces at
        // the end are kept apart by blanks.
        Answer = $$"""{"data":{"user":{"user_id":{{id}},"login_name":"{{name}}","name":"{{name}}","email_valid":true,"partners":[]} } }""";
        HttpCall.Carrier = call => call.Answer(200, Encoding.UTF8.GetBytes(call.Address.EndsWith("/token", StringComparison.Ordinal)
            ? """{"access_token":"a","refresh_token":"r","expires_in":3600,"scope":"public private"}"""
            : Answer));
        CoreApplication.Launch(new KitHost(), new() { RestAPIHostName = "http://publisher" });
        bool isConnected = false;
        PentrixLogic.Instance.Connect(name, "password", () => isConnected = PentrixLogic.Instance.GetUser() != null,
            reason => throw new InvalidOperationException(reason));
        app.RunUntil(() => isConnected);
    }
}
