/*
 * Opens the album by clicks, on a phone or not, and checks its counts, its enlarged cards and the
 * hints of locked cards. Each test makes its own TestApp and passes it to Open, which returns once
 * the count has a text. An empty count means that the cards are still on their way, so the tests
 * wait for it again after changing the tab or reopening the album.
 */
namespace Velmor.Tests.Menu;

public sealed class AlbumTests
{
    static void Open(TestApp app)
    {
        // Stored before the menu loads, or a phone would put the question of consent in front of
        // the entries.
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
        if (PlatformManager.IsMobile)
        {
            app.Click("Entries/Extras");
            app.Run(0.3f);
            app.Click("Extras/Sheet/Album");
        }
        else app.Click("Entries/Album");
        app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
        app.Run(0.3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_deck_shows_its_cards_and_a_click_shows_one_with_its_texts(bool phone)
    {
        using TestApp app = new(phone);
        Open(app);
        foreach ((string tab, string count, string text) in (ReadOnlySpan<(string, string, string)>)
            [("Factory", "12/18", "1"), ("Objectives", "23/27", "Above the Tree Line"), ("Mats", "7/7", "Industrial"), ("Encounters", "28/36", "")])
        {
            app.Click("Album/Sheet/Tabs/" + tab);
            app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
            Assert.Equal(count, app.TextOf("Album/Sheet/Count"));
            app.Click("Grid/Card1");
            app.Run(0.3f);
            Assert.Contains(app.Find("Album/Large").GetAllInChildren<Label>(), label => label.Text == text || text == "" && label.Text.Length > 40);
            if (phone)
            {
                // Going back from the first card leads round to the last, and locked cards are
                // counted too: for "12/18" the part behind the slash is "18", so the index must
                // read "18/18".
                app.Click("Album/Large/Previous");
                string last = count[(count.IndexOf('/') + 1)..];
                Assert.Equal($"{last}/{last}", app.TextOf("Album/Large/Index"));
            }
            app.KeyPress(Key.Escape);   // closes the card, not the album
            Assert.Null(Scenes.FindObject("Large"));
            Assert.NotNull(Scenes.FindObject("Grid"));
        }
    }

    [Fact]
    public void A_locked_card_tells_what_unlocks_it_until_that_is_done()
    {
        using TestApp app = new();
        Open(app);
        app.Click("Album/Sheet/Tabs/Factory");
        app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
        Assert.Equal("Deploy all four mechs.", app.TextOf("Grid/Card17/Hint"));
        // The achievement is written while the album is open; the album is then closed and opened
        // again, so that it reads the stored value anew. One more unlocked card turns 12/18 into
        // 13/18.
        Prefs.SetInt("UnlockedAchievements_MechStar", 1);
        app.KeyPress(Key.Escape);
        app.Click("Entries/Album");
        app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
        Assert.Equal("13/18", app.TextOf("Album/Sheet/Count"));
        Assert.Equal("17", app.TextOf("Grid/Card17/Number/Text"));
    }

    [Fact]
    public void The_tab_chosen_last_wins()
    {
        using TestApp app = new();
        Open(app);
        Toggle Tab(string name) => app.Get<Toggle>("Album/Sheet/Tabs/" + name);
        // Both tabs are chosen without a frame between them, so the cards of the first are still
        // being fetched when the second is chosen.
        Tab("Factory").IsOn = true;
        Tab("Objectives").IsOn = true;
        app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
        // Leaves time for late cards of Factory to do harm: the grid must hold the 27 of
        // Objectives, not 18 and not 45.
        app.Run(0.5f);
        Assert.Equal(27, app.Find("Grid").Transform.ChildCount);
    }
}
