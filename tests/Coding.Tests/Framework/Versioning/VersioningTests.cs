/*
 * Checks how the app's version is read from the platform and how it becomes a build number.
 */
using Modules.Common.Versioning;

namespace Coding.Tests.Framework.Versioning;

public sealed class VersioningTests() : AppTest(Shipped.Load())
{
    [Fact]
    public void The_builds_version_reaches_the_app()
    {
        var version = VersioningUtil.GetApplicationVersion();

        Assert.Equal(version, VersionUtil.Load());
        Assert.Equal(VersionUtil.GetBundleIdentifierCode(version), VersioningUtil.GetBundleIdentifierCode());
        // The fourth part, 45, is dropped from the version.
        World.Platform = World.Platform with { AppVersion = "2.3.1.45" };
        Assert.Equal(new Version(2, 3, 1), VersioningUtil.GetApplicationVersion());
        World.Platform = World.Platform with { IsDebugBuild = true };
        Assert.Equal(0, VersioningUtil.GetBundleIdentifierCode());
    }

    [Fact]
    public void A_store_build_number_has_its_limit()
    {
        // Each part is a decimal place: 2*1000 + 3*100 + 1*10 + 4 = 2314. Parts that are not given
        // count as 0.
        Assert.Equal(2314, VersionUtil.GetBundleIdentifierCode(new Version(2, 3, 1, 4)));
        Assert.Equal(1000, VersionUtil.GetBundleIdentifierCode(new Version(1, 0)));
        // 2,100,001,000 would still fit an int, so it is a limit that refuses it, not an overflow.
        Assert.Throws<ArgumentOutOfRangeException>("identifierCode", () => VersionUtil.GetBundleIdentifierCode(new Version(2_100_001, 0)));
    }
}
