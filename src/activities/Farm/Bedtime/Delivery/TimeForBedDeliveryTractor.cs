using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Tractor that delivers the bricks of a bed, moving on slowly while they drop out. The pug drives much faster than the farmer.
/// </summary>
public sealed class TimeForBedDeliveryTractor : DeliveryVehicle, IPointerDown
{
    public DeliveryDriver farmerDriver = null!;
    public DeliveryDriver pugDriver = null!;
    public Animator truckAnimator = null!;
    public ScoopLoad load = null!;

    float baseDrivePathDuration;
    float baseDeliveryDuration;
    bool isFirstPlay = true;
    bool previouslyFarted;

    protected override void OnCreated()
    {
        baseDrivePathDuration = drivePathDuration;
        baseDeliveryDuration = deliveryDuration;
        vehicle.Object.IsActive = false;
    }

    public void SetupDriverSeat(bool isFarmer)
    {
        farmerDriver.Object.IsActive = isFarmer;
        pugDriver.Object.IsActive = !isFarmer;
        SetDeliveryDriver(isFarmer ? farmerDriver : pugDriver);
        ChangeDrivingSpeed(isFarmer ? 1.1f : .6f);
    }

    /// <summary>Sets the speed of the tractor and its delivery.</summary>
    /// <param name="factor">Multiplier for the durations set in the scene. Lower values are faster.</param>
    public void ChangeDrivingSpeed(float factor)
    {
        drivePathDuration = baseDrivePathDuration * factor;
        deliveryDuration = baseDeliveryDuration * factor;
    }

    public override IEnumerator<Wait> CallVehicleDriveOn()
    {
        yield return Wait.Seconds(.5f);
        if (IsOnTrip) yield break;
        if (driver == pugDriver) SceneController.PlaySFX(AudioSFX.Tractor_Honk);
        RunCoroutine(base.CallVehicleDriveOn());
    }

    protected override void CallDeliverItems()
    {
        if (deliveryItems.Count > 0) UnloadBricks();
        GreetPlayer();
        DriveForward();
    }

    void UnloadBricks()
    {
        foreach (var brick in deliveryItems)
        {
            brick.Parent = bucketSpawnPoint;
            brick.LocalPosition = default;
        }

        SceneController.buildController.ExplodeBlocks();
    }

    // Makes the driver wave. Instead, the farmer sometimes breaks wind, but never on the first trip or twice in a row.
    void GreetPlayer()
    {
        bool canFart = driver == farmerDriver && !isFirstPlay && !previouslyFarted;
        bool farts = GameRandom.Happens(.15f) && canFart;
        previouslyFarted = farts;
        isFirstPlay = false;
        if (farts)
        {
            SceneController.PlaySFX(AudioSFX.Character_Fart);
            truckAnimator.SetTrigger("DoJump");
            driver.Blushy();
        }
        else
        {
            SceneController.PlaySFX(AudioSFX.Tractor_Tap);
            driver.WaveAtCamera();
        }
    }

    void DriveForward()
    {
        truckAnimator.SetBool("IsTipping", true);
        Drive(driveOnPoints[^1], driveOffPoints[0], deliveryDuration, () =>
        {
            truckAnimator.SetBool("IsTipping", false);
            CallVehicleDriveOff();
        });
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        SceneController.PlaySFX(AudioSFX.Tractor_Tap);
        if (GameRandom.Happens(.3f)) driver.Startled();
        else driver.Laugh();
    }
}
