using System.Globalization;
using Halix;
using Kivo.Logger;
using Kivo.Sync;
using Programming.Persistence;

namespace Pivra.Services.Sync;

public static class SynchronisationUtil
{
    public const string PivraProjectMetaDataFileName = SorelProjectFolder.PivraProjectMetaDataFileName;
    public const string PivraProgressSynchronisationIdentifier = "PivraProgressSynchronisationIdentifier";
    public const string PivraProjectSharingIgnoreListIdentifier = "PivraProjectSharingIgnoreListIdentifier";
    public const string PivraProjectsAppStateIdentifier = "PivraProjectsAppStateIdentifier";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(SynchronisationUtil));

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

    public static bool IsMine(SorelProjectFolder project) =>
        project.PivraProjectMetaData is { } record && IsAuthorMeOrFriendWhoShared(record) && (record.author == LatestUser || IsLeftToMe(project));

    /// <summary>Whether the child who is here may see it. While the change to another user can't be written, only what names them is theirs.</summary>
    internal static bool IsVisible(SorelProjectFolder project)
    {
        try
        {
            return SynchronisationController.Instance?.User is { } user && user != LatestUser ? project.PivraProjectMetaData?.author == user : IsMine(project);
        }
        catch (IOException error)
        {
            Logger.Warn($"Nobody knows whose project lies in {project.FolderPath}: {error.Message}");
            return false;
        }
    }

    /// <summary>Who is logged in, or was so last: the one to whom progress and lists on this device belong.</summary>
    internal static string LatestUser => Prefs.GetCurrentlyLoggedInAs() is { Length: > 0 } current ? current : Prefs.GetLastLoggedInAs();

    internal static string DataPath(string name) => Path.Combine(App.World.Folders.PersistentData, name);

    /// <summary>Where something waits for a user while another is here.</summary>
    internal static string AsidePath(string userId, string name) => DataPath("OtherUsers/" + FolderNames.Storable($"{Uri.EscapeDataString(userId)}-{name}"));

    /// <summary>What is no date is earlier than all.</summary>
    internal static DateTime DateOf(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date) ? date : DateTime.MinValue;

    internal static string TextOf(DateTime date) => date.ToString("s", CultureInfo.InvariantCulture);

    internal static string TextOf(int id) => id.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// What a friend has sent names no author. It belongs to whoever has taken it, which their mark in it tells. Of what bears
    /// neither a name nor a mark, the preferences know if it couldn't be read when its owner left.
    /// </summary>
    private static bool IsLeftToMe(SorelProjectFolder project)
    {
        var id = project.GetProjectID();
        return CloudMark.LatestIn(project, id) is null
            ? Prefs.GetProjectLeftBy(id) is var owner && (owner.Length == 0 || owner == LatestUser)
            : CloudMark.Of(project) is not null;
    }
}
