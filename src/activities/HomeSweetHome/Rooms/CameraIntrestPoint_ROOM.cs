namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a room of the house to which the camera can move. The player can use the figures and props of the room while the camera
/// shows it.
/// </summary>
public sealed class CameraIntrestPoint_ROOM : Component
{
    /// <summary>
    /// Minimum and maximum X coordinate to which the player can drag figures and props, relative to the centre of the room.
    /// </summary>
    public Vector2 dragBoundsX = new(-3.7f, 3.7f);

    /// <summary>
    /// Minimum and maximum Y coordinate to which the player can drag figures and props, relative to the floor of the room.
    /// </summary>
    public Vector2 dragBoundsY = new(0, 3.7f);

    public List<RoomTottle> tottles = [];

    public List<RoomProp> baseProps = [];

    /// <summary>Prop that is animated as a hint when the camera arrives in the room, or null.</summary>
    public RoomProp? mainProp;

    /// <summary>Points in the room to which figures can be attached, such as seats.</summary>
    public List<AttachPoint> attachpoints = [];

    /// <summary>Whether the room is outdoors, like the terrace and the roof.</summary>
    public bool isOutdoors;

    /// <summary>
    /// Called when the player taps the button of the room that the camera already shows. If null, all figures in the room wave.
    /// </summary>
    public Action? repeatedTapAction;

    Coroutine? prompt;

    /// <summary>Raised when the camera moves to the room.</summary>
    public event Action? Entered;

    /// <summary>Raised when the camera leaves the room.</summary>
    public event Action? Exited;

    Vector2 DragRangeX => dragBoundsX + new Vector2(Transform.Position.X);

    Vector2 DragRangeY => dragBoundsY + new Vector2(Transform.Position.Y);

    /// <summary>Enables the figures and props of the room. Called when the camera moves to the room.</summary>
    public void OnEnterIntrestPoint()
    {
        var hands = FindHands();
        foreach (var prop in baseProps) prop.SetupProp(DragRangeX, DragRangeY, hands);
        foreach (var tottle in tottles) tottle.SetupTottle(DragRangeX, DragRangeY, attachpoints);
        if (mainProp is not null) After(ref prompt, seconds: 1, mainProp.Prompt);
        Entered?.Invoke();
    }

    /// <summary>Disables the figures and props of the room. Called when the camera leaves the room.</summary>
    public void OnLeaveIntrestPoint()
    {
        prompt?.Stop();
        Exited?.Invoke();
        foreach (var prop in baseProps) prop.DisableProp();
        // Ends all drags, because they could not continue off the screen.
        foreach (var tottle in tottles) tottle.CancelDrag();
    }

    /// <summary>Replaces a prop while the room is on the screen.</summary>
    /// <param name="oldProp">Prop to remove, or null to only add the new one.</param>
    public void ReplaceProp(RoomProp? oldProp, RoomProp newProp)
    {
        if (oldProp is not null) baseProps.Remove(oldProp);
        baseProps.Add(newProp);
        newProp.SetupProp(DragRangeX, DragRangeY, FindHands());
    }

    /// <summary>
    /// Makes all figures in the room wave, or calls <see cref="repeatedTapAction"/> instead. Called when the player taps the button of the
    /// room that the camera already shows.
    /// </summary>
    public void WaveForCamera()
    {
        if (repeatedTapAction is not null) repeatedTapAction();
        else foreach (var tottle in tottles) tottle.WaveAtCamera();
    }

    /// <summary>Returns all points at which the figures in the room can hold props.</summary>
    List<PropHoldPoint> FindHands() => [.. tottles.SelectMany(static tottle => tottle.GetAllInChildren<PropHoldPoint>())];
}
