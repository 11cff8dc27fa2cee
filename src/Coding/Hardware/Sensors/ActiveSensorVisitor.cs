/*
 * Gathers, on a walk over a program's blocks, the kinds of device they read, and hands the set to
 * the sensor controller at the end.
 */
using KivoDeviceSDK;
using Programming.Persistence;

namespace Programming;

/// <summary>Collects the kinds of device that the blocks of a program read.</summary>
internal sealed class ActiveSensorVisitor(ISensorController sensorController) : PBlockVisitor
{
    /// <summary>
    /// A set, so a kind that several blocks read counts once. The same object is cleared and
    /// refilled on each walk.
    /// </summary>
    private readonly HashSet<IOType> activeSensors = [];

    public override void OnVisitingBegins() => activeSensors.Clear();

    public override void VisitBlock(PBlock block) =>
        activeSensors.UnionWith(DevicesReadBy(BlockDefinitionManager.Instance.GetBlockDefinition(block.operation)));

    public override void OnVisitingEnded() => sensorController.UpdateActiveSensors(activeSensors);

    /// <summary>
    /// The erroneous case stands first, so such a definition yields nothing even if a later case
    /// fits it too.
    /// </summary>
    private static IReadOnlyList<IOType> DevicesReadBy(IBlockDefinition? definition) => definition switch
    {
        ErroneousCompositeBlockDefinition => [],
        IDataBlockDefinition data => data.HardwareTypeIds,
        IInstructionBlockDefinition { Interpreter: ISensorReader reader } => reader.HardwareTypeIds,
        _ => [],
    };
}
