namespace KivoDeviceSDK;

/// <summary>Something that can shine in colours.</summary>
public interface IKivoRGBLight : IKivoService;
