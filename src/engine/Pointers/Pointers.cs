namespace Toybox;

/// <summary>
/// Processes touch and mouse input, and sends pointer events to scene objects. Events bubble up from the touched object to the nearest
/// ancestor with a listener. The events of a touch are sent in this order: down, drag begin, drag, up, click, drop, drag end.
/// </summary>
public static class Pointers
{
    /// <summary>Pointer ID of the mouse, as in <see cref="PointerEvent.Id"/>.</summary>
    public const int MouseId = -1;

    /// <summary>Sorting layer of hits in front of all cameras, such as UI. See <see cref="PointerHit.Layer"/>.</summary>
    public const int TopLayer = 1_000_000;

    const float DefaultDragThreshold = 10;
    const float CentimetresPerInch = 2.54f;

    // Maximum number of fingertips that fit above each other on the screen.
    const float MaxFingertipsPerHeight = 20;

    static readonly List<PointerHit> hits = SceneCollections.CreateList<PointerHit>();

    /// <summary>Distance that a pressed pointer must move to start a drag, in pixels.</summary>
    public static float DragThreshold { get; set; } = DefaultDragThreshold;

    /// <summary>
    /// Touch tolerance in pixels: a touch can still hit an object that it misses by less than this. Corresponds to one centimetre, but at
    /// least 5% of the screen height.
    /// </summary>
    public static float FingertipPixels => MathF.Max(Screen.Dpi / CentimetresPerInch, Screen.Height / MaxFingertipsPerHeight);

    /// <summary>All active touches, including a mouse press.</summary>
    public static IReadOnlyList<PointerEvent> Fingers => PressedPointers.All;

    /// <summary>Custom hit tests for touchable objects without a collider. Remove them when their objects are destroyed.</summary>
    public static List<IHitTester> HitTesters { get; } = [];

    /// <summary>Source of simulated input, or null. The player's own input is still processed.</summary>
    public static IInputSimulator? Simulator { get; set; }

    /// <summary>Whether any queued input is still waiting to be processed.</summary>
    internal static bool HasPendingInput => !PointerQueue.IsEmpty;

    /// <summary>Queues a press of a finger or the mouse. All queued input is processed in the next frame.</summary>
    /// <param name="position">Screen position in pixels.</param>
    public static void Press(int id, Vector2 position) => PointerQueue.Add(new(PointerInput.Kind.Press, id, position));

    public static void Move(int id, Vector2 position) => PointerQueue.Add(new(PointerInput.Kind.Move, id, position));

    /// <summary>Queues the release of a pointer.</summary>
    /// <param name="position">Screen position in pixels, or null for the last known position.</param>
    public static void Release(int id, Vector2? position = null) => PointerQueue.Add(new(PointerInput.Kind.Release, id, position));

    /// <summary>Queues the cancellation of a touch, which then ends without a click or drop.</summary>
    public static void Cancel(int id) => PointerQueue.Add(new(PointerInput.Kind.Cancel, id));

    /// <summary>Cancels all touches immediately, without clicks or drops.</summary>
    public static void CancelAll()
    {
        PointerQueue.Clear();
        PressedPointers.CancelAll();
    }

    /// <summary>Hit test: returns all hits at a screen position, topmost first. The next call overwrites the list.</summary>
    public static IReadOnlyList<PointerHit> FindHits(Vector2 position)
    {
        HitTest.Find(position, hits);
        return hits;
    }

    /// <summary>
    /// Transfers an active touch to another object, which receives a pointer down event and, during a drag, a drag begin event. The
    /// previous object is not notified.
    /// </summary>
    public static void Transfer(PointerEvent pointer, SceneObject to) => Gesture.Transfer(pointer, to);

    /// <summary>
    /// Sends an event to all enabled listeners of type <typeparamref name="T"/> on an object, but not to those on its ancestors.
    /// </summary>
    /// <returns>Whether the object has any such listener.</returns>
    public static bool Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class, IPointerListener =>
        PointerListeners.Send(target, pointer, call);

    /// <summary>
    /// Finds the object that receives an event: the given object or its nearest ancestor with an enabled listener of type
    /// <typeparamref name="T"/>, or null.
    /// </summary>
    public static SceneObject? FindListener<T>(SceneObject? start) where T : class, IPointerListener => PointerListeners.Find<T>(start);

    /// <summary>Whether the touched object, or the ancestor that receives its drag events, can currently be dragged.</summary>
    public static bool CanBeDragged(SceneObject touched) => PointerListeners.CanBeDragged(touched);

    /// <summary>
    /// Whether an object is only a background for touches: all its enabled pointer listeners implement <see cref="IBackdrop"/>.
    /// </summary>
    public static bool IsBackdrop(SceneObject listener) => PointerListeners.IsBackdrop(listener);

    /// <summary>Whether a press at a screen position was probably meant for a draggable object nearby.</summary>
    public static bool IsNearMiss(Vector2 position) => TouchTolerance.IsNearMiss(position);

    internal static void Step()
    {
        try { Simulator?.SendInput(); }
        catch (Exception error)
        {
            Log.Exception(error, Simulator);
            Simulator = null;
        }
        Keyboard.Step();
        ClickCounter.Step();
        PressedPointers.BeginFrame();
        PointerQueue.ProcessAll();
        PressedPointers.MoveAll();
    }

    /// <summary>Cancels all touches and releases all keys. Called when the window loses focus.</summary>
    internal static void LoseFocus()
    {
        CancelAll();
        Keyboard.Reset();
    }

    internal static void Reset()
    {
        PointerQueue.Reset();
        PressedPointers.Reset();
        DragThreshold = DefaultDragThreshold;
        Simulator = null;
        Keyboard.Reset();
        Accelerometer.Reset();
        ClickCounter.Reset();
    }
}
