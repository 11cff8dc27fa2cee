using System.Globalization;
using Halix;
using Kivo.Sync;

namespace Pivra.Services.Sync;

public static class SynchronisationUtil
{
    public const string PivraProjectMetaDataFileName = SorelProjectFolder.PivraProjectMetaDataFileName;
    public const string PivraProgressSynchronisationIdentifier = "PivraProgressSynchronisationIdentifier";
    public const string PivraProjectSharingIgnoreListIdentifier = "PivraProjectSharingIgnoreListIdentifier";
    public const string PivraProjectsAppStateIdentifier = "PivraProjectsAppStateIdentifier";

    /// <summary>The author of every project that has been shared.</summary>
    public const string OtherPlenkoUserGenericName = PivraProjectMetaData.OtherUser;

    /// <summary>Each run empties it, so nothing may be left there from one frame to the next.</summary>
    public static string TempProjectsFolderPath => DataPath("Temp/Projects");

    public static string ProjectsAppStatePath => DataPath(PivraProjectsAppStateIdentifier + ".json");

    /// <returns>Less than zero when the local one is the earlier.</returns>
    public static int CompareDate(PivraProjectMetaData localProject, ProjectModel remoteProject) =>
        DateOf(localProject.modificationDate).CompareTo(DateOf(remoteProject.ModificationDate));

    public static bool IsAuthorMeOrFriendWhoShared(PivraProjectMetaData projectMetaData) =>
        projectMetaData.author is null or "" or OtherPlenkoUserGenericName || projectMetaData.author == LatestUser;

    /// <summary>What a friend has sent names no author. It belongs to whoever has taken it, which their mark in it tells.</summary>
    public static bool IsMine(SorelProjectFolder project) =>
        project.PivraProjectMetaData is { } record && IsAuthorMeOrFriendWhoShared(record)
        && (record.author != OtherPlenkoUserGenericName || CloudMark.Of(project) is not null || CloudMark.LatestIn(project, record.id) is null);

    /// <summary>Who is logged in, or was so last: the one to whom progress and lists on this device belong.</summary>
    internal static string LatestUser => Prefs.GetCurrentlyLoggedInAs() is { Length: > 0 } current ? current : Prefs.GetLastLoggedInAs();

    internal static string DataPath(string name) => Path.Combine(App.World.Folders.PersistentData, name);

    /// <summary>What is no date is earlier than all.</summary>
    internal static DateTime DateOf(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date) ? date : DateTime.MinValue;

    internal static string TextOf(DateTime date) => date.ToString("s", CultureInfo.InvariantCulture);

    internal static string TextOf(int id) => id.ToString(CultureInfo.InvariantCulture);
}
