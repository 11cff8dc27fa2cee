namespace KivoDeviceSDK;

/// <summary>How deep a comparison of revisions looks.</summary>
public enum KivoRevisionLevel
{
    Major = 0,
    Minor = 1,
    BugFix = 2,
    BuildNumber = 3,
}
