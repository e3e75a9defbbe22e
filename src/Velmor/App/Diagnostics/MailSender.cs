using System.ComponentModel;
using System.Net;
using System.Net.Mail;

/// <summary>Sends mails through one server, one at a time. With SSL the server's certificate must be valid.</summary>
public sealed class MailSender : IDisposable
{
    readonly SmtpClient mSmtpServer;

    public MailSender(string username, string password, string smtpServerAddress, int port, bool enableSSL, bool useDefaultCredentials) =>
        mSmtpServer = new SmtpClient(smtpServerAddress, port)
        {
            EnableSsl = enableSSL,
            UseDefaultCredentials = useDefaultCredentials,
            // Setting them would take the default ones back.
            Credentials = useDefaultCredentials ? CredentialCache.DefaultNetworkCredentials : new NetworkCredential(username, password),
        };

    /// <param name="sendCompleted">told on the main thread when the mail is out, or why it is not</param>
    public void SendMail(string from, string fromName, string to, string subject, string body, SendCompletedEventHandler? sendCompleted = null, string? CCMail = null)
    {
        MailMessage? message = null;
        try
        {
            message = new MailMessage(new MailAddress(from, fromName), new MailAddress(to)) { Subject = subject, Body = body };
            if (!string.IsNullOrEmpty(CCMail)) message.CC.Add(new MailAddress(CCMail));
            mSmtpServer.SendCompleted += Finish;
            mSmtpServer.SendAsync(message, null);
        }
        catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException or SmtpException)
        {
            Finish(this, new AsyncCompletedEventArgs(error, false, null));
        }

        void Finish(object sender, AsyncCompletedEventArgs result)
        {
            mSmtpServer.SendCompleted -= Finish;
            message?.Dispose();
            if (sendCompleted != null) MainThread.Post(() => sendCompleted(this, result));
        }
    }

    public void Dispose() => mSmtpServer.Dispose();
}
