namespace Mobbi.BeeKeeping;

/// <summary>
/// Scrolls the endless meadow. Chunks that leave the screen on one side are reused on the other side, and the land in the background
/// repeats.
/// </summary>
sealed class MeadowScroll(SceneController_BFLY meadow)
{
    /// <summary>Fraction of the distance to the bee's target that the meadow scrolls per frame.</summary>
    const float ScrollFraction = .01f;

    int leftmostIndex;

    int Count => meadow.chunkReferences.Count;

    /// <summary>Scrolls the meadow towards a target by a small fraction of the distance. Called once per frame.</summary>
    /// <param name="targetX">X coordinate of the target, relative to the centre of the screen.</param>
    public void ScrollTowards(float targetX)
    {
        meadow.Transform.Position = meadow.Transform.Position.Add(x: -ScrollFraction * targetX);
        MoveLand(meadow.Transform.Position.X);
        if (targetX > 0) CheckAndRepositionRight();
        else CheckAndRepositionLeft();
    }

    /// <summary>Scrolls the land in the background with the meadow, and wraps it around after each repetition of its pattern.</summary>
    void MoveLand(float x) =>
        meadow.land.Position = meadow.land.Position with { X = x - meadow.landRepeat * MathF.Round(x / meadow.landRepeat) };

    /// <summary>Moves the leftmost chunk to the right end of the meadow if it is off-screen.</summary>
    void CheckAndRepositionRight()
    {
        bool isStillNeeded = GetChunk(1).Position.X + meadow.chunkWidth >= 0;
        if (isStillNeeded) return;
        MoveTo(GetChunk(0), GetChunk(Count - 1).Position.X + meadow.chunkWidth);
        leftmostIndex = (leftmostIndex + 1) % Count;
    }

    /// <param name="index">Current position of the chunk, counted from the left end of the meadow.</param>
    Transform GetChunk(int index) => meadow.chunkReferences[(leftmostIndex + index) % Count];

    static void MoveTo(Transform chunk, float x) => chunk.Position = chunk.Position with { X = x };

    /// <summary>Moves the rightmost chunk to the left end of the meadow if it is off-screen.</summary>
    void CheckAndRepositionLeft()
    {
        bool isStillNeeded = GetChunk(Count - 2).Position.X - meadow.chunkWidth <= 0;
        if (isStillNeeded) return;
        MoveTo(GetChunk(Count - 1), GetChunk(0).Position.X - meadow.chunkWidth);
        leftmostIndex = (leftmostIndex + Count - 1) % Count;
    }
}
