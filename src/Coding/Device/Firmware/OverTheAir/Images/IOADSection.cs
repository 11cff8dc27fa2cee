namespace KivoDeviceSDK;

internal interface IOADSection;
