using Kivo.Core.Promises;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Programming.Persistence;
using Utilities;

namespace Pivra.Services.Sync;

/// <summary>
/// Keeps a record the same in a file and in the cloud. Records only grow, and merging two loses nothing of either: so it
/// doesn't matter in which order devices pull and push, or how often they fail.
/// </summary>
public abstract class StateSynchroniser<TRecord> : Synchroniser, IUserState
    where TRecord : class, new()
{
    private const int Retries = 3;

    /// <summary>Of the file, beside the record's own members. It never travels.</summary>
    private const string OwnerMember = "User";

    private readonly string filePath;
    private readonly string identifier;
    private readonly FileContent<TRecord> file;

    /// <param name="identifier">The record's name in the cloud.</param>
    protected StateSynchroniser(string filePath, string identifier)
    {
        (this.filePath, this.identifier) = (filePath, identifier);
        file = new(
            read: () => Read<TRecord>(filePath) ?? Written(FirstRecord()),
            add: (news, stored) =>
            {
                Merge(news, into: stored);
                Written(stored);
            },
            warn: error => Logger.Warn($"{filePath} can't be read now: {error.Message}"));
    }

    string? IUserState.Owner => (string?)Read<JObject>(filePath)?[OwnerMember];

    protected TRecord Local => file.Value;

    public override void SaveStateLocally()
    {
        var record = Local;
        if (file.IsRead)
            Written(record);
    }

    public override void Reset()
    {
        file.Replace(new TRecord());
        Write(Local, filePath);
    }

    public void PutAsideFor(string userId)
    {
        var aside = Read<TRecord>(AsidePath(userId)) ?? new TRecord();
        Merge(file.Read(), into: aside);
        Write(aside, AsidePath(userId));
    }

    public virtual void TakeBackFor(string userId)
    {
        if (Read<TRecord>(AsidePath(userId)) is { } aside)
            MergeIntoLocal(aside);
        else if (((IUserState)this).Owner == userId)
            return;

        Write(Local, filePath);
        SafeFile.Delete(AsidePath(userId));
    }

    /// <summary>For a device without the file.</summary>
    protected virtual TRecord FirstRecord() => new();

    protected abstract void Merge(TRecord other, TRecord into);

    protected virtual void MergeIntoLocal(TRecord other)
    {
        Merge(other, into: Local);
        SaveStateLocally();
    }

    /// <summary>Nothing is pushed unless the cloud's record could be read, or there is none yet.</summary>
    /// <param name="failure">The warning for a pull that fails.</param>
    /// <returns>Whether the local record now holds all that the cloud does.</returns>
    protected async Promise<bool> PullMergeAndPush(string failure)
    {
        if (Cloud is not { } cloud)
            return false;

        var reply = await Answer<AppStateDownloadResponse>(answer => cloud.PullAppState(answer, identifier));
        if (!reply.Successful)
        {
            Logger.Warn(failure);
            return false;
        }

        if (jsonParser.DeserializeJson<TRecord>(reply.AppStateJson ?? "") is { } remote)
            MergeIntoLocal(remote);
        Cloud?.PushAppState(jsonParser.SerializeToJson(Local), identifier, Retries);
        return true;
    }

    private string AsidePath(string userId) => SynchronisationUtil.AsidePath(userId, Path.GetFileName(filePath));

    /// <summary>What a full disk refuses stays in memory, for the cloud and for the next save.</summary>
    private TRecord Written(TRecord record)
    {
        try
        {
            Write(record, filePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"{filePath} couldn't be written: {error.Message}");
        }

        return record;
    }

    private void Write(TRecord record, string path)
    {
        var json = jsonParser.DeserializeJson<JObject>(jsonParser.SerializeToJson(record))!;
        json[OwnerMember] = SynchronisationUtil.LatestUser;
        FileUtility.SaveToDisk(jsonParser.SerializeToJson(json), path);
    }

    private T? Read<T>(string path)
        where T : class
    {
        try
        {
            return jsonParser.DeserializeJson<T>(FileUtility.LoadFromDisk(path));
        }
        catch (JsonException error)
        {
            Logger.Warn($"{path} is set aside, and counts as missing: {error.Message}");
            File.Move(path, path + PersistenceUtil.UnreadableFileEnding, overwrite: true);
            return null;
        }
    }
}
