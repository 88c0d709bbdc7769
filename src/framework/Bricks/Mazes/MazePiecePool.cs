using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>Object pool for the pieces of a maze board.</summary>
/// <param name="parent">Parent of all pieces.</param>
public sealed class MazePiecePool(SceneObject player, SceneObject target, SceneObject path, SceneObject wall,
    Transform parent) : IDisposable
{
    readonly MazePieceQueue<MobbiDraggableMazePiece> players = new(player, CellType.Player, parent);
    readonly MazePieceQueue<MobbiTargetMazePiece> targets = new(target, CellType.Target, parent);
    readonly MazePieceQueue<MobbiMazePiece> walls = new(wall, CellType.Wall, parent);
    readonly MazePieceQueue<MobbiPathMazePiece> paths = new(path, CellType.Path, parent);

    /// <summary>Fills the object pool with maze pieces.</summary>
    /// <param name="numPieces">Number of cells on the board. The pool holds this many wall tiles and as many path tiles.</param>
    public void Init(int numPieces)
    {
        players.AddNew();
        targets.AddNew();
        for (int i = 0; i < numPieces; i++)
        {
            walls.AddNew();
            paths.AddNew();
        }
    }

    /// <summary>Takes the player's maze piece from the object pool.</summary>
    /// <exception cref="InvalidOperationException">The piece is already in use.</exception>
    public MobbiDraggableMazePiece GetPlayer() => players.Rent();

    public MobbiTargetMazePiece GetTarget() => targets.Rent();

    public MobbiMazePiece GetWall() => walls.Rent();

    public MobbiPathMazePiece GetPath() => paths.Rent();

    /// <summary>Deactivates a maze piece and returns it to the object pool.</summary>
    public void ReturnPiece(MobbiMazePiece piece)
    {
        piece.Object.IsActive = false;
        switch (piece)
        {
            // A target piece is also a path piece, so its type must be checked first.
            case MobbiTargetMazePiece targetPiece:
                targets.Return(targetPiece);
                break;

            case MobbiDraggableMazePiece playerPiece:
                players.Return(playerPiece);
                break;

            case MobbiPathMazePiece pathPiece:
                paths.Return(pathPiece);
                break;

            case MobbiWallMazePiece wallPiece:
                walls.Return(wallPiece);
                break;
        }
    }

    /// <summary>Destroys all maze pieces in the object pool. Pieces in use are not affected.</summary>
    public void Dispose()
    {
        players.Clear();
        targets.Clear();
        walls.Clear();
        paths.Clear();
    }
}
