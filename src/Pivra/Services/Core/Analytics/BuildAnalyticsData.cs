using Halix;

namespace Pivra;

/// <summary>One visit to an activity's building instructions. Pages count from 1.</summary>
internal sealed record BuildAnalyticsData(ActivityData Activity, BuildingTimer Timer, bool FirstTimeInActivity, int FirstPage)
{
    public int LastPage { get; set; }

    public bool MatchesData(ActivityData activity) => activity.Id == Activity.Id;

    public override string ToString() =>
        $"First time show - {FirstTimeInActivity}\nFirst page - {FirstPage}\nLast page - {LastPage}\nTime spent - {Timer.GetBuildingTime()}\n";
}
