using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;
using Velmor.Multiplayer;
using Velmor.UI;

/// <summary>Mails what players write about the game to those who make it.</summary>
public static class EmailFactory
{
    const int Port = 587;
    const int LongestWait = 20_000;

    /// <summary>Nobody waits for the mail.</summary>
    /// <param name="notSent">called later when it could not be delivered</param>
    public static void SendMail(string feedback, Action notSent)
    {
        if (MailSettings.Read() is not { } settings)
        {
            Log.Info("No mailbox is set up. The feedback was not sent.");
            MainThread.Post(notSent);
            return;
        }
        MimeMessage mail = Write(feedback, settings.Mailbox);
        Task.Run(async () =>
        {
            try
            {
                await Deliver(mail, settings);
                Log.Info("Feedback sent");
            }
            catch (Exception error)   // a mail server can fail in many ways, and none may disturb the game
            {
                // The message could name the mailbox.
                Log.Warning($"The feedback was not sent ({error.GetType().Name})");
                MainThread.Post(notSent);
            }
        });
    }

    static async Task Deliver(MimeMessage mail, MailSettings settings)
    {
        using var client = new SmtpClient { Timeout = LongestWait };
        using var limit = new CancellationTokenSource(LongestWait);
        await client.ConnectAsync(settings.Host, Port, SecureSocketOptions.StartTls, limit.Token);
        await client.AuthenticateAsync(settings.Mailbox, settings.Password, limit.Token);
        await client.SendAsync(mail, limit.Token);
        await client.DisconnectAsync(quit: true, limit.Token);
    }

    internal static MimeMessage Write(string feedback, string mailbox)
    {
        var mail = new MimeMessage { Subject = "Velmor feedback", Body = new TextPart("plain") { Text = feedback + AddPlayerInfo() } };
        mail.From.Add(MailboxAddress.Parse(mailbox));
        mail.To.Add(MailboxAddress.Parse(mailbox));
        return mail;
    }

    static string AddPlayerInfo()
    {
        string info = "Player info:  \n  " + Device.Model;
        if (PentrixLogic.Instance.GetUser() is not { } user) return info;
        if (!string.IsNullOrEmpty(user.LoginName)) info += user.LoginName + "\n";
        if (user.UserId != 0) info += $"{user.UserId}\n";
        return info;
    }
}
