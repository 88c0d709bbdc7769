namespace Mobbi.Farm;

/// <summary>Drives in along one path, throws out what it has brought, and drives off along another.</summary>
public class DeliveryVehicle : Component
{
    /// <summary>The body, which is switched on for a trip.</summary>
    public Transform vehicle = null!;

    /// <summary>Where what it brings sets out.</summary>
    public Transform bucketSpawnPoint = null!;
    public Transform[] driveOnPoints = [], driveOffPoints = [];

    /// <summary>Seconds for each leg of a path, and for all items of a delivery together.</summary>
    public float drivePathDuration = 1, deliveryDuration = 1;

    protected readonly List<Transform> deliveryItems = [];
    protected DeliveryDriver driver = null!;
    protected VehicleState vehicleState = VehicleState.Null;

    readonly List<Vector3> deliveryPoints = [];

    // For as long as this is so, the end of a path is a delivery.
    bool isDeliveringItem;

    public enum VehicleState { Idle, Delivering, Null }

    /// <summary>It begins to drive off.</summary>
    public event Action? DeliveryFinshed;

    protected static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    public void SetDeliveryDriver(DeliveryDriver value) => driver = value;

    public void SetDeliveringItems(bool state) => isDeliveringItem = state;

    public void AddDeliveryItem(Transform item) => deliveryItems.Add(item);

    /// <summary>Where an item lands. There is one for each.</summary>
    public void AddDeliveryPoints(Vector3 point) => deliveryPoints.Add(point);

    /// <summary>Nothing happens during a trip.</summary>
    public virtual IEnumerator<Wait> CallVehicleDriveOn()
    {
        if (vehicleState == VehicleState.Delivering) yield break;
        vehicleState = VehicleState.Delivering;
        vehicle.Object.IsActive = isDeliveringItem = true;
        Bedtime.StartTractorEngine();
        Run(FollowDrivePath(driveOnPoints));
    }

    /// <summary>Throws out what it has brought, and ends with <see cref="CallVehicleDriveOff"/>.</summary>
    protected virtual void CallDeliverItems()
    {
        if (deliveryItems.Count > 0) Run(DeliverItems());
        driver.WaveAtCamera();
    }

    protected void CallVehicleDriveOff()
    {
        DeliveryFinshed?.Invoke();
        deliveryItems.Clear();
        deliveryPoints.Clear();
        Run(FollowDrivePath(driveOffPoints));
    }

    protected Wait Drive(Transform from, Transform to, float seconds, Action? done = null) =>
        Over(seconds,
            t => vehicle.SetPose(Vector3.Lerp(from.Position, to.Position, t), Blend.Lerp(from.Rotation, to.Rotation, t)), done);

    IEnumerator<Wait> FollowDrivePath(Transform[] path)
    {
        for (int i = 1; i < path.Length; i++) yield return Drive(path[i - 1], path[i], drivePathDuration);
        if (isDeliveringItem)
        {
            CallDeliverItems();
            yield break;
        }

        vehicleState = VehicleState.Idle;
        vehicle.Object.IsActive = false;
        Bedtime.StopTractorEngine();
    }

    // In a hop each, one after another, in any order.
    IEnumerator<Wait> DeliverItems()
    {
        Chance.Shuffle(deliveryItems);
        for (int i = 0; i < deliveryItems.Count; i++)
        {
            var (item, start, target) = (deliveryItems[i], bucketSpawnPoint.Position, deliveryPoints[i]);
            var turned = Angle.Euler(0, Chance.Between(-45, 45f), 0);
            item.Object.IsActive = true;
            yield return Over(deliveryDuration / deliveryItems.Count,
                t => item.SetPose(Curves.Throw(start, target, 2, t), Blend.Lerp(Quaternion.Identity, turned, t)));
        }
        CallVehicleDriveOff();
    }
}
