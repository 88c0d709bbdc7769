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
