namespace Mobbi.Mazes;

/// <summary>Object pool for the pieces of a maze board.</summary>
/// <param name="parent">Parent of all pieces.</param>
public sealed class MazePiecePool(SceneObject player, SceneObject target, SceneObject path, SceneObject wall,
    Transform parent) : IDisposable
{
    readonly Queue<MobbiDraggableMazePiece> players = [];
    readonly Queue<MobbiTargetMazePiece> targets = [];
    readonly Queue<MobbiMazePiece> walls = [];
    readonly Queue<MobbiPathMazePiece> paths = [];

    /// <summary>Creates all maze pieces of the object pool.</summary>
    /// <param name="numPieces">Number of cells on the board, which is also the number of walls and of path tiles in the pool.</param>
    public void Init(int numPieces)
    {
        AddToPool(players, player, MobbiMazeGenerator.CellType.Player);
        AddToPool(targets, target, MobbiMazeGenerator.CellType.Target);
        for (int i = 0; i < numPieces; i++)
        {
            AddToPool(walls, wall, MobbiMazeGenerator.CellType.Wall);
            AddToPool(paths, path, MobbiMazeGenerator.CellType.Path);
        }
    }

    void AddToPool<T>(Queue<T> queue, SceneObject template, int cellType) where T : MobbiMazePiece
    {
        var sceneObject = template.Copy(parent, isActive: false);
        sceneObject.Name = MobbiMazeGenerator.CellType.Name(cellType);
        queue.Enqueue(sceneObject.Require<T>());
    }

    /// <summary>Takes the player's maze piece from the object pool.</summary>
    /// <exception cref="InvalidOperationException">The piece is already in use.</exception>
    public MobbiDraggableMazePiece GetPlayer() => Rent(players);

    public MobbiTargetMazePiece GetTarget() => Rent(targets);

    public MobbiMazePiece GetWall() => Rent(walls);

    public MobbiPathMazePiece GetPath() => Rent(paths);

    static T Rent<T>(Queue<T> queue) where T : MobbiMazePiece
    {
        var piece = queue.Dequeue();
        piece.Object.IsActive = true;
        return piece;
    }

    /// <summary>Returns a maze piece to the object pool.</summary>
    public void ReturnPiece(MobbiMazePiece piece)
    {
        piece.Object.IsActive = false;
        switch (piece)
        {
            // A target piece is also a path piece, so its type must be checked first.
            case MobbiTargetMazePiece target:
                Return(targets, target);
                break;

            case MobbiDraggableMazePiece player:
                Return(players, player);
                break;

            case MobbiPathMazePiece path:
                Return(paths, path);
                break;

            case MobbiWallMazePiece wall:
                Return(walls, wall);
                break;
        }
    }

    static void Return<T>(Queue<T> queue, T piece) where T : MobbiMazePiece
    {
        if (!queue.Contains(piece)) queue.Enqueue(piece);
    }

    /// <summary>Destroys all maze pieces that are in the object pool.</summary>
    public void Dispose()
    {
        foreach (var piece in players.Concat<MobbiMazePiece>(targets).Concat(walls).Concat(paths))
        {
            if (!piece.IsAlive()) continue;
            piece.Transform.Parent = null;
            piece.Object.Destroy();
        }
        players.Clear();
        targets.Clear();
        walls.Clear();
        paths.Clear();
    }
}
