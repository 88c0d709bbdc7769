namespace Mobbi.Mazes;

/// <summary>Object pool for maze pieces of one type.</summary>
/// <param name="template">Prefab of the pieces.</param>
/// <param name="cellType">Cell type that the pieces represent, as a <see cref="MobbiMazeGenerator.CellType"/> value.</param>
/// <param name="parent">Parent of all pieces.</param>
sealed class MazePieceQueue<T>(SceneObject template, int cellType, Transform parent) where T : MobbiMazePiece
{
    readonly Queue<T> pieces = [];

    public void AddNew()
    {
        var sceneObject = template.Copy(parent, isActive: false);
        sceneObject.Name = MobbiMazeGenerator.CellType.Name(cellType);
        pieces.Enqueue(sceneObject.Require<T>());
    }

    /// <summary>Takes a maze piece from the object pool and activates it.</summary>
    /// <exception cref="InvalidOperationException">All pieces are in use.</exception>
    public T Rent()
    {
        var piece = pieces.Dequeue();
        piece.Object.IsActive = true;
        return piece;
    }

    /// <summary>Returns a maze piece to the object pool. Does nothing if the piece is already there.</summary>
    public void Return(T piece)
    {
        if (!pieces.Contains(piece)) pieces.Enqueue(piece);
    }

    /// <summary>Destroys all maze pieces in the object pool. Pieces in use are not affected.</summary>
    public void Clear()
    {
        foreach (var piece in pieces)
        {
            if (!piece.IsAlive()) continue;
            piece.Transform.Parent = null;
            piece.Object.Destroy();
        }
        pieces.Clear();
    }
}
