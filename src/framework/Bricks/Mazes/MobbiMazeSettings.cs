namespace Mobbi.Mazes;

/// <summary>The layout of a board: how many cells it has, and how large they are. Cells count from the lower left.</summary>
public class MobbiMazeSettings : Component
{
    /// <summary>The board.</summary>
    public UiRect mazeParent = null!;

    public MazeDimension mazeSize = new(11, 9);

    /// <summary>In units of the board.</summary>
    public MazeDimension cellPixelSize = new(150, 150);

    /// <summary>The lower left corner of the cell on the board.</summary>
    public Vector3 MazeCellToPosition(MazeCell cell) => new(cell.X * cellPixelSize.Width, cell.Y * cellPixelSize.Height, 0);

    public MazeCell PositionToMazeCell(Vector3 position) => new()
    {
        // Multiplied first, corners of cells come out exactly.
        X = (int)(position.X * mazeSize.Width / mazeParent.Width), Y = (int)(position.Y * mazeSize.Height / mazeParent.Height),
    };
}
