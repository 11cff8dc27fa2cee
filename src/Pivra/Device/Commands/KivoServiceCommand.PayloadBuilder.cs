/*
 * Builds the bytes of a command's payload through chained calls, where each wider number is split
 * into smaller ones until Put adds single bytes.
 */
namespace KivoDeviceSDK;

public abstract partial class KivoServiceCommand
{
    /// <summary>Puts numbers one after the other, low byte first.</summary>
    public sealed class PayloadBuilder(int initialSize)
    {
        private readonly List<byte> buffer = new(initialSize);

        public PayloadBuilder Put(byte value)
        {
            buffer.Add(value);
            return this;
        }

        public PayloadBuilder PutUInt16(ushort value) => Put((byte)value).Put((byte)(value >> 8));

        public PayloadBuilder PutInt16(short value) => PutUInt16((ushort)value);

        /// <summary>
        /// The low half goes first, and each half low byte first: 0x12345678 becomes 78 56 34 12.
        /// </summary>
        public PayloadBuilder PutUInt32(uint value) => PutUInt16((ushort)value).PutUInt16((ushort)(value >> 16));

        public PayloadBuilder PutInt32(int value) => PutUInt32((uint)value);

        public byte[] GetBytes() => [.. buffer];
    }
}
