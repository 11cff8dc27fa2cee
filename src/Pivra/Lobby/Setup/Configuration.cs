using Kivo.Logger;

namespace Halix;

/// <summary>
/// The fixed settings of a build. One is held by the <see cref="ConfigurationProvider"/>, to name the store before any
/// content can be read; all else is read from the one in the bundle "configuration".
/// </summary>
public sealed class Configuration : DataAsset
{
    public AndroidAppStore androidAppStore = AndroidAppStore.Development;

    [Serialized] private readonly float[] _activityPassRotations = [];
    [Serialized] private readonly float _dynamicBriefingReappearDelay = 5;
    [Serialized] private bool _enableTutorials = true;
    [Serialized] private readonly float _timeOutConnection = 5;
    [Serialized] private readonly float _buildingInstructionsConnectionsTimeOut = 1;
    [Serialized] private readonly LogLevel _logLevel = LogLevel.WARN;
    [Serialized] private readonly TextResource? buildingInstructionsSettings = null;

    /// <summary>By how many degrees the picture of each activity tile is turned, from the first tile on.</summary>
    public float[] ActivityPassRotations => _activityPassRotations;

    /// <summary>Seconds until a briefing that was hidden shows again.</summary>
    public float DynamicBriefingReappearDelay => _dynamicBriefingReappearDelay;

    /// <summary>Always on in a player: what is stored counts only for a content editor.</summary>
    public bool EnableTutorials
    {
        get => true;
        set => _enableTutorials = value;
    }

    /// <summary>Minutes after which an idle hub is switched off.</summary>
    public float ConnectionTimeOut => _timeOutConnection;

    /// <summary>The same while the building instructions are pulled down.</summary>
    public float BuildingInstructionsConnectionsTimeOut => _buildingInstructionsConnectionsTimeOut;

    public LogLevel SorelLogLevel => _logLevel;

    public TextResource? BuildingInstructionsSettings => buildingInstructionsSettings;
}
