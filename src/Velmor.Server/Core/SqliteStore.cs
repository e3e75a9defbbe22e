using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Velmor.Server;

/// <summary>Documents in one file; what was written survives a power cut. Whoever reads while something is written waits for it.</summary>
public sealed class SqliteStore : IStore
{
    readonly Lock gate = new();
    readonly SqliteConnection connection;
    readonly SqliteCommand read, ids, kinds, write, delete, settle;
    bool isSettled;

    /// <summary>Without a file everything is forgotten at the end.</summary>
    public SqliteStore(string? file = null)
    {
        var address = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = 1 };
        connection = new SqliteConnection(address.ToString());
        connection.Open();
        // One server alone uses a file. A second one would undo what the first holds in memory.
        Command("PRAGMA locking_mode=EXCLUSIVE").ExecuteScalar();
        Command("PRAGMA journal_mode=WAL").ExecuteScalar();
        Command("PRAGMA synchronous=FULL").ExecuteNonQuery();
        Command("CREATE TABLE IF NOT EXISTS documents (kind TEXT NOT NULL, id TEXT NOT NULL, text TEXT NOT NULL, PRIMARY KEY (kind, id))").ExecuteNonQuery();
        read = Command("SELECT text FROM documents WHERE kind = $kind AND id = $id", "$kind", "$id");
        ids = Command(
            "SELECT id FROM documents WHERE kind = $kind AND id >= $start AND id < $start || char(1114111) ORDER BY id LIMIT CAST($most AS INTEGER)",
            "$kind", "$start", "$most");
        kinds = Command("SELECT kind FROM documents WHERE id = $id", "$id");
        write = Command("INSERT INTO documents VALUES ($kind, $id, $text) ON CONFLICT DO UPDATE SET text = $text", "$kind", "$id", "$text");
        delete = Command("DELETE FROM documents WHERE kind = $kind AND id = $id", "$kind", "$id");
        settle = Command("PRAGMA wal_checkpoint(TRUNCATE)");
    }

    /// <summary>The file of a data folder, which only its owner can read.</summary>
    public static SqliteStore In(string folder)
    {
        PrivateFiles.MakeFolder(folder);
        var file = Path.Combine(folder, "velmor.db");
        PrivateFiles.Open(file).Dispose();
        return new SqliteStore(file);
    }

    /// <summary>What is wrong with the data of a folder, in words for whoever runs the server.</summary>
    public static string Explain(SqliteException problem, string folder)
    {
        const int Busy = 5, Locked = 6, Damaged = 11, NoDatabase = 26;
        return problem.SqliteErrorCode switch
        {
            Busy or Locked => $"Another server uses the data in {folder}. Stop it, or choose another folder with --data.",
            Damaged or NoDatabase => $"velmor.db in {folder} is damaged. Put a copy of the whole folder in its place. ({problem.Message})",
            _ => $"The data in {folder} cannot be opened: {problem.Message}",
        };
    }

    public PackedText? Read(string kind, string id)
    {
        lock (gate)
            return PackedText.FromStore(With(read, kind, id).ExecuteScalar());
    }

    public IReadOnlyList<string> Ids(string kind, string start, int most) => Column(ids, kind, start, most.ToString(CultureInfo.InvariantCulture));
    public IReadOnlyList<string> Kinds(string id) => Column(kinds, id);

    List<string> Column(SqliteCommand command, params string[] values)
    {
        lock (gate)
        {
            using var rows = With(command, [.. values]).ExecuteReader();
            var found = new List<string>();
            while (rows.Read())
                found.Add(rows.GetString(0));
            return found;
        }
    }

    public void Write(IReadOnlyCollection<StoredDocument> changes)
    {
        lock (gate)
            WriteAlone(changes);
    }

    /// <summary>
    /// The latest changes stand in a second file, and whoever copies the first one alone would miss them. To be called while nobody
    /// plays.
    /// </summary>
    public void Settle()
    {
        lock (gate)
        {
            if (isSettled)
                return;
            try
            {
                settle.ExecuteNonQuery();
                isSettled = true;
            }
            catch (SqliteException)
            {
                // The disk is full. They are safe where they are.
            }
        }
    }

    void WriteAlone(IReadOnlyCollection<StoredDocument> changes)
    {
        isSettled = false;
        using var transaction = connection.BeginTransaction();
        foreach (var (kind, id, text) in changes)
        {
            var command = text == null ? With(delete, kind, id) : With(write, kind, id, text.Stored);
            command.Transaction = transaction;
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    public void Dispose()
    {
        foreach (var command in (SqliteCommand[])[read, ids, kinds, write, delete, settle])
            command.Dispose();
        connection.Dispose();
    }

    SqliteCommand Command(string sql, params string[] parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var parameter in parameters)
            command.Parameters.Add(parameter, SqliteType.Text);
        return command;
    }

    static SqliteCommand With(SqliteCommand command, params object[] values)
    {
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        return command;
    }
}
