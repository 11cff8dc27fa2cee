using System.Text.Json;
using Engine.Files;

namespace StandIns.Services.Server;

/// <summary>
/// What the services remember: a JSON file for each class of record, named after it, in a folder that several running
/// apps may use at once. Nothing is kept in memory, so each request sees what any of them did last.
/// </summary>
public sealed class SharedState(string folder)
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    public string Folder { get; } = Directory.CreateDirectory(folder).FullName;

    /// <summary>The record as it is now; a new one while there is none, or none that can be read.</summary>
    public T Read<T>()
        where T : new()
    {
        try
        {
            return File.Exists(PathOf<T>()) ? JsonSerializer.Deserialize<T>(File.ReadAllBytes(PathOf<T>())) ?? new() : new();
        }
        catch (JsonException)
        {
            return new();
        }
    }

    /// <summary>Reads, changes and writes the record while nobody else can. When the change throws, nothing is written.</summary>
    public TResult Change<T, TResult>(Func<T, TResult> change)
        where T : new()
    {
        using var turn = WaitForTurn(PathOf<T>() + ".lock");
        var record = Read<T>();
        var result = change(record);
        SafeFile.Write(PathOf<T>(), file => JsonSerializer.Serialize(file, record, Readable), onlyForUser: true);
        return result;
    }

    public void Change<T>(Action<T> change)
        where T : new() => Change((T record) =>
    {
        change(record);
        return true;
    });

    /// <summary>The system lets go of a file's lock when its process ends, however that happens.</summary>
    private static FileStream WaitForTurn(string lockFile)
    {
        var limit = Environment.TickCount64 + Patience.TotalMilliseconds;
        while (true)
        {
            try
            {
                return new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException error) when (error is not DirectoryNotFoundException && Environment.TickCount64 < limit)
            {
                Thread.Sleep(1);
            }
        }
    }

    private string PathOf<T>() => Path.Combine(Folder, typeof(T).Name + ".json");
}
