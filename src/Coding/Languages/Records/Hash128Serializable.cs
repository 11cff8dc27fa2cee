/*
 * Holds a 128-bit hash as four serialized words and converts it to UInt128 on demand. The
 * converted number is kept, so whoever changes a word must call CreateHash before reading the hash
 * again.
 */
using System.Globalization;
using Pivra;

namespace Tovmark.Localization;

/// <summary>A hash of 128 bits as the four words in which JSON has it.</summary>
public sealed class Hash128Serializable
{
    public uint u0;
    public uint u1;
    public uint u2;
    public uint u3;

    private UInt128? hash;

    public static implicit operator UInt128(Hash128Serializable words) => words.hash ?? words.CreateHash();

    /// <summary>
    /// u0 is the highest word: with u0 = 1 and the others 0 the hash is 2 to the power of 96.
    /// </summary>
    public UInt128 CreateHash() => (hash = new UInt128((ulong)u0 << 32 | u1, (ulong)u2 << 32 | u3)).Value;

    public void Randomize()
    {
        static uint Draw() => (uint)(App.World.Random.NextDouble() * (1L << 32));
        (u0, u1, u2, u3) = (Draw(), Draw(), Draw(), Draw());
        CreateHash();
    }

    public override string ToString() => ((UInt128)this).ToString("x32", CultureInfo.InvariantCulture);
}
