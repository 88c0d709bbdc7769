using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Updates the attach points available to each brick of a building area: all those on other connected bricks that accept its base type.
/// </summary>
sealed class AttachPointUpdater
{
    /// <summary>Attach point for a certain base type, and the brick that owns it.</summary>
    readonly record struct Candidate(BuildComponent Owner, BuildAttachPoint Point);

    // This buffer is reused for each brick to avoid allocations.
    readonly List<AttachPoint> usablePoints = [];

    bool isPostponed;

    // Whether an update was requested while updates were postponed.
    bool isOutdated;

    /// <summary>Removes several bricks, then updates the attach points once instead of after each brick.</summary>
    /// <inheritdoc cref="UpdateAll"/>
    public void UpdateOnceAfter(Action removeBricks, List<BuildComponent> anchored, List<BuildComponent> loose)
    {
        isPostponed = true;
        try { removeBricks(); }
        finally { isPostponed = false; }
        if (isOutdated) UpdateAll(anchored, loose);
    }

    /// <summary>Updates the attach points available to each brick. Does nothing while updates are postponed.</summary>
    /// <param name="anchored">All bricks connected to the building.</param>
    /// <param name="loose">All other bricks.</param>
    public void UpdateAll(List<BuildComponent> anchored, List<BuildComponent> loose)
    {
        isOutdated = isPostponed;
        if (isPostponed) return;
        // Many bricks have the same base type, so the attach points are only searched once per type.
        Dictionary<BuildComponent.BaseType, List<Candidate>> candidatesByType = [];
        foreach (var brick in anchored) UpdatePoints(brick);
        foreach (var brick in loose) UpdatePoints(brick);

        void UpdatePoints(BuildComponent brick)
        {
            if (!brick.IsAlive()) return;
            if (!candidatesByType.TryGetValue(brick.baseTypeID, out var candidates))
            {
                candidates = FindCandidates(brick.baseTypeID, anchored);
                candidatesByType.Add(brick.baseTypeID, candidates);
            }
            SetAttachPoints(brick, candidates);
        }
    }

    /// <summary>Updates the attach points available to a single brick.</summary>
    /// <param name="anchored">All bricks connected to the building.</param>
    public void Update(BuildComponent brick, List<BuildComponent> anchored) =>
        SetAttachPoints(brick, FindCandidates(brick.baseTypeID, anchored));

    static List<Candidate> FindCandidates(BuildComponent.BaseType baseType, List<BuildComponent> anchored)
    {
        List<Candidate> candidates = [];
        foreach (var brick in anchored)
            foreach (var variation in brick.attachPointVariations)
            {
                if (variation.BaseTypeID != baseType) continue;
                foreach (var point in variation.BuildAttachPoints) candidates.Add(new(brick, point));
            }
        return candidates;
    }

    void SetAttachPoints(BuildComponent brick, List<Candidate> candidates)
    {
        if (brick.Get<IAttachPointCollection>() is not { } collection) return;
        usablePoints.Clear();
        foreach (var (owner, point) in candidates)
            if (owner != brick && !brick.HasModuleBrick(owner)) usablePoints.Add(point);
        collection.ClearAttachPoints();
        collection.AddAttachPoints(usablePoints);
        collection.AddAttachPoints(brick.BaseAttachPoints);
    }
}
