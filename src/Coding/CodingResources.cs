using Pivra.Audio;
using Pivra.Connection;
using Pivra.Framework;
using Programming;

namespace Pivra;

/// <summary>What the coding component builds by code. Its pictures and sounds come with its host's files.</summary>
public static class CodingResources
{
    public static Blueprints[] ListBlueprints() =>
    [
        FrameworkBlueprints.List(),
        CodingBlueprints.List(),
        ConnectionBlueprints.List(),
        AudioBlueprints.List(),
    ];
}
