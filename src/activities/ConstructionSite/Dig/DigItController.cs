namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the quarry scene. It sends one truck after another, spawns the buried objects and the figures that fetch them, and manages
/// the state that the digger, the hole and the jackhammer share.
/// </summary>
public sealed class DigItController : AbstractSceneController<DigItController>
{
    enum BuriedObject { TreasureChest, Bone, MoneyBag }

    /// <summary>Distance beyond the right edge of the screen at which trucks and figures appear, in units.</summary>
    const float ScreenEdgeOffset = 2.5f;

    /// <summary>Initial probability that a buried object is the treasure chest, from 0 to 1.</summary>
    const float BaseChestChance = .3f;

    /// <summary>
    /// Initial probability that a buried object is the treasure chest or the bone, from 0 to 1. Otherwise, it is a money bag.
    /// </summary>
    const float BaseBoneChance = .65f;

    /// <summary>Amount by which the probability of finding the treasure chest or the bone rises after each find of another type.</summary>
    const float ChanceIncreaseRate = .1f;

    const float DriveOnDelay = 2;
    const float DriveOnTime = 2.4f;
    const float DriveOffDelay = 1.2f;

    /// <summary>Speed at which the loaded truck drives away, in units per second.</summary>
    const float DriveOffSpeed = 2.5f;

    public DiggerArm diggerArm = null!;
    public SceneObject truckPrefab = null!;
    public SceneObject moneyBag = null!;
    public SceneObject treasureChest = null!;
    public SceneObject bonePrefab = null!;
    public SceneObject firstBuilder = null!;
    public SceneObject secondBuilder = null!;
    public SceneObject dogPrefab = null!;

    /// <summary>Parking position of the truck at the hole. The truck faces +x.</summary>
    public Transform truckDriveOnPoint = null!;

    /// <summary>Position at the edge of the hole where figures land after a jump out of the hole.</summary>
    public Transform holeEdgePoint = null!;

    /// <summary>Position towards which figures run away from the hole. It is closer to the camera than the hole.</summary>
    public Transform runAwayPoint = null!;

    public KeyframeCurve scaleAmountAnimationCurve = BrickCurves.Grow;
    public Quaternion boneRotation = Angle.Euler(26, 225, 62);
    public string truckHorn = "site_horn";
    public string engineStart = "truck_start";
    public string truckReverse = "site_reversing";
    public string randomCheerClip = "vo_character_cheer";

    float chestChance = BaseChestChance;
    float boneChance = BaseBoneChance;
    bool isNewTruck = true;

    public Truck? ActiveTruck { get; private set; }

    /// <summary>Whether the truck is parked and can be loaded with boulders.</summary>
    public bool TruckReady { get; private set; }

    /// <summary>Whether the hole is free: neither an uncovered object nor a rabbit is in or beside it.</summary>
    public bool IsMiscObjectGone { get; set; } = true;

    /// <summary>True until the jackhammer has freed its first boulder or rubble.</summary>
    public bool IsFirstPlay { get; set; } = true;

    /// <summary>Whether no boulder or rubble is on its way into the hole.</summary>
    public bool IsDigReady { get; set; } = true;

    /// <summary>Whether the digger can dig: nothing is in the hole or on its way there, except a boulder that lies in it.</summary>
    public bool IsHoleReady => IsDigReady && IsMiscObjectGone;

    public bool IsBoneSpawned { get; private set; }

    public void PlayOneShot(string sound) => Sound.Play(sound, Transform);

    public void PlayPitchOneShot(string sound, float pitch) => Sound.Play(sound, Transform, pitch: pitch);

    public void RandomCharacterCheer() => CallAfter(GameRandom.Range(0, .4f), () => PlayOneShot(randomCheerClip));

    public void TransitionComplete()
    {
        if (isNewTruck) RunCoroutine(TruckDriveOn());
    }

    IEnumerator<Wait> TruckDriveOn()
    {
        isNewTruck = false;
        yield return Wait.Seconds(DriveOnDelay);
        var truck = truckPrefab.Spawn(GetOffscreenPosition(truckDriveOnPoint), truckDriveOnPoint.Rotation).Require<Truck>();
        ActiveTruck = truck;
        PlayReversingBeeps();
        var start = truck.Transform.Position;
        var end = truckDriveOnPoint.Position;
        // The truck parks immediately if the player leaves the sub-scene.
        yield return Over(DriveOnTime, progress => truck.Transform.Position = Vector3.Lerp(start, end, progress),
            asLongAs: () => Object.Scene.IsOnScreen);
        truck.Transform.Position = end;
        TruckReady = true;
        PlayOneShot(truckHorn);
        truck.DriverWave();
    }

    Vector3 GetOffscreenPosition(Transform point) => Camera.GetCameraOf(this).GetRightEdge(point.Position, distance: ScreenEdgeOffset);

    void PlayReversingBeeps()
    {
        const int BeepCount = 3;
        const float BeepInterval = .75f;
        for (int i = 0; i < BeepCount; i++) CallAfter(BeepInterval * i, () => PlayOneShot(truckReverse));
    }

    public void NewTruck() => RunCoroutine(TruckDriveOff(ActiveTruck!));

    IEnumerator<Wait> TruckDriveOff(Truck truck)
    {
        TruckReady = false;
        truck.DriveOff();
        PlayOneShot(truckHorn);
        PlayOneShot(engineStart);
        yield return Wait.Seconds(DriveOffDelay);
        var exit = GetOffscreenPosition(truckDriveOnPoint);
        float duration = Vector3.Distance(truck.Transform.Position, exit) / DriveOffSpeed;
        yield return truck.Transform.Fly(exit, duration);
        truck.Object.Destroy();
        ActiveTruck = null;
        RunCoroutine(TruckDriveOn());
    }

    /// <summary>Spawns a random object in the hole: a treasure chest, a bone or a money bag.</summary>
    public void SpawnObject()
    {
        var type = DrawBuriedObject();
        IsMiscObjectGone = false;
        IsBoneSpawned = type == BuriedObject.Bone;
        RunCoroutine(Uncover(SpawnBuriedObject(type)));
    }

    // Randomly chooses the next object. The longer the treasure chest or the bone has not appeared, the more likely it becomes.
    BuriedObject DrawBuriedObject()
    {
        float roll = GameRandom.NextValue;
        bool isChest = roll < chestChance;
        bool isBone = !isChest && roll < boneChance;
        chestChance = isChest ? BaseChestChance : chestChance + ChanceIncreaseRate;
        boneChance = isBone ? BaseBoneChance : boneChance + ChanceIncreaseRate;
        if (isChest) return BuriedObject.TreasureChest;
        return isBone ? BuriedObject.Bone : BuriedObject.MoneyBag;
    }

    IEnumerator<Wait> Uncover(SceneObject buriedObject)
    {
        yield return ObjectSpawnScale(buriedObject);
        diggerArm.IsInteractive = false;
        diggerArm.CallDiggingPosition();
        TakeAwayObject(buriedObject);
    }

    Coroutine ObjectSpawnScale(SceneObject buriedObject) =>
        Over(.55f, progress => buriedObject.Transform.LocalScale = new(scaleAmountAnimationCurve.Evaluate(progress)));

    /// <summary>Sends a figure to fetch an uncovered object from the hole and carry it away.</summary>
    void TakeAwayObject(SceneObject uncoveredObject)
    {
        var facingHole = Angle.LookRotation(-Vector3.UnitX);
        var figure = PickCollectorPrefab().Spawn(GetOffscreenPosition(holeEdgePoint), facingHole);
        figure.Require<DigItSpawnedBuilder>().CallTakeAwayObject(uncoveredObject);
    }

    SceneObject PickCollectorPrefab()
    {
        if (IsBoneSpawned) return dogPrefab;
        return GameRandom.Happens(.5f) ? firstBuilder : secondBuilder;
    }

    SceneObject SpawnBuriedObject(BuriedObject type)
    {
        var position = diggerArm.hole.GetSpawnPoint().Position;
        return type switch
        {
            BuriedObject.Bone => bonePrefab.Spawn(position.Add(y: .3f), boneRotation),
            BuriedObject.TreasureChest => treasureChest.Spawn(position, Quaternion.Identity),
            _ => moneyBag.Spawn(position, Quaternion.Identity),
        };
    }

    /// <summary>Has no effect, because the workers prompt the player.</summary>
    public override void HandleTimeOut() { }
}
