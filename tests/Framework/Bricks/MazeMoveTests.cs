using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazeMoveTests : MazeFixture
{
    // Duration of a move to the next cell, in seconds.
    const float StepSeconds = .3f;

    [Fact]
    public void Buttons_move_the_piece_but_not_into_a_wall()
    {
        Player.MoveUp();
        Assert.Equal("", TakeEvents());

        Player.MoveRight();
        play.Wait(.55f);
        Player.MoveRight();
        Player.StopMoving();
        Assert.Equal("go, stop", TakeEvents());

        play.Wait(.1f);
        Assert.Equal(MazeTestScene.GetPosition(2, 1), Player.Position);
    }

    [Fact]
    public void Touch_does_not_stop_a_piece_that_a_button_is_moving()
    {
        Player.MoveRight();
        play.Wait(.3f).Tap(board[1, 1]).Wait(.4f);

        Assert.Equal("go", TakeEvents());
        Assert.Equal((3, 1), Cell);
    }

    [Theory]
    [InlineData(4, 1, 4, "go, stop")]
    [InlineData(3, 2, 0, "")]
    // The target cell is a wall.
    [InlineData(0, 0, 0, "")]
    public void Piece_glides_to_another_cell_only_along_a_free_row(int x, int y, int expectedX, string expectedEvents)
    {
        Player.TryMoveToMazePiece(board.Tiles[(x, y)]);
        play.Wait(1.2f);
        Assert.Equal((expectedX, 1), Cell);
        Assert.Equal(expectedEvents, TakeEvents());
        Assert.True(Player is { IsInteractable: true, IsMovingProgrammatically: false });
    }

    [Theory]
    [InlineData(MazeDirection.Right, 2, 1, "go, stop")]
    [InlineData(MazeDirection.Left, 0, 1, "go, stop")]
    [InlineData(MazeDirection.Down, 1, 0, "go, stop")]
    // A wall blocks this direction.
    [InlineData(MazeDirection.Up, 1, 1, "")]
    [InlineData(MazeDirection.None, 1, 1, "")]
    public void Piece_moves_one_cell_unless_there_is_a_wall(MazeDirection direction, int expectedX, int expectedY, string expectedEvents)
    {
        Player.MoveOneSquare(MazeDirection.Right);
        play.Wait(StepSeconds);
        Assert.Equal((1, 1), Cell);
        Assert.Equal("go, stop", TakeEvents());

        Player.MoveOneSquare(direction);
        play.Wait(StepSeconds);
        Assert.Equal((expectedX, expectedY), Cell);
        Assert.Equal(expectedEvents, TakeEvents());
    }

    [Fact]
    public void Piece_returns_from_a_dead_end()
    {
        foreach (var direction in new[] { MazeDirection.Right, MazeDirection.Down, MazeDirection.Up, MazeDirection.Left })
        {
            Player.MoveOneSquare(direction);
            play.Wait(StepSeconds);
            Assert.Equal("go, stop", TakeEvents());
        }

        Assert.Equal((0, 1), Cell);
    }

    [Fact]
    public void Piece_stops_at_the_target()
    {
        Player.TryMoveToMazePiece(board.Tiles[(6, 1)]);
        play.Wait(2);

        Assert.Equal("go, TargetPiece", TakeEvents());
        Assert.Equal(MazeTestScene.GetPosition(6, 1), Player.Position);
        Assert.True(Player is { IsInteractable: false, IsMovingProgrammatically: false });
    }

    [Fact]
    public void Piece_that_has_reached_the_target_can_be_reused_in_the_next_maze()
    {
        Player.TryMoveToMazePiece(board.Tiles[(6, 1)]);
        play.Wait(2);
        TakeEvents();

        Player.Hide();
        Player.Show();
        Player.Position = default;
        play.Wait(Time.FrameSeconds);
        Player.MoveOneSquare(MazeDirection.Up);

        Assert.Equal("go", TakeEvents());
    }

    [Fact]
    public void Piece_enters_from_the_left_and_ignores_taps()
    {
        Player.MoveOntoBoard(null);
        Assert.True(Player.Position.X < MazeTestScene.GetPosition(-4, 1).X);

        play.Wait(.2f).Tap(board[0, 1]);
        WaitForInvitation();

        Assert.Equal("go, go, stop, stop, play", TakeEvents());
        Assert.Equal(MazeTestScene.GetPosition(0, 1), Player.Position);
    }

    [Fact]
    public void Piece_on_the_board_grows_and_shrinks_again_to_show_itself()
    {
        Player.MoveOntoBoard(null);
        WaitForInvitation();

        play.Wait(.3f);
        Assert.InRange(Player.ImageTransform.Transform.LocalScale.X, 1.8f, 2.5f);

        play.Wait(.8f);
        Assert.Equal(1, Player.ImageTransform.Transform.LocalScale.X, 1e-3f);
    }

    [Fact]
    public void Piece_can_be_moved_after_it_has_shown_itself()
    {
        bool hasArrived = false;
        Player.MoveOntoBoard(() => hasArrived = true);
        WaitForInvitation();
        TakeEvents();

        play.Wait(.3f);
        Player.MoveRight();
        play.Wait(.8f);
        Assert.True(hasArrived);
        Assert.Equal("", TakeEvents());

        Player.MoveRight();
        Assert.Equal("go", TakeEvents());
    }

    [Fact]
    public void Piece_that_is_returned_to_the_pool_while_it_enters_can_be_moved_in_the_next_maze()
    {
        Player.MoveOntoBoard(null);
        play.Wait(.2f);
        board.LayOut("P..T");
        events.Clear();
        Player.MoveRight();
        Assert.Equal("go", TakeEvents());
    }

    void WaitForInvitation() => play.WaitUntil(() => events.Contains("play"), timeout: 3);
}
