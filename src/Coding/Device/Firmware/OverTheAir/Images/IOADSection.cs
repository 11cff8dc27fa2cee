namespace KivoDeviceSDK;

public interface IOADSection;
