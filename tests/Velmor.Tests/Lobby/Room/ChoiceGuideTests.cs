/*
 * Opens the choice panel in each language that has a folder of texts, shows the factions and mats
 * one after another, and demands that the guide's text fits its viewport without scrolling.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Rooms;

public sealed class ChoiceGuideTests
{
    static IEnumerable<string> PlayerLanguages =>
        Directory.EnumerateDirectories(Path.Combine(Folders.Data, "Texts")).Select(static folder => Path.GetFileName(folder));

    [Theory]
    [InlineData("RoomChoice", false)]
    [InlineData("PhoneRoomChoice", true)]
    public void Whoever_chooses_reads_all_of_it_at_a_glance(string panel, bool phone)
    {
        using var app = new TestApp(phone);
        // Misfits are gathered instead of asserted one by one, so a single run names them
        // together.
        List<string> cut = [];
        foreach (string language in PlayerLanguages)
        {
            Texts.Language = language;
            // The gallery of the previous language has to go first, or the search by type below
            // could find its guide. In the first round there may be none.
            Scenes.FindObject("Gallery")?.Destroy();
            app.Frames(1);
            Gallery.Open(panel);
            app.Frames(3);
            ChoiceGuide guide = Scenes.FindFirst<ChoiceGuide>()!;
            ScrollView page = guide.Object.GetInChildren<ScrollView>()!;
            foreach (Faction faction in Enum.GetValues<Faction>())
            {
                guide.ShowFaction((int)faction, moreThan5Players: true);
                Check($"{faction}");
            }
            foreach (PlayerMatType mat in MatAndFactionSelection.SetAvailablePlayerMats(true).Select(static mat => (PlayerMatType)mat))
            {
                guide.ShowMat((int)mat);
                Check($"{mat}");
            }

            void Check(string shown)
            {
                app.Frames(2);
                // Content of 620 in a viewport of 600 is reported as 20 units too high.
                float missing = page.Content.Rect.Height - page.Viewport.Rect.Height;
                if (missing > 0) cut.Add($"{language} {shown}: {missing:0} units too high");
            }
        }
        Assert.True(cut.Count == 0, string.Join('\n', cut));
    }
}
