namespace Mobbi.AmusementPark;

/// <summary>Attraction at the fair with attach points for visitors, such as a carousel, a food stand or a table.</summary>
class Station : Component
{
    public FoodServer? attendant;

    /// <summary>Attach points for the visitors at the station.</summary>
    public List<AttachPoint> spots = [];

    /// <summary>Attach points that visitors jump to when they leave the station.</summary>
    public List<AttachPoint> exits = [];

    public KeyframeCurve jumpToSpot = Utils.JumpCurve;
    public KeyframeCurve jumpToExit = Utils.JumpCurve;

    /// <summary>Duration of a visitor's jump onto the station, in seconds.</summary>
    public float toSpotTime = .4f;

    /// <summary>Duration of a visitor's jump from the station to an exit, in seconds.</summary>
    public float toExitTime = .4f;

    /// <summary>Figures that are currently at the station.</summary>
    protected IEnumerable<MobbiTottle> Occupants => spots.Select(static attachPoint => attachPoint.Attached).OfType<MobbiTottle>();

    /// <summary>Returns the last free attach point for a visitor, or null if the station is full.</summary>
    public AttachPoint? GetAvailableSpot() => spots.FindLast(static attachPoint => attachPoint.IsAvailable);

    /// <summary>Returns the last free exit, or null if all exits are occupied.</summary>
    public AttachPoint? GetAvailableExit() => exits.FindLast(static exit => exit.IsAvailable);

    public bool IsInASpot(MobbiTottle figure) => spots.Exists(attachPoint => attachPoint.IsOccupiedBy(figure));

    public bool IsASpot(AttachPoint point) => spots.Contains(point);

    /// <summary>
    /// Makes a figure jump to a free attach point at the station. Returns false if the station is full or the figure cannot jump.
    /// </summary>
    public bool AddToSpot(MobbiTottle figure)
    {
        const float JumpHeight = 1.5f;
        return GetAvailableSpot() is { } spot
            && figure.JumpOntoUninterrupted(spot, toSpotTime, curve: jumpToSpot, curveMultiplier: JumpHeight);
    }

    /// <summary>Makes a figure jump from the station to a free exit. Returns false if no exit is free or the figure cannot jump.</summary>
    /// <param name="onDone">Called when the figure has arrived at the exit.</param>
    public bool Exit(MobbiTottle figure, Action? onDone)
    {
        const float JumpHeight = 2;
        return GetAvailableExit() is { } exit
            && figure.JumpOntoUninterrupted(exit, toExitTime, onDone, curve: jumpToExit, curveMultiplier: JumpHeight);
    }

    /// <summary>Makes the attendant and all visitors at the station wave at the player.</summary>
    public void InviteToPlay()
    {
        attendant?.WaveAtCamera();
        foreach (var figure in Occupants) figure.WaveAtCamera();
    }
}
