using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Manages a building's attach points for figures. Blocks those without enough room by reserving them for a placeholder.</summary>
sealed class SeatAttachPoints
{
    static readonly NullReservable placeholder = new();

    readonly List<AttachPoint> points = [];

    public IReadOnlyList<AttachPoint> All => points;

    /// <summary>Attach points that are never blocked, even when obstructed by bricks.</summary>
    public HashSet<AttachPoint> AlwaysAvailable { get; } = [];

    public void Add(IReadOnlyCollection<AttachPoint> added) => points.AddNew(added);

    public void Remove(IReadOnlyCollection<AttachPoint> removed) => points.RemoveAll(removed.Contains);

    /// <summary>Blocks all attach points without enough room for a figure and unblocks the others.</summary>
    public void BlockObstructed(SeatClearance clearance)
    {
        foreach (var point in points)
        {
            if (!point.IsAlive()) continue;
            bool isAvailable = AlwaysAvailable.Contains(point) || clearance.HasRoomAt(point.Transform);
            if (isAvailable) point.CancelReservationFor(placeholder);
            // Occupied points are skipped, because a figure would collide with its own outline.
            else if (point.Attached is null) point.ReserveFor(placeholder);
        }
    }
}
