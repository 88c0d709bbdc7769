namespace Mobbi.BeeKeeping;

/// <summary>Chunks of the endless meadow. A chunk that has left the screen on one side continues the meadow on the other side.</summary>
sealed class MeadowChunks(SceneController_BFLY meadow)
{
    int leftmostIndex;

    int Count => meadow.chunkReferences.Count;

    /// <summary>Moves the leftmost chunk to the right end of the meadow if it has left the screen.</summary>
    public void CheckAndRepositionRight()
    {
        bool isStillNeeded = GetChunk(1).Position.X + meadow.chunkWidth >= 0;
        if (isStillNeeded) return;
        MoveTo(GetChunk(0), GetChunk(Count - 1).Position.X + meadow.chunkWidth);
        leftmostIndex = (leftmostIndex + 1) % Count;
    }

    /// <param name="index">Current position of the chunk, counted from the left end of the meadow.</param>
    Transform GetChunk(int index) => meadow.chunkReferences[(leftmostIndex + index) % Count];

    static void MoveTo(Transform chunk, float x) => chunk.Position = chunk.Position with { X = x };

    /// <summary>Moves the rightmost chunk to the left end of the meadow if it has left the screen.</summary>
    public void CheckAndRepositionLeft()
    {
        bool isStillNeeded = GetChunk(Count - 2).Position.X - meadow.chunkWidth <= 0;
        if (isStillNeeded) return;
        MoveTo(GetChunk(Count - 1), GetChunk(0).Position.X - meadow.chunkWidth);
        leftmostIndex = (leftmostIndex + Count - 1) % Count;
    }
}
