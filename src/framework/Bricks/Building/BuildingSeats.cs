using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Manages where characters can sit or stand on a <see cref="BrickBuilding"/>: people and animals sit on pegs, and figures stand on attach
/// points.
/// </summary>
sealed class BuildingSeats(BrickBuilding building)
{
    readonly SeatAttachPoints attachPoints = new();
    readonly SeatClearance clearance = new(building);

    public IReadOnlyList<AttachPoint> AttachPoints => attachPoints.All;

    /// <inheritdoc cref="SeatAttachPoints.AlwaysAvailable"/>
    public HashSet<AttachPoint> AlwaysAvailable => attachPoints.AlwaysAvailable;

    /// <inheritdoc cref="SeatClearance.SetHumanBrickOutline"/>
    public void SetHumanBrickOutline(IHumanBrick? humanBrick) => clearance.SetHumanBrickOutline(humanBrick);

    /// <summary>Registers all seats and attach points of a brick.</summary>
    public void AddFrom(KiroBrick brick)
    {
        building.SnapPegsForHuman.AddRange(brick.snapPegsForHuman);
        AddAttachPoints(brick.attachpoints);
    }

    /// <summary>Unregisters all seats and attach points of a brick.</summary>
    public void RemoveFrom(KiroBrick brick)
    {
        foreach (var seat in brick.snapPegsForHuman) building.SnapPegsForHuman.Remove(seat);
        RemoveAttachPoints(brick.attachpoints);
    }

    /// <summary>Adds attach points and makes them available to all figures.</summary>
    public void AddAttachPoints(IReadOnlyCollection<AttachPoint> points)
    {
        if (points.Count == 0) return;
        attachPoints.Add(points);
        foreach (var tottleBrick in building.TottleBricks) tottleBrick.Tottle.AddAttachPoints(points);
    }

    public void RemoveAttachPoints(IReadOnlyCollection<AttachPoint> points)
    {
        if (points.Count == 0) return;
        attachPoints.Remove(points);
        foreach (var tottleBrick in building.TottleBricks) tottleBrick.Tottle.RemoveAttachPoints(points);
    }

    public void Clear()
    {
        RemoveAttachPoints([.. AttachPoints]);
        building.SnapPegsForHuman.Clear();
    }

    /// <summary>Updates which seats and attach points have enough room for a character.</summary>
    public void UpdateAvailability()
    {
        foreach (var seat in building.SnapPegsForHuman)
            if (seat.IsAlive()) seat.SetAvailable(clearance.HasRoomAt(seat.Transform));
        attachPoints.BlockObstructed(clearance);
    }

    /// <summary>Returns all people and figures that sit or stand on any of the given bricks.</summary>
    public List<IHumanBrick> FindHumanBricksOn(List<KiroBrick> bricks)
    {
        return [.. building.humanBricks.Where(IsOnBricks)];

        bool IsOnBricks(IHumanBrick humanBrick)
        {
            if (!humanBrick.IsAlive()) return false;
            var brick = humanBrick.Seat.AliveOrNull()?.GetInParents<KiroBrick>();
            return brick is not null && bricks.Contains(brick);
        }
    }
}
