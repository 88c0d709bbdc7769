namespace Mobbi.ConstructionSite;

/// <summary>Bucket of the digger. It drops boulders into the truck, which leaves when it is full.</summary>
public sealed class DiggerClaw : Component
{
    /// <summary>Total duration of a boulder's fall into the truck, including its bounces, in seconds.</summary>
    const float BoulderDropDuration = .7f;

    /// <summary>Duration of a boulder's fall into the truck, excluding its bounces, in seconds.</summary>
    const float FallTime = .2f;

    /// <summary>Maximum distance at which the digger's bucket can grab a boulder, in units.</summary>
    const float GrabDistance = 1;

    /// <summary>
    /// Local position of a boulder in the digger's bucket. It is closer to the opening than the centre, so that no corner clips through the
    /// back.
    /// </summary>
    static readonly Vector3 boulderSeat = new(0, -.14f, -.04f);

    public DiggerArm arm = null!;
    public Transform boulderClawPoint = null!;

    /// <summary>Point above the truck bed where the digger drops boulders.</summary>
    public Transform truckBack = null!;

    /// <summary>Resting positions for boulders in the truck bed. The truck is full when all of them are taken.</summary>
    public Transform[] truckBackPoints = [];

    /// <summary>Earth in the digger's bucket. Active while the bucket is full of earth.</summary>
    public SceneObject dirt = null!;

    public KeyframeCurve boulderDumpBounce = new((0, 0), (.3f, 0), (.55f, .8f), (.8f, 0), (.9f, .2f), (1, 0));
    public string boulderFallTruck = "boulder_big";
    public string cheerClips = "vo_character_hooray";

    DigItBoulder? activeBoulder;
    Coroutine? pickUp;

    /// <summary>Whether the digger has a boulder, from grabbing it until it has landed in the truck.</summary>
    public bool IsHoldingBoulder => activeBoulder is not null;

    public bool IsHoldingDirt => dirt.IsActive;

    public bool IsDropping { get; private set; }

    public int BoulderCount { get; private set; }

    static DigItController Controller => DigItController.Instance;

    public void ScoopDirt()
    {
        dirt.IsActive = true;
        arm.hole.DigDeeper();
    }

    /// <summary>Grabs the boulder if it is within reach of a point in world space.</summary>
    /// <returns>Whether the boulder was grabbed.</returns>
    public bool TryGrabBoulderNear(Vector3 point)
    {
        if (IsHoldingBoulder || !Controller.IsDigReady) return false;
        if (arm.jackHammer.Boulder is not { } boulder) return false;
        if (Vector3.Distance(boulder.Transform.Position, point) >= GrabDistance) return false;
        dirt.IsActive = false;
        arm.hole.SpawnParticles();
        // Prevents rubble from burying the boulder from now on.
        arm.jackHammer.Boulder = null;
        activeBoulder = boulder;
        boulder.PickUp();
        boulder.Transform.Parent = boulderClawPoint;
        pickUp = PickUpBoulder(boulder.Transform);
        return true;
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

    /// <summary>Empties the earth or the boulder from the digger's bucket into the truck.</summary>
    public void DumpTruck()
    {
        if (IsHoldingDirt) arm.hole.SpawnParticles(truckBack.Position);
        dirt.IsActive = false;
        if (activeBoulder is not null && !IsDropping) RunCoroutine(DropBoulder(activeBoulder.Transform));
    }

    IEnumerator<Wait> DropBoulder(Transform boulder)
    {
        IsDropping = true;
        pickUp?.Stop();
        boulder.Parent = null;
        boulder.RotateTo(new Vector3(0, -180, 0), BoulderDropDuration);
        yield return boulder.Fly(truckBack.Position, FallTime);
        Controller.PlayOneShot(boulderFallTruck);
        Controller.PlayOneShot(cheerClips);
        yield return Wait.For(SettleInTruck(boulder, Controller.ActiveTruck!));
        activeBoulder = null;
        IsDropping = false;
        arm.jackHammer.RemoveBoulder();
        if (BoulderCount == truckBackPoints.Length) SendTruckOff();
        else arm.WaitAndReturn();
    }

    /// <summary>Coroutine that bounces a dropped boulder in the truck until it comes to rest.</summary>
    IEnumerator<Wait> SettleInTruck(Transform boulder, Truck truck)
    {
        truck.ShakeAndWakeDriver();
        var restPosition = truckBackPoints[BoulderCount].Position;
        yield return BounceTo(restPosition, boulder);
        boulder.Position = restPosition;
        boulder.Parent = truck.container;
        BoulderCount++;
    }

    Coroutine BounceTo(Vector3 restPosition, Transform boulder) => Over(BoulderDropDuration - FallTime, bounceProgress =>
    {
        // Skips the first part of the curve, which is the fall.
        float progress = Blend.Lerp(FallTime / BoulderDropDuration, 1, bounceProgress);
        float height = .5f * boulderDumpBounce.Evaluate(progress);
        boulder.Position = Vector3.Lerp(truckBack.Position, restPosition, progress).Add(y: height);
    });

    void SendTruckOff()
    {
        BoulderCount = 0;
        Controller.NewTruck();
        arm.ReturnAndCheer();
        arm.jackHammer.JackHammerCheer();
    }
}
