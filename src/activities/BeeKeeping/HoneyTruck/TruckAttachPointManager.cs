namespace Mobbi.BeeKeeping;

/// <summary>
/// Manages the attach points for honey jars on the truck. Opens only one at a time, so that the jars are stacked from bottom to top.
/// </summary>
public sealed class TruckAttachPointManager : Component
{
    /// <summary>Attach points for honey jars on the truck, in the order they are filled.</summary>
    public List<AttachPoint> TruckAttachPoints = [];

    public TruckMovement truck = null!;

    // Placeholder that reserves the closed attach points on the truck.
    readonly NullReservable placeholder = new();

    readonly List<Jar_HNEY> loadedJars = [];

    int nextAttachPointIndex;

    /// <summary>Open attach point for the next honey jar on the truck. Null while the truck is away or full.</summary>
    public AttachPoint? OpenPoint => TruckAttachPoints.Find(static point => point.IsAvailable);

    protected override void OnStarted()
    {
        foreach (var point in TruckAttachPoints) point.OnItemAttached += HandleItemAttached;
        Clear();
    }

    /// <summary>Closes all attach points on the truck, and removes the jars of the last load.</summary>
    public void Clear()
    {
        foreach (var jar in loadedJars) jar.Object.DestroyNow();
        loadedJars.Clear();
        nextAttachPointIndex = 0;
        foreach (var point in TruckAttachPoints) point.ReserveFor(placeholder);
    }

    /// <summary>Opens the truck's next attach point for a honey jar. Has no effect after the last one.</summary>
    public void OpenNextPoint()
    {
        if (nextAttachPointIndex >= TruckAttachPoints.Count) return;
        var point = TruckAttachPoints[nextAttachPointIndex];
        nextAttachPointIndex++;
        point.CancelReservationFor(placeholder);
    }

    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        loadedJars.Add((Jar_HNEY)item);
        truck.CountLoadedJar();
        if (truck.IsFull) return;
        OpenNextPoint();
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
    }
}
