using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Determines the attach points that each piece of a building area can use: all attach points on other connected pieces that accept its
/// base type.
/// </summary>
sealed class OfferedAttachPoints
{
    /// <summary>Attach point that accepts a certain base type, with the piece to which the point belongs.</summary>
    readonly record struct Candidate(BuildComponent Owner, BuildAttachPoint Point);

    // Many pieces have the same base type, so the attach points are only searched once per type during an update.
    readonly Dictionary<BuildComponent.BaseType, List<Candidate>> candidatesByType = [];

    // This buffer is reused for each piece to avoid allocations.
    readonly List<AttachPoint> usablePoints = [];

    /// <summary>Whether updates are postponed, because several building pieces are being removed at once.</summary>
    public bool IsPostponed { get; set; }

    /// <summary>Whether an update was requested while updates were postponed.</summary>
    public bool IsOutdated { get; private set; }

    /// <summary>Updates the attach points of several building pieces, unless updates are postponed.</summary>
    /// <param name="anchored">All pieces that are connected to the building.</param>
    /// <param name="loose">All other pieces.</param>
    public void UpdateAll(List<BuildComponent> anchored, List<BuildComponent> loose)
    {
        IsOutdated = IsPostponed;
        if (IsPostponed) return;
        candidatesByType.Clear();
        foreach (var component in anchored) UpdatePoints(component);
        foreach (var component in loose) UpdatePoints(component);

        void UpdatePoints(BuildComponent component)
        {
            if (!component.IsAlive()) return;
            if (!candidatesByType.TryGetValue(component.baseTypeID, out var candidates))
            {
                candidates = FindCandidates(component.baseTypeID, anchored);
                candidatesByType.Add(component.baseTypeID, candidates);
            }
            SetAttachPoints(component, candidates);
        }
    }

    /// <summary>Updates the attach points of a single building piece.</summary>
    /// <param name="anchored">All pieces that are connected to the building.</param>
    public void Update(BuildComponent component, List<BuildComponent> anchored) =>
        SetAttachPoints(component, FindCandidates(component.baseTypeID, anchored));

    static List<Candidate> FindCandidates(BuildComponent.BaseType baseType, List<BuildComponent> anchored)
    {
        List<Candidate> candidates = [];
        foreach (var component in anchored)
            foreach (var variation in component.attachPointVariations)
            {
                if (variation.BaseTypeID != baseType) continue;
                foreach (var point in variation.BuildAttachPoints) candidates.Add(new(component, point));
            }
        return candidates;
    }

    void SetAttachPoints(BuildComponent component, List<Candidate> candidates)
    {
        if (component.Get<IAttachPointCollection>() is not { } collection) return;
        usablePoints.Clear();
        foreach (var (owner, point) in candidates)
            if (owner != component && !component.Carries(owner)) usablePoints.Add(point);
        collection.ClearAttachPoints();
        collection.AddAttachPoints(usablePoints);
        collection.AddAttachPoints(component.BaseAttachPoints);
    }
}
