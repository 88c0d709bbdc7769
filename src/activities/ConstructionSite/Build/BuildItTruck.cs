namespace Mobbi.ConstructionSite;

/// <summary>Truck that delivers the bricks of a house. It reverses in from the left, tips out the bricks and drives away.</summary>
public sealed class BuildItTruck : Component
{
    /// <summary>Distance beyond the left edge of the screen at which the delivery truck appears and disappears, in units.</summary>
    const float ScreenEdgeOffset = 5;

    /// <summary>Time for the truck bed to open or close, in seconds.</summary>
    const float BedMovementDuration = .45f;

    const float DriveTime = 1.5f;

    public Transform truckDriveOnPoint = null!;
    public Animator animator = null!;
    public Animator animatorDriver = null!;
    public FlashingLights flashingLights = null!;
    public string engineStart = "truck_start";
    public string truckReverse = "site_reversing";
    public string truckHorn = "truck_horn";

    Coroutine? drive;

    static BuildItController Controller => BuildItController.Instance;

    Vector3 OffscreenPosition =>
        truckDriveOnPoint.Position with { X = Camera.GetCameraOf(this).GetLeftEdge(truckDriveOnPoint.Position).X - ScreenEdgeOffset };

    public void DriveOn()
    {
        Object.IsActive = true;
        Restart(ref drive, Arrive());
    }

    IEnumerator<Wait> Arrive()
    {
        const int BeepCount = 3;
        const float BeepInterval = .5f;
        Transform.Position = OffscreenPosition;
        animatorDriver.SetBool("isDriving", true);
        flashingLights.SetFlashingModeActive(true);
        for (int i = 0; i < BeepCount; i++) CallAfter(BeepInterval * i, () => Controller.PlayAudio(truckReverse));
        yield return Transform.Fly(truckDriveOnPoint.Position, DriveTime);
        animatorDriver.SetBool("isWaving", true);
        animator.SetTrigger("Open");
        Controller.PlayAudio(truckHorn);
        yield return Wait.Seconds(BedMovementDuration);
        Controller.TruckReadyDumpBlocks();
    }

    public void DriveOff() => Restart(ref drive, Leave());

    IEnumerator<Wait> Leave()
    {
        Controller.PlayAudio(engineStart);
        animator.SetTrigger("Close");
        yield return Wait.Seconds(BedMovementDuration);
        animatorDriver.SetBool("isWaving", false);
        Controller.buildItCraneDriver.Wave();
        yield return Wait.Seconds(1);
        yield return Transform.Fly(OffscreenPosition, DriveTime);
        flashingLights.SetFlashingModeActive(false);
        Object.IsActive = false;
    }

    public void SpawnBlockAnimation() => Transform.PunchScale(new(0, -.12f, 0), seconds: .35f, vibrato: 4);
}
