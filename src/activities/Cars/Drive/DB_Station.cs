namespace Mobbi.Cars;

/// <summary>A stop by the road. Its attendant greets the car, serves it in one or more steps, and waves goodbye.</summary>
public abstract class DB_Station : Component
{
    public C_Human attendant = null!;

    /// <summary>Where the attendant waits.</summary>
    public Transform origin = null!;

    /// <summary>After so many steps of service the car may leave.</summary>
    public int stepsToComplete = 3;

    public C_PanVan car = null!;

    /// <summary>What the driver thinks of who needs it.</summary>
    public Texture wish = null!;

    /// <summary>The next step of the service.</summary>
    public int Step { get; protected set; } = 1;

    /// <summary>There is nothing left to do: the next tap is the goodbye.</summary>
    public virtual bool IsComplete => Step > stepsToComplete;

    protected C_Human Driver => car.Driver;

    /// <summary>Everything is in its place for a new guest.</summary>
    public virtual void ResetStation()
    {
        StopCoroutines();
        attendant.Idle();
        attendant.Transform.SetPose(origin.Position, origin.Rotation);
        Step = 1;
    }

    public virtual void Greet() => WaveToEachOther();

    /// <summary>Invites the child to go on.</summary>
    public virtual void Signal() => attendant.Greet();

    /// <summary>One step of the service, to its end.</summary>
    public abstract IEnumerator<Wait> AttendToCar();

    public virtual void Goodbye() => WaveToEachOther();

    void WaveToEachOther()
    {
        attendant.WaveAt(Driver.Transform);
        Driver.WaveAt(attendant.Transform);
    }
}
