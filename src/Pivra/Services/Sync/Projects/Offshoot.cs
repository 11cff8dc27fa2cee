using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Halix;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>
/// Work that can't keep its project's id goes on as another of the user's projects. The new id is made of the old one and of
/// where the work took its own way. So whichever devices come upon the same work, they make one project of it.
/// </summary>
internal static class Offshoot
{
    /// <param name="successor">What takes the old id. None when the project was deleted.</param>
    public static int IdOf(ProjectState work, ProjectState? successor = null) =>
        IdOf(work.Record.id, successor is null ? "" : work.History.Except(successor.History).FirstOrDefault(work.State));

    /// <summary>Moved and not copied: trouble on the way must not leave one more copy after each run.</summary>
    /// <param name="activityFolder">Where it belongs.</param>
    /// <returns>None when the device has that work there already.</returns>
    /// <inheritdoc cref="IdOf(ProjectState, ProjectState?)"/>
    public static SorelProjectFolder? Move(ProjectState work, string activityFolder, ProjectState? successor = null)
    {
        var id = IdOf(work, successor);
        for (; ProjectState.At(Path.Combine(activityFolder, TextOf(id))) is { } other; id = IdOf(id, work.State))
        {
            if (other.Knows(work))
                return null;
        }

        var moved = FreePlayUtility.MoveTo(Path.Combine(activityFolder, TextOf(id)), work.Folder);
        var used = FreePlayUtility.GetUserProjectsByModel(FreePlayUtility.GetModelTypeFromProjectFolder(moved))
            .Where(other => other.GetProjectID() != id).Select(other => other.MetaData?.name).Append(successor?.Folder.MetaData?.name).OfType<string>().ToList();
        if (moved.MetaData?.name is { } name && used.Contains(name))
            moved.SetName(ProjectNameUtility.FindUniqueName(name, used));

        // A number behind its name is no work: another device may have given it another.
        var record = moved.PivraProjectMetaData!;
        (record.history, record.work) = (work.History, new ProjectState(moved.FolderPath).Work);
        record.Update(PivraProjectMetaData.SameId, LatestUser, newIcon: null, autoUpdateDateTime: false);
        return moved;
    }

    /// <summary>Never less than zero, and so never <see cref="PivraProjectMetaData.SameId"/>.</summary>
    private static int IdOf(int id, string branch) =>
        BinaryPrimitives.ReadInt32BigEndian(SHA256.HashData(Encoding.UTF8.GetBytes(TextOf(id) + '\0' + branch))) & int.MaxValue;
}
