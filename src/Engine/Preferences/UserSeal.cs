using System.Security.Cryptography;
using Engine.Files;

namespace Engine.Preferences;

/// <summary>Encrypts with a key that lies in a file which only the user can read. The key is made at its first use.</summary>
/// <param name="keyFile">Whoever deletes it makes all that was sealed unreadable.</param>
public sealed class UserSeal(string keyFile)
{
    private const int KeySize = 32;

    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    private byte[]? key;

    /// <summary>The sealed form: nonce, tag, then as many bytes as the content has.</summary>
    public byte[] Close(ReadOnlySpan<byte> content)
    {
        var closed = new byte[NonceSize + TagSize + content.Length];
        var nonce = closed.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(nonce, content, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize));
        return closed;
    }

    /// <exception cref="CryptographicException">It was sealed with another key, or changed since.</exception>
    public byte[] Open(ReadOnlySpan<byte> closed)
    {
        if (closed.Length < NonceSize + TagSize)
            throw new CryptographicException("What was sealed has been cut off.");

        var content = new byte[closed.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Decrypt(closed[..NonceSize], closed[(NonceSize + TagSize)..], closed.Slice(NonceSize, TagSize), content);
        return content;
    }

    private byte[] Key()
    {
        if (key != null)
            return key;
        if (File.Exists(keyFile) && File.ReadAllBytes(keyFile) is { Length: KeySize } kept)
            return key = kept;

        key = RandomNumberGenerator.GetBytes(KeySize);
        SafeFile.Write(keyFile, file => file.Write(key), onlyForUser: true);
        return key;
    }
}
