/*
 * Gathers the modes of an attached IO device in an inner builder and then creates its service.
 * SetCoarseModeInfo has to come before the first SetModeInfo, which takes the size of its array
 * from there. Build hands the builder itself to the service's constructor; the internal members
 * give the rest of the assembly the device, the connect info and the finished mode information.
 */
using static KivoDeviceSDK.IOType;

namespace KivoDeviceSDK;

public partial class KivoService
{
    /// <summary>Collects what the hub tells of an attached IO device and makes the service that fits it.</summary>
    public sealed class Builder(KivoDevice kivoDevice, KivoConnectInfo connectInfo)
    {
        private readonly KivoAttachedIOModeInformation.Builder modeInformationBuilder = new();

        internal KivoDevice KivoDevice => kivoDevice;

        internal KivoConnectInfo ConnectInfo => connectInfo;

        public void SetCoarseModeInfo(int modeCount, int[] inputModes, int[] outputModes)
        {
            modeInformationBuilder.ModeCount = modeCount;
            modeInformationBuilder.InputModes = inputModes;
            modeInformationBuilder.OutputModes = outputModes;
        }

        public void SetAllowedModeCombinations(int[][] combinations, uint[] combinationMasks)
        {
            modeInformationBuilder.AllowedModeCombinations = combinations;
            modeInformationBuilder.AllowedModeCombinationMasks = combinationMasks;
        }

        /// <summary>Needs the number of modes first: see <see cref="SetCoarseModeInfo"/>.</summary>
        public void SetModeInfo(int modeNr, KivoModeInformation modeInfo)
        {
            // The array is made at the first call and keeps its length, even if the mode count is
            // set anew later. The mode number must lie from 0 to the count less one, or the next
            // line throws; a mode that is never told of stays null.
            modeInformationBuilder.AttachedIOModeInformation ??= new KivoModeInformation[modeInformationBuilder.ModeCount];
            modeInformationBuilder.AttachedIOModeInformation[modeNr] = modeInfo;
        }

        public KivoService Build()
        {
            var service = DoBuild();
            // Sets the reported type beside the class that was made for it, so that the log shows
            // how the two went together.
            Logger.Debug($"Did create service: {connectInfo.Type}    service: {service.GetType().Name}");
            return service;
        }

        internal KivoAttachedIOModeInformation BuildModeInformation() => modeInformationBuilder.Build();

        private KivoService DoBuild() => connectInfo.Type switch
        {
            _ => new KivoService(this),
        };
    }
}
