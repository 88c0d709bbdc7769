namespace Mobbi.AmusementPark;

/// <summary>Aligns a small gear of the gear puzzle so that its teeth mesh with those of its neighbours.</summary>
sealed class TeethAlignment(SmallGear gear)
{
    /// <summary>Whether the gear's teeth are already aligned with those of its neighbours.</summary>
    public bool isDirectionSnapped { get; set; }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>Aligns the teeth of all connected gears, starting from the large gear if possible.</summary>
    public void Align()
    {
        var neighbours = gear.GetConnectedGears();
        if (neighbours.Count == 0)
        {
            gear.Transform.LocalRotation = Quaternion.Identity;
            return;
        }
        if (gear.IsTouchingMainGear())
        {
            Game.ResetSmallGearsDirectionSnapped();
            AlignWith(Game.MainLargeGear!);
            return;
        }
        if (FindGearNextToMainGear(neighbours) is { } gearAtMainGear) gearAtMainGear.SnapDirection();
        else AlignWith(neighbours[0]);
    }

    /// <summary>Aligns the gear's teeth with those of a neighbour, and then recursively aligns its other neighbours.</summary>
    public void AlignWith(BoardGear previousGear)
    {
        var tip = previousGear.CogTips.MinBy(tip => Vector3.DistanceSquared(tip.Position, gear.Transform.Position));
        if (!isDirectionSnapped && tip is not null) PointGapAt(tip);
        foreach (var neighbour in gear.GetConnectedGears().OfType<SmallGear>())
            if (neighbour != previousGear) neighbour.SnapDirectionOverride(gear);
    }

    // At the top of a small gear, there is a gap between two teeth.
    void PointGapAt(Transform tip)
    {
        var direction = BoardGear.ToBoard(tip.Position - gear.Transform.Position);
        gear.Transform.Rotation = Angle.LookRotation(Vector3.UnitZ, new Vector3(direction, 0));
        isDirectionSnapped = true;
    }

    /// <summary>
    /// Searches the gear chain, up to three gears away, for a gear that touches the large gear. Returns null if there is none.
    /// </summary>
    SmallGear? FindGearNextToMainGear(List<BoardGear> connected)
    {
        const int MaxDistance = 3;
        var ring = connected;
        for (int step = 0; step < MaxDistance && ring.Count > 0; step++)
        {
            var smallGears = ring.OfType<SmallGear>().ToList();
            var found = smallGears.Find(static candidate => candidate.IsTouchingMainGear());
            if (found is not null) return found;
            ring = [.. smallGears.Where(other => other != gear).SelectMany(static other => other.GetConnectedGears())];
        }
        return null;
    }
}
