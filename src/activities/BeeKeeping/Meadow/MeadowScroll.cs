namespace Mobbi.BeeKeeping;

/// <summary>
/// Scrolls the endless meadow. A chunk of the meadow that has left the screen on one side continues it on the other side, and the pattern
/// of the land repeats.
/// </summary>
sealed class MeadowScroll(SceneController_BFLY meadow)
{
    /// <summary>Fraction of the distance to the bee's target by which the meadow scrolls in each frame.</summary>
    const float ScrollFraction = .01f;

    int leftmostIndex;

    int Count => meadow.chunkReferences.Count;

    /// <summary>Scrolls the meadow slightly towards a target. Called once per frame.</summary>
    /// <param name="targetX">X coordinate of the target, relative to the centre of the screen.</param>
    public void ScrollTowards(float targetX)
    {
        meadow.Transform.Position = meadow.Transform.Position.Add(x: -ScrollFraction * targetX);
        MoveLand(meadow.Transform.Position.X);
        if (targetX > 0) CheckAndRepositionRight();
        else CheckAndRepositionLeft();
    }

    /// <summary>Moves the land with the meadow, by less than one repetition of its pattern.</summary>
    void MoveLand(float x) =>
        meadow.land.Position = meadow.land.Position with { X = x - meadow.landRepeat * MathF.Round(x / meadow.landRepeat) };

    /// <summary>Moves the leftmost chunk to the right end of the meadow if it has left the screen.</summary>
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

    /// <summary>Moves the rightmost chunk to the left end of the meadow if it has left the screen.</summary>
    void CheckAndRepositionLeft()
    {
        bool isStillNeeded = GetChunk(Count - 2).Position.X - meadow.chunkWidth <= 0;
        if (isStillNeeded) return;
        MoveTo(GetChunk(Count - 1), GetChunk(0).Position.X - meadow.chunkWidth);
        leftmostIndex = (leftmostIndex + Count - 1) % Count;
    }
}
