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

    /// <summary>Resets a finished model so that the player can rebuild it. For a pair of models, resets both.</summary>
    public static void Restore(BuildBlueprint blueprint)
    {
        RestoreSingle(blueprint);
        if (blueprint.Get<MultipleBuildBlueprints>() is not { } group) return;
        group.ResetMultipleBuild();
        foreach (var model in group.multipleBuildBlueprints)
        {
            RestoreSingle(model);
            model.ResetTimeout();
        }
    }

    /// <summary>Resets a single model, and reparents its bricks to it, so that they appear together with the model.</summary>
    static void RestoreSingle(BuildBlueprint blueprint)
    {
        blueprint.BuildReset();
        foreach (var brick in blueprint.buildComponenets)
            if (brick.IsAlive()) brick.Transform.Parent = blueprint.Transform;
    }

    /// <summary>
    /// Clears the building. Animals and people on the given bricks or on loose bricks jump off, and people on other bricks stay seated.
    /// </summary>
    public static void Clear(IEnumerable<KiroBrick> bricksToClear)
    {
        var building = Building;
        KiroBrick[] removedBricks = [.. bricksToClear, .. building.LooseBricks];
        BuildAssistant.MakeAnimalsJumpOff();
        building.AnchoredKiroBricks.Clear();
        building.AnchoredHumanBricks.Clear();
        building.AnchoredAnimalBricks.Clear();
        building.SnapPegsForHuman.Clear();
        building.LooseBricks.Clear();
        UpdateSeatedPeople(removedBricks);
        building.UpdateAllWorldOutilnes();
        building.UpdateHumanPegsAvailability();
    }

    /// <summary>Makes people jump off removed bricks. People on other bricks stay seated.</summary>
    static void UpdateSeatedPeople(KiroBrick[] removedBricks)
    {
        foreach (var person in Building.humanBricks)
        {
            if (!person.IsAlive() || person.Seat.AliveOrNull()?.GetInParents<KiroBrick>() is not { } brick) continue;
            if (removedBricks.Contains(brick)) person.JumpOff();
            else Building.AnchoredHumanBricks.Add(person);
        }
    }
}
