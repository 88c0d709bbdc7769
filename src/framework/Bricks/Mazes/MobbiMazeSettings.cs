namespace Mobbi.Mazes;

/// <summary>Grid layout of a maze board: number and size of its cells. The origin is the lower left corner.</summary>
public class MobbiMazeSettings : Component
{
    /// <summary>Maze board that contains all pieces.</summary>
    public UiRect mazeParent = null!;

    public MazeDimension mazeSize = new(Width: 11, Height: 9);

    /// <summary>Size of a maze cell in board units. Not in screen pixels, despite its name.</summary>
    public MazeDimension cellPixelSize = new(Width: 150, Height: 150);

    /// <summary>Returns the position of a maze cell's lower left corner on the board, in board units.</summary>
    public Vector3 MazeCellToPosition(MazeCell cell) => new(cell.X * cellPixelSize.Width, cell.Y * cellPixelSize.Height, 0);

    /// <summary>Snaps a board position to the maze grid: returns the nearest lower left corner of a cell, in board units.</summary>
    internal Vector3 SnapToCell(Vector3 position) => MazeCellToPosition(new()
    {
        X = (position.X / cellPixelSize.Width).Rounded(), Y = (position.Y / cellPixelSize.Height).Rounded(),
    });

    /// <summary>Returns the maze cell at a board position in board units.</summary>
    public MazeCell PositionToMazeCell(Vector3 position) => new()
    {
        // Multiplied before the division, so that the corners of cells have no rounding errors.
        X = (int)(position.X * mazeSize.Width / mazeParent.Width), Y = (int)(position.Y * mazeSize.Height / mazeParent.Height),
    };
}
