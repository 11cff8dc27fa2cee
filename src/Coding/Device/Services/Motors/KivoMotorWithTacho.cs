namespace KivoDeviceSDK;

public abstract class KivoMotorWithTacho(KivoService.Builder builder) : KivoTachoMotorCommon(builder);
