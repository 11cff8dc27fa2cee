namespace KivoDeviceSDK;

/// <summary>Stands for no value where a type argument is wanted.</summary>
public readonly struct Void
{
    public static readonly Void Instance;
}
