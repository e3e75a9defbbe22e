/*
 * Drives the account service, and the game server behind it, through an in-process TestServer,
 * from registering and signing in to deleting an account. Calls to the accounts carry their token
 * in the AuthToken header, while calls to the game carry the same token as a bearer. Links that
 * would be mailed are read from the server's console, so a test has to fetch each one before the
 * next is printed. Time moves by Pass and CatchUp, which is how waits and expiry are tested. The
 * helpers at the end build the requests and check the status, so that the tests speak mostly of
 * accounts and errors.
 */
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Server.Tests.Rooms;

namespace Velmor.Server.Tests.Accounts;

public class AccountTests : IDisposable
{
    const string Password = "bread and salt";
    /// <summary>
    /// xUnit makes a new instance for each test and each InlineData case, so no account or console
    /// line is carried over from one to the next.
    /// </summary>
    readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_new_account_signs_in_to_both_servers_and_comes_back_with_its_ticket_after_a_restart()
    {
        Register("Anna");
        // Case and a trailing blank do not make a new name, and the address is compared without
        // regard to case as well.
        Assert.Equal(Error.RegisterErrorLoginAlreadyInUse, Refused("Account/Register", new RegisterRequest("ANNA ", Password, "other@example.org")));
        Assert.Equal(Error.RegisterErrorEmailAlreadyInUse, Refused("Account/Register", new RegisterRequest("Annika", Password, "anna@Example.org")));
        Assert.Equal(Error.LoginErrorAuthenticationFailed, Refused("Account/Login", WithPassword("Anna", "salt and bread")));
        Assert.Equal(Error.LoginErrorAuthenticationFailed, Refused("Account/Login", WithPassword("Nobody", Password)));

        var first = SignIn(WithPassword("anna", Password));
        Assert.Equal(("Anna", "anna@example.org"), (first.Login, first.Email));
        Assert.Equal(200, OpenGame(first.Token!).Status);
        Assert.Equal(200, Poll(first.Token!).Status);

        server.Restart();
        // The C# literal stands for ErrorStatus\":1, because the JSON sits as quoted text inside
        // another reply. After the restart the token gives 1, as it has no open game; once the
        // ticket has brought a newer sign-in, the same token gives 2.
        Assert.Contains("ErrorStatus\\\":1", Poll(first.Token!).Text);
        var second = SignIn(WithTicket(first.RefreshToken!));
        Assert.Equal(first.Id, second.Id);
        Assert.Contains("ErrorStatus\\\":2", Poll(first.Token!).Text);
        // The reply may have been lost: the old ticket is good for a while.
        SignIn(WithTicket(first.RefreshToken!));
        server.Pass(601);
        // The replaced ticket has just worked once more, but after 601 it is refused. The second
        // one still holds, although the repeated use of the first has issued yet another in
        // between.
        Assert.Equal(Error.LoginErrorAuthenticationFailed, Refused("Account/Login", WithTicket(first.RefreshToken!)));
        SignIn(WithTicket(second.RefreshToken!));
    }

    [Fact]
    public void Whoever_signs_in_again_and_again_on_one_device_stays_signed_in_on_the_other()
    {
        Register("Anna");
        var (desk, phone) = (SignIn(WithPassword("Anna", Password)), SignIn(WithPassword("Anna", Password)));
        // The phone hands in the ticket of its latest reply each time. Twenty renewals must not
        // push out the desk's ticket, which has lain unused since the beginning.
        for (var i = 0; i < 20; i++)
            phone = SignIn(WithTicket(phone.RefreshToken!));
        SignIn(WithTicket(desk.RefreshToken!));
    }

    [Fact]
    public void The_newer_sign_in_wins_and_the_kit_beside_the_game_disturbs_nobody()
    {
        Register("Anna");
        var desk = SignIn(WithPassword("Anna", Password));
        OpenGame(desk.Token!);
        // The flat body without a grant type is the kit's way to sign in. It is a string, so Call
        // sends it as it stands. Its token is valid, yet the desk's game goes on.
        var kit = Read<LoginResponse>(Call("Account/Login", $"{{\"login\":\"Anna\",\"password\":\"{Password}\"}}"));
        Assert.Equal(200, Poll(desk.Token!).Status);
        Assert.Contains("true", server.Send("GET", "/account/api/Account/TokenValidate?token=" + kit.Token).Text);

        var phone = SignIn(WithPassword("Anna", Password));
        // The phone has signed in but not opened the game. That is enough to turn the desk's
        // status to 2, while the phone itself gets 1.
        Assert.Contains("ErrorStatus\\\":2", Poll(desk.Token!).Text);
        Assert.Contains("ErrorStatus\\\":1", Poll(phone.Token!).Text);
        // The last character becomes 1 if it was 0 and otherwise 0, so the token surely differs
        // from the real one, and an unknown token gives 0.
        Assert.Contains("ErrorStatus\\\":0", Poll(phone.Token![..^1] + (phone.Token![^1] == '0' ? '1' : '0')).Text);
    }

    [Fact]
    public void The_account_can_be_looked_after_on_one_device_while_another_plays()
    {
        Register("Anna");
        var desk = SignIn(WithPassword("Anna", Password));
        var phone = SignIn(WithPassword("Anna", Password));
        OpenGame(phone.Token!);
        // Once the phone plays, the desk's token no longer serves for the buddies. It still serves
        // for changing or deleting the account, where the password is asked for again.
        Assert.Equal(401, Call("Buddy/GetBuddies", "{}", desk.Token).Status);
        Assert.Equal(200, Call("Account/ChangeEmail", new ChangeEmailRequest("anna@elsewhere.example", Password), desk.Token).Status);
        Assert.Equal(Error.DeleteAccountErrorInvalidPassword, Refused("Account/DeleteAccount", new DeleteAccountRequest("salt and bread"), desk.Token));
        Assert.Equal(200, Poll(phone.Token!).Status);
    }

    /// <summary>
    /// With true, one more sign-in by password follows after Anna has opened her game. Her token
    /// can then still change the password, but its poll ends in 401 instead of 200.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_stays_signed_in_who_knew_only_the_password_of_before(bool playsInHerPlace)
    {
        Register("Anna");
        var lostPhone = SignIn(WithPassword("Anna", Password));
        var anna = SignIn(WithPassword("Anna", Password));
        OpenGame(anna.Token!);
        if (playsInHerPlace)
            SignIn(WithPassword("Anna", Password));
        var thief = Read<LoginResponse>(Call("Account/Login", $"{{\"login\":\"Anna\",\"password\":\"{Password}\"}}")).Token!;
        // This sign-in goes straight to the core and its result is kept across the change of
        // password. Holder is set before and null afterwards, so a password checked too early is
        // worth nothing later.
        var known = server.Core.Accounts.SignIn.WithPassword("Anna", Password,
            new ServerRequest("POST", "", "", new HeaderDictionary(), [], "10.0.0.1"))!;
        Assert.NotNull(known.Holder);
        Call("Account/ChangeEmail", new ChangeEmailRequest("thief@example.org", Password), thief);
        // Each link is fetched right after its request, since Link returns only the latest. Both
        // must be dead once Anna has changed the password, or the thief could still put his
        // address or password in place.
        var stolen = Link();
        Call("Account/ResetPassword", new ResetPasswordRequest("Anna", "chosen by him"));
        var chosen = Link();
        Assert.Equal(200, Call("Account/ChangePassword", new ChangePasswordRequest(Password, "remembered"), anna.Token).Status);
        Assert.Null(known.Holder);
        Assert.Equal(404, server.Send("GET", stolen).Status);
        Assert.Equal(404, server.Send("GET", chosen).Status);
        Assert.Equal(401, OpenGame(thief).Status);
        // The change ends the ticket of the lost phone but spares the one that belongs to the
        // token it was made with, as the last line shows.
        Refused("Account/Login", WithTicket(lostPhone.RefreshToken!));
        Assert.Equal(playsInHerPlace ? 401 : 200, Poll(anna.Token!).Status);
        SignIn(WithTicket(anna.RefreshToken!));
    }

    /// <summary>
    /// The keys are split at the blanks and must be among those reported; further ones are allowed.
    /// In the second case each value is one character short: Bob has 3 of 4, the password 4 of 5
    /// and the address 5 of 6.
    /// </summary>
    [Theory]
    [InlineData("", "", "", "Login_Required Password_Required Email_Required")]
    [InlineData("Bob", "1234", "a@b.c", "Login_MinLength_4 Password_MinLength_5 Email_MinLength_6")]
    [InlineData("Ann\u0000\u200e", "12345", "ann at home", "Email_EmailAddress")]
    public void Broken_rules_are_named(string login, string password, string email, string keys)
    {
        var refusal = Read<ErrorResponse>(Call("Account/Register", new RegisterRequest(login, password, email)));
        Assert.Equal(Error.ValidationError, refusal.Error);
        Assert.Superset(keys.Split(' ').ToHashSet(), refusal.ValidationErrors!.ToHashSet());
    }

    [Fact]
    public void Starting_the_game_on_another_device_ends_no_match()
    {
        Register("Anna");
        var phone = SignIn(WithPassword("Anna", Password));
        var desk = SignIn(WithPassword("Anna", Password));
        OpenGame(desk.Token!);
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(new LobbyRoom("Table", 2, 30, false, 0, 0, true, false, false, true, true) { RoomId = "match" },
                [new MatchSeat(desk.Id!.Value, "Anna", 0, 7, 7), new MatchSeat(PlayerData.BotId, "Bot 1", 1, 7, 7)]);
            // Alone hands back what its function returns, so a step without a result returns true.
            return true;
        });
        // The ticket itself is still good. It is refused because the desk is in a match, and the
        // desk's next poll shows that the attempt did not disturb it.
        Assert.Equal(Error.LoginErrorAuthenticationFailed, Refused("Account/Login", WithTicket(phone.RefreshToken!)));
        Assert.Equal(200, Poll(desk.Token!).Status);

        desk = SignIn(WithTicket(desk.RefreshToken!));   // the same device begins anew
        OpenGame(desk.Token!);
        server.Pass(11);   // and is switched off
        // The very ticket refused above is accepted after 11 without a call from the desk, so a
        // refusal does not use it up.
        SignIn(WithTicket(phone.RefreshToken!));
    }

    [Fact]
    public void New_passwords_and_addresses_count_after_their_links()
    {
        Register("Anna");
        var ann = SignIn(WithPassword("Anna", Password));
        Call("Account/ResetPassword", new ResetPasswordRequest("Anna", "forgotten"));
        // 25 hours are 90,000 seconds, and by then the link has run out.
        server.CatchUp(25 * 3600);
        Assert.Equal(404, server.Send("GET", Link()).Status);

        Call("Account/ResetPassword", new ResetPasswordRequest("anna@example.org", "forgotten"));
        Assert.Contains("that 127.0.0.1 has chosen", server.Console[^1]);
        // The first link has to be kept before the resend prints a second. Until one is followed
        // the old password holds; following the first then spends both, so each gives 404
        // afterwards.
        var first = Link();
        Call("Account/ResendPasswordResetEmail", new ResendPasswordResetEmailRequest("Anna"));
        SignIn(WithPassword("Anna", Password));
        Assert.Equal(200, server.Send("GET", first).Status);
        Assert.Equal(404, server.Send("GET", first).Status);
        Assert.Equal(404, server.Send("GET", Link()).Status);
        // A reset by link ends the old password and also the tickets issued under it.
        Refused("Account/Login", WithPassword("Anna", Password));
        Refused("Account/Login", WithTicket(ann.RefreshToken!));
        ann = SignIn(WithPassword("Anna", "forgotten"));
        server.Pass(60);

        Assert.Equal(401, Call("Account/ChangeEmail", new ChangeEmailRequest("new@example.org", "forgotten")).Status);
        Assert.Equal(Error.ChangeEmailErrorInvalidPassword, Refused("Account/ChangeEmail", new ChangeEmailRequest("new@example.org", "wrong"), ann.Token));
        // The address differs from the present one only in case, which counts as the same.
        Assert.Equal(Error.ChangeEmailErrorSameEmail, Refused("Account/ChangeEmail", new ChangeEmailRequest("Anna@example.org", "forgotten"), ann.Token));
        Call("Account/ChangeEmail", new ChangeEmailRequest("other@example.org", "forgotten"), ann.Token);
        var other = Link();
        Call("Account/ChangeEmail", new ChangeEmailRequest("new@example.org", "forgotten"), ann.Token);
        // A newer request for an address makes the link of the earlier one void, even though
        // nobody has followed it.
        Assert.Equal(404, server.Send("GET", other).Status);
        Assert.Equal("anna@example.org", SignIn(WithPassword("Anna", "forgotten")).Email);
        // This link is kept because the reset below prints another. Confirming the new address
        // must kill that reset, whose link went to the old one.
        var address = Link();
        Call("Account/ResetPassword", new ResetPasswordRequest("Anna", "mailed to the former address"));
        server.Send("GET", address);
        Assert.Equal(404, server.Send("GET", Link()).Status);
        ann = SignIn(WithPassword("Anna", "forgotten"));
        Assert.Equal("new@example.org", ann.Email);
        // The former address no longer finds the account once the new one is confirmed.
        Assert.Equal(Error.ResetPasswordErrorUserNotFound, Refused("Account/ResetPassword", new ResetPasswordRequest("anna@example.org", "forgotten")));
        server.Pass(60);

        Assert.Equal(Error.ChangePasswordErrorSamePassword, Refused("Account/ChangePassword", new ChangePasswordRequest("forgotten", "forgotten"), ann.Token));
        Assert.Equal(200, Call("Account/ChangePassword", new ChangePasswordRequest("forgotten", "remembered"), ann.Token).Status);
        // The ticket of the device that changed the password goes on working, unlike after a reset
        // by link.
        ann = SignIn(WithTicket(ann.RefreshToken!));
        Assert.Equal(200, Call("Account/DeleteAccount", new DeleteAccountRequest("remembered"), ann.Token).Status);
        Refused("Account/Login", WithTicket(ann.RefreshToken!));
        // Registering again succeeds only if the deletion has set both the name and the address
        // free.
        Register("Anna");
    }

    [Fact]
    public void With_confirmed_accounts_the_first_sign_in_waits_for_the_link()
    {
        // The settings need a server of their own, so the shared one stays idle here. The local
        // SignIn hides the helper of that name because it must return refusals too, where the
        // helper would fail.
        using var strict = new TestServer(new ServerSettings { ConfirmAccounts = true, KitClientId = "game", KitClientSecret = "of the game" });
        strict.Send("POST", "/account/api/Account/Register", AccountJson.Write(new RegisterRequest("Ann1", Password, "anna@example.org")));
        ServerReply SignIn() => strict.Send("POST", "/account/api/Account/Login", AccountJson.Write(WithPassword("Ann1", Password)));
        Assert.Contains("LoginError_ActivationNeeded", SignIn().Text);
        // Nor is the kit a way around it.
        Assert.Equal(400, strict.Send("POST", "/account/api/Account/Login", $"{{\"login\":\"Ann1\",\"password\":\"{Password}\"}}").Status);
        // This is a form body, in which a plus sign stands for a blank. The right client and
        // password still get 403 as long as the account is not confirmed.
        Assert.Equal(403, strict.Send("POST", "/kit/main/v2/oauth/token",
            $"grant_type=password&client_id=game&client_secret=of+the+game&username=Ann1&password={Password}").Status);
        // The link is taken from the very last console line, so the refused attempts above must
        // not have printed anything after it.
        strict.Send("GET", LinkIn(strict.Console[^1]));
        Assert.Equal(200, SignIn().Status);
    }

    /// <summary>
    /// The same wait of 25 hours is used twice. Without confirmation it frees the name for another
    /// address; after the link was followed, the name stays taken.
    /// </summary>
    [Fact]
    public void Whoever_has_mistyped_his_address_can_have_the_name_again_when_the_link_is_over()
    {
        using var strict = new TestServer(new ServerSettings { ConfirmAccounts = true });
        ServerReply Register(string address) =>
            strict.Send("POST", "/account/api/Account/Register", AccountJson.Write(new RegisterRequest("Ann1", Password, address)));
        Register("ana@example.org");
        Assert.Equal(400, Register("anna@example.org").Status);
        strict.CatchUp(25 * 3600);
        Assert.Equal(200, Register("anna@example.org").Status);
        strict.Send("GET", LinkIn(strict.Console[^1]));
        strict.CatchUp(25 * 3600);
        Assert.Equal(400, Register("ana@example.org").Status);
    }

    [Fact]
    public void Whoever_cannot_sign_in_can_ask_for_help_but_not_without_end()
    {
        var call = new SendSupportTicketRequest("anna@example.org", "I cannot sign in.");
        Assert.Equal(200, Call("Account/SendSupportTicket", call).Status);
        Assert.Contains("(anna@example.org) asks for help: I cannot sign in.", server.Console[^1]);
        // Ten more calls follow, and one 429 among them is enough. The exact limit is left open.
        Assert.Contains(429, Enumerable.Range(0, 10).Select(_ => Call("Account/SendSupportTicket", call).Status));
    }

    [Fact]
    public void A_deleted_account_takes_its_letters_and_results_with_it()
    {
        Register("Anna");
        // Two ways tie a letter to the account: its address, here in other case and sent without
        // signing in, and the token of the sender, as with the letter from work below. Both must
        // go, and Berta's must stay.
        Call("Account/SendSupportTicket", new SendSupportTicketRequest("Anna@example.org", "I cannot sign in."));
        Call("Account/SendSupportTicket", new SendSupportTicketRequest("berta@example.org", "Nor can I."));
        var anna = SignIn(WithPassword("Anna", Password));
        var (records, id) = (server.Core.Rooms.Records, anna.Id!.Value);
        server.Core.Alone(() =>
        {
            records.Write(new PlayerStats { Id = id, ELO = 1500 });
            return true;
        });
        Call("Account/SendSupportTicket", new SendSupportTicketRequest("work@example.org", "Now I can."), anna.Token);
        OpenGame(anna.Token!);
        Call("Account/DeleteAccount", new DeleteAccountRequest(Password), anna.Token);
        Assert.Equal(401, Poll(anna.Token!).Status);
        var letters = server.Core.Alone(() => server.Core.Documents.Ids("support").Select(id => server.Core.Documents.Read("support", id)).ToList());
        Assert.StartsWith("berta@example.org", Assert.Single(letters));
        // Reading after the deletion gives 1000 for both values. The 1500 written above would
        // still show here if the record had outlived its account.
        Assert.Equal((1000, 1000), (records.StandingOf(id).Rating, records.Read(id).ELO));
    }

    [Fact]
    public void Nobody_waits_for_days_for_somebody_who_has_deleted_his_account()
    {
        Register("Anna");
        Register("Berta");
        var anna = SignIn(WithPassword("Anna", Password));
        var (id, other) = (anna.Id!.Value, SignIn(WithPassword("Berta", Password)).Id!.Value);
        var settings = new LobbyRoom("Days", 2, 1440, false, 0, 0, true, true, false, true, true) { RoomId = "Days" };
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(settings, [new(id, "Anna", 0, 7, 7), new(other, "Berta", 0, 7, 7)]);
            return true;
        });
        server.Pass(250);   // it begins by itself
        Call("Account/DeleteAccount", new DeleteAccountRequest(Password), anna.Token);
        // The seat is lost at once, without waiting for his time in a match that runs over days.
        Assert.True(server.Core.Matches.Find("Days")!.SeatOf(id)!.IsLost);

        // Its result comes too late for him, too.
        server.Core.Matches.GiveUpAll(other);
        server.Pass(2);
        Assert.Equal((50, 55), (server.Core.Rooms.Records.StandingOf(id).Karma, server.Core.Rooms.Records.StandingOf(other).Karma));
    }

    /// <summary>
    /// When the one who leaves leads the room, a NewAdmin has to appear between the leaving and the
    /// new state of the room. Otherwise the news is the same.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_deletes_his_account_leaves_his_room_on_another_device(bool leads)
    {
        Register("Anna");
        Guest anna = new(server, "Anna"), berta = new(server, "Berta");
        var (host, guest) = leads ? (anna, berta) : (berta, anna);
        guest.Join(host.Create(new("Days", 3, 1440, false, 0, 0, true, true, false, true, true)).RoomId);
        guest.Call("Ready");
        // Reading first empties what has gathered so far, so that News holds only what follows
        // from the deletion.
        berta.Read();
        Call("Account/DeleteAccount", new DeleteAccountRequest(Password), SignIn(WithPassword("Anna", Password)).Token);
        Assert.Equal($"PlayerInRoomLeft{(leads ? " NewAdmin" : "")} NewRoom PlayerInLobbyLeft", berta.News());
    }

    /// <summary>Nobody begins a game with him, and what he has not read there he reads when he is in the lobby again.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_signs_in_on_another_device_leaves_his_room(bool needsNewPassword)
    {
        Register("Anna");
        Guest anna = new(server, "Anna"), berta = new(server, "Berta");
        anna.Join(berta.Create(new("Table", 3, 30, false, 0, 0, true, false, false, true, true)).RoomId);
        // Anna does not read this message before she is put out of the room. It is the one that
        // must turn up among her offers at the end.
        anna.Device.Session.Send(new TimeToReconnectPassedMessage(5, true, GameType.Synchronous));
        berta.Read();
        // The reset reaches the same end by another road: the news for Berta must not differ,
        // whether or not the old password had to be replaced first.
        if (needsNewPassword)
        {
            Call("Account/ResetPassword", new ResetPasswordRequest("Anna", "new " + Password));
            server.Send("GET", Link());
        }
        OpenGame(SignIn(WithPassword("Anna", (needsNewPassword ? "new " : "") + Password)).Token!);
        Assert.Equal("PlayerInRoomLeft NewRoom PlayerInLobbyLeft", berta.News());
        Assert.IsType<TimeToReconnectPassedMessage>(Assert.Single(server.Core.Matches.OffersFor(anna.Id)));
    }

    [Fact]
    public void Friends_are_kept_by_each_for_himself()
    {
        Register("Anna");
        Register("Berta");
        var anna = SignIn(WithPassword("Anna", Password));
        var berta = SignIn(WithPassword("Berta", Password));
        // The name is found without regard to case, and the reply carries the id that the later
        // calls use.
        Assert.Equal(berta.Id, Read<AddBuddyByNameResponse>(Call("Buddy/AddBuddyByName", new AddBuddyByNameRequest("berta"), anna.Token)).BuddyId);
        Assert.Equal(Error.AddBuddyErrorAlreadyOnBuddyList, Refused("Buddy/AddBuddy", new AddBuddyRequest(berta.Id), anna.Token));
        Assert.Equal(Error.AddBuddyErrorCantAddYourself, Refused("Buddy/AddBuddy", new AddBuddyRequest(anna.Id), anna.Token));
        Assert.Equal(Error.AddBuddyByNameErrorBuddyUserNotFound, Refused("Buddy/AddBuddyByName", new AddBuddyByNameRequest("Carla"), anna.Token));
        // Anna's entry does not put her on Berta's list.
        Assert.Empty(Read<GetBuddiesResponse>(Call("Buddy/GetBuddies", "{}", berta.Token)).Buddies!);
        Assert.Equal("Berta", Assert.Single(Read<GetBuddiesResponse>(Call("Buddy/GetBuddies", "{}", anna.Token)).Buddies!).Name);
        Call("Buddy/RemoveBuddy", new RemoveBuddyRequest(berta.Id), anna.Token);
        Assert.Equal(Error.RemoveBuddyErrorNotOnBuddyList, Refused("Buddy/RemoveBuddy", new RemoveBuddyRequest(berta.Id), anna.Token));
        Assert.Equal(401, Call("Buddy/GetBuddies", "{}").Status);
    }

    [Fact]
    public void Guessing_a_password_becomes_slow_and_no_secret_reaches_the_console()
    {
        Register("Anna");
        var ann = SignIn(WithPassword("Anna", Password));
        OpenGame(ann.Token!);
        for (var guess = 0; guess < 9; guess++)
            Call("Account/Login", WithPassword("Anna", "guess" + guess));
        // After nine wrong guesses even the right password gets 429, since the wait comes before
        // the answer. After 6 it is accepted.
        Assert.Equal(429, Call("Account/Login", WithPassword("Anna", Password)).Status);
        // Whoever has a ticket is not held up by somebody else's guesses.
        var again = SignIn(WithTicket(ann.RefreshToken!));
        server.Pass(6);
        SignIn(WithPassword("Anna", Password));
        Call("Account/SendSupportTicket", new SendSupportTicketRequest("anna@example.org", "Help!"), again.Token);
        var console = string.Join('\n', server.Console);
        // The support call is part of this on purpose: it writes to the console and was sent with
        // a token. Nothing that lets anybody sign in may stand in the joined lines.
        Assert.All([Password, ann.Token!, ann.RefreshToken!, again.Token!, again.RefreshToken!], secret => Assert.DoesNotContain(secret, console));
    }

    [Fact]
    public void Guesses_count_for_the_account_whoever_makes_them_and_however_the_name_is_written()
    {
        Register("Anna");
        // Full-width and bold letters stand for the same name as the plain ones. The 29 guesses
        // come from 29 different senders and get 400 each; the thirtieth, from yet another sender
        // and in a new spelling, gets 429. So neither a change of address nor one of spelling
        // starts a new count.
        string[] spellings = ["Anna", "ANNA", "Ａnna", "aｎna", "𝐀nna"];
        for (var guess = 0; guess < 29; guess++)
            Assert.Equal(400, Guess(spellings[guess % spellings.Length], guess).Status);
        Assert.Equal(429, Guess("annａ", 30).Status);
    }

    [Fact]
    public void Neither_impatience_nor_a_stubborn_guesser_keeps_the_owner_out()
    {
        Register("Anna");
        // Guess sends the same wrong password each time. A hundred repeats from one sender, each
        // followed by a step of time, must not hold up the owner.
        for (var guess = 0; guess < 100; guess++)
        {
            Guess("Anna", 1);
            server.Pass(1);
        }
        SignIn(WithPassword("Anna", Password));

        while (Call("Account/Login", WithPassword("Anna", "forgotten")).Status != 429)
            continue;
        // The attempt in the middle is refused after 4 but must not start the wait anew. After 8
        // in all the owner gets in.
        server.Pass(4);
        Assert.Equal(429, Call("Account/Login", WithPassword("Anna", Password)).Status);
        server.Pass(4);
        SignIn(WithPassword("Anna", Password));
    }

    /// <summary>
    /// Goes to the core directly, because the sender's address has to be chosen: sender 1 becomes
    /// 10.0.0.1.
    /// </summary>
    ServerReply Guess(string name, int sender) => server.Core.Handle(new ServerRequest("POST", "/account/api/Account/Login", "",
        new HeaderDictionary(), Encoding.UTF8.GetBytes(AccountJson.Write(WithPassword(name, "guess"))), $"10.0.0.{sender}"));

    [Fact]
    public void During_maintenance_nobody_signs_in_to_the_game_server_but_those_for_whom_a_match_waits()
    {
        Register("Anna");
        var ann = SignIn(WithPassword("Anna", Password));
        Assert.Contains("\"InMaintenance\":false", server.Send("GET", "/functions/api/Maintenance?").Text);
        server.Core.Faults.Maintenance = true;
        Assert.StartsWith("<?", OpenGame(ann.Token!).Text);
        Assert.Contains("\"InMaintenance\":true", server.Send("GET", "/functions/api/Maintenance?").Text);
        server.Core.Faults.PlannedMaintenance = (new DateTime(2026, 1, 9, 20, 5, 0, DateTimeKind.Utc), new DateTime(2026, 1, 9, 22, 0, 0, DateTimeKind.Utc));
        Assert.Contains("\"StartDateTime\":\"2026-01-09T20:05:00", server.Send("GET", "/functions/api/MaintenancePlanned?").Text);

        // The match is started while maintenance is on, and only then is the same token let in.
        // After 400 the match no longer keeps the door open and the answer is 503.
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(new LobbyRoom("Evening", 2, 30, false, 0, 0, true, false, false, true, true) { RoomId = "match" },
                [new(ann.Id!.Value, "Anna", 0, 7, 7), new(PlayerData.BotId, "Bot", 1, 7, 7)]);
            return true;
        });
        Assert.Equal(200, OpenGame(ann.Token!).Status);
        server.Pass(400);
        Assert.Equal(503, OpenGame(ann.Token!).Status);
    }

    void Register(string name) =>
        Assert.Equal(200, Call("Account/Register", new RegisterRequest(name, Password, name.ToLowerInvariant() + "@example.org")).Status);

    /// <summary>
    /// A string is sent unchanged, which allows bodies of another form; anything else is written as
    /// JSON. Without a token no header is sent.
    /// </summary>
    ServerReply Call(string path, object record, string? token = null) =>
        server.Send("POST", "/account/api/" + path, record as string ?? AccountJson.Write(record), token == null ? [] : [("AuthToken", token)]);

    /// <summary>
    /// Accepts only 400 with an error record. A 401 or 429 has to be checked through Call.
    /// </summary>
    Error Refused(string path, object record, string? token = null)
    {
        var reply = Call(path, record, token);
        Assert.Equal(400, reply.Status);
        return Read<ErrorResponse>(reply).Error;
    }

    /// <summary>
    /// On failure the reply's text becomes the message of the test.
    /// </summary>
    LoginResponse SignIn(LoginRequest request)
    {
        var reply = Call("Account/Login", request);
        Assert.True(reply.Status == 200, reply.Text);
        return Read<LoginResponse>(reply);
    }

    ServerReply OpenGame(string token) => server.Send("POST", Routes.GameBase + "Login/SimpleLogin", "{}", ("Authorization", "Bearer " + token));
    ServerReply Poll(string token) => server.Send("GET", Routes.GameBase + "Velmor/Update?lastExecutedMessage=0", "", ("Authorization", "Bearer " + token));

    /// <summary>
    /// Takes the latest line with a link, whoever it was meant for.
    /// </summary>
    string Link() => LinkIn(server.Console.Last(line => line.Contains("/account/confirm")));
    /// <summary>
    /// Cuts the first address out of the line and drops its host, because Send expects path and
    /// query.
    /// </summary>
    static string LinkIn(string line) => new Uri(Regex.Match(line, @"http://\S+").Value).PathAndQuery;
    static T Read<T>(ServerReply reply) where T : class => AccountJson.Read<T>(reply.Text)!;
    static LoginRequest WithPassword(string login, string password) => new(AuthGrantType.Password, new LoginParams(login, password));
    static LoginRequest WithTicket(string ticket) => new(AuthGrantType.RefreshToken, new LoginParams(ticket: ticket));
}
