namespace Mobbi.HomeSweetHome;

/// <summary>A room of the house: who and what can be played with while the camera looks at it.</summary>
public sealed class CameraIntrestPoint_ROOM : Component
{
    /// <summary>From and to where people and things are carried, seen from the middle of the floor.⧉2</summary>
    public Vector2 dragBoundsX = new(-3.7f, 3.7f);
    public Vector2 dragBoundsY = new(0, 3.7f);

    public List<RoomTottle> tottles = [];

    public List<RoomProp> baseProps = [];

    /// <summary>Offers itself a moment after the camera has come.</summary>
    public RoomProp? mainProp;

    /// <summary>Where people may be put.</summary>
    public List<AttachPoint> attachpoints = [];

    /// <summary>Out in the open.</summary>
    public bool isOnTheRoof;

    /// <summary>What happens when the button of the room is pressed again; by itself all wave.</summary>
    public Action? repeatedTapAction;

    Coroutine? prompt;

    public event Action? Entered, Left;

    Vector2 RangeX => dragBoundsX + new Vector2(Transform.Position.X);

    Vector2 RangeY => dragBoundsY + new Vector2(Transform.Position.Y);

    public void OnEnterIntrestPoint()
    {
        var hands = tottles.SelectMany(static tottle => tottle.GetAllBelow<PropHoldPoint>()).ToList();
        foreach (var prop in baseProps) prop.SetupProp(RangeX, RangeY, hands);
        foreach (var tottle in tottles) tottle.SetupTottle(RangeX, RangeY, attachpoints);
        if (mainProp is not null) After(ref prompt, 1, mainProp.Prompt);
        Entered?.Invoke();
    }

    public void OnLeaveIntrestPoint()
    {
        prompt?.Stop();
        Left?.Invoke();
        foreach (var prop in baseProps) prop.DisableProp();
        // No finger reaches them where the camera does not look.
        foreach (var tottle in tottles) tottle.CancelDrag();
    }

    /// <summary>Puts something new into the room while the camera is there.</summary>
    public void ReplaceProp(RoomProp? old, RoomProp fresh)
    {
        if (old is not null) baseProps.Remove(old);
        baseProps.Add(fresh);
        fresh.SetupProp(RangeX, RangeY, tottles.SelectMany(static tottle => tottle.GetAllBelow<PropHoldPoint>()));
    }

    public void WaveForCamera()
    {
        if (repeatedTapAction is not null) repeatedTapAction();
        else foreach (var tottle in tottles) tottle.WaveAt(null);
    }
}
