namespace Assets.Scripts.LocalStore;

/// <summary>
/// The stored sign-in belongs to one server: another one knows other accounts, and must not learn what opens this one. While
/// another one is used it waits under a key of its own.
/// </summary>
static class SignInOfServer
{
    const string InUse = PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj, ServerKey = "localLoggedUserServer";

    /// <param name="former">whose it is where nobody has noted that yet</param>
    /// <returns>false when this server was in use already</returns>
    public static bool ChangeTo(string server, string former)
    {
        former = Prefs.GetText(ServerKey, former);
        Prefs.SetText(ServerKey, server);
        if (former == server) return false;
        Move(InUse, PlaceOf(former));
        Move(PlaceOf(server), InUse);
        return true;
    }

    static string PlaceOf(string server) => $"{InUse} {server}";

    static void Move(string from, string to)
    {
        if (!Prefs.Has(from)) return;
        Prefs.SetText(to, Prefs.GetText(from));
        Prefs.Delete(from);
    }
}
