using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazePieceTests
{
    readonly MazeTestScene board = new();
    readonly PlaySession play;
    readonly List<string> events = [];

    public MazePieceTests()
    {
        play = PlaySession.Open(board);
        board.LayOut(
            "###.###",
            "P.....T",
            "#.#####");
        play.Wait(2 * Time.FrameSeconds);
        Player.OnStartDrag += () => events.Add("drag");
        Player.OnEndDrag += () => events.Add("drop");
        Player.OnTap += _ => events.Add("tap");
        Player.OnStartProgrammaticMove += () => events.Add("go");
        Player.OnEndProgrammaticMove += () => events.Add("stop");
        Player.OnInviteToPlay += () => events.Add("play");
        Player.OnCollision += (_, other) => events.Add(other.Name);
    }

    MobbiDraggableMazePiece Player => board.Player;

    (int, int) Cell => (Player.Cell.X, Player.Cell.Y);

    string TakeEvents() => events.JoinAndClear();

    [Fact]
    public void Piece_that_is_pulled_off_the_board_does_not_end_up_behind_a_wall()
    {
        play.Touch(board[0, 1]).MoveTo(board[-2, 2], seconds: .1f).Wait(.3f).Lift().Wait(.2f);
        Assert.Equal((0, 1), Cell);
    }

    [Fact]
    public void Dragged_piece_follows_the_finger_from_cell_to_cell_to_the_target()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[3, 1], seconds: 1).Wait(.2f);
        Assert.Equal((3, 1), Cell);
        Assert.Equal(new(450, 150, 0), Player.Position);

        finger.MoveTo(board[3, 2], seconds: .3f).Wait(.2f);
        Assert.Equal((3, 2), Cell);

        // A wall stops the maze piece.
        finger.MoveTo(board[5, 2], seconds: .3f).Wait(.2f);
        Assert.Equal((3, 2), Cell);
        Assert.Contains("WallPiece", TakeEvents());

        finger.MoveTo(board[3, 2], seconds: .3f).MoveTo(board[3, 1], seconds: .3f).MoveTo(board[6, 1], seconds: 1).Wait(.2f);
        Assert.Equal((6, 1), Cell);
        Assert.Contains("TargetPiece", TakeEvents());
        Assert.False(Player.IsInteractable);

        finger.MoveTo(board[3, 1], seconds: .3f).Lift().Wait(.2f);
        Assert.Equal((6, 1), Cell);
    }

    [Fact]
    public void Piece_does_not_follow_a_finger_that_is_too_far_ahead()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[4, 1], seconds: 0).Wait(.3f);
        Assert.Equal((0, 1), Cell);

        finger.MoveTo(board[2, 1], seconds: 0).Wait(.3f);
        Assert.Equal((2, 1), Cell);

        finger.Lift();
        Assert.True(Player.IsInteractable);
        Assert.Equal("drag, drop", TakeEvents());
    }

    [Fact]
    public void Short_touch_is_a_tap_and_a_second_finger_has_no_effect()
    {
        play.Tap(board[0, 1]);
        Assert.Equal("drag, tap, drop", TakeEvents());

        var first = play.Touch(board[0, 1]);
        play.Wait(.3f);
        var second = play.Touch(board[0, 1]);
        play.Wait(.3f);
        second.Lift();
        Assert.Equal("drag", TakeEvents());

        first.Lift();
        Assert.Equal("drop", TakeEvents());
    }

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

    [Fact]
    public void Tapped_tile_raises_an_event()
    {
        MobbiMazePiece? tapped = null;
        board.Tiles[(2, 1)].OnTap += piece => tapped = piece;
        play.Tap(board[2, 1]);
        Assert.Same(board.Tiles[(2, 1)], tapped);
    }

    [Fact]
    public void Pool_lends_each_piece_only_once()
    {
        var path = board.Tiles[(1, 1)];
        board.Pool.ReturnPiece(path);
        board.Pool.ReturnPiece(path);
        Assert.False(path.Object.IsActive);

        var lentPieces = new List<MobbiMazePiece>();
        for (int i = 0; i < 21; i++)
        {
            try { lentPieces.Add(board.Pool.GetPath()); }
            catch (InvalidOperationException) { break; }
        }
        Assert.Equal(lentPieces.Count, lentPieces.Distinct().Count());
        Assert.Contains(path, lentPieces);
        Assert.All(lentPieces, piece => Assert.True(piece.Object.IsActive && piece.Name == "PathPiece"));
        Assert.Throws<InvalidOperationException>(board.Pool.GetTarget);

        var wall = board.Tiles[(0, 0)];
        board.Pool.ReturnPiece(wall);
        board.Pool.Dispose();
        play.Wait(Time.FrameSeconds);
        Assert.False(wall.IsAlive());
        Assert.True(path.IsAlive());
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(-20, -1, 0, 0)]
    [InlineData(900, 300, 6, 2)]
    [InlineData(449, 150, 2, 1)]
    public void Position_on_the_board_is_converted_to_a_cell(float x, float y, int column, int row) =>
        Assert.Equal(new MazeCell { X = column, Y = row }, board.Settings.PositionToMazeCell(new(x, y, 0)));
}
