namespace Mobbi.Cars;

/// <summary>Dirty car in the car wash, with its driver and flies.</summary>
public sealed class CarWashCar : Component
{
    /// <summary>
    /// Particle system for the flies around the car. They disappear for good as soon as the player starts to wash the car.
    /// </summary>
    public ParticleSystem flies = null!;

    public CarWashCarTop top = null!;
    public CarWashDriver driver = null!;

    /// <summary>Type of the car top, which determines the car's sounds.</summary>
    public ComponentType_Top kind = null!;

    /// <summary>Whether the car has arrived in the washing bay.</summary>
    public bool HasArrived { get; set; }

    public bool IsTall => kind.IsTall;

    public string CarEngineRev => kind.RevSound;

    public string CarEngineLoop => kind.EngineLoopSound;

    public string CarEngineBeep => kind.HornSound;

    /// <summary>Makes the clean car sparkle and its driver cheer.</summary>
    public void Celebrate(Transform viewer)
    {
        StopFlies();
        top.Sparkle();
        driver.LookAt(viewer, duration: 3);
        driver.Celebrate();
    }

    public void StartCarSuds()
    {
        StopFlies();
        top.StartSudEmitters();
    }

    public void StopFlies() => flies.Stop();

    public void Shake() => Transform.PunchRotation(new(-1, 0, 0), seconds: .5f, vibrato: 3);

    protected override void OnCreated() => top.OnSplash += StopFlies;
}
