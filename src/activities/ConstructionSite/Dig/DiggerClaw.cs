namespace Mobbi.ConstructionSite;

/// <summary>What the digger has in its claw, and how that gets into the truck. The third boulder sends the truck off.</summary>
public sealed class DiggerClaw : Component
{
    /// <summary>How many are in the truck when the last one falls.</summary>
    const int MaxBoulders = 2;

    const float BoulderBounceSpeed = .7f;
    const float FallTime = .2f;

    /// <summary>From the claw's middle toward its opening, so that no corner of a boulder comes through the back.</summary>
    static readonly Vector3 boulderSeat = new(0, -.14f, -.04f);

    public DiggerArm arm = null!;
    public Transform boulderClawPoint = null!;

    /// <summary>Above the truck's bed, and where the boulders come to lie in it.</summary>
    public Transform truckBack = null!;
    public Transform[] truckBackPoints = [];

    /// <summary>Shown while the claw is full of earth.</summary>
    public SceneObject dirt = null!;

    public KeyCurve boulderDumpBounce = new((0, 0), (.3f, 0), (.55f, .8f), (.8f, 0), (.9f, .2f), (1, 0));
    public string boulderFallTruck = "boulder_big";
    public string cheerClips = "vo_character_hooray";

    DigItBoulder? activeBoulder;
    Coroutine? pickUp;

    /// <summary>From the grab until the boulder lies in the truck.</summary>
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

    /// <returns>Whether one lay within reach of the point.</returns>
    public bool GrabBoulderNear(Vector3 point)
    {
        if (IsHoldingBoulder || !Site.IsDigReady) return false;
        if (arm.jackHammer.Boulder is not { } boulder || Vector3.Distance(boulder.Transform.Position, point) >= 1) return false;
        dirt.IsActive = false;
        arm.hole.SpawnParticles();
        // From now on no rubble can bury it.
        arm.jackHammer.Boulder = null;
        activeBoulder = boulder;
        boulder.PickUp();
        boulder.Transform.Parent = boulderClawPoint;
        pickUp = PickUpBoulder(boulder.Transform);
        return true;
    }

    public void DumpTruck()
    {
        if (IsHoldingDirt) arm.hole.SpawnParticles(truckBack.Position);
        dirt.IsActive = false;
        if (activeBoulder is not null && !IsDropping) Run(DropBoulder(activeBoulder.Transform));
    }

    Coroutine PickUpBoulder(Transform boulder)
    {
        var from = boulder.LocalPosition;
        var rotation = boulder.LocalRotation;
        return Over(.4f, progress =>
        {
            boulder.LocalPosition = Vector3.Lerp(from, boulderSeat, progress);
            boulder.LocalRotation = Blend.Lerp(rotation, Quaternion.Identity, progress);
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
        var rest = truckBackPoints[BoulderCount].Position;
        yield return Over(BoulderBounceSpeed - FallTime, bounced =>
        {
            float progress = Blend.Lerp(FallTime / BoulderBounceSpeed, 1, bounced);
            boulder.Position = Vector3.Lerp(truckBack.Position, rest, progress).Add(y: .5f * boulderDumpBounce.Evaluate(progress));
        });
        boulder.Position = rest;
        boulder.Parent = Site.ActiveTruck.container;
        if (BoulderCount++ == MaxBoulders)
        {
            BoulderCount = 0;
            Site.NewTruck();
            arm.diggerDriver.DriverCheer();
            arm.jackHammer.JackHammerCheer();
        }
        activeBoulder = null;
        IsDropping = false;
        arm.jackHammer.RemoveBoulder();
        arm.WaitForChild();
    }
}
