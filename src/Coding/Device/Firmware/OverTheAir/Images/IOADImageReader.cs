namespace KivoDeviceSDK;

/// <summary>An image for the over-the-air download: a header, and segments that follow each other to its end.</summary>
public interface IOADImageReader
{
    /// <summary>Whether the segments fit together. Its check sum and its signature are for the hub to check.</summary>
    bool ValidateImage();

    OADImageHeader GetHeader();

    OADSection[] GetSections();

    OADSection? GetSection(int index);

    byte[] GetRAWData();

    /// <summary>The family of chips that it is for.</summary>
    string GetCircuitString();
}
