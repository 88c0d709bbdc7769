using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazeMoveTests : MazeFixture
{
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
        Assert.Equal(new(300, 150, 0), Player.Position);
    }

    [Theory]
    [InlineData(4, 1, 4, "go, stop")]
    [InlineData(3, 2, 0, "")]
    // This cell is a wall.
    [InlineData(0, 0, 0, "")]
    public void Piece_glides_to_another_cell_only_along_a_free_row(int x, int y, int expectedX, string expectedEvents)
    {
        Player.TryMoveToMazePiece(board.Tiles[(x, y)]);
        play.Wait(1.2f);
        Assert.Equal((expectedX, 1), Cell);
        Assert.Equal(expectedEvents, TakeEvents());
        Assert.True(Player is { IsInteractable: true, IsMovingProgrammatically: false });
    }

    [Fact]
    public void Piece_moves_one_cell_per_step_unless_there_is_a_wall()
    {
        foreach (var direction in new[]
        {
            MazeDirection.Right, MazeDirection.Up, MazeDirection.None, MazeDirection.Down, MazeDirection.Up, MazeDirection.Left,
        })
        {
            Player.MoveOneSquare(direction);
            play.Wait(.3f);
        }

        Assert.Equal((0, 1), Cell);
        Assert.Equal("go, stop, go, stop, go, stop, go, stop", TakeEvents());
    }

    [Fact]
    public void Piece_stops_at_the_target_and_can_be_reused_in_the_next_maze()
    {
        Player.TryMoveToMazePiece(board.Tiles[(6, 1)]);
        play.Wait(2);
        Assert.Equal("go, TargetPiece", TakeEvents());
        Assert.Equal(new(900, 150, 0), Player.Position);
        Assert.True(Player is { IsInteractable: false, IsMovingProgrammatically: false });

        Player.Hide();
        Player.Show();
        Player.Position = default;
        play.Wait(Time.FrameSeconds);
        Player.MoveOneSquare(MazeDirection.Up);
        Assert.Equal("go", TakeEvents());
    }

    [Fact]
    public void Piece_enters_from_the_left_and_shows_itself_before_it_can_be_moved()
    {
        bool hasArrived = false;
        Player.MoveOntoBoard(() => hasArrived = true);
        Assert.True(Player.Position.X < -600);

        play.Wait(.2f).Tap(board[0, 1]);
        play.WaitUntil(() => events.Contains("play"), timeout: 3);
        Assert.Equal("go, go, stop, stop, play", TakeEvents());
        Assert.Equal(new(0, 150, 0), Player.Position);

        play.Wait(.3f);
        Assert.InRange(Player.ImageTransform.Transform.LocalScale.X, 1.8f, 2.5f);

        Player.MoveRight();
        play.Wait(.8f);
        Assert.True(hasArrived);
        Assert.Equal(1, Player.ImageTransform.Transform.LocalScale.X, 1e-3f);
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
}
