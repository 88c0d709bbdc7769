namespace Mobbi.ConstructionSite;

/// <summary>Content of the digger's bucket. Drops boulders into the truck, which leaves after the third one.</summary>
public sealed class DiggerClaw : Component
{
    /// <summary>Number of boulders in the truck before the last one is dropped.</summary>
    const int MaxBoulders = 2;

    /// <summary>Duration of a boulder's fall into the truck and of its bounces, in seconds.</summary>
    const float BoulderBounceSpeed = .7f;

    /// <summary>Duration of a boulder's fall into the truck, in seconds.</summary>
    const float FallTime = .2f;

    /// <summary>Maximum distance of a boulder that the bucket can grab, in units.</summary>
    const float GrabDistance = 1;

    /// <summary>
    /// Position of a boulder in the bucket. It is closer to the opening than the centre, so that no corner comes through the back.
    /// </summary>
    static readonly Vector3 boulderSeat = new(0, -.14f, -.04f);

    public DiggerArm arm = null!;
    public Transform boulderClawPoint = null!;

    /// <summary>Position above the bed of the truck, from which boulders fall.</summary>
    public Transform truckBack = null!;

    /// <summary>Final position of each boulder in the bed.</summary>
    public Transform[] truckBackPoints = [];

    /// <summary>Earth in the bucket. Active while the bucket is full.</summary>
    public SceneObject dirt = null!;

    public KeyCurve boulderDumpBounce = new((0, 0), (.3f, 0), (.55f, .8f), (.8f, 0), (.9f, .2f), (1, 0));
    public string boulderFallTruck = "boulder_big";
    public string cheerClips = "vo_character_hooray";

    DigItBoulder? activeBoulder;
    Coroutine? pickUp;

    /// <summary>Whether there is a boulder. True from the grab until the boulder lies in the truck.</summary>
    public bool IsHoldingBoulder => activeBoulder is not null;

    public bool IsHoldingDirt => dirt.IsActive;

    public bool IsDropping { get; private set; }

    public int BoulderCount { get; private set; }

    static DigItController Site => DigItController.Instance;

    public void TakeDirt()
    {
        dirt.IsActive = true;
        arm.hole.Dig();
    }

    /// <summary>Grabs the boulder if it is within reach of a point.</summary>
    /// <returns>Whether the boulder has been grabbed.</returns>
    public bool GrabBoulderNear(Vector3 point)
    {
        if (IsHoldingBoulder || !Site.IsDigReady) return false;
        if (arm.jackHammer.Boulder is not { } boulder) return false;
        if (Vector3.Distance(boulder.Transform.Position, point) >= GrabDistance) return false;
        dirt.IsActive = false;
        arm.hole.SpawnParticles();
        // From now on, rubble cannot bury the boulder.
        arm.jackHammer.Boulder = null;
        activeBoulder = boulder;
        boulder.PickUp();
        boulder.Transform.Parent = boulderClawPoint;
        pickUp = PickUpBoulder(boulder.Transform);
        return true;
    }

    /// <summary>Drops earth and boulders into the truck.</summary>
    public void DumpTruck()
    {
        if (IsHoldingDirt) arm.hole.SpawnParticles(truckBack.Position);
        dirt.IsActive = false;
        if (activeBoulder is not null && !IsDropping) Run(DropBoulder(activeBoulder.Transform));
    }

    Coroutine PickUpBoulder(Transform boulder)
    {
        var startPosition = boulder.LocalPosition;
        var startRotation = boulder.LocalRotation;
        return Over(.4f, progress =>
        {
            boulder.LocalPosition = Vector3.Lerp(startPosition, boulderSeat, progress);
            boulder.LocalRotation = Blend.Lerp(startRotation, Quaternion.Identity, progress);
        });
    }

    IEnumerator<Wait> DropBoulder(Transform boulder)
    {
        IsDropping = true;
        pickUp?.Stop();
        boulder.Parent = null;
        boulder.RotateTo(new Vector3(0, -180, 0), BoulderBounceSpeed);
        yield return boulder.Fly(truckBack.Position, FallTime);

        Site.PlayOneShot(boulderFallTruck);
        Site.PlayOneShot(cheerClips);
        Site.ActiveTruck!.TakeLoad();
        var restPosition = truckBackPoints[BoulderCount].Position;
        yield return BounceTo(restPosition, boulder);

        boulder.Position = restPosition;
        boulder.Parent = Site.ActiveTruck.container;
        bool isTruckFull = BoulderCount == MaxBoulders;
        BoulderCount++;
        if (isTruckFull) SendTruckOff();
        activeBoulder = null;
        IsDropping = false;
        arm.jackHammer.RemoveBoulder();
        arm.WaitForChild();
    }

    Coroutine BounceTo(Vector3 restPosition, Transform boulder) => Over(BoulderBounceSpeed - FallTime, bounceProgress =>
    {
        // The curve also covers the fall.
        float progress = Blend.Lerp(FallTime / BoulderBounceSpeed, 1, bounceProgress);
        float height = .5f * boulderDumpBounce.Evaluate(progress);
        boulder.Position = Vector3.Lerp(truckBack.Position, restPosition, progress).Add(y: height);
    });

    void SendTruckOff()
    {
        BoulderCount = 0;
        Site.NewTruck();
        arm.diggerDriver.DriverCheer();
        arm.jackHammer.JackHammerCheer();
    }
}
