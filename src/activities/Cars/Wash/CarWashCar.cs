namespace Mobbi.Cars;

/// <summary>A dirty car with its driver and its flies.</summary>
public sealed class CarWashCar : Component
{
    /// <summary>They leave at the first suds, and do not come back.</summary>
    public ParticleSystem flies = null!;

    public CarWashCarTop top = null!;
    public CarWashDriver driver = null!;

    /// <summary>Tells how it sounds.</summary>
    public ComponentType_Top kind = null!;

    /// <summary>It has come to a stop in the bay.</summary>
    public bool HasArrived { get; set; }

    public bool IsTall => kind.IsTall;

    public string CarEngineRev => kind.carEngineRev.ToString();

    public string CarEngineLoop => kind.carEngineLoop.ToString();

    public string CarEngineBeep => kind.carEngineBeep.ToString();

    public void Celebrate(Transform viewer)
    {
        StopFlies();
        top.Sparkle();
        driver.LookAt(viewer, 3);
        driver.Celebrate();
    }

    public void StartCarSuds()
    {
        StopFlies();
        top.StartSudEmitters();
    }

    public void StopFlies() => flies.Stop();

    public void Shake() => Transform.PunchRotation(new(-1, 0, 0), .5f, vibrato: 3);

    protected override void OnCreated() => top.OnSplash += StopFlies;
}
