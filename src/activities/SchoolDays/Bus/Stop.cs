namespace Mobbi.SchoolDays;

/// <summary>Stop on the bus route: a bus stop with a waiting kid, a zebra crossing, or the school.</summary>
public sealed class Stop : Component
{
    /// <summary>Kid who waits at the stop, or null.</summary>
    public Tottle_SD? kid;

    /// <summary>Position and rotation of the waiting kid, or null.</summary>
    public Transform? kidPosition;

    public Transform parkPosition = null!;

    /// <summary>Whether the stop is part of the route. If false, the bus skips it.</summary>
    public bool mandatoryPark = true;

    /// <summary>Whether the stop has yet to be served on the current trip.</summary>
    public bool IsStopAvailable { get; private set; }

    /// <summary>Zebra crossing at this stop, or null.</summary>
    public ZebraCrossing? Crossing { get; private set; }

    /// <summary>Whether any part of the stop, or the waiting kid, is on-screen.</summary>
    public bool IsVisible => this.GetAllInChildren<Renderer>().Exists(static renderer => renderer.IsVisible);

    protected override void OnCreated()
    {
        IsStopAvailable = mandatoryPark;
        Crossing = this.Get<ZebraCrossing>();
    }

    public void ForceUnavailable() => IsStopAvailable = false;

    /// <summary>Resets the stop for a new trip, with the kid waiting there again.</summary>
    public void Reset()
    {
        IsStopAvailable = mandatoryPark;
        if (!kid.IsAlive() || !kidPosition.IsAlive()) return;
        kid.ResetToIdle();
        kid.Transform.Parent = Transform;
        kid.Transform.SetPose(kidPosition.Position, kidPosition.Rotation);
    }
}
