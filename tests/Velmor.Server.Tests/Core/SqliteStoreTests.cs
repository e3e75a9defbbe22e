/*
 * Checks SqliteStore against a real database file instead of the one in memory. xUnit creates the
 * class anew for each test, so each has its own folder, which Dispose deletes. Opening a second
 * store on the same file, or on a copy, plays the part of a restart.
 */
using Microsoft.Data.Sqlite;

namespace Velmor.Server.Tests.Core;

public sealed class SqliteStoreTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmor-store");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void Long_texts_come_back_after_a_restart_also_those_that_an_earlier_version_stored_plain()
    {
        // Long enough to be worth packing, with letters of several bytes and a surrogate pair that
        // must survive it.
        var board = string.Concat(Enumerable.Range(0, 5000).Select(number => $"<Hex X=\"{number}\" Name=\"Żółw 🐢\" />"));
        using (var store = SqliteStore.In(folder.FullName))
            store.Write([new StoredDocument("board", "packed", PackedText.Of(board)), new StoredDocument("board", "short", PackedText.Of("<Hex />"))]);
        // The row goes in past the store, as plain text. Without pooling the connection really
        // closes, so the file is free for the next store.
        using (var file = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "velmor.db")};Pooling=False"))
        {
            file.Open();
            using var insert = file.CreateCommand();
            insert.CommandText = "INSERT INTO documents VALUES ('board', 'plain', $text)";
            insert.Parameters.AddWithValue("$text", board);
            insert.ExecuteNonQuery();
        }

        using var later = SqliteStore.In(folder.FullName);

        Assert.Equal(board, later.Read("board", "packed")?.ToString());
        Assert.Equal("<Hex />", later.Read("board", "short")?.ToString());
        Assert.Equal(board, later.Read("board", "plain")?.ToString());
    }

    [Fact]
    public void A_copy_of_the_file_alone_is_whole_when_the_running_server_has_nothing_to_do()
    {
        using var store = SqliteStore.In(folder.FullName);
        store.Write([new StoredDocument("account", "1", PackedText.Of("Anna"))]);
        // Settling brings the changes into the main file. Only that file is copied below, while
        // the store is still open, so anything left in a file beside it would be missing.
        store.Settle();
        store.Write([new StoredDocument("account", "2", PackedText.Of("Benno"))]);
        store.Settle();

        const string file = "velmor.db";
        var copy = folder.CreateSubdirectory("copy").FullName;
        File.Copy(Path.Combine(folder.FullName, file), Path.Combine(copy, file));

        using var restored = SqliteStore.In(copy);
        Assert.Equal(["1", "2"], restored.Ids("account", "", 9));
    }
}
