namespace Mobbi.Cars;

/// <summary>
/// Type and sounds of a car top, with references to its parts. The members of the sound enumerations match the names of the sounds.
/// </summary>
public sealed class ComponentType_Top : Component
{
    public enum CarEngineRevID
    {
        BasicCarEngineRev, DiggerEngineRev, FireEngineRev, PoliceCarEngineRev, RaceCarEngineRev, VintageCarEngineRev, Brisko_VanEngineRev,
    }

    public enum CarEngineLoopID
    {
        BasicCarEngineLoop, DiggerEngineLoop, FireEngineLoop, PoliceCarEngineLoop, RaceCarEngineLoop, VintageCarEngineLoop,
        Brisko_VanEngineLoop,
    }

    public enum CarEngineBeepID
    {
        BasicCarEngineBeep, DiggerEngineBeep, FireEngineBeep, PoliceCarEngineBeep, RaceCarEngineBeep, VintageCarEngineBeep,
        Brisko_VanEngineBeep,
    }

    public enum CarSirenID { None, FireEngineSiren, PoliceCarEngineSiren }

    public CarSelector.TopType topType;
    public CarEngineRevID carEngineRev;
    public CarEngineLoopID carEngineLoop;
    public CarEngineBeepID carEngineBeep;
    public CarSirenID carSiren;

    /// <summary>Name of the engine's start-up sound.</summary>
    public string RevSound => carEngineRev.ToString();

    /// <summary>Name of the engine's looping sound.</summary>
    public string EngineLoopSound => carEngineLoop.ToString();

    public string HornSound => carEngineBeep.ToString();

    /// <summary>Peg on the driver's seat.</summary>
    public BaseSnapPeg Seat { get; internal set; } = null!;

    /// <summary>Starting point of the rainbow trail, at the centre of the car's rear end.</summary>
    public Transform RainbowPoint { get; internal set; } = null!;

    /// <summary>Extra part, such as a surfboard, that appears once the car is finished. Null if there is none.</summary>
    public SceneObject? Accessory { get; internal set; }

    public Electricity Electricity { get; internal set; } = null!;

    /// <summary>Siren of a police car or fire engine. Null for other cars.</summary>
    public CarsSiren? SirenLight { get; internal set; }

    /// <summary>Ladder of a fire engine. Null for other cars.</summary>
    public TappableLadder? Ladder { get; internal set; }

    /// <summary>Whether the roof is higher than a person standing next to the car.</summary>
    public bool IsTall { get; internal set; }
}
