/*
 * Answers no to whoever asks the current host whether a device is allowed: constructing it puts it
 * in the inherited Instance, it serves as its own device connection, and both snap signals do
 * nothing.
 */
using KivoDeviceSDK;
using Programming;

namespace Pivra.Tests.Coding.Facade;

/// <summary>A host that allows no hub at all.</summary>
internal sealed class FirmwareHost : ZIBInterface, IDeviceConnection
{
    public FirmwareHost() => Instance = this;

    public override IDeviceConnection DeviceConnection => this;

    public bool IsDeviceAllowed(DeviceSystemType deviceType, int systemDeviceNumber) => false;

    public override void SignalSnappedToTheRightOfAnInstructionBlock(string leftOperation, string? rightOperation, bool connected, int innerIndex)
    {
    }

    public override void SignalSnappedToAParameter(string parameterOwner, string? reporter, bool connected, int parameterIndex)
    {
    }
}
