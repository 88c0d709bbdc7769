namespace Mobbi.SchoolDays;

/// <summary>Component for a stop at which the bus parks: a bus stop with a waiting child, a zebra crossing, or the school.</summary>
public sealed class Stop : Component
{
    /// <summary>Child who waits at the bus stop. Null if there is none.</summary>
    public Tottle_SD? kid;

    /// <summary>Position and rotation of the child who waits at the bus stop. Null if there is none.</summary>
    public Transform? kidPosition;

    public Transform parkPosition = null!;

    /// <summary>Whether the bus parks at this stop. If false, the bus skips the stop.</summary>
    public bool mandatoryPark = true;

    /// <summary>Whether the bus has not served this stop yet on the current trip.</summary>
    public bool IsStopAvailable { get; private set; }

    /// <summary>Zebra crossing at which the bus stops, or null.</summary>
    public ZebraCrossing? Crossing { get; private set; }

    /// <summary>Whether any part of the bus stop, or the waiting child, is on the screen.</summary>
    public bool IsVisible => this.GetAllInChildren<Renderer>().Exists(static renderer => renderer.IsVisible);

    protected override void OnCreated()
    {
        IsStopAvailable = mandatoryPark;
        Crossing = this.Get<ZebraCrossing>();
    }

    public void ForceUnavailable() => IsStopAvailable = false;

    /// <summary>Resets the bus stop for a new trip, with the child waiting again.</summary>
    public void Reset()
    {
        IsStopAvailable = mandatoryPark;
        if (!kid.IsAlive() || !kidPosition.IsAlive()) return;
        kid.ResetToIdle();
        kid.Transform.Parent = Transform;
        kid.Transform.SetPose(kidPosition.Position, kidPosition.Rotation);
    }
}
