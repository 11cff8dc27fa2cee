/*
 * Runs single model blocks in a small program made for each and watches the hub's motor positions.
 * One test steps through the blocks of a model, checking at each poll that its parts keep to their
 * Rooms and that they end at zero; the other looks at the direction of the wheels. Both go through
 * OpenUnguided and then Start, which leaves the program running for the caller to wait on.
 */
using Halix;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

public sealed class ModelBlockTests : WholeAppTest
{
    /// <summary>The room that each part has, in positions of its motor.</summary>
    private static readonly Dictionary<int, (Socket Socket, int Least, int Most)[]> Rooms = new()
    {
        [221] = [(Socket.A, -20, 45), (Socket.B, -20, 45), (Socket.D, -35, 35)],
        [321] = [(Socket.D, -50, 40)],
        [721] = [(Socket.A, -20, 14), (Socket.B, -20, 14), (Socket.D, -25, 0)],
    };

    /// <summary>
    /// Taken from the keys of Rooms, so an activity added there is tested too.
    /// </summary>
    public static TheoryData<int> Activities => [.. Rooms.Keys];

    [Theory]
    [MemberData(nameof(Activities))]
    public void The_blocks_of_a_model_move_its_parts_within_their_room_and_back(int activity)
    {
        var model = OpenUnguided(activity).Model;
        var (hub, rooms, moved) = (Whole.Hub.State, Rooms[activity], new HashSet<Socket>());
        (hub.Distance, hub.Color) = (1, SensedColor.Blue);

        // The prefix is made from the activity's model, as in "/Vehicle/", and leaves out blocks
        // of other models and general ones such as Start.
        foreach (var block in BlockLibrary.LoadBlockList().Select(block => block.TypeName).Where(name => name.StartsWith($"/{model}/", StringComparison.Ordinal)).ToList())
        {
            Start(block);
            Whole.Until(() =>
            {
                // Zero lies within each room, so a motor at zero needs no check, and leaving it
                // out lets moved gather those that really turned.
                foreach (var (socket, least, most) in rooms.Where(room => hub.Motors[room.Socket].Position != 0))
                {
                    Assert.True(hub.Motors[socket].Position >= least && hub.Motors[socket].Position <= most, $"{block} turns {socket} to {hub.Motors[socket].Position}.");
                    moved.Add(socket);
                }

                return ZIBHub.ProjectHandle!.CurrentUnrest == Unrest.None;
            });
            Assert.True(rooms.All(room => hub.Motors[room.Socket].Position == 0), $"{block} doesn't come back.");
        }

        // Without this, blocks that move nothing would pass. Each listed motor must have been off
        // zero during at least one block.
        Assert.Equal(rooms.Length, moved.Count);
    }

    /// <summary>A is the left wheel of every model that drives.</summary>
    [Theory]
    [InlineData(11, "/Halixo/Forward", 1, 1)]
    [InlineData(11, "/Halixo/Left", -1, 1)]
    [InlineData(11, "/Halixo/Right", 1, -1)]
    public void A_model_goes_the_way_that_its_block_is_named(int activity, string block, int leftWheel, int rightWheel)
    {
        OpenUnguided(activity);

        Start(block);
        World.StepSeconds(1);

        var motors = Whole.Hub.State.Motors;
        // Only the signs count, not how far the wheels went: Left expects A to turn backwards and
        // B forwards.
        Assert.Equal((leftWheel, rightWheel), (Math.Sign(motors[Socket.A].Position), Math.Sign(motors[Socket.B].Position)));
    }

    private ActivityData OpenUnguided(int activity)
    {
        Whole.ToLobby();
        Prefs.SetTutorialComplete(DataStorage.GetActivity(activity)!, true);
        return Whole.Open(activity);
    }

    /// <summary>
    /// Puts the block after a Start block on an otherwise empty canvas and runs it. The two steps
    /// at the end let execution get under way before a caller asks whether it has come to rest.
    /// </summary>
    private void Start(string block)
    {
        CanvasHandler.Instance.LoadMainCanvas($$"""
            { "positionedSequences": [{ "position": { "x": 0, "y": 0 }, "PositionedObject": { "instructions": [{ "operation": "Start" }, { "operation": "{{block}}" }] } }],
              "positionedDataBlocks": [], "viewState": { "position": { "x": 0, "y": 0 }, "scale": 6 } }
            """);
        World.StepSeconds(0.2);
        ZIBHub.Instance.ToggleExecution(true);
        World.Step(2);
    }
}
