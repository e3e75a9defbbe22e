/*
 * Makes content in a temporary folder and checks the files that come out: a bundle for its
 * entries, picture size and repeatability, and the builder for which jobs it runs again. xUnit
 * creates a new instance for each test, so each has an empty folder, which Dispose deletes with
 * all that was written.
 */
using System.IO.Compression;
using SkiaSharp;
using Velmor.Content.Packing;
using Velmor.Content.Pictures;

namespace Velmor.Content.Tests.Pictures;

public sealed class PictureTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("velmor-content").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_bundle_holds_its_pictures_at_double_size_and_is_the_same_every_time()
    {
        ContentJob board = PictureSet.Jobs.First(job => job.Name == "board");
        board.Make(new ContentFolder(folder));
        string file = Path.Combine(folder, "AssetBundles", "board");
        byte[] first = File.ReadAllBytes(file);
        // The archive has to be closed before the same file is written again below.
        using (ZipArchive zip = ZipFile.OpenRead(file))
        {
            foreach (string name in new[] { "Move", "Battle", "OwnerRovuzu", "HexBorder", "TerrainForest", "StructureBonus6" })
                Assert.NotNull(zip.GetEntry(name + ".png"));
            using Stream stream = zip.GetEntry("Move.png")!.Open();
            using var copy = new MemoryStream();
            stream.CopyTo(copy);
            using SKBitmap picture = SKBitmap.Decode(copy.ToArray());
            Assert.Equal((348, 400), (picture.Width, picture.Height));
        }
        board.Make(new ContentFolder(folder));
        // A time stamp or a changing order of entries would already make these bytes differ.
        Assert.Equal(first, File.ReadAllBytes(file));
    }

    [Fact]
    public void Only_what_changed_is_made_again_and_what_nobody_makes_any_more_goes()
    {
        string sources = Path.Combine(folder, "sources"), data = Path.Combine(folder, "data");
        Directory.CreateDirectory(Path.Combine(sources, "Packing"));
        File.WriteAllText(Path.Combine(sources, "a.txt"), "1");
        File.WriteAllText(Path.Combine(sources, "b.txt"), "1");
        ContentJob Job(string name) => new("Test", name, [name + ".txt"], target => target.Write($"{name}.out", [1]));
        ContentJob[] both = [Job("a"), Job("b")];
        // Each call takes a new builder, so what it knows about the last build can only come from
        // the disk.
        int Build(ContentJob[] jobs)
        {
            var builder = new ContentBuilder(sources, data);
            int made = builder.Build(jobs, force: false);
            Assert.Empty(builder.Errors);
            builder.Finish(jobs);
            return made;
        }

        Assert.Equal(2, Build(both));
        Assert.Equal(0, Build(both));
        File.WriteAllText(Path.Combine(sources, "a.txt"), "2");
        Assert.Equal(1, Build(both));
        // The sources are unchanged here; the missing result alone makes the job run again.
        File.Delete(Path.Combine(data, "b.out"));
        Assert.Equal(1, Build(both));
        // Nothing is made, as a is up to date, but b.out goes because its job is no longer in the
        // list, even though b.txt still exists.
        Assert.Equal(0, Build([Job("a")]));
        Assert.False(File.Exists(Path.Combine(data, "b.out")));
    }
}
