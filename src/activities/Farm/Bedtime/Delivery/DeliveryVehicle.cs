namespace Mobbi.Farm;

/// <summary>Base class for vehicles that drive in along one path, throw out their items, and drive off along another path.</summary>
public class DeliveryVehicle : Component
{
    /// <summary>Body of the vehicle, active only during a trip.</summary>
    public Transform vehicle = null!;

    /// <summary>Launch point of the delivered items, on the vehicle.</summary>
    public Transform bucketSpawnPoint = null!;

    public Transform[] driveOnPoints = [];
    public Transform[] driveOffPoints = [];

    /// <summary>Time that the vehicle takes for each segment of its path, in seconds.</summary>
    public float drivePathDuration = 1;

    /// <summary>Total time taken to deliver all items, in seconds.</summary>
    public float deliveryDuration = 1;

    protected readonly List<Transform> deliveryItems = [];
    protected DeliveryDriver driver = null!;
    protected VehicleState vehicleState = VehicleState.Null;

    readonly List<Vector3> deliveryPoints = [];

    // Whether the vehicle delivers its items when it reaches the end of the path.
    bool isDeliveringItem;

    public enum VehicleState { Idle, Delivering, Null }

    /// <summary>Raised when the vehicle has delivered all items and starts to drive off.</summary>
    public event Action? DeliveryFinshed;

    /// <summary>Whether the vehicle is driving in, delivering items or driving off.</summary>
    public bool IsOnTrip => vehicleState == VehicleState.Delivering;

    protected static TimeForBedSceneController SceneController => TimeForBedSceneController.Instance!;

    public void SetDeliveryDriver(DeliveryDriver value) => driver = value;

    public void AddDeliveryItem(Transform item) => deliveryItems.Add(item);

    /// <summary>Adds a landing position for a delivered item. Each item needs its own.</summary>
    public void AddDeliveryPoints(Vector3 point) => deliveryPoints.Add(point);

    /// <summary>Makes the vehicle drive in and deliver its items. Has no effect during a trip.</summary>
    public virtual IEnumerator<Wait> CallVehicleDriveOn()
    {
        if (IsOnTrip) yield break;
        vehicleState = VehicleState.Delivering;
        isDeliveringItem = true;
        vehicle.Object.IsActive = true;
        SceneController.StartTractorEngine();
        RunCoroutine(FollowDrivePath(driveOnPoints));
    }

    IEnumerator<Wait> FollowDrivePath(Transform[] path)
    {
        for (int i = 1; i < path.Length; i++) yield return Drive(path[i - 1], path[i], drivePathDuration);
        if (isDeliveringItem) CallDeliverItems();
        else ParkOffScreen();
    }

    void ParkOffScreen()
    {
        vehicleState = VehicleState.Idle;
        vehicle.Object.IsActive = false;
        SceneController.StopTractorEngine();
    }

    protected Wait Drive(Transform from, Transform to, float seconds, Action? onComplete = null) => Over(seconds, t =>
    {
        var position = Vector3.Lerp(from.Position, to.Position, t);
        vehicle.SetPose(position, Blend.Lerp(from.Rotation, to.Rotation, t));
    }, onComplete);

    /// <summary>Throws out the items and then makes the vehicle drive off.</summary>
    protected virtual void CallDeliverItems()
    {
        if (deliveryItems.Count > 0) RunCoroutine(DeliverItems());
        driver.WaveAtCamera();
    }

    // Coroutine that throws the items out of the vehicle one by one, in random order.
    IEnumerator<Wait> DeliverItems()
    {
        GameRandom.Shuffle(deliveryItems);
        for (int i = 0; i < deliveryItems.Count; i++)
        {
            var item = deliveryItems[i];
            var start = bucketSpawnPoint.Position;
            var target = deliveryPoints[i];
            var rotation = Angle.Euler(0, GameRandom.Range(-45, 45f), 0);
            item.Object.IsActive = true;
            yield return Over(deliveryDuration / deliveryItems.Count,
                t => item.SetPose(Curves.GetThrowPosition(start, target, height: 2, t), Blend.Lerp(Quaternion.Identity, rotation, t)));
        }
        CallVehicleDriveOff();
    }

    public void SetDeliveringItems(bool isDelivering) => isDeliveringItem = isDelivering;

    protected void CallVehicleDriveOff()
    {
        DeliveryFinshed?.Invoke();
        deliveryItems.Clear();
        deliveryPoints.Clear();
        RunCoroutine(FollowDrivePath(driveOffPoints));
    }
}
