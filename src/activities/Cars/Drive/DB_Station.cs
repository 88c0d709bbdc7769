namespace Mobbi.Cars;

/// <summary>
/// Base class for the roadside stations in the desert. The attendant greets the driver, serves the car in one or more steps, and waves
/// goodbye.
/// </summary>
public abstract class DB_Station : Component
{
    /// <summary>Number of the first step of the attendant's service.</summary>
    protected const int FirstStep = 1;

    public C_Human attendant = null!;

    /// <summary>Position at which the attendant waits for the car.</summary>
    public Transform origin = null!;

    /// <summary>Number of steps after which the attendant's service is complete.</summary>
    public int stepsToComplete = 3;

    public C_PanVan car = null!;

    /// <summary>Picture in the driver's thought bubble when the roadside station is needed.</summary>
    public Texture wishPicture = null!;

    /// <summary>Number of the next step of the attendant's service, starting at <see cref="FirstStep"/>.</summary>
    public int Step { get; protected set; } = FirstStep;

    /// <summary>Whether the attendant's service is complete. The next tap then starts the goodbye.</summary>
    public virtual bool IsComplete => Step > stepsToComplete;

    protected C_Human Driver => car.Driver;

    /// <summary>Distance from the roadside station at which the approaching car starts to brake, in units.</summary>
    public virtual float BrakingDistance => RoadSpeed.SlowDownDistance;

    /// <summary>Distance from the roadside station within which the car counts as having arrived, in units.</summary>
    public virtual float ArrivalDistance => .2f;

    /// <summary>Whether the attendant charges the car's battery, which is low when the car needs this roadside station.</summary>
    public virtual bool ChargesBattery => false;

    /// <summary>Whether a tap on the attendant has the same effect as a tap on the car.</summary>
    public virtual bool CanTapAttendant => true;

    /// <summary>Makes the car or its driver show that they need this roadside station, for example with a flat tyre.</summary>
    public abstract void ShowNeed();

    /// <summary>Prepares the roadside station for the next time that the car stops there.</summary>
    public virtual void ResetStation()
    {
        StopCoroutines();
        attendant.Idle();
        attendant.Transform.SetPose(origin.Position, origin.Rotation);
        Step = FirstStep;
    }

    /// <summary>Makes the attendant and the driver greet each other. Called when the car has stopped at the station.</summary>
    public virtual void Greet() => WaveToEachOther();

    /// <summary>Prompts the player to tap the roadside station or the car.</summary>
    public virtual void Signal() => attendant.Greet();

    /// <summary>Reacts to a tap on the attendant. Not called while the attendant is busy.</summary>
    public virtual void HandleAttendantTap() { }

    /// <summary>Coroutine that performs the next step of the attendant's service.</summary>
    public abstract IEnumerator<Wait> AttendToCar();

    /// <summary>Makes the attendant and the driver wave. Called before the car drives on.</summary>
    public virtual void Goodbye() => WaveToEachOther();

    void WaveToEachOther()
    {
        attendant.WaveAt(Driver.Transform);
        Driver.WaveAt(attendant.Transform);
    }
}
