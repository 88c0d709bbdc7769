using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Column and row of a tile on the maze board, counted from the lower left corner.</summary>
readonly record struct TilePosition(int Column, int Row)
{
    /// <summary>Centre of the tile relative to the lower left corner of the board, in tiles.</summary>
    public Vector2 Centre => new(Column + .5f, Row + .5f);

    public static TilePosition Of(MobbiMazePiece piece) => new(piece.Cell.X, piece.Cell.Y);

    public TilePosition Move(int columns, int rows) => new(Column + columns, Row + rows);
}
