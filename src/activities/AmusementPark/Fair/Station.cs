namespace Mobbi.AmusementPark;

/// <summary>Place with attach points for visitors, such as a carousel, a food stand or a table.</summary>
class Station : Component
{
    public FoodServer? attendant;

    /// <summary>Attach points at which visitors stay at the station.</summary>
    public List<AttachPoint> spots = [];

    /// <summary>Attach points to which visitors jump when they leave the station.</summary>
    public List<AttachPoint> exits = [];

    public KeyframeCurve jumpToSpot = Utils.JumpCurve;
    public KeyframeCurve jumpToExit = Utils.JumpCurve;

    /// <summary>Duration of a visitor's jump onto the station, in seconds.</summary>
    public float toSpotTime = .4f;

    /// <summary>Duration of a visitor's jump from the station to an exit, in seconds.</summary>
    public float toExitTime = .4f;

    /// <summary>Figures that are currently at the station's attach points.</summary>
    protected IEnumerable<MobbiTottle> Occupants => spots.Select(static attachPoint => attachPoint.Attached).OfType<MobbiTottle>();

    /// <summary>Returns the last free attach point for a visitor at the station, or null.</summary>
    public AttachPoint? GetAvailableSpot() => spots.FindLast(static attachPoint => attachPoint.IsAvailable);

    /// <summary>Returns the last free attach point to which a visitor can jump when leaving the station, or null.</summary>
    public AttachPoint? GetAvailableExit() => exits.FindLast(static exit => exit.IsAvailable);

    public bool IsInASpot(MobbiTottle figure) => spots.Exists(attachPoint => attachPoint.IsOccupiedBy(figure));

    public bool IsASpot(AttachPoint point) => spots.Contains(point);

    /// <summary>
    /// Makes a figure jump to a free attach point of the station. Returns false if there is none, or if the figure cannot jump.
    /// </summary>
    public bool AddToSpot(MobbiTottle figure)
    {
        const float JumpHeight = 1.5f;
        return GetAvailableSpot() is { } spot && figure.JumpToAttachPoint(spot, toSpotTime, jumpToSpot, JumpHeight, doOnComplete: null);
    }

    /// <summary>
    /// Makes a figure leave the station by jumping to a free exit. Returns false if there is no free exit, or if the figure cannot jump.
    /// </summary>
    /// <param name="onDone">Called when the figure has arrived at the exit.</param>
    public bool Exit(MobbiTottle figure, Action? onDone)
    {
        const float JumpHeight = 2;
        return GetAvailableExit() is { } exit && figure.JumpToAttachPoint(exit, toExitTime, jumpToExit, JumpHeight, onDone);
    }

    /// <summary>Makes the attendant and all visitors at the station wave at the player.</summary>
    public void InviteToPlay()
    {
        attendant?.WaveAtCamera();
        foreach (var figure in Occupants) figure.WaveAtCamera();
    }
}
