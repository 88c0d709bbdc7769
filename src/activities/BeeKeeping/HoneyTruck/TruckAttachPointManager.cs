namespace Mobbi.BeeKeeping;

/// <summary>The places on the truck. One at a time is open, so that the jars are stacked from the bottom.</summary>
public sealed class TruckAttachPointManager : Component
{
    readonly NullReservable nobody = new();
    readonly List<Jar_HNEY> loadedJars = [];

    /// <summary>In the order in which they are filled.</summary>
    public List<AttachPoint> TruckAttachPoints = [];

    public TruckMovement truck = null!;

    int nextAttachPointIndex;

    /// <summary>The one with room; none while the truck is away or full.</summary>
    public AttachPoint? OpenPoint => TruckAttachPoints.Find(static point => point.IsAvailable);

    /// <summary>Closes all places, and takes the jars of the last load away.</summary>
    public void Clear()
    {
        foreach (var jar in loadedJars) jar.Object.DestroyNow();
        loadedJars.Clear();
        nextAttachPointIndex = 0;
        foreach (var point in TruckAttachPoints) point.ReserveFor(nobody);
    }

    public void OpenNext()
    {
        if (nextAttachPointIndex < TruckAttachPoints.Count) TruckAttachPoints[nextAttachPointIndex++].CancelReservationFor(nobody);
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
