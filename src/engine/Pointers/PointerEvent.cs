namespace Toybox;

/// <summary>
/// One finger, from the moment it touches until it is lifted: the same instance for the whole touch, so it can be told apart by
/// reference. All of it may be written, and it is read afresh before every message: a gesture that began on a menu item goes on, on the
/// toy that was made from it, once that toy is the <see cref="Pressed"/> and <see cref="Dragged"/> one.
/// </summary>
public sealed class PointerEvent
{
    readonly long pressFrame = Time.Frame;

    public PointerEvent() { }

    /// <summary>Something that listens; the backdrop, right beside something that is only tapped; or nothing but the backdrop.</summary>
    internal enum Met : byte { Thing, Beside, Nothing }

    internal PointerEvent(int id, Vector2 position)
    {
        (Id, Position, PressPosition, Goal) = (id, position, position, position);
        (ClickTime, IsDown, CanClick) = (Time.UnscaledNow, true, true);
    }

    /// <summary>Which finger; the mouse is <see cref="Pointers.MouseId"/>.</summary>
    public int Id { get; set; }

    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position { get; set; }

    /// <summary>How far it has moved in this frame.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>How many pixels it has been away from there at most.</summary>
    public float Strayed { get; set; }

    /// <summary>
    /// True from the beginning of a drag until its end has been told, so also when the finger is lifted and at the click.
    /// </summary>
    public bool IsDragging { get; set; }

    /// <summary>It came down in this very frame.</summary>
    public bool IsNew => IsDown && pressFrame == Time.Frame;

    /// <summary>Still on the screen. Whoever remembers a touch that is down no longer may forget it.</summary>
    public bool IsDown { get; internal set; }

    /// <summary>Hears when the finger is lifted, and gets the click.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>Gets the drags.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>What the finger points at now.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Where in the world it points at that.</summary>
    public Vector3 WorldPosition { get; set; }

    /// <summary>The innermost object that has been told that the finger entered it.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>What the finger is over: that object and all above it, the innermost first.</summary>
    public List<SceneObject> Hovered { get; private set; } = [];

    /// <summary>When the finger came down, by the clock that never stands still.</summary>
    public double ClickTime { get; set; }

    /// <summary>At a click: which it is in a quick row on the same object. 2 is a double click.</summary>
    public int ClickCount { get; set; }

    /// <summary>False once the touch has become something else than a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>The shape that the finger came down on.</summary>
    internal Component? Grip { get; set; }

    /// <summary>What it came down beside.</summary>
    internal SceneObject? Meant { get; set; }

    /// <summary>Who was pressed when the finger came down, and who would get the click of that.</summary>
    internal (SceneObject? Pressed, SceneObject? Clickable) First { get; set; }

    /// <summary>Who gets the click now: whoever took over the gesture takes over the click.</summary>
    internal SceneObject? Clickable => Pressed == First.Pressed ? First.Clickable : Pointers.ListenerAbove<IPointerClick>(Pressed);

    /// <summary>Where the finger has gone since the last message.</summary>
    internal Vector2 Goal { get; set; }

    /// <summary>How far beside its thing the finger has come down. From then on it is where it would have hit.</summary>
    internal Vector2 Aside { get; private set; }

    /// <summary>What it came down on.</summary>
    internal Met Hit { get; set; }

    internal void LeadTo(Vector2 spot)
    {
        Aside += spot - PressPosition;
        Position = PressPosition = Goal = spot;
    }

    /// <summary>A second event with the same values, to lead somebody else through the same gesture.</summary>
    public PointerEvent Copy()
    {
        var copy = (PointerEvent)MemberwiseClone();
        copy.Hovered = [.. Hovered];
        return copy;
    }
}
