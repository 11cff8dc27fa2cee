namespace KivoDeviceSDK;

/// <summary>The machine in a hub that runs programs of its own.</summary>
public interface IKivoBaseVM : IKivoService;
