namespace Mobbi.CreativeBuilding;

/// <summary>Prepares the scene's <see cref="BrickBuilding"/> for the next model of the brick puzzles.</summary>
static class BuildingSite
{
    static BrickBuilding Building => BrickBuilding.Instance;

    public static void AnchorBasePlate(BuildBlueprint blueprint)
    {
        var basePlate = blueprint.newBase.AliveOrNull();
        if (basePlate is not null && !Building.AnchoredKiroBricks.Contains(basePlate)) Building.AnchoredKiroBricks.Add(basePlate);
    }

    /// <summary>
    /// Removes all bricks from the building. People on the given bricks or on loose bricks jump off. People on other bricks remain where
    /// they are.
    /// </summary>
    public static void Clear(List<KiroBrick> bricksToClear)
    {
        var building = Building;
        bricksToClear.AddRange(building.LooseBricks);
        building.AnchoredKiroBricks.Clear();
        building.AnchoredHumanBricks.Clear();
        building.AnchoredAnimalBricks.Clear();
        building.SnapPegsForHuman.Clear();
        building.LooseBricks.Clear();
        ClearSeats(bricksToClear);
        building.UpdateAllWorldOutilnes();
        building.UpdateHumanPegsAvailability();
    }

    /// <summary>Makes the people who sit on the given bricks jump off. Those on other bricks stay seated.</summary>
    static void ClearSeats(List<KiroBrick> bricks)
    {
        foreach (var person in Building.humanBricks)
        {
            if (!person.IsAlive() || person.Seat.AliveOrNull()?.GetInParents<KiroBrick>() is not { } brick) continue;
            if (bricks.Contains(brick)) person.JumpOff();
            else Building.AnchoredHumanBricks.Add(person);
        }
    }
}
