using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazeTileTests : MazeFixture
{
    [Fact]
    public void Tapped_tile_raises_an_event()
    {
        MobbiMazePiece? tapped = null;
        board.Tiles[(2, 1)].OnTap += piece => tapped = piece;
        play.Tap(board[2, 1]);
        Assert.Same(board.Tiles[(2, 1)], tapped);
    }

    [Fact]
    public void Pool_lends_a_piece_that_was_returned_twice_only_once()
    {
        var path = board.Tiles[(1, 1)];
        board.Pool.ReturnPiece(path);
        board.Pool.ReturnPiece(path);
        Assert.False(path.Object.IsActive);

        var lentPieces = TakeAllPaths();

        Assert.Equal(lentPieces.Count, lentPieces.Distinct().Count());
        Assert.Contains(path, lentPieces);
        Assert.All(lentPieces, piece => Assert.True(piece.Object.IsActive && piece.Name == "PathPiece"));
    }

    [Fact]
    public void Pool_has_only_one_target() => Assert.Throws<InvalidOperationException>(board.Pool.GetTarget);

    [Fact]
    public void Disposed_pool_destroys_only_the_pieces_that_are_not_in_use()
    {
        var wall = board.Tiles[(0, 0)];
        board.Pool.ReturnPiece(wall);

        board.Pool.Dispose();
        play.Wait(Time.FrameSeconds);

        Assert.False(wall.IsAlive());
        Assert.True(board.Tiles[(1, 1)].IsAlive());
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(-20, -1, 0, 0)]
    [InlineData(900, 300, 6, 2)]
    [InlineData(449, 150, 2, 1)]
    public void Position_on_the_board_is_converted_to_a_cell(float x, float y, int column, int row) =>
        Assert.Equal(new MazeCell { X = column, Y = row }, board.Settings.PositionToMazeCell(new(x, y, 0)));

    List<MobbiMazePiece> TakeAllPaths()
    {
        const int MaxPieces = 21;
        var pieces = new List<MobbiMazePiece>();
        while (pieces.Count < MaxPieces)
        {
            try { pieces.Add(board.Pool.GetPath()); }
            catch (InvalidOperationException) { break; }
        }
        return pieces;
    }
}
