namespace Mobbi.SchoolDays;

/// <summary>A place where the bus parks, as a rule for a child who waits there.</summary>
public sealed class Stop : Component
{
    public Tottle_SD? kid;

    /// <summary>Where the child stands, and where it looks.</summary>
    public Transform? kidPosition;

    public Transform parkPosition = null!;

    /// <summary>Off, the route passes it by.</summary>
    public bool mandatoryPark = true;

    /// <summary>The bus has not served it yet on this trip.</summary>
    public bool IsStopAvailable { get; private set; }

    /// <summary>Somebody crosses the road here.</summary>
    public ZebraCrossing? Crossing { get; private set; }

    /// <summary>Some part of it is in the picture, or somebody who stands there.</summary>
    public bool IsVisible => this.GetAllBelow<Renderer>().Exists(static renderer => renderer.IsVisible);

    public void ForceUnavailable() => IsStopAvailable = false;

    /// <summary>For a new trip: the child stands here again.</summary>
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
