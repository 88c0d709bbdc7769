namespace Mobbi.ConstructionSite;

/// <summary>
/// Scene controller of the quarry. Spawns the trucks and the buried objects, and holds the state that is shared by the digger, the hole and
/// the jackhammer.
/// </summary>
public sealed class DigItController : AbstractSceneController<DigItController>
{
    /// <summary>Distance beyond the right edge of the screen at which trucks and figures appear, in units.</summary>
    const float ScreenEdgeOffset = 2.5f;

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

    readonly TruckTraffic trucks;
    readonly BuriedTreasure treasure;

    public DigItController()
    {
        trucks = new(this);
        treasure = new(this);
    }

    public Truck? ActiveTruck => trucks.ActiveTruck;

    /// <summary>Whether the truck is parked and can be loaded with boulders.</summary>
    public bool TruckReady => trucks.TruckReady;

    /// <summary>Whether the hole is free: neither an uncovered object nor a rabbit is in or beside it.</summary>
    public bool IsMiscObjectGone { get; set; } = true;

    /// <summary>True until the jackhammer has freed its first boulder or rubble.</summary>
    public bool IsFirstPlay { get; set; } = true;

    /// <summary>Whether no boulder or rubble is on its way into the hole.</summary>
    public bool IsDigReady { get; set; } = true;

    /// <summary>Whether the digger can dig: nothing is in the hole or on its way there, except a boulder that lies in it.</summary>
    public bool IsHoleReady => IsDigReady && IsMiscObjectGone;

    public bool IsBoneSpawned => treasure.IsBoneSpawned;

    public void PlayOneShot(string sound) => Sound.Play(sound, Transform);

    public void PlayPitchOneShot(string sound, float pitch) => Sound.Play(sound, Transform, pitch: pitch);

    public void RandomCharacterCheer() => CallAfter(GameRandom.Range(0, .4f), () => PlayOneShot(randomCheerClip));

    public void TransitionComplete() => trucks.Begin();

    public void NewTruck() => trucks.ReplaceTruck();

    /// <summary>Spawns a random object in the hole: a treasure chest, a bone or a money bag.</summary>
    public void SpawnObject()
    {
        IsMiscObjectGone = false;
        treasure.Spawn();
    }

    /// <summary>Has no effect, because the workers prompt the player.</summary>
    public override void HandleTimeOut() { }

    /// <summary>
    /// Returns the off-screen position to the right of a point. Trucks and figures spawn there, and then move to the point.
    /// </summary>
    internal Vector3 GetOffscreenPosition(Transform point) =>
        Camera.GetCameraOf(this).GetRightEdge(point.Position, distance: ScreenEdgeOffset);
}
