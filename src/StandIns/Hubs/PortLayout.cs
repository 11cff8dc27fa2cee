namespace StandIns.Hubs;

/// <summary>How a hub numbers its ports while it runs some firmware.</summary>
/// <param name="Since">The lowest firmware with these numbers.</param>
/// <param name="PairNumbers">For pairs of motors, in the order in which they are made.</param>
public sealed record PortLayout(Version Since, int[] PairNumbers, params (Socket Socket, int Number)[] Ports)
{
    internal int NumberOf(Socket socket) => Array.Find(Ports, port => port.Socket == socket).Number;
}
