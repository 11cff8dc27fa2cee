namespace KivoDeviceSDK;

/// <summary>Observes a service. What it hears depends on the observer interfaces that it implements.</summary>
public interface IKivoServiceDelegate;
