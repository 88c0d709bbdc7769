namespace Mobbi.HomeSweetHome;

/// <summary>Room of the house that the camera can move to. Its characters and props are interactive while it is in view.</summary>
public sealed class CameraIntrestPoint_ROOM : Component
{
    /// <summary>
    /// Horizontal drag limits for characters and props: minimum and maximum X coordinates, relative to the centre of the room.
    /// </summary>
    public Vector2 dragBoundsX = new(-3.7f, 3.7f);

    /// <summary>
    /// Vertical drag limits for characters and props: minimum and maximum Y coordinates, relative to the floor of the room.
    /// </summary>
    public Vector2 dragBoundsY = new(0, 3.7f);

    public List<RoomTottle> tottles = [];

    public List<RoomProp> baseProps = [];

    /// <summary>Prop that prompts the player when the camera arrives or the player is idle, or null.</summary>
    public RoomProp? mainProp;

    /// <summary>Attach points for the characters in the room, such as seats.</summary>
    public List<AttachPoint> attachpoints = [];

    /// <summary>Whether the room is outdoors, such as the terrace or the roof.</summary>
    public bool isOutdoors;

    /// <summary>
    /// Called when the player taps the button of a room that is already in view. If null, all characters in the room wave instead.
    /// </summary>
    public Action? repeatedTapAction;

    Coroutine? prompt;

    /// <summary>Raised when the camera starts to move to the room.</summary>
    public event Action? Entered;

    /// <summary>Raised when the camera leaves the room.</summary>
    public event Action? Exited;

    Vector2 DragRangeX => dragBoundsX + new Vector2(Transform.Position.X);

    Vector2 DragRangeY => dragBoundsY + new Vector2(Transform.Position.Y);

    /// <summary>Activates the characters and props of the room. Called when the camera moves to the room.</summary>
    public void OnEnterIntrestPoint()
    {
        var hands = FindHands();
        foreach (var prop in baseProps) prop.SetupProp(DragRangeX, DragRangeY, hands);
        foreach (var tottle in tottles) tottle.SetupTottle(DragRangeX, DragRangeY, attachpoints);
        if (mainProp is not null) After(ref prompt, seconds: 1, mainProp.Prompt);
        Entered?.Invoke();
    }

    /// <summary>Disables the props of the room and cancels all drags. Called when the camera leaves the room.</summary>
    public void OnLeaveIntrestPoint()
    {
        prompt?.Stop();
        Exited?.Invoke();
        foreach (var prop in baseProps) prop.DisableProp();
        // Ends all drags, because they could not continue off the screen.
        foreach (var tottle in tottles) tottle.CancelDrag();
    }

    /// <summary>Replaces a prop while the room is in view.</summary>
    /// <param name="oldProp">Prop to remove from the room, or null to only add the new one.</param>
    public void ReplaceProp(RoomProp? oldProp, RoomProp newProp)
    {
        if (oldProp is not null) baseProps.Remove(oldProp);
        baseProps.Add(newProp);
        newProp.SetupProp(DragRangeX, DragRangeY, FindHands());
    }

    /// <summary>Makes all characters in the room wave, or calls <see cref="repeatedTapAction"/> instead if there is one.</summary>
    public void WaveForCamera()
    {
        if (repeatedTapAction is not null) repeatedTapAction();
        else foreach (var tottle in tottles) tottle.WaveAtCamera();
    }

    /// <summary>Returns the hold points of all characters in the room.</summary>
    List<PropHoldPoint> FindHands() => [.. tottles.SelectMany(static tottle => tottle.GetAllInChildren<PropHoldPoint>())];
}
