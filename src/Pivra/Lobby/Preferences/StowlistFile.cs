using System.Security.Cryptography;
using System.Text;

namespace Halix;

/// <summary>
/// Keeps the <see cref="EntryLine"/> on the disk, enciphered with DES. That keeps nobody out who is determined, and needn't:
/// the file holds progress and settings, no secrets. So a system without that cipher gets the plain line.
/// </summary>
public sealed class StowlistFile(string folder, EngineLog log)
{
    private const int KeySize = 8;

    /// <summary>Refuses what a wrong key makes of the file.</summary>
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly string encipheredPath = Path.Combine(folder, "AdvancedStowlist.txt");
    private readonly string plainPath = Path.Combine(folder, "Stowlist.txt");
    private readonly string keyPath = Path.Combine(folder, "Stowlist.key");
    private byte[]? key;

    public bool Exists => File.Exists(encipheredPath) || File.Exists(plainPath);

    /// <summary>Empty without a file. One that makes no sense is set aside, for whoever wants to rescue it.</summary>
    /// <exception cref="IOException">The disk refuses the file: nobody knows what it holds, so write nothing over it.</exception>
    public string Read()
    {
        if (!Exists)
            return "";

        var path = File.Exists(encipheredPath) ? encipheredPath : plainPath;
        try
        {
            var text = File.ReadAllText(path);
            return path == plainPath ? text : Decipher(text);
        }
        catch (Exception error) when (error is FormatException or CryptographicException or DecoderFallbackException)
        {
            log.Warning($"Reading {path} failed: {error.Message}");
            SetAside(path);
            return "";
        }
    }

    /// <summary>Any thread may call it, one at a time.</summary>
    /// <returns>Whether it has worked.</returns>
    public bool Write(string line)
    {
        try
        {
            var (path, text, other) = Encipher(line) is { } cipherText ? (encipheredPath, cipherText, plainPath) : (plainPath, line, encipheredPath);
            SafeFile.Write(path, text);
            File.Delete(other);
            return true;
        }
        catch (Exception error) when (IsFileFault(error))
        {
            log.Warning($"Opening {encipheredPath} for writing failed: {error.Message}");
            return false;
        }
    }

    private static bool IsFileFault(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>None where the system has done away with this old cipher.</summary>
    private string? Encipher(string line)
    {
        using var cipher = CreateCipher();
        try
        {
            return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(line), iv: key!));
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private string Decipher(string text)
    {
        using var cipher = CreateCipher();
        return StrictUtf8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), iv: key!));
    }

    private DES CreateCipher()
    {
        var cipher = DES.Create();
        cipher.Key = key ??= ReadKey() ?? Keep(cipher.Key);
        return cipher;
    }

    private byte[]? ReadKey() =>
        File.Exists(keyPath) && File.ReadAllBytes(keyPath) is { Length: KeySize } kept && !DES.IsWeakKey(kept) && !DES.IsSemiWeakKey(kept) ? kept : null;

    private byte[] Keep(byte[] newKey)
    {
        SafeFile.Write(keyPath, file => file.Write(newKey), onlyForUser: true);
        return newKey;
    }

    private void SetAside(string path)
    {
        var aside = path + ".unreadable";
        for (var number = 2; File.Exists(aside); number++)
            aside = $"{path}.unreadable{number}";

        try
        {
            File.Move(path, aside);
        }
        catch (Exception error) when (IsFileFault(error))
        {
            log.Warning($"Setting {path} aside failed: {error.Message}");
        }
    }
}
