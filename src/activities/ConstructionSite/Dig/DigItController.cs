namespace Mobbi.ConstructionSite;

/// <summary>
/// Runs the quarry: one truck after the other, the finds and who fetches them, and the flags that the pieces ask each other by.
/// </summary>
public sealed class DigItController : AbstractSceneController<DigItController>
{
    /// <summary>How far beyond the right edge of the picture trucks and fetchers set out.</summary>
    const float ScreenEdgeOffset = 2.5f;

    const float BaseChestChance = .3f;
    const float BaseBoneChance = .65f;
    const float ChanceIncreaseRate = .1f;
    const float DriveOnDelay = 2;
    const float DriveOnTime = 2.4f;
    const float DriveOffDelay = 1.2f;
    const float DriveOffSpeed = 2.5f;

    public DiggerArm diggerArm = null!;
    public SceneObject truckPrefab = null!;
    public SceneObject moneyBag = null!;
    public SceneObject treasureChest = null!;
    public SceneObject bonePrefab = null!;
    public SceneObject firstBuilder = null!;
    public SceneObject secondBuilder = null!;
    public SceneObject dogPrefab = null!;

    /// <summary>
    /// Where the truck parks, facing +x; where fetchers land; and where they run to, nearer to the camera than the hole.⧉3
    /// </summary>
    public Transform truckDriveOnPoint = null!;
    public Transform holeEdgePoint = null!;
    public Transform runAwayPoint = null!;

    public KeyCurve scaleAmountAnimationCurve = BrickCurves.Grow;
    public Quaternion boneRotation = Angle.Euler(26, 225, 62);
    public string truckHorn = "site_horn";
    public string engineStart = "truck_start";
    public string truckReverse = "site_reversing";
    public string randomCheerClip = "vo_character_cheer";

    float chestChance = BaseChestChance;
    float boneChance = BaseBoneChance;
    bool isNewTruck = true;

    public Truck? ActiveTruck { get; private set; }

    /// <summary>It has parked, and takes loads.</summary>
    public bool TruckReady { get; private set; }

    /// <summary>No find and no rabbit is out.</summary>
    public bool IsMiscObjectGone { get; set; } = true;

    /// <summary>The jackhammer has freed nothing yet.</summary>
    public bool IsFirstPlay { get; set; } = true;

    /// <summary>No boulder and no rubble is on its way into the hole.</summary>
    public bool IsDigReady { get; set; } = true;

    public bool IsBoneSpawned { get; private set; }

    public void PlayOneShot(string sound) => Sound.Play(sound, Transform);

    public void PlayPitchOneShot(string sound, float pitch) => Sound.Play(sound, Transform, pitch: pitch);

    public void RandomCharacterCheer() => CallAfter(Chance.Range(0, .4f), () => PlayOneShot(randomCheerClip));

    public void TransitionComplete()
    {
        if (isNewTruck) Run(TruckDriveOn());
    }

    public void NewTruck() => Run(TruckDriveOff(ActiveTruck!));

    /// <summary>The longer the chest or the bone has not come, the likelier it is.</summary>
    public void SpawnObject()
    {
        float luck = Chance.Value;
        bool isChest = luck < chestChance;
        IsMiscObjectGone = false;
        IsBoneSpawned = !isChest && luck < boneChance;
        chestChance = isChest ? BaseChestChance : chestChance + ChanceIncreaseRate;
        boneChance = IsBoneSpawned ? BaseBoneChance : boneChance + ChanceIncreaseRate;
        var target = diggerArm.hole.GetSpawnPoint();
        Run(ObjectSpawnScale(IsBoneSpawned ? bonePrefab.Spawn(target.Position.Add(y: .3f), boneRotation)
            : (isChest ? treasureChest : moneyBag).Spawn(target.Position, Quaternion.Identity)));
    }

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    Vector3 OffscreenPosition(Transform point) => Camera.For(this).RightEdge(point.Position, beyond: ScreenEdgeOffset);

    IEnumerator<Wait> TruckDriveOn()
    {
        isNewTruck = false;
        yield return Wait.Seconds(DriveOnDelay);
        var truck = ActiveTruck = truckPrefab.Spawn(OffscreenPosition(truckDriveOnPoint), truckDriveOnPoint.Rotation).Require<Truck>();
        for (int beep = 0; beep < 3; beep++) CallAfter(.75f * beep, () => PlayOneShot(truckReverse));
        var from = truck.Transform.Position;
        var to = truckDriveOnPoint.Position;
        yield return Over(DriveOnTime, progress => truck.Transform.Position = Vector3.Lerp(from, to, progress),
            asLongAs: () => Object.Scene.IsOnScreen);
        truck.Transform.Position = truckDriveOnPoint.Position;
        TruckReady = true;
        PlayOneShot(truckHorn);
        truck.DriverWave();
    }

    IEnumerator<Wait> TruckDriveOff(Truck truck)
    {
        TruckReady = false;
        truck.DriveOff();
        PlayOneShot(truckHorn);
        PlayOneShot(engineStart);
        yield return Wait.Seconds(DriveOffDelay);
        var gone = OffscreenPosition(truckDriveOnPoint);
        yield return truck.Transform.Fly(gone, Vector3.Distance(truck.Transform.Position, gone) / DriveOffSpeed);
        truck.Object.Destroy();
        ActiveTruck = null;
        Run(TruckDriveOn());
    }

    IEnumerator<Wait> ObjectSpawnScale(SceneObject find)
    {
        yield return Over(.55f, progress => find.Transform.LocalScale = new(scaleAmountAnimationCurve.Evaluate(progress)));
        diggerArm.IsInteractive = false;
        diggerArm.CallDiggingPosition();
        TakeAwayObject(find);
    }

    void TakeAwayObject(SceneObject find) => (IsBoneSpawned ? dogPrefab : Chance.Happens(.5f) ? firstBuilder : secondBuilder)
        .Spawn(OffscreenPosition(holeEdgePoint),
            Angle.LookRotation(-Vector3.UnitX)).Require<DigItSpawnedBuilder>().CallTakeAwayObject(find);
}
