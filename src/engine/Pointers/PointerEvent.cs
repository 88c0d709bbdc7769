namespace Toybox;

/// <summary>
/// State of a touch or mouse press, shared by all its events from press to release. To continue a drag with another object, such as a copy
/// that is dragged out of a menu, set <see cref="Pressed"/> and <see cref="Dragged"/> to that object.
/// </summary>
public sealed class PointerEvent
{
    /// <summary>Maximum duration of a quick tap, in seconds.</summary>
    const float QuickTapSeconds = .5f;

    /// <summary>Distance by which the finger may slip during a longer press, as a fraction of a fingertip.</summary>
    const float MaxSlipOfLongPress = 1 / 3f;

    readonly long pressFrame = Time.FrameCount;

    public PointerEvent() { }

    /// <summary>Accuracy of a press: it hit an object, narrowly missed one, or hit only the background.</summary>
    internal enum Accuracy : byte { Hit, NearMiss, Miss }

    internal PointerEvent(int id, Vector2 position)
    {
        Id = id;
        Position = position;
        PressPosition = position;
        NextPosition = position;
        ClickTime = Time.UnscaledNow;
        IsDown = true;
        CanClick = true;
    }

    /// <summary>Finger ID of a touch, or <see cref="Pointers.MouseId"/> for the mouse.</summary>
    public int Id { get; internal set; }

    /// <summary>Screen position of the pointer, in pixels from the lower left corner.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Movement since the previous frame, in pixels.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Whether the pointer is still pressed. The next press creates a new <see cref="PointerEvent"/>.</summary>
    public bool IsDown { get; internal set; }

    /// <summary>Whether the pointer was pressed in this frame.</summary>
    public bool IsNew => IsDown && pressFrame == Time.FrameCount;

    public Vector2 PressPosition { get; set; }

    /// <summary>Time of the press, in seconds on the <see cref="Time.UnscaledNow"/> clock.</summary>
    public double ClickTime { get; set; }

    /// <summary>Maximum distance from <see cref="PressPosition"/> since the press, in pixels.</summary>
    public float MaxMovement { get; internal set; }

    /// <summary>
    /// Whether the touch is, or was, a tap or a long press of a small child, whose finger slips by up to
    /// <see cref="Pointers.FingertipPixels"/>, or a third of it if the touch lasts longer than half a second.
    /// </summary>
    public bool MayBeTap { get; private set; } = true;

    /// <summary>Object that the pointer was pressed on, or null. It receives the pointer up event.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>Object that receives the drag events, or null.</summary>
    public SceneObject? Dragged
    {
        get;
        set
        {
            field = value;
            GrabOffset = GetOffsetTo(value);
        }
    }

    /// <summary>Offset on the screen from the pointer to the <see cref="Dragged"/> object when it was grabbed, in pixels.</summary>
    public Vector2 GrabOffset { get; private set; }

    /// <summary>
    /// Whether the pointer is dragging an object. Remains true during the pointer up, click and drop events that end the drag.
    /// </summary>
    public bool IsDragging { get; set; }

    /// <summary>Topmost object under the pointer, or null.</summary>
    public SceneObject? ObjectUnderPointer { get; set; }

    /// <summary>World position where the pointer last hit an object.</summary>
    public Vector3 WorldPosition { get; set; }

    /// <summary>Innermost object that the pointer has entered, or null.</summary>
    public SceneObject? EnteredObject { get; set; }

    /// <summary>Hovered objects: the one under the pointer, followed by its ancestors from parent to root.</summary>
    public List<SceneObject> Hovered { get; private set; } = [];

    /// <summary>Whether releasing the pointer can still cause a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>
    /// Number of consecutive clicks on the object: 1 for a single click, 2 for a double click. Set before the click event.
    /// </summary>
    public int ClickCount { get; internal set; }

    /// <summary>Collider or UI graphic that the pointer was pressed on, or null.</summary>
    internal Component? PressedShape { get; set; }

    internal Accuracy PressAccuracy { get; set; }

    /// <summary>Clickable object that the press narrowly missed, or null.</summary>
    internal SceneObject? NearMissTarget { get; set; }

    /// <summary>Initial receivers of the pointer up and click events, found when the pointer was pressed.</summary>
    internal (SceneObject? Pressed, SceneObject? Clickable) FirstPress { get; set; }

    /// <summary>Object that receives the click when the pointer is released, or null. Updated when <see cref="Pressed"/> changes.</summary>
    internal SceneObject? Clickable => Pressed == FirstPress.Pressed ? FirstPress.Clickable : PointerListeners.Find<IPointerClick>(Pressed);

    /// <summary>Latest input position, which is copied to <see cref="Position"/> once per frame.</summary>
    internal Vector2 NextPosition { get; set; }

    /// <summary>Offset between input positions and the pointer after the press has snapped to a nearby object, in pixels.</summary>
    internal Vector2 SnapOffset { get; private set; }

    /// <summary>Updates the movement since the press. Called once per frame.</summary>
    internal void TrackMovement()
    {
        MaxMovement = MathF.Max(MaxMovement, Vector2.Distance(Position, PressPosition));
        bool isQuick = Time.UnscaledNow - ClickTime < QuickTapSeconds;
        float maxSlip = isQuick ? Pointers.FingertipPixels : MaxSlipOfLongPress * Pointers.FingertipPixels;
        if (MaxMovement > maxSlip) MayBeTap = false;
    }

    /// <summary>Snaps the press to another screen position, and offsets all later input by the same distance.</summary>
    internal void SnapTo(Vector2 point)
    {
        SnapOffset += point - PressPosition;
        Position = point;
        PressPosition = point;
        NextPosition = point;
    }

    /// <summary>Restarts the press at another screen position, so that it can cause a click again.</summary>
    internal void RestartAt(Vector2 pressPosition)
    {
        SnapTo(pressPosition);
        CanClick = true;
    }

    /// <summary>Moves the pointer by a distance in pixels. The press position stays the same.</summary>
    internal void MoveBy(Vector2 movement)
    {
        NextPosition += movement;
        Position = NextPosition;
    }

    // Returns the offset to the displayed position of an object, which may still be gliding to its place.
    Vector2 GetOffsetTo(SceneObject? target)
    {
        if (target is null || (target.Scene.MainCamera ?? Camera.Main) is not { } camera) return default;
        bool hasShownTweens = VisualTweens.TryApplyAll();
        var pixel = camera.ToScreen(target.Transform.Position).AsVector2();
        if (hasShownTweens) VisualTweens.RevertAll();
        return pixel - Position;
    }

    /// <summary>Returns a copy of the event, for example to forward it to another object.</summary>
    public PointerEvent Copy()
    {
        var copy = (PointerEvent)MemberwiseClone();
        copy.Hovered = [.. Hovered];
        return copy;
    }
}
