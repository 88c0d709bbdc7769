namespace Mobbi.Cars;

/// <summary>
/// Base class for the roadside stations in the desert. The attendant greets the driver, serves the car in one or more steps, and waves
/// goodbye.
/// </summary>
public abstract class DB_Station : Component
{
    /// <summary>Number of the first service step.</summary>
    protected const int FirstStep = 1;

    public C_Human attendant = null!;

    /// <summary>Spot where the attendant waits for the car.</summary>
    public Transform origin = null!;

    /// <summary>Number of steps in the attendant's service.</summary>
    public int stepsToComplete = 3;

    public C_PanVan car = null!;

    /// <summary>Picture in the driver's thought bubble when the car or driver needs this station.</summary>
    public Texture wishPicture = null!;

    /// <summary>Number of the next service step, starting at <see cref="FirstStep"/>.</summary>
    public int Step { get; protected set; } = FirstStep;

    /// <summary>Whether the attendant's service is complete. The next tap then starts the goodbye.</summary>
    public virtual bool IsComplete => Step > stepsToComplete;

    protected C_Human Driver => car.Driver;

    /// <summary>Distance to the station at which the approaching car starts to brake, in units.</summary>
    public virtual float BrakingDistance => RoadSpeed.SlowDownDistance;

    /// <summary>Maximum distance to the station for the car to count as arrived, in units.</summary>
    public virtual float ArrivalDistance => .2f;

    /// <summary>Whether this station charges the car. If so, the car needs it when its battery is low.</summary>
    public virtual bool ChargesBattery => false;

    /// <summary>Whether tapping the attendant does the same as tapping the car.</summary>
    public virtual bool CanTapAttendant => true;

    /// <summary>Shows that the car or driver needs this station, for example with a flat tyre.</summary>
    public abstract void ShowNeed();

    /// <summary>Resets the station for the car's next stop.</summary>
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

    /// <summary>Responds to a tap on the attendant. Not called while the attendant is busy.</summary>
    public virtual void HandleAttendantTap() { }

    /// <summary>Coroutine that performs the next step of the attendant's service.</summary>
    public abstract IEnumerator<Wait> AttendToCar();

    /// <summary>Makes the attendant and the driver wave goodbye before the car drives on.</summary>
    public virtual void Goodbye() => WaveToEachOther();

    void WaveToEachOther()
    {
        attendant.WaveAt(Driver.Transform);
        Driver.WaveAt(attendant.Transform);
    }
}
