/*
 * Sends plain-text mails over SMTP on background tasks, so the caller never waits for the network.
 * SendMail has Write build the message and check its addresses, then Send connects, signs in where
 * needed, delivers and disconnects again for that one mail. All mails share one client, and the
 * semaphore makes each wait until the one before it has disconnected. A failure in building or
 * sending is caught and handed to the callback as the error of its event arguments.
 */
using System.ComponentModel;
using System.Net;
using System.Net.Mail;
using MailKit.Security;
using MimeKit;
using SmtpClient = MailKit.Net.Smtp.SmtpClient;

/// <summary>Sends mails through one server, one at a time. With SSL the server's certificate must be valid.</summary>
public sealed class MailSender(string username, string password, string smtpServerAddress, int port, bool enableSSL, bool useDefaultCredentials) : IDisposable
{
    /// <summary>
    /// One allowance for a mail's wait in the queue, connection, sign-in and delivery together, so
    /// a mail behind a slow one may run out of time before its turn.
    /// </summary>
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(30);
    /// <summary>
    /// Makes a bare word such as "info" fail in Address, since it has no domain.
    /// </summary>
    static readonly ParserOptions strict = new() { AllowAddressesWithoutDomain = false };

    readonly SmtpClient mSmtpServer = new();
    readonly SemaphoreSlim turn = new(1);

    /// <param name="sendCompleted">told on the main thread when the mail is out, or why it is not</param>
    public void SendMail(string from, string fromName, string to, string subject,
        string body, SendCompletedEventHandler? sendCompleted = null, string? CCMail = null)
    {
        // Write runs inside the task too, so a malformed address reaches the callback as a
        // FormatException and is not thrown at the caller.
        _ = Task.Run(async () =>
        {
            Exception? failure = null;
            try
            {
                await Send(Write(from, fromName, to, subject, body, CCMail));
            }
            catch (Exception error)   // servers and networks fail in many ways, and none may disturb the game
            {
                failure = error;
            }
            // A timeout arrives as an OperationCanceledException in Error, while Cancelled stays
            // false.
            if (sendCompleted != null) MainThread.Post(() => sendCompleted(this, new AsyncCompletedEventArgs(failure, false, null)));
        });
    }

    static MimeMessage Write(string from, string fromName, string to, string subject, string body, string? copy)
    {
        var mail = new MimeMessage { Subject = subject, Body = new TextPart("plain") { Text = body } };
        mail.From.Add(Address(from, fromName));
        mail.To.Add(Address(to));
        if (!string.IsNullOrEmpty(copy)) mail.Cc.Add(Address(copy));
        return mail;
    }

    static MailboxAddress Address(string text, string name = "")
    {
        if (!MailboxAddress.TryParse(strict, text, out MailboxAddress? address)) throw new FormatException("This is no e-mail address");
        if (name != "") address.Name = name;
        return address;
    }

    async Task Send(MimeMessage mail)
    {
        using var limit = new CancellationTokenSource(longestWait);
        // Stands before the try because a wait that times out has not taken the semaphore, and the
        // finally must not release it then.
        await turn.WaitAsync(limit.Token);
        try
        {
            await mSmtpServer.ConnectAsync(smtpServerAddress, port, enableSSL ? SecureSocketOptions.StartTls : SecureSocketOptions.None, limit.Token);
            // Default credentials win over a user name; with neither, the mail is sent without
            // signing in.
            if (useDefaultCredentials) await mSmtpServer.AuthenticateAsync(new SaslMechanismNtlm(CredentialCache.DefaultNetworkCredentials), limit.Token);
            else if (username != "") await mSmtpServer.AuthenticateAsync(username, password, limit.Token);
            await mSmtpServer.SendAsync(mail, limit.Token);
        }
        finally
        {
            // The limit may be used up by now, so the goodbye does not depend on it. The shared
            // client must be disconnected before the next mail can connect.
            if (mSmtpServer.IsConnected) await mSmtpServer.DisconnectAsync(quit: true, CancellationToken.None);
            turn.Release();
        }
    }

    public void Dispose()
    {
        mSmtpServer.Dispose();
        turn.Dispose();
    }
}
