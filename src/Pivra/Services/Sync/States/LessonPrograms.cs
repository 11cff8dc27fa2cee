using Halix;
using Utilities;

namespace Pivra.Services.Sync;

/// <summary>
/// What a child has made of the lessons' programs. It never leaves the device, and the next child begins each lesson anew: so
/// their folders wait for the owner, each moved in one step. What belongs to the lesson itself stays in its place.
/// </summary>
internal sealed class LessonPrograms : IUserState
{
    string? IUserState.Owner => null;

    private static IEnumerable<ActivityData> Lessons =>
        (DataStorage.ModelList?.Models ?? []).SelectMany(model => model.ThemeList.Themes).SelectMany(theme => theme.ActivityDatas).Where(activity => activity.HasTutorial());

    /// <summary>What waits already outlasts what somebody has begun since without logging in.</summary>
    public void PutAsideFor(string userId)
    {
        foreach (var lesson in Lessons.Where(ChildrensPrograms.IsBegun))
        {
            var (place, aside) = (PlaceOf(lesson), AsidePath(userId, lesson));
            var target = Directory.Exists(aside) ? SorelProjectFolder.NewPathInBin() : aside;
            SafeFile.MoveFolder(place, target);
            Directory.CreateDirectory(place);
            ChildrensPrograms.MoveContent(target, place);
        }
    }

    public void TakeBackFor(string userId)
    {
        foreach (var lesson in Lessons.Where(lesson => Directory.Exists(AsidePath(userId, lesson))))
        {
            var (place, aside) = (PlaceOf(lesson), AsidePath(userId, lesson));
            if (Directory.Exists(place))
            {
                ChildrensPrograms.MoveContent(place, aside);
                SafeFile.MoveFolder(place, SorelProjectFolder.NewPathInBin());
            }

            SafeFile.MoveFolder(aside, place);
        }
    }

    private static string AsidePath(string userId, ActivityData lesson) => Path.Combine(SynchronisationUtil.AsidePath(userId, "Lessons"), SynchronisationUtil.TextOf(lesson.Id));

    private static string PlaceOf(ActivityData lesson)
    {
        var path = PathUtility.DefaultActivityZIBFolderPath(lesson);
        return ZIBHub.Instance?.CurrentProjectPath is { } open && ZIBHub.ComparePaths(open, path) ? throw new IOException($"{path} is open.") : path;
    }
}
