/*
 * Shows the pages for opening an online game and the waiting room, in their desktop and phone
 * forms, filled with made-up people and bots. SignIn gives the local player a record, SampleRoom
 * builds the room, and OpenGame, OpenGameOnPhone, Room and PhoneRoom create the panels. Entries
 * then move these panels on by the same toggles, choices and buttons that the pages hold.
 * PlayerInfo.me is shared state, so it has to be filled before a panel is opened or initialised.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Velmor;

public static partial class Gallery
{
    static void AddRooms()
    {
        Add("OpenGame1", static canvas => OpenGame(canvas).ChangeGameType(false));
        Add("OpenGame2", static canvas => OpenGame(canvas).MoveToStepTwo());
        Add("OpenGameDays", static canvas =>
        {
            CreateGamePanel panel = OpenGame(canvas);
            panel.Object.Get<Page>()!.Sheet.Find("Kinds/Asynchronous")!.Get<Toggle>()!.IsOn = true;
            panel.Object.Get<Page>()!.Sheet.Find("FirstPart/Ranked")!.Get<Choice>()!.Chosen = 1;
            // The shared detail text decides how far this entry goes: "2" moves on to the second
            // step, anything else stays on the first.
            if (detail == "2") panel.MoveToStepTwo();
        });
        for (int step = 1; step <= 4; step++)
        {
            // Copied for the lambda, which runs later and would otherwise see the loop variable at
            // 5.
            int shown = step;
            Add($"PhoneOpenGame{step}", canvas => OpenGameOnPhone(canvas, shown));
        }
        Add("OpenGameSeated", static canvas =>
        {
            SignIn();
            // The local player is already in a room when the panel opens, which is the case this
            // entry shows.
            PlayerInfo.me.CurrentLobbyRoom = SampleRoom(admin: 0, ranked: false);
            OpenGame(canvas);
        });
        Add("Room", static canvas => Room(canvas, SampleRoom(admin: 0, ranked: true)));
        Add("RoomGuest", static canvas => Room(canvas, SampleRoom(admin: 1, ranked: false)));
        Add("RoomChoice", static canvas =>
        {
            LobbyGame sample = SampleRoom(admin: 1, ranked: false);
            GameRoom room = Room(canvas, sample);
            // Both orders hold six numbers, as many as the unranked sample has seats: four people
            // and two bots. A change to SampleRoom has to be matched here and in the phone entry.
            room.SetSlotsOrder([0, 1, 2, 3, 4, 5], [2, 0, 3, 1, 4, 5], []);
            room.FactionAndMatChoosen((int)Faction.Varuza, (int)PlayerMatType.Industrial, 0);
            room.FactionAndMatChoosen((int)Faction.Dezevez, (int)PlayerMatType.Mechanical, 1);
            // The own seat is recognised by IsMine, and moved on only after the two choices above
            // have been made.
            PlayerSlot own = room.Object.GetAllInChildren<PlayerSlot>().First(static seat => seat.IsMine);
            own.NextFaction();
            own.NextPlayerMat();
        });
        Add("PhoneRoom", static canvas => PhoneRoom(canvas, admin: 0));
        Add("PhoneRoomChoice", static canvas =>
        {
            GameRoomMobile room = PhoneRoom(canvas, admin: 1);
            room.SetSlotsOrder([0, 1, 2, 3, 4, 5], [2, 0, 3, 1, 4, 5], []);
            // On the phone the selection has to be shown and started before choices are reported;
            // the carousel is looked up after that.
            room.ShowSelection();
            room.StartChoosing();
            room.FactionAndMatChoosen((int)Faction.Varuza, (int)PlayerMatType.Industrial, 0);
            room.FactionAndMatChoosen((int)Faction.Dezevez, (int)PlayerMatType.Mechanical, 1);
            var carousel = room.Object.GetInChildren<GameRoomFactionAndMatSelectionCarousel>()!;
            carousel.NextFaction_OnClick();
            carousel.NextMat_OnClick();
        });
        AddInLobby("RoomPeople", static lobby =>
        {
            lobby.JoinRoom("r4");
            // The half second leaves time for the room to open after JoinRoom, since its panels
            // are read only inside the delayed step.
            Tweens.After(0.5f, () =>
            {
                // If the phone panel with its invitations is there it is shown; otherwise the
                // desktop room must exist, and its second tab is chosen.
                if (lobby.gameRoomPanelMobile?.InviteBuddiesPanel is InviteBuddiesPanelMobile invite) invite.Show();
                else lobby.gameRoomPanel!.Object.Get<Page>()!.Sheet.Find("Company/Upper/Tabs")!.Get<Choice>()!.Chosen = 1;
            });
        });
        Add("ForfeitGame", static canvas => new Template<ForfeitGamePanel>(ForfeitGamePanel.Make).Make(canvas).Activate("1", "Game Dunja", true, false, null!));
    }

    /// <summary>
    /// Uses the same name and seat number as the first guest of SampleRoom, so both get the same Id
    /// and the local player counts as that guest.
    /// </summary>
    static void SignIn() => PlayerInfo.me.PlayerStats = Guest("Aleksandra", 1180, 0).PlayerStats;

    static CreateGamePanel OpenGame(SceneObject canvas)
    {
        SignIn();
        var template = new Template<CreateGamePanel>(static parent => CreateGamePanel.Make(parent, null!));
        CreateGamePanel panel = template.Make(PlatformCanvasScaler.FitToPhone(canvas));
        panel.Activate();
        return panel;
    }

    /// <param name="step">the fourth shows the wheels</param>
    static void OpenGameOnPhone(SceneObject canvas, int step)
    {
        SignIn();
        var template = new Template<CreateGamePanelMobile>(static parent => CreateGamePanelMobile.Make(parent, null!));
        CreateGamePanelMobile panel = template.Make(PlatformCanvasScaler.FitToPhone(canvas));
        panel.Activate();
        SceneObject sheet = panel.Object.Get<Page>()!.Sheet;
        // The page is walked through as a user would do it: step 1 stays, step 2 needs one click
        // onwards, steps 3 and 4 need two. Each setting is made while its own page is still ahead
        // of the next click.
        if (step > 1) sheet.Find("Step1/Asynchronous")!.Get<Toggle>()!.IsOn = true;
        if (step > 1) panel.OnNexStepClicked();
        if (step <= 2) return;
        sheet.Find("Step2/Panel/Ranked")!.Get<Choice>()!.Chosen = 0;
        panel.OnNexStepClicked();
        // Step 4 is step 3 with the time button pressed, not a page of its own.
        if (step == 4) sheet.Find("Step3/Panel/Time")!.Get<Button>()!.Press();
    }

    static GameRoom Room(SceneObject canvas, LobbyGame sample)
    {
        GameRoom room = new Template<GameRoom>(static parent => GameRoom.Make(parent, null!)).Make(PlatformCanvasScaler.FitToPhone(canvas));
        // Set before Init, so that whatever the room reads from PlayerInfo.me during its start
        // already belongs to this sample.
        PlayerInfo.me.CurrentLobbyRoom = sample;
        room.Init(sample);
        return room;
    }

    static GameRoomMobile PhoneRoom(SceneObject canvas, int admin)
    {
        LobbyGame sample = SampleRoom(admin, ranked: false);
        GameRoomMobile room = new Template<GameRoomMobile>(static parent => GameRoomMobile.Make(parent, null!)).Make(PlatformCanvasScaler.FitToPhone(canvas));
        PlayerInfo.me.CurrentLobbyRoom = sample;
        room.Init(sample);
        room.Show();
        return room;
    }

    /// <summary>
    /// Builds the room that the entries share. The admin is an index into the four people, so it
    /// must lie between 0 and 3; with 0 the local player is the host, with another number a guest.
    /// </summary>
    static LobbyGame SampleRoom(int admin, bool ranked)
    {
        SignIn();
        List<PlayerInfo> people =
        [
            Guest("Aleksandra", 1180, 0), Guest("Jean-Baptiste Desrosiers", 1214, 1), Guest("Ελένη Παπαδοπούλου", 1163, 2), Guest("Владимир К.", 1248, 4),
        ];
        people[2].IsReady = true;
        // The admin is made ready as well. With admin 1, the people at 1 and 2 are ready and the
        // other two are not.
        people[admin].IsAdmin = people[admin].IsReady = true;
        List<Bot> bots = [new Bot(3, 3) { Name = "Bot3 Hard" }];
        // A ranked room has one bot and so 5 of 7 seats taken; an unranked one has two bots and 6
        // seats taken.
        if (!ranked) bots.Add(new Bot(5, 2) { Name = "Bot5 Medium" });
        // The ranked flag drives several fields together: a ranked room is public, live and fully
        // random with a clock of 45 minutes, an unranked one is private and runs over days with
        // two days in minutes.
        return new LobbyGame
        {
            Name = ranked ? "Sunday league – round 4 of 6" : "Game Dunja",
            MaxPlayers = 7, Players = people.Count + bots.Count, PlayersList = people, BotsList = bots, AdminId = people[admin].PlayerStats.Id,
            PlayerClockTime = ranked ? 45 : 2 * PlayerTime.MinutesPerDay, IsAsynchronous = !ranked, IsPrivate = !ranked,
            IsRanked = ranked, MinELO = 1150, MaxELO = 1250, PromoCardsEnabled = true, Drovenfall = true, AllRandom = ranked,
        };
    }

    /// <summary>
    /// The Id is made from the seat, so it is the same on each run and differs between guests: seat
    /// 4 gives 14 in its first part. PlayerStats is filled without new, so PlayerInfo has to create
    /// it itself.
    /// </summary>
    static PlayerInfo Guest(string name, int rating, int seat) =>
        new() { Slot = seat, PlayerStats = { Id = new Guid(seat + 10, 0, 0, new byte[8]), Name = name, ELO = rating, RankedGames = 12 } };
}
