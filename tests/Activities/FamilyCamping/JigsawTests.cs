using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;
using static Mobbi.FamilyCamping.JigsawPuzzlesController;

namespace Mobbi.FamilyCamping.Tests;

public sealed class JigsawTests
{
    static readonly Vector3 beyondRightEdge = new(7, -3, 0);

    readonly PlaySession play = CampingTestScene.Open("Jigsaw");

    static JigsawPuzzlesController Controller => JigsawPuzzlesController.Instance!;

    static List<Piece> Pieces => [.. Controller.Holders.SelectMany(static holder => holder.GetAllPieces())];

    [Theory]
    [InlineData(-1, 0, -1, 0)]
    [InlineData(1, 0, 1, 0)]
    [InlineData(0, -1, 0, -1)]
    [InlineData(0, 1, 0, 1)]
    [InlineData(-1, 0, -.7f, .3f)]
    public void A_piece_released_close_to_its_place_beside_the_middle_piece_joins_it(int column, int row, float x, float y)
    {
        var (middle, moved) = ReleaseBesideMiddle(column, row, new(x, y, 0));

        Assert.Same(middle.Holder, moved.Holder);
        Assert.InRange(Vector3.Distance(moved.Transform.Position, new Vector3(column, row, 0) * moved.Size), 0, .001f);
    }

    [Theory]
    [InlineData(-1, 0, 1, 0)]
    [InlineData(-1, 0, -.3f, 0)]
    [InlineData(1, 1, 1, 1)]
    public void A_piece_released_on_the_wrong_side_or_too_close_or_at_a_corner_does_not_join(int column, int row, float x, float y)
    {
        var (middle, moved) = ReleaseBesideMiddle(column, row, new(x, y, 0));

        Assert.NotSame(middle.Holder, moved.Holder);
    }

    // Drops a puzzle piece beside the middle piece, after moving all others out of the way. The column and the row select the piece,
    // counted from the middle one. The position is the offset from the middle piece, in piece sizes.
    (Piece Middle, Piece Moved) ReleaseBesideMiddle(int column, int row, Vector3 position)
    {
        Begin(9);
        foreach (var holder in Controller.Holders) holder.Transform.Position += new Vector3(40, 0, 0);
        var middle = PieceAt(new(1, 1));
        var moved = PieceAt(new(1 + column, 1 + row));
        middle.Transform.Position = default;
        moved.Transform.Position = position * moved.Size;
        moved.Holder.TryConnect(moved);
        return (middle, moved);
    }

    [Fact]
    public void A_piece_held_by_its_corner_joins_if_the_finger_is_on_its_place()
    {
        Begin(9);
        foreach (var holder in Controller.Holders) holder.Transform.Position += new Vector3(40, 0, 0);
        var middle = PieceAt(new(1, 1));
        var moved = PieceAt(new(2, 1));
        middle.Transform.Position = default;
        moved.Transform.Position = new(-3, 2, 0);
        var corner = moved.Transform.Position + new Vector3(.45f * moved.Size);

        play.Touch(corner with { Z = 0 }).MoveTo(new Vector3(.9f * moved.Size, .1f * moved.Size, 0), seconds: .5f).Wait(.3f).Lift();

        Assert.Same(middle.Holder, moved.Holder);
    }

    [Fact]
    public void A_piece_dropped_off_the_screen_returns_and_can_join_a_piece_at_the_edge()
    {
        Begin(4);
        var edge = PieceAt(new(0, 0));
        var moved = PieceAt(new(1, 0));
        edge.Transform.Position = new(4.4f, 1.2f, 0);
        moved.Transform.Position = new(-4, -1, 0);

        play.Drag(moved.Name, beyondRightEdge).Wait(.5f);
        play.AssertCanBeTouched(moved.Name);
        play.Drag(moved.Name, edge.Transform.Position.Add(x: moved.Size));

        Assert.Same(edge.Holder, moved.Holder);
        play.Wait(.5f);
        Assert.All(Pieces, static piece => Assert.True(Camera.Main!.IsInView(piece.Transform.Position, piece.Size / 2)));
    }

    [Fact]
    public void A_piece_at_the_edge_of_a_wide_window_moves_along_when_the_window_becomes_narrow()
    {
        Begin(25);
        Screen.Resize(width: 1680, height: 720);
        var piece = PieceAt(default);
        play.Wait(.5f).Drag(piece.Name, beyondRightEdge).Wait(.5f);
        Screen.Resize(width: 1280, height: 720);
        play.Wait(.5f).AssertCanBeTouched(piece.Name);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(25)]
    public void Every_tab_meets_a_blank_and_the_border_of_the_puzzle_is_straight(int level)
    {
        Begin(level);
        Assert.Equal(level, Pieces.Count);
        foreach (var piece in Pieces)
            foreach (var direction in (GridPoint[])[GridPoint.Up, GridPoint.Down, GridPoint.Left, GridPoint.Right])
            {
                var neighbour = Pieces.Find(other => other.JigsawPiece.Coordinate == piece.JigsawPiece.Coordinate + direction);
                bool expectsTab = neighbour is not null && !neighbour.ExtendedDirections.Contains(-direction);
                Assert.Equal(expectsTab, piece.ExtendedDirections.Contains(direction));
            }
    }

    [Fact]
    public void Groups_fit_by_their_bounding_boxes_even_without_pieces_in_the_corners()
    {
        var hook = Board(new(1, 0), new(1, 1), new(0, 1));
        var single = Board(new GridPoint(0, 0));

        Assert.False(JigsawCore.TryFit(single, hook, new(1, 0), out _));
        Assert.False(JigsawCore.TryFit(single, hook, new(2, 0), out _));
        Assert.True(JigsawCore.TryFit(hook, single, default, out var merged));
        Assert.Equal(4, merged!.AllPieces.Count());

        static JigsawBoard Board(params GridPoint[] cells) => new([.. cells.Select(static cell => new JigsawPiece { Coordinate = cell })]);
    }

    [Fact]
    public void A_difficulty_chosen_while_the_board_leaves_is_stored_for_the_next_puzzle()
    {
        play.Tap("4 pieces").Wait(.5f);
        Controller.puzzleBoard.HandleImageTap();
        Controller.puzzleBoard.HandleDificultySet(JigsawPuzzleSelectionData.ForLevel(16));
        play.Wait(2);

        Assert.Equal(4, Pieces.Count);
        Assert.Equal(16, Preferences.GetInt(PreferenceKeys.JigsawPuzzleDifficulty, defaultValue: 0));
    }

    [Fact]
    public void A_finished_puzzle_stays_until_the_player_returns_and_taps_it()
    {
        Begin(4);
        var first = PieceAt(default);
        first.Transform.Position = default;
        foreach (var piece in Pieces.Where(piece => piece != first)
            .OrderBy(static piece => piece.JigsawPiece.Coordinate.AsVector().Length()))
        {
            piece.Transform.Position = new(piece.JigsawPiece.Coordinate.AsVector() * piece.Size, 0);
            piece.Holder.TryConnect(piece);
        }
        play.Wait(3).LeaveAndReturn();
        Assert.Equal(PlayState.Complete, Controller.playState);

        play.Tap(first.Name).WaitUntil(() => Controller.puzzleBoard.IsShown, timeout: 2);
    }

    static Piece PieceAt(GridPoint cell) => Pieces.Single(piece => piece.JigsawPiece.Coordinate == cell);

    void Begin(int level)
    {
        play.Tap($"{level} pieces").Wait(.5f);
        Controller.puzzleBoard.HandleImageTap();
        play.Wait(2);
    }
}
