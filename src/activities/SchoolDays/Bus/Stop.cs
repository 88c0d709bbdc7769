namespace Mobbi.SchoolDays;

/// <summary>Stop at which the bus parks: a bus stop with a waiting child, a zebra crossing, or the school.</summary>
public sealed class Stop : Component
{
    /// <summary>Child who waits at the stop, or null.</summary>
    public Tottle_SD? kid;

    /// <summary>Position and rotation of the waiting child, or null.</summary>
    public Transform? kidPosition;

    public Transform parkPosition = null!;

    /// <summary>Whether the bus parks at this stop. If false, the stop is left out.</summary>
    public bool mandatoryPark = true;

    /// <summary>Whether the bus has still to serve this stop on the current trip.</summary>
    public bool IsStopAvailable { get; private set; }

    /// <summary>Zebra crossing of the stop, or null.</summary>
    public ZebraCrossing? Crossing { get; private set; }

    /// <summary>Whether any part of the stop, or the child who waits there, is on the screen.</summary>
    public bool IsVisible => this.GetAllBelow<Renderer>().Exists(static renderer => renderer.IsVisible);

    public void ForceUnavailable() => IsStopAvailable = false;

    /// <summary>Prepares the stop for a new trip: the child waits there again.</summary>
    public void Reset()
    {
        IsStopAvailable = mandatoryPark;
        if (!kid.IsAlive() || !kidPosition.IsAlive()) return;
        kid.Rest();
        kid.Transform.Parent = Transform;
        kid.Transform.SetPose(kidPosition.Position, kidPosition.Rotation);
    }

    protected override void OnCreated()
    {
        IsStopAvailable = mandatoryPark;
        Crossing = this.Get<ZebraCrossing>();
    }
}
