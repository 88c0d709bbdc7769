using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazePieceTests
{
    readonly MazeBoard board = new();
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
    public void Pulled_off_the_board_it_does_not_come_back_behind_a_wall()
    {
        int pointerId = play.Press(board[0, 1]);
        play.Move(pointerId, board[-2, 2], .1f).Wait(.3f).Release(pointerId).Wait(.2f);
        Assert.Equal((0, 1), Cell);
    }

    [Fact]
    public void A_finger_leads_it_from_cell_to_cell_until_the_target()
    {
        int pointerId = play.Press(board[0, 1]);
        play.Move(pointerId, board[3, 1], 1).Wait(.2f);
        Assert.Equal((3, 1), Cell);
        Assert.Equal(new(450, 150, 0), Player.Position);
        play.Move(pointerId, board[3, 2], .3f).Wait(.2f);
        Assert.Equal((3, 2), Cell);
        // Walls hold it.
        play.Move(pointerId, board[5, 2], .3f).Wait(.2f);
        Assert.Equal((3, 2), Cell);
        Assert.Contains("WallPiece", TakeEvents());
        play.Move(pointerId, board[3, 2], .3f).Move(pointerId, board[3, 1], .3f).Move(pointerId, board[6, 1], 1).Wait(.2f);
        Assert.Equal((6, 1), Cell);
        Assert.Contains("TargetPiece", TakeEvents());
        Assert.False(Player.IsInteractable);
        play.Move(pointerId, board[3, 1], .3f).Release(pointerId).Wait(.2f);
        Assert.Equal((6, 1), Cell);
    }

    [Fact]
    public void A_finger_that_runs_away_leaves_it_behind()
    {
        int pointerId = play.Press(board[0, 1]);
        play.Move(pointerId, board[4, 1], 0).Wait(.3f);
        Assert.Equal((0, 1), Cell);
        play.Move(pointerId, board[2, 1], 0).Wait(.3f);
        Assert.Equal((2, 1), Cell);
        play.Release(pointerId);
        Assert.True(Player.IsInteractable);
        Assert.Equal("drag, drop", TakeEvents());
    }

    [Fact]
    public void A_short_touch_is_a_tap_and_a_second_finger_changes_nothing()
    {
        play.Tap(board[0, 1]);
        Assert.Equal("drag, tap, drop", TakeEvents());
        int first = play.Press(board[0, 1]);
        play.Wait(.3f);
        int second = play.Press(board[0, 1]);
        play.Wait(.3f).Release(second);
        Assert.Equal("drag", TakeEvents());
        play.Release(first);
        Assert.Equal("drop", TakeEvents());
    }

    [Fact]
    public void Buttons_push_it_up_to_a_wall_and_not_into_one()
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
    // A wall stands before it.
    [InlineData(0, 0, 0, "")]
    public void Sent_to_a_tile_it_glides_along_a_free_row(int x, int y, int arrives, string expected)
    {
        Player.TryMoveToMazePiece(board.Tiles[(x, y)]);
        play.Wait(1.2f);
        Assert.Equal((arrives, 1), Cell);
        Assert.Equal(expected, TakeEvents());
        Assert.True(Player is { IsInteractable: true, IsMovingProgrammatically: false });
    }

    [Fact]
    public void Step_by_step_it_goes_where_there_is_no_wall()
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
    public void Gliding_onto_the_target_ends_all_and_the_next_maze_can_be_played()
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
    public void It_comes_in_from_the_left_and_shows_itself_before_it_can_be_moved()
    {
        bool hasArrived = false;
        Player.MoveOntoBoard(() => hasArrived = true);
        Assert.True(Player.Position.X < -600);
        play.Wait(.2f).Tap(board[0, 1]);
        play.WaitUntil(() => events.Contains("play"), atMost: 3);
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
    public void Put_away_while_it_comes_in_it_can_be_moved_in_the_next_maze()
    {
        Player.MoveOntoBoard(null);
        play.Wait(.2f);
        board.LayOut("P..T");
        events.Clear();
        Player.MoveRight();
        Assert.Equal("go", TakeEvents());
    }

    [Fact]
    public void Tiles_tell_that_they_were_tapped()
    {
        MobbiMazePiece? tapped = null;
        board.Tiles[(2, 1)].OnTap += piece => tapped = piece;
        play.Tap(board[2, 1]);
        Assert.Same(board.Tiles[(2, 1)], tapped);
    }

    [Fact]
    public void The_pool_lends_each_piece_once()
    {
        var path = board.Tiles[(1, 1)];
        board.Pool.ReturnPiece(path);
        board.Pool.ReturnPiece(path);
        Assert.False(path.Object.IsActive);
        var lent = Enumerable.Range(0, 21).TakeWhile(_ => true).Select(_ =>
        {
            try { return board.Pool.GetPath(); }
            catch (InvalidOperationException) { return null; }
        }).OfType<MobbiMazePiece>().ToList();
        Assert.Equal(lent.Count, lent.Distinct().Count());
        Assert.Contains(path, lent);
        Assert.All(lent, piece => Assert.True(piece.Object.IsActive && piece.Name == "PathPiece"));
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
    public void Places_on_the_board_belong_to_cells(float x, float y, int column, int row) =>
        Assert.Equal(new MazeCell { X = column, Y = row }, board.Settings.PositionToMazeCell(new(x, y, 0)));
}
