using Modules.SnapSystem;
using static Modules.SnapSystem.PhysicalDirection;
using static Modules.SnapSystem.SnapSurface;

namespace Coding.Tests.Snap;

public sealed class SnapPointTests
{
    private static readonly CommonSnapPointBehaviour Knob = new TestBlock.FlowKnob();
    private static readonly CommonSnapPointBehaviour Socket = new TestBlock.FlowSocket();

    public static TheoryData<PhysicalDirection, SnapSurface, CommonSnapPointBehaviour, bool, bool> Partners => new()
    {
        { Left, Outer, Socket, false, true },
        { Right, Outer, Socket, false, false },
        { Left, Outer, Knob, false, false },
        { Left, Outer, new TestBlock.DataSocket(), false, false },
        { Left, Outer, new RefusingSocket(), false, false },
        { Left, Inner, Socket, false, false },
        { Left, Inner, Socket, true, true },
    };

    [Theory]
    [MemberData(nameof(Partners), DisableDiscoveryEnumeration = true)]
    public void An_inner_knob_that_looks_right_matches(
        PhysicalDirection direction, SnapSurface surface, CommonSnapPointBehaviour behaviour, bool allowInnerInner, bool expected)
    {
        var knob = Point(Right, Inner, Knob);
        var other = Point(direction, surface, behaviour);

        Assert.Equal(expected, knob.Matches(other, out var connectAction, allowInnerInner));
        Assert.Equal(expected, connectAction is not null);
        Assert.Equal(expected, other.Matches(knob, out _, allowInnerInner));
    }

    [Fact]
    public void Behaviours_hear_what_they_are_connected_to_and_what_they_lose()
    {
        var (socket, first, second) = (new ListeningSocket(), new NamedKnob("first"), new NamedKnob("second"));

        socket.ValidateKnob(first)!();
        socket.ValidateKnob(second)!();
        socket.OnDisconnect();

        Assert.Equal(["none → first", "first → second", "second → none"], socket.Heard);
        Assert.Same(socket, second.Peer);
    }

    private static SnapPoint Point(PhysicalDirection direction, SnapSurface surface, CommonSnapPointBehaviour behaviour) =>
        new TestBlock("block").Add("point", direction, surface, false, behaviour, DimensionConsts.VerticalUnitDimensions);

    private sealed class RefusingSocket : SocketBehaviour<string, string>
    {
        public override bool OtherCompatibilityCriteria(KnobBehaviour<string, string> knob) => false;
    }

    private sealed class NamedKnob(string name) : KnobBehaviour<string, string>
    {
        public override string KnobValue => name;
    }

    private sealed class ListeningSocket : SocketBehaviour<string, string>
    {
        public List<string> Heard { get; } = [];

        public override void OnConnectedTo(string? oldOther, string? newOther) => Heard.Add($"{oldOther ?? "none"} → {newOther ?? "none"}");
    }
}
