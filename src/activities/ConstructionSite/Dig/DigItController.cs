namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the quarry scene. Spawns the trucks and buried objects, and holds the state shared by the digger, the hole and the
/// jackhammer.
/// </summary>
public sealed class DigItController : AbstractSceneController<DigItController>
{
    /// <summary>Distance beyond the right edge of the screen at which trucks and characters appear, in units.</summary>
    const float ScreenEdgeOffset = 2.5f;

    public DiggerArm diggerArm = null!;
    public SceneObject truckPrefab = null!;
    public SceneObject moneyBag = null!;
    public SceneObject treasureChest = null!;
    public SceneObject bonePrefab = null!;
    public SceneObject firstBuilder = null!;
    public SceneObject secondBuilder = null!;
    public SceneObject dogPrefab = null!;

    /// <summary>Parking position of the truck next to the hole. The truck faces +x.</summary>
    public Transform truckDriveOnPoint = null!;

    /// <summary>Spot at the edge of the hole where characters land after jumping out.</summary>
    public Transform holeEdgePoint = null!;

    /// <summary>Point towards which characters run away from the hole. It is closer to the camera than the hole.</summary>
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

    /// <summary>Whether the hole is free. False while an uncovered object or a rabbit is in it or on its way out.</summary>
    public bool IsMiscObjectGone { get; set; } = true;

    /// <summary>True until the jackhammer is used for the first time. Its first stone is always a boulder.</summary>
    public bool IsFirstPlay { get; set; } = true;

    /// <summary>Whether no boulder or rubble is currently on its way into the hole.</summary>
    public bool IsDigReady { get; set; } = true;

    /// <summary>
    /// Whether the digger can dig. False while a stone is on its way into the hole, or while an uncovered object or a rabbit is there.
    /// </summary>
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
    /// Returns the off-screen position to the right of a point, where trucks and characters spawn before they move to the point.
    /// </summary>
    internal Vector3 GetOffscreenPosition(Transform point) =>
        Camera.GetCameraOf(this).GetRightEdge(point.Position, distance: ScreenEdgeOffset);
}
