namespace Mobbi.ConstructionSite;

/// <summary>Spawns treasure chests, bones and money bags in the quarry's hole, and a character that carries each of them away.</summary>
sealed class BuriedTreasure(DigItController site)
{
    enum BuriedObject { TreasureChest, Bone, MoneyBag }

    /// <summary>Initial probability that a buried object is a treasure chest, from 0 to 1.</summary>
    const float BaseChestChance = .3f;

    /// <summary>Initial probability that a buried object is a treasure chest or a bone, from 0 to 1. All others are money bags.</summary>
    const float BaseBoneChance = .65f;

    /// <summary>Increase in the probability of a treasure chest or bone each time it does not appear.</summary>
    const float ChanceIncreaseRate = .1f;

    const float AppearSeconds = .55f;

    float chestChance = BaseChestChance;
    float boneChance = BaseBoneChance;

    /// <summary>Whether the last spawned object is a bone.</summary>
    public bool IsBoneSpawned { get; private set; }

    /// <summary>Spawns a random object in the hole, and then a character that carries it away.</summary>
    public void Spawn()
    {
        var type = PickBuriedObject();
        IsBoneSpawned = type == BuriedObject.Bone;
        site.RunCoroutine(Uncover(SpawnBuriedObject(type)));
    }

    // Randomly chooses the next object. The longer the treasure chest or the bone has not appeared, the more likely it becomes.
    BuriedObject PickBuriedObject()
    {
        float roll = GameRandom.NextValue;
        bool isChest = roll < chestChance;
        bool isBone = !isChest && roll < boneChance;
        chestChance = isChest ? BaseChestChance : chestChance + ChanceIncreaseRate;
        boneChance = isBone ? BaseBoneChance : boneChance + ChanceIncreaseRate;
        if (isChest) return BuriedObject.TreasureChest;
        return isBone ? BuriedObject.Bone : BuriedObject.MoneyBag;
    }

    SceneObject SpawnBuriedObject(BuriedObject type)
    {
        var position = site.diggerArm.hole.GetSpawnPoint().Position;
        return type switch
        {
            BuriedObject.Bone => site.bonePrefab.Spawn(position.Add(y: .3f), site.boneRotation),
            BuriedObject.TreasureChest => site.treasureChest.Spawn(position, Quaternion.Identity),
            _ => site.moneyBag.Spawn(position, Quaternion.Identity),
        };
    }

    IEnumerator<Wait> Uncover(SceneObject buriedObject)
    {
        yield return ObjectSpawnScale(buriedObject);
        site.diggerArm.IsInteractive = false;
        site.diggerArm.CallDiggingPosition();
        TakeAwayObject(buriedObject);
    }

    Coroutine ObjectSpawnScale(SceneObject buriedObject) => site.Over(AppearSeconds, progress =>
        buriedObject.Transform.LocalScale = new(site.scaleAmountAnimationCurve.Evaluate(progress)));

    /// <summary>Sends a character to fetch an uncovered object from the hole and carry it away.</summary>
    void TakeAwayObject(SceneObject uncoveredObject)
    {
        var facingHole = Angle.LookRotation(-Vector3.UnitX);
        var figure = PickCollectorPrefab().Spawn(site.GetOffscreenPosition(site.holeEdgePoint), facingHole);
        figure.Require<DigItSpawnedBuilder>().CallTakeAwayObject(uncoveredObject);
    }

    SceneObject PickCollectorPrefab()
    {
        if (IsBoneSpawned) return site.dogPrefab;
        return GameRandom.Happens(.5f) ? site.firstBuilder : site.secondBuilder;
    }
}
