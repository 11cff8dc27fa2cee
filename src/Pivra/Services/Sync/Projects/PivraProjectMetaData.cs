using System.Globalization;
using System.Text.RegularExpressions;
using Halix;
using Newtonsoft.Json;
using Programming.Persistence;

namespace Pivra.Services.Sync;

/// <summary>What synchronisation and sharing know of a project. It lies in the project's folder and travels with it.</summary>
public sealed partial class PivraProjectMetaData
{
    /// <summary>For <see cref="Update"/>.</summary>
    public const int SameId = -1;

    /// <summary>The <see cref="author"/> of what a friend has sent.</summary>
    public const string OtherUser = "OtherPlenkoUser";

    /// <summary>The name of its folder.</summary>
    public int id;

    /// <summary>In UTC, as "2019-03-05T10:11:12".</summary>
    public string? modificationDate;

    /// <summary>A user's id; empty until it has one.</summary>
    public string? author;

    /// <summary>The name of a <see cref="ModelType"/>.</summary>
    public string? model;

    public string? icon;

    /// <summary>The activity in whose folder it belongs.</summary>
    public int templateActivityId;

    [JsonProperty]
    private readonly string? appVersion;

    /// <summary>See <see cref="ProjectHistory"/>. None until it is first sent to the cloud.</summary>
    public string[]? history;

    /// <summary>What the last name in <see cref="history"/> stands for.</summary>
    public string? work;

    /// <summary>Whether it lies in the user's cloud only for friends to take.</summary>
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool isForFriends;

    public PivraProjectMetaData(int id, string? modificationDate, string? author, ModelType model, string? icon, int templateActivityId)
    {
        (this.id, this.author, this.model, this.icon, this.templateActivityId) = (id, author, model.ToString(), icon, templateActivityId);
        this.modificationDate = modificationDate is null ? null : EnsureCorrectDateTimeFormat(modificationDate);
        appVersion = App.World.Platform.AppVersion;
    }

    [JsonConstructor]
    private PivraProjectMetaData()
    {
    }

    /// <summary>Raised by each update, even by one that changes nothing.</summary>
    public event Action? onMetaDataUpdated;

    /// <summary>Of the app that made it.</summary>
    [JsonIgnore]
    public string? AppVersion => appVersion;

    [GeneratedRegex(@"\A[0-9]{4}-[0-9]{2}-[0-9]{2}T[0-9]{2}:[0-9]{2}:[0-9]{2}\z")]
    private static partial Regex SortableDate { get; }

    /// <summary>What can't be read as a date counts as now.</summary>
    public static string EnsureCorrectDateTimeFormat(string text)
    {
        if (SortableDate.IsMatch(text))
            return text;

        return DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date)
            ? date.ToString("s", CultureInfo.InvariantCulture)
            : PMetaData.Timestamp();
    }

    /// <summary>What is none stays as it is. Under another id it is another project, which has no history yet, and is for friends no more.</summary>
    public void Update(int newId, string? newAuthor, string? newIcon, bool autoUpdateDateTime)
    {
        if (newId != SameId && newId != id)
            (history, work, isForFriends) = (null, null, false);
        (id, author, icon) = (newId == SameId ? id : newId, newAuthor ?? author, newIcon ?? icon);
        if (autoUpdateDateTime)
            modificationDate = PMetaData.Timestamp();
        onMetaDataUpdated?.Invoke();
    }

    /// <param name="newModificationDate">None for the present time.</param>
    public void UpdateModificationDate(string? newModificationDate)
    {
        modificationDate = newModificationDate is null ? PMetaData.Timestamp() : EnsureCorrectDateTimeFormat(newModificationDate);
        onMetaDataUpdated?.Invoke();
    }

    public override bool Equals(object? obj) => obj is PivraProjectMetaData other && other.id == id;

    public override int GetHashCode() => id;
}
