/*
 * Checks the helpers that turn bit sets into indexes and hex digits into bytes, including their
 * limits and error texts.
 */
using Pivra.Ble.Messages;

namespace Coding.Tests.Ble.Messages;

public class ProtocolUtilsTests
{
    /// <summary>
    /// Indexes rise from the lowest bit: 0x8001 gives 0 and 15. Bit 31 must work too.
    /// </summary>
    [Theory]
    [InlineData(0u, new int[0])]
    [InlineData(0x8001u, new[] { 0, 15 })]
    [InlineData(0x80000000u, new[] { 31 })]
    public void A_bit_set_becomes_the_indexes_of_its_bits(uint bitSet, int[] indexes)
    {
        Assert.Equal(indexes, ProtocolUtils.IntegerListFromBitSet(bitSet));
        Assert.Equal(indexes, ProtocolUtils.IntegerArrayFromBitSet(bitSet));
    }

    [Fact]
    public void Hexadecimal_digits_become_bytes()
    {
        // The two numbers add zero bytes, one in front and two behind.
        Assert.Equal([0, 0x0A, 0xFF, 0, 0], ProtocolUtils.HexstringToByteArray("0aFf", 1, 2));
        Assert.Empty(ProtocolUtils.HexstringToByteArray("", 0, 0));
    }

    [Theory]
    [InlineData("abc", "The hexstring must have an even number of digits")]
    [InlineData("0g", "Bad hex character: 'g'")]
    public void Other_texts_are_refused(string hex, string error) =>
        Assert.Equal(error, Assert.ThrowsAny<Exception>(() => ProtocolUtils.HexstringToByteArray(hex, 0, 0)).Message);
}
