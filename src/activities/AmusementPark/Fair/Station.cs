namespace Mobbi.AmusementPark;

/// <summary>A place where small figures gather: spots to stand, sit or ride on, and ways out.</summary>
class Station : Component
{
    public FoodServer? attendant;
    public List<AttachPoint> spots = [];
    public List<AttachPoint> exits = [];
    public KeyCurve jumpToSpot = Utils.JumpCurve;
    public KeyCurve jumpToExit = Utils.JumpCurve;

    /// <summary>Seconds in the air.⧉2</summary>
    public float toSpotTime = .4f;
    public float toExitTime = .4f;

    /// <summary>The last free one.</summary>
    public AttachPoint? GetAvailableSpot() => spots.FindLast(static attachPoint => attachPoint.IsAvailable);

    /// <inheritdoc cref="GetAvailableSpot"/>
    public AttachPoint? GetAvailableExit() => exits.FindLast(static exit => exit.IsAvailable);

    public bool IsInASpot(MobbiTottle figure) => spots.Exists(attachPoint => attachPoint.IsOccupiedBy(figure));

    public bool IsASpot(AttachPoint point) => spots.Contains(point);

    public bool AddToSpot(MobbiTottle figure) => Jump(figure, GetAvailableSpot(), toSpotTime, jumpToSpot, 1.5f, null);

    public bool Exit(MobbiTottle figure, Action? onDone) => Jump(figure, GetAvailableExit(), toExitTime, jumpToExit, 2, onDone);

    /// <summary>All who are here wave at the child.</summary>
    public void InviteToPlay()
    {
        attendant?.WaveAt(null);
        foreach (var figure in Guests) figure.WaveAt(null);
    }

    protected IEnumerable<MobbiTottle> Guests => spots.Select(static attachPoint => attachPoint.Attached).OfType<MobbiTottle>();

    static bool Jump(MobbiTottle figure, AttachPoint? point, float seconds, KeyCurve curve, float height, Action? onDone) =>
        point is not null && figure.JumpToAttachPoint(point, seconds, curve, height, onDone);
}
