using Velmor.Multiplayer;
using Velmor.UI;

/// <summary>Mails what players write about the game to those who make it.</summary>
public static class EmailFactory
{
    const int Port = 587;
    const string Subject = "Velmor feedback";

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
        string mailbox = settings.Mailbox;
        var sender = new MailSender(mailbox, settings.Password, settings.Host, Port, enableSSL: true, useDefaultCredentials: false);
        sender.SendMail(mailbox, "", mailbox, Subject, feedback + AddPlayerInfo(), (_, result) =>
        {
            sender.Dispose();
            // Its message could name the mailbox.
            Log.Info(result.Error == null ? "Feedback sent" : $"The feedback was not sent ({result.Error.GetType().Name})");
            if (result.Error != null) notSent();
        });
    }

    internal static string AddPlayerInfo()
    {
        string info = "Player info:  \n  " + Device.Model;
        if (PentrixLogic.Instance.GetUser() is not { } user) return info;
        if (!string.IsNullOrEmpty(user.LoginName)) info += user.LoginName + "\n";
        return user.UserId == 0 ? info : info + $"{user.UserId}\n";
    }
}
