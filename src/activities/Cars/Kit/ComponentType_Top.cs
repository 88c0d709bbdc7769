namespace Mobbi.Cars;

/// <summary>Tells which top a thing is, how it sounds, and where its parts are. The names of the sounds are those of the members.</summary>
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

    /// <summary>Whoever drives sits here.</summary>
    public BaseSnapPeg Seat { get; internal set; } = null!;

    /// <summary>At the middle of the tail, where a trail begins.</summary>
    public Transform RainbowPoint { get; internal set; } = null!;

    /// <summary>What comes onto the finished car last of all, if anything does.</summary>
    public SceneObject? Extra { get; internal set; }

    public Electricity Electricity { get; internal set; } = null!;

    /// <summary>Police cars and fire engines have one.</summary>
    public CarsSiren? SirenLight { get; internal set; }

    public TappableLadder? Ladder { get; internal set; }

    /// <summary>The roof is out of reach for somebody who stands beside it.</summary>
    public bool IsTall { get; internal set; }
}
