namespace Mobbi;

/// <summary>Clears a <see cref="BrickBuilding"/>, so that only its bases remain, with the people and figures on them.</summary>
sealed class BuildingClearing(BrickBuilding building, BuildingSeats seats)
{
    /// <summary>Coroutine in which the figures react to the vacuum cleaner, one after the other.</summary>
    public IEnumerator<Wait> PlayReactions()
    {
        const float ReactionInterval = .5f;
        foreach (var tottleBrick in building.TottleBricks)
        {
            if (!tottleBrick.IsAlive() || !tottleBrick.Object.IsActive) continue;
            tottleBrick.OhReaction();
            yield return Wait.Seconds(ReactionInterval);
        }
    }

    /// <summary>
    /// Removes all bricks except the bases from the building, and makes the people and figures on them jump off. Returns the removed bricks
    /// without destroying them.
    /// </summary>
    public List<KiroBrick> RemoveBricks()
    {
        var bases = building.AnchoredKiroBricks.Where(static (brick, i) => i == 0 || brick.isBase).ToList();
        var removedBricks = building.AnchoredKiroBricks.Except(bases).Concat(building.LooseBricks).ToList();
        foreach (var humanBrick in seats.FindHumanBricksOn(removedBricks)) humanBrick.JumpOff();
        ResetTo(bases);
        return removedBricks;
    }

    // Removes everything from the building except its bases and the figures that sit on them.
    void ResetTo(List<KiroBrick> bases)
    {
        seats.Clear();
        building.AnchoredKiroBricks.Clear();
        building.AnchoredHumanBricks.Clear();
        building.AnchoredAnimalBricks.Clear();
        building.LooseBricks.Clear();
        building.AnchoredKiroBricks.AddRange(bases);
        bases.ForEach(seats.AddFrom);
        building.AnchoredHumanBricks.AddRange(building.humanBricks.Where(static brick => brick.IsAlive() && brick.Seat.IsAlive()));
        building.UpdateAllWorldOutilnes();
        building.UpdateHumanPegsAvailability();
    }
}
