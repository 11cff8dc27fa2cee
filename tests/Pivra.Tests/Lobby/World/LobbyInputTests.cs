/*
 * Checks how the lobby tells taps from drags, how far its camera may travel, and when input is let
 * through. Raw input goes into the World at points that PointOn computes from the models, and the
 * results are read from Chosen, EyePosition and the Input pair. Each test starts with Visit, which
 * opens the lobby and puts the camera before a model.
 */
using System.Numerics;
using Cardboard;
using Engine.Input;
using Engine.Objects;
using Engine.Ui.Building;
using Halix;

namespace Pivra.Tests.Lobby;

public sealed class LobbyInputTests : LobbyTest
{
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(9, false, true)]
    [InlineData(10, false, false)]
    [InlineData(0, true, true)]
    [InlineData(10, true, false)]
    public void A_release_close_to_its_press_is_a_tap_even_in_the_very_next_frame(int pixels, bool isFinger, bool isTap)
    {
        Visit();
        // Whole pixels keep the distance exact, since the limit lies between 9 and 10 for mouse
        // and finger alike.
        var from = Vector2.Round(PointOn(ModelType.Cat));
        var to = from + new Vector2(pixels, 0);

        // Press and release are both queued before the world steps, so the tap can't depend on a
        // frame in between.
        World.Input.Push(isFinger ? InputRecord.FingerDown(1, from) : InputRecord.MousePressed(from));
        World.Input.Push(isFinger ? InputRecord.FingerUp(1, to) : InputRecord.MouseReleased(to));
        World.StepSeconds(0.1);

        Assert.Equal(isTap ? ModelType.Cat : null, Chosen);
    }

    [Fact]
    public void A_model_stays_under_the_pointer_that_drags_and_a_fling_ends_within_the_table()
    {
        Visit();
        var start = PointOn(ModelType.Halixo);
        World.PressMouse(start);
        World.MoveMouse(start + new Vector2(300, 80));
        // The view slides sideways only: of the movement by (300, 80) the model follows the 300.
        Assert.Equal(0, Vector2.Distance(start + new Vector2(300, 0), PointOn(ModelType.Halixo)), 0.1);

        World.ReleaseMouse(start + new Vector2(300, 80));
        var leftmost = 0f;
        // The smallest X starts at 0 and can't rise above it, so the condition stays false and the
        // loop watches for the full four seconds. The fling reaches the outer bound and then
        // settles at the inner one.
        World.StepUntil(() => (leftmost = MathF.Min(leftmost, EyePosition.X)) > 0, seconds: 4);

        Assert.Equal(Eye.LobbyBounds.GetCameraBounds(useInnerBounds: false).Min.X, leftmost, 0.001);
        Assert.Equal(Eye.LobbyBounds.GetCameraBounds(useInnerBounds: true).Min.X, EyePosition.X, 0.01);
        Assert.Null(Chosen);
    }

    [Theory]
    [InlineData(ModelType.CreativeCanvas, 1)]
    [InlineData(ModelType.BrennicRemix, -1)]
    public void At_each_end_of_the_table_an_upright_window_still_shows_a_model(ModelType last, int way)
    {
        Visit();
        Resize(800, 1187);
        // The target lies far beyond the end of the table, at X -100 for a way of 1, so the camera
        // has to be held back at its bound.
        Eye.SetCameraPosition(new Vector3(-100 * way, 0, 0));
        World.StepSeconds(1);

        Assert.InRange(PointOn(last).X, 100, 700);
    }

    [Fact]
    public void A_press_on_a_panel_or_one_that_was_cut_off_is_neither_tap_nor_drag()
    {
        Visit();
        var (point, eye) = (PointOn(ModelType.Halixo), EyePosition);
        var board = World.Canvas("Over", CanvasOrder.Dialog).Board("Board").Stretch();
        World.Drag(point, point + new Vector2(200, 0));
        World.PressMouse(point);
        // The press fell on the board, so a release over the model after the board has gone must
        // not count as a tap.
        board.Inactive();
        World.ReleaseMouse(point);

        World.PressMouse(point);
        // Switching the input off between press and release drops the press, even though it is on
        // again by the time of the release.
        LobbyCameraController.EnableInput(false);
        LobbyCameraController.EnableInput(true);
        World.ReleaseMouse(point);

        Assert.Equal((null, eye), (Chosen, EyePosition));
    }

    [Fact]
    public void Input_comes_back_when_the_last_thing_over_the_lobby_closes_and_not_before()
    {
        Visit();
        var overview = EyePosition;
        OpenMenuOf(ModelType.Halixo);
        Assert.True(EyePosition.Z > overview.Z);

        // Locks are counted. The open menu holds its own, so this pair mustn't free the input, and
        // the lock taken next has to outlast the menu.
        LobbyRoot.LockCanvasInteractions();
        LobbyRoot.UnLockCanvasInteractions();
        Assert.Equal((false, false), Input);

        LobbyRoot.LockCanvasInteractions();
        CloseMenu();
        Assert.Equal((false, false), Input);

        LobbyRoot.UnLockCanvasInteractions();
        Assert.Equal((true, true), Input);
        Assert.Equal(0, Vector3.Distance(overview, EyePosition), 0.001);
    }
}
