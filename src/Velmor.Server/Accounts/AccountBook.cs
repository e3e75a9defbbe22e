using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Velmor.Server;

/// <summary>All accounts, found by id, name, mail address or number. Each is read when somebody asks for it first.</summary>
public sealed class AccountBook(Documents documents)
{
    readonly Recent<Guid, Account?> read = new();

    public Account? Find(Guid id)
    {
        if (!read.TryGet(id, out var account) && documents.Read("account", id.ToString()) is { } text)
            read.Set(id, account = JsonSerializer.Deserialize<Account>(text));
        return account;
    }

    /// <summary>Now and then. No call holds an account for so long that it would be read twice.</summary>
    public void Age() => read.Age();

    public Account? ByLogin(string login) => By("login", login);
    public Account? ByEmail(string email) => By("email", email);
    public Account? ByNumber(int number) => By("number", number.ToString(CultureInfo.InvariantCulture));
    public Account? ByLoginOrEmail(string text) => text.Contains('@') ? ByEmail(text) ?? ByLogin(text) : ByLogin(text);

    /// <summary>Accounts whose name begins so, by name.</summary>
    public IEnumerable<Account> Beginning(string start, int most) =>
        documents.IdsBeginning("login", Key(start), most).Select(login => By("login", login)).OfType<Account>();

    public Account Add(string login, string email, string password, bool active, DateTimeOffset now)
    {
        var number = int.Parse(documents.Read("count", "accounts") ?? "0", CultureInfo.InvariantCulture) + 1;
        documents.Write("count", "accounts", number.ToString(CultureInfo.InvariantCulture));
        var account = new Account { Id = Guid.NewGuid(), Number = number, Login = login, Email = email, Password = password, IsActive = active, Created = now };
        Index("login", login, account);
        Index("email", email, account);
        Index("number", number.ToString(CultureInfo.InvariantCulture), account);
        read.Set(account.Id, account);
        Keep(account);
        return account;
    }

    public void Keep(Account account)
    {
        // It may have been deleted while somebody's password was checked.
        if (Find(account.Id) == account)
            documents.Write("account", account.Id.ToString(), JsonSerializer.Serialize(account));
    }

    public void ChangeEmail(Account account, string email)
    {
        documents.Delete("email", Key(account.Email));
        account.Email = email;
        account.Links.Remove(MailKind.Password);   // whoever reads the mails to the former address has it
        Index("email", email, account);
        Keep(account);
    }

    /// <summary>Everything that is filed under the account's id goes with it.</summary>
    public void Delete(Account account)
    {
        read.Set(account.Id, null);
        documents.Delete("login", Key(account.Login));
        documents.Delete("email", Key(account.Email));
        documents.Delete("number", account.Number.ToString(CultureInfo.InvariantCulture));
        documents.DeleteAll(account.Id.ToString());
    }

    Account? By(string kind, string text) => documents.Read(kind, Key(text)) is { } id ? Find(Guid.Parse(id)) : null;
    void Index(string kind, string text, Account account) => documents.Write(kind, Key(text), account.Id.ToString());

    /// <summary>Names that look the same are the same.</summary>
    public static string Key(string text) => text.Normalize(NormalizationForm.FormKC).ToLowerInvariant();
}
