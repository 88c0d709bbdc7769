using static Mobbi.UnderTheSea.SnapHappySeaController;

namespace Mobbi.UnderTheSea;

/// <summary>Spawns the animals that visit the photo scene.</summary>
/// <param name="exitSide">Side of the screen where the previous animal leaves.</param>
sealed class CameoFactory(SnapHappySeaController sea, Direction exitSide)
{
    /// <summary>Spawns a visiting animal, which becomes the diver's next subject.</summary>
    /// <param name="swimsIn">Whether the animal swims in from off-screen. Otherwise, it is already there when the player arrives.</param>
    public ISnapHappyCameo Create(AnimalChoice kind, bool swimsIn) => kind switch
    {
        AnimalChoice.AdultWhale => CreateAdultWhale(swimsIn),
        AnimalChoice.BabyWhale => CreateBabyWhale(swimsIn),
        AnimalChoice.BossyFish => CreateBossyFish(swimsIn),
        AnimalChoice.TropicalFish => CreateSchool(swimsIn),
        _ => new NullCameo(),
    };

    AdultWhaleCameo CreateAdultWhale(bool swimsIn)
    {
        var whale = CopyTemplate<AdultWhaleCameo>(sea.adultWhaleTemplate, swimsIn, centreOffset: 5, edgeDistance: 3.5f);
        sea.AdultWhaleCameoRef = whale;
        whale.SetFood(sea.foodBlock);
        return whale;
    }

    BabyWhaleCameo CreateBabyWhale(bool swimsIn)
    {
        var babyWhale = CopyTemplate<BabyWhaleCameo>(sea.babyWhaleTemplate, swimsIn, centreOffset: 3, edgeDistance: 2.5f);
        sea.BabyWhaleCameoRef = babyWhale;
        return babyWhale;
    }

    BossyFishCameo CreateBossyFish(bool swimsIn)
    {
        var fish = CopyTemplate<BossyFishCameo>(sea.bossyFishTemplate, swimsIn, centreOffset: 3, edgeDistance: 3);
        sea.BossyFishCameoRef = fish;
        return fish;
    }

    TropicalFishSchoolCameo CreateSchool(bool swimsIn)
    {
        sea.schoolOfFishCameo.Init(sea.tropicalFishColours, GetStartPosition(sea.schoolOfFishCameo.Transform, 3), swimsIn);
        sea.snapHappyDiver.ActiveAnimal = sea.schoolOfFishCameo.FirstFish;
        return sea.schoolOfFishCameo;
    }

    /// <summary>Spawns a visiting animal from its prefab, and makes it the diver's next subject.</summary>
    /// <param name="centreOffset">Distance from the first waiting position at which the animal starts if it does not swim in, in
    /// units.</param>
    /// <param name="edgeDistance">Distance off-screen at which the animal starts if it swims in, in units.</param>
    T CopyTemplate<T>(SceneObject template, bool swimsIn, float centreOffset, float edgeDistance) where T : Component
    {
        var position = sea.babyWhalePositions[0].Position.Add(x: exitSide == Direction.RIGHT ? centreOffset : -centreOffset);
        var animal = template.Copy(position: position, isActive: true).Transform;
        sea.snapHappyDiver.ActiveAnimal = animal;
        if (swimsIn) animal.Position = GetStartPosition(animal, edgeDistance);
        else animal.Rotation = animal.GetHeading(sea.snapHappyDiver.Transform.Position - position);
        return animal.Require<T>();
    }

    // Returns the start position of a new visiting animal, outside the edge of the view that is opposite to the side on which the previous
    // animal leaves.
    Vector3 GetStartPosition(Transform animal, float offset) =>
        GetOffscreenPosition(animal, exitSide == Direction.RIGHT ? Direction.LEFT : Direction.RIGHT, offset);
}
