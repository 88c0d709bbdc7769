namespace Mobbi.BeeKeeping;

/// <summary>
/// Manages the places for jars on the truck. Only one place is open at a time, so that the jars are stacked from the bottom up.
/// </summary>
public sealed class TruckAttachPointManager : Component
{
    // Reserves the closed places.
    readonly NullReservable placeholder = new();

    readonly List<Jar_HNEY> loadedJars = [];

    /// <summary>Places on the truck, in the order in which they are filled.</summary>
    public List<AttachPoint> TruckAttachPoints = [];

    public TruckMovement truck = null!;

    int nextAttachPointIndex;

    /// <summary>The place for the next jar. Null while the truck is away or full.</summary>
    public AttachPoint? OpenPoint => TruckAttachPoints.Find(static point => point.IsAvailable);

    /// <summary>Closes all places and removes the jars of the last load.</summary>
    public void Clear()
    {
        foreach (var jar in loadedJars) jar.Object.DestroyNow();
        loadedJars.Clear();
        nextAttachPointIndex = 0;
        foreach (var point in TruckAttachPoints) point.ReserveFor(placeholder);
    }

    /// <summary>Opens the next place. Has no effect after the last one.</summary>
    public void OpenNext()
    {
        if (nextAttachPointIndex >= TruckAttachPoints.Count) return;
        var point = TruckAttachPoints[nextAttachPointIndex];
        nextAttachPointIndex++;
        point.CancelReservationFor(placeholder);
    }

    protected override void OnStarted()
    {
        foreach (var point in TruckAttachPoints) point.OnItemAttached += HandleItemAttached;
        Clear();
    }

    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        loadedJars.Add((Jar_HNEY)item);
        truck.CountJar();
        if (truck.IsFull) return;
        OpenNext();
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
    }
}
