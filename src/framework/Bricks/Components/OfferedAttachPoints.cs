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
        foreach (var piece in anchored) UpdatePoints(piece);
        foreach (var piece in loose) UpdatePoints(piece);

        void UpdatePoints(BuildComponent piece)
        {
            if (!piece.IsAlive()) return;
            if (!candidatesByType.TryGetValue(piece.baseTypeID, out var candidates))
            {
                candidates = FindCandidates(piece.baseTypeID, anchored);
                candidatesByType.Add(piece.baseTypeID, candidates);
            }
            SetAttachPoints(piece, candidates);
        }
    }

    /// <summary>Updates the attach points of a single building piece.</summary>
    /// <param name="anchored">All pieces that are connected to the building.</param>
    public void Update(BuildComponent piece, List<BuildComponent> anchored) =>
        SetAttachPoints(piece, FindCandidates(piece.baseTypeID, anchored));

    static List<Candidate> FindCandidates(BuildComponent.BaseType baseType, List<BuildComponent> anchored)
    {
        List<Candidate> candidates = [];
        foreach (var piece in anchored)
            foreach (var variation in piece.attachPointVariations)
            {
                if (variation.BaseTypeID != baseType) continue;
                foreach (var point in variation.BuildAttachPoints) candidates.Add(new(piece, point));
            }
        return candidates;
    }

    void SetAttachPoints(BuildComponent piece, List<Candidate> candidates)
    {
        if (piece.Get<IAttachPointCollection>() is not { } collection) return;
        usablePoints.Clear();
        foreach (var (owner, point) in candidates)
            if (owner != piece && !piece.Carries(owner)) usablePoints.Add(point);
        collection.ClearAttachPoints();
        collection.AddAttachPoints(usablePoints);
        collection.AddAttachPoints(piece.BaseAttachPoints);
    }
}
