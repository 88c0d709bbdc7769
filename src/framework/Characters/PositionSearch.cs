namespace Mobbi;

/// <summary>
/// Search for the best nearby position for a character, spread over several frames. A position is good if the character has enough space
/// and is visible there. If none is good, the one with the lowest penalty wins.
/// </summary>
/// <param name="inFullView">Whether to avoid positions behind draggable objects, too.</param>
/// <param name="isReturning">Whether the character is off-screen and must return.</param>
sealed class PositionSearch(IRepositionable figure, bool inFullView, bool isReturning)
{
    /// <summary>Penalty per unit of walking distance, on the same scale as the hidden fraction of the character (0 to 1).</summary>
    const float DistancePenalty = .03f;

    /// <summary>Minimum distance of a position from the left and right screen edges, in units.</summary>
    const float ScreenMargin = .5f;

    float minPenalty = float.PositiveInfinity;

    /// <summary>Whether the search has ended: a good position was found, or the search cannot succeed.</summary>
    public bool IsOver { get; private set; }

    public Vector3 Start { get; } = figure.Transform.Position;

    /// <summary>
    /// Best position found so far. Initially the character's own position, or the nearest one on-screen if the character must return.
    /// </summary>
    public Vector3 BestPosition { get; private set; } = isReturning
        ? Camera.GetCameraOf(figure.Transform).ClampToView(figure.Transform.Position, ScreenMargin) : figure.Transform.Position;

    /// <summary>Tests a batch of offsets from the start position until a good position is found. Must be called once per frame.</summary>
    public void TestBatch(Vector3[] offsets)
    {
        if (ScreenOcclusion.CreateFor(figure) is not { } body)
        {
            IsOver = true;
            return;
        }
        var surroundings = new FigureSurroundings(figure, body, Start, ScreenMargin);
        // If the figure has left the screen since the search began, it must not be brought back.
        IsOver = !isReturning && !surroundings.IsStartOnScreen;
        // The start position may have become free since the search began.
        if (!IsOver) Test(offset: default, surroundings);
        for (int i = 0; i < offsets.Length && !IsOver; i++) Test(offsets[i], surroundings);
    }

    void Test(Vector3 offset, FigureSurroundings surroundings)
    {
        if (Rate(offset, surroundings) is not { } candidate) return;
        IsOver = candidate.IsGood;
        bool isBest = candidate.IsGood || candidate.Penalty < minPenalty;
        if (!isBest) return;
        BestPosition = Start + offset;
        minPenalty = candidate.Penalty;
    }

    // Returns null if the figure cannot stand at an offset, or if the position is certainly worse than the best one so far.
    Candidate? Rate(Vector3 offset, FigureSurroundings surroundings)
    {
        if (!surroundings.IsAllowed(offset)) return null;
        float distance = offset.Length();
        float overlap = surroundings.GetMaxOverlap(offset);
        bool hasSpace = overlap <= FigureSurroundings.GetAcceptableOverlap(distance);
        // The remaining tests are slow and can only increase the penalty.
        bool canBeBest = hasSpace || GetPenalty(overlap, distance) < minPenalty;
        if (!canBeBest || surroundings.IsObstructed(offset)) return null;
        var visibility = surroundings.MeasureVisibility(offset, inFullView);
        float hiddenFraction = MathF.Max(overlap, 1 - visibility.Fraction);
        return new(GetPenalty(hiddenFraction, distance), IsGood: hasSpace && visibility.IsSufficient);
    }

    static float GetPenalty(float hiddenFraction, float distance) => hiddenFraction + DistancePenalty * distance;

    /// <summary>Rating of a position that the character could walk to.</summary>
    /// <param name="IsGood">Whether the search can end with this position, even if another one has a lower penalty.</param>
    readonly record struct Candidate(float Penalty, bool IsGood);
}
