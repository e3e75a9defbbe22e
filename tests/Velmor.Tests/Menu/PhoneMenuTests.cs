/*
 * Covers the menu on a phone: the question of consent, the back key, the set-up in two steps, long
 * presses and the arrows of the lesson page. The back key arrives as Escape. Saves, stored
 * progress and consent are read when the menu or a page opens, so tests write them first. OpenMenu
 * stores the consent by default; a test about the questions at the start passes false and has to
 * answer them itself.
 */
using Common.GameSaves;

namespace Velmor.Tests.Menu;

/// <summary>What the menu does otherwise on a phone.</summary>
public sealed class PhoneMenuTests : IDisposable
{
    const string Consent = PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT;
    readonly TestApp app = new(phone: true);

    public void Dispose() => app.Dispose();

    void OpenMenu(bool agreed = true)
    {
        if (agreed) Prefs.SetInt(Consent, 1);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
    }

    [Fact]
    public void The_player_is_asked_for_consent_until_it_is_given_and_can_take_it_back()
    {
        OpenMenu(agreed: false);
        // Button0 declines, but that counts only once the second popup confirms it. Its Button1
        // leads back to the first question with nothing stored, its Button0 stores the refusal.
        app.Click("PopupDescribed/Window/Answers/Button0");
        Assert.False(Prefs.Has(Consent));
        app.Click("Popup/Window/Answers/Button1");   // think again
        app.Click("PopupDescribed/Window/Answers/Button0");
        app.Click("Popup/Window/Answers/Button0");
        // The default of -1 tells a stored 0 from a missing entry.
        Assert.Equal(0, Prefs.GetInt(Consent, -1));

        // A stored refusal is not final: the next time the menu loads, it asks again.
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
        app.Click("PopupDescribed/Window/Answers/Button1");
        Assert.True(PrivacyPolicyMobile.IsPrivacyPolicyAccepted());

        app.Click("Entries/Extras");
        app.Run(0.3f);
        app.Click("Extras/Sheet/Privacy");
        Assert.True(app.Get<Toggle>("Extras/Sheet/Privacy").IsOn);
        // The switch stays on after the click on it and after Button1. A popup is in front even
        // then, and only its Button0 withdraws the consent and turns the switch off.
        app.Click("Popup/Window/Answers/Button1");
        Assert.True(app.Get<Toggle>("Extras/Sheet/Privacy").IsOn);
        app.Click("Popup/Window/Answers/Button0");
        Assert.False(app.Get<Toggle>("Extras/Sheet/Privacy").IsOn);
        Assert.False(PrivacyPolicyMobile.IsPrivacyPolicyAccepted());
    }

    [Fact]
    public void The_back_key_answers_the_question_in_front()
    {
        // Makes it look as if the last match had been cut off: there is an automatic save, its id
        // is the one noted as the offline game, and the game was not closed properly. The menu
        // then wants to offer that match as well as ask for consent.
        BotMatch.SetUp(2, seed: 1);
        GameSavesManager.SaveGame(GameSavesManager.GetAutomaticSaveSlotId(), "", "cut off");
        Prefs.SetInt("GameClosedCorrect", 0);
        Prefs.SetText("OfflineGameId", "cut off");
        OpenMenu(agreed: false);
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("Popup"));   // whoever disagrees is told what that means
        app.KeyPress(Key.Escape);
        Assert.Null(Scenes.FindObject("Popup"));
        app.EscapeCloses("ResumePopup");
        // Each press was used up by the question in front, so none of them got through to the menu
        // and asked about leaving.
        Assert.Null(Scenes.FindObject("ExitGame"));
    }

    [Fact]
    public void The_back_key_leaves_one_page_after_the_other_and_then_asks()
    {
        OpenMenu();
        app.Click("Entries/Extras");
        app.Run(0.3f);
        app.Click("Extras/Sheet/Album");
        app.Run(0.3f);
        app.KeyPress(Key.Escape);
        // The button that opens the album bears the same name and is back on the screen, so
        // finding an object is not enough: it must have no Page. The same goes for Extras below.
        Assert.Null(Scenes.FindObject("Album")?.Get<Page>());
        Assert.NotNull(Scenes.FindObject("Extras"));
        app.KeyPress(Key.Escape);
        Assert.Null(Scenes.FindObject("Extras")?.Get<Page>());
        app.Click("Entries/Play");
        app.Click("PlayLocal/LoadGame");
        app.EscapeCloses("LoadSaveMenu");
        Assert.NotNull(Scenes.FindObject("PlayLocal"));
        app.EscapeCloses("PlayLocal");
        app.Click("Entries/Options");
        app.EscapeCloses("OptionsPanel");
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("ExitGame"));
        app.EscapeCloses("ExitGame");
    }

    [Fact]
    public void Who_wants_to_take_gains_by_hand_does_so_in_the_next_match()
    {
        OpenMenu();
        app.Click("Entries/Options");
        app.Run(0.3f);
        app.Click("Window/Tabs/Game");
        app.Frame();
        app.Click("GameSheet/AcceptGains");
        app.KeyPress(Key.Escape);
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        app.Click("GameOptions/ToPlayers");
        app.Click("PlayersPanel/Main");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        // The choice made in the options has to reach the person's seat in the new match: no kind
        // of gain may be taken automatically.
        Assert.DoesNotContain(true, GameController.GameManager.GetPlayersWithoutAI().First().automaticGain.Values);
    }

    [Fact]
    public void A_match_is_set_up_in_two_steps()
    {
        OpenMenu();
        app.Click("Entries/Play");
        // The second round shows that the set-up begins at step one again, although it was left
        // from step two.
        for (int i = 0; i < 2; i++)
        {
            app.Click("PlayLocal/NewGame");
            app.Run(0.3f);
            Assert.Equal("New game 1/2", app.TextOf("HotseatMenu/Sheet/Title"));
            Assert.Null(Scenes.FindObject("PlayersPanel"));   // and with it the start
            app.Click("GameOptions/ToPlayers");
            Assert.Equal("New game 2/2", app.TextOf("HotseatMenu/Sheet/Title"));
            Assert.Equal("Bot Hard", app.Get<Button>("Seat3/Add/BotHard").Label.Text);
            // Escape on the second step leads only to the first, while Back, clicked on the second
            // step below, leaves the set-up altogether.
            app.EscapeCloses("PlayersPanel");
            app.Click("GameOptions/ToPlayers");
            app.Click("HotseatMenu/Sheet/Back");
            app.Run(0.3f);
        }
    }

    [Fact]
    public void A_tap_takes_the_next_faction_and_a_longer_press_shows_all_of_them()
    {
        OpenMenu();
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        app.Click("GameOptions/ToPlayers");
        app.Click("Seat1/Details/Faction");
        Assert.Equal("Dezevez", app.TextOf("Seat1/Details/Faction/Text"));
        // A long press cannot be done with Click, so the events are fed one by one: the button
        // goes down, stays down for 0.4 seconds and comes up.
        Vector2 cell = TestApp.CentreOf(app.Find("Seat1/Details/Faction"));
        Input.Feed(InputEvent.Move(cell));
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.4f);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.NotNull(Scenes.FindObject("FactionSelection"));
        app.Run(0.3f);
        app.KeyPress(Key.Escape);
        // Letting go must not count as a tap too, or the seat would have moved on to the next
        // faction.
        Assert.Equal("Dezevez", app.TextOf("Seat1/Details/Faction/Text"));

        app.Click("PlayersPanel/ToRules");
        app.Click("GameOptions/Rules/Reset");   // and the seats show it
        Assert.Equal("Random", app.TextOf("Seat1/Details/Faction/Text"));
    }

    [Fact]
    public void Arrows_turn_the_pages_of_the_lessons_round_and_round()
    {
        TutorialMissionSelection.MissionCompleted(0);
        OpenMenu();
        app.Click("Entries/Learn");
        app.Run(0.3f);
        // Starts from lesson 1: back leads round to 11, forward to 1 again and then to 2. Only
        // lesson 1 was completed, so only there the mark is active.
        foreach ((string arrow, string number, bool isDone) in ((string, string, bool)[])
            [("Previous", "Lesson 11/11", false), ("Next", "Lesson 1/11", true), ("Next", "Lesson 2/11", false)])
        {
            app.Click($"Picture/{arrow}");
            Assert.Equal((number, isDone), (app.TextOf("Picture/Number/Text"), app.Find("CampaignMenu/Sheet/Picture").Find("Done")!.ActiveSelf));
        }
        // Line3 is the last of the four challenges. Going on from it leads to the first challenge
        // and not over to the lessons.
        app.Click("Missions/Challenges/Line3");
        app.Click("Picture/Next");
        Assert.Equal("Challenge 1/4", app.TextOf("Picture/Number/Text"));
    }
}
