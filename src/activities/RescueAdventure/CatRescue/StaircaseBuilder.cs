namespace Mobbi.RescueAdventure;

/// <summary>Sets up a round of the cat rescue: the staircase bases on the ground, and the pillars in the cloud menu.</summary>
sealed class StaircaseBuilder(CatRescueGameController game)
{
    /// <summary>Scale of the pillar icons in the cloud menu in rounds with one base.</summary>
    const float SingleIconSize = 1.3f;

    /// <summary>Scale of the pillar icons in the cloud menu in rounds with two bases.</summary>
    const float PairIconSize = 1.25f;

    Vector3 TreePosition => game.growingTree.Transform.Position;

    /// <summary>Adds the staircase bases for a round, and fills the cloud menu with pillars.</summary>
    public void Build(CatRescueRound round)
    {
        var (basesCount, distractorsCount) = round;
        game.growingTree.SetTier(basesCount);
        game.kid.ResetPosition(basesCount, game.growingTree.Transform);
        for (int i = 0; i < basesCount; i++) AddBase(i, basesCount);
        for (int i = 1; i <= distractorsCount; i++) AddMenuPillar(Math.Min(basesCount + i, PillarModels.MaxHeight));
        game.cloudMenuController.ShuffleMenuElements();
        game.cloudMenuController.IncreaseMenuElementsSize(basesCount switch { 1 => SingleIconSize, 2 => PairIconSize, _ => 1 });
    }

    /// <summary>Adds a staircase base to the scene, and the matching pillar to the cloud menu.</summary>
    /// <param name="index">Index of the base, counted from the tree. Base 0 carries the highest step.</param>
    void AddBase(int index, int basesCount)
    {
        bool standsOnBricks = game.RoundNo >= game.maxRounds;
        int targetHeight = basesCount - index;
        int ownHeight = standsOnBricks ? GameRandom.Range(0, targetHeight) : 0;

        var pillar = CreatePillar(ownHeight);
        pillar.Transform.Position = TreePosition.Add(x: -GetDistanceToTree(index, basesCount));
        pillar.TargetTier = targetHeight;
        pillar.Object.IsActive = true;
        pillar.Object.TriggerAnimation("Appear");

        AddMarker(pillar, ownHeight);
        game.AddBase(pillar);
        AddMenuPillar(targetHeight - ownHeight);
    }

    /// <summary>Returns the distance of a staircase base from the centre of the tree, in units. Base 0 is the closest.</summary>
    static float GetDistanceToTree(int index, int basesCount)
    {
        const float PegsBetweenBases = 1.2f;
        bool isTreeShifted = basesCount >= GrowingTree.FirstShiftedTier;
        float pegsToFirstBase = isTreeShifted ? 2.5f : 2;
        return Grid.PegSpacing * (pegsToFirstBase + index * PegsBetweenBases);
    }

    /// <summary>Adds the marker on top of a staircase base. Its ring lights up when this is the next base to build on.</summary>
    void AddMarker(StackedBricksPillar pillar, int height)
    {
        var marker = game.baseMarker.Copy(pillar.Transform, isActive: true);
        marker.Transform.SetLocalTransform(new(0, height * Grid.LayerHeight, 0), Quaternion.Identity, Vector3.One);
        marker.Require<BlockBaseController>().parentStack = pillar;
    }

    void AddMenuPillar(int height)
    {
        var pillar = CreatePillar(height);
        game.DraggablePillars.Add(pillar);
        game.cloudMenuController.CreateNewMenuElement(pillar);
    }

    /// <summary>Instantiates a pillar of the given height, in bricks, with a random colour.</summary>
    StackedBricksPillar CreatePillar(int height)
    {
        var pillar = game.pillarTemplate.Copy().Require<StackedBricksPillar>();
        pillar.Build(height, GameRandom.Range(0, PillarModels.Colours.Count));
        return pillar;
    }
}
