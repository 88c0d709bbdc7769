namespace Mobbi;

/// <summary>
/// Search for the best position around a figure, which takes several frames. A position is good if the figure has enough space and is
/// visible there. If no position is good, the one with the lowest penalty is best.
/// </summary>
/// <param name="inFullView">Whether positions hidden behind draggable objects also count as taken.</param>
/// <param name="isReturning">Whether the figure is off the screen and must return.</param>
sealed class PositionSearch(IRepositionable figure, bool inFullView, bool isReturning)
{
    /// <summary>
    /// Penalty per unit of walking distance to a position, on the same scale as the hidden fraction of the figure (0 to 1).
    /// </summary>
    const float DistancePenalty = .03f;

    /// <summary>Minimum distance between a position and the left and right edges of the screen, in units.</summary>
    const float ScreenMargin = .5f;

    float minPenalty = float.PositiveInfinity;

    /// <summary>Whether a good position was found, or the search cannot succeed.</summary>
    public bool IsOver { get; private set; }

    public Vector3 Start { get; } = figure.Transform.Position;

    /// <summary>Best position so far. Before the search, the nearest position on the screen if the figure must return there.</summary>
    public Vector3 BestPosition { get; private set; } = isReturning
        ? Camera.GetCameraOf(figure.Transform).ClampToView(figure.Transform.Position, ScreenMargin) : figure.Transform.Position;

    /// <summary>
    /// Tests the positions at the given offsets from the start, until a good one is found. Must be called once per frame.
    /// </summary>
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

    /// <summary>Rating of a position.</summary>
    /// <param name="IsGood">Whether the search can end with this position, even if another one has a lower penalty.</param>
    readonly record struct Candidate(float Penalty, bool IsGood);
}
