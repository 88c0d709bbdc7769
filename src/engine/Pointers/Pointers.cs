namespace Toybox;

/// <summary>
/// Tells scene objects what fingers do. For one touch: down, then once the finger has moved far enough begin of drag, drag with each move,
/// up, click, drop, end of drag. The nearest object with a listener gets a message, looking from what is touched upwards; all its listeners
/// do.
/// </summary>
public static class Pointers
{
    public const int MouseId = -1;

    /// <summary>Layer of hits that lie in front of everything that cameras see.</summary>
    public const int OnTop = 1_000_000;

    const float UsualThreshold = 10;

    static readonly List<PointerInput> waiting = [], taken = [], kept = [];
    static readonly List<PointerEvent> fingers = [];
    static readonly List<PointerHit> hits = Scratch.List<PointerHit>();

    /// <summary>Pixels that a finger may stray before it drags.</summary>
    public static float DragThreshold { get; set; } = UsualThreshold;

    /// <summary>
    /// Pixels from the middle of a fingertip to its edge, a centimetre: so far beside a thing a finger may come down and still take it.
    /// </summary>
    public static float Fingertip => MathF.Max(Screen.Dpi / 2.54f, Screen.Height / 20f);

    /// <summary>All that are down now.</summary>
    public static IReadOnlyList<PointerEvent> Fingers => fingers;

    /// <summary>What can be touched beside colliders. Whoever adds one takes it away when it goes.</summary>
    public static List<IHitTester> HitTesters { get; } = [];

    /// <summary>Plays in place of a person, or along with one.</summary>
    public static IInputSimulator? Simulator { get; set; }

    /// <summary>Fingers have done something of which no object has heard yet.</summary>
    internal static bool HasPendingInput => waiting.Count > 0;

    /// <summary>Hears all that is said about fingers, to write it down.</summary>
    internal static event Action<PointerInput>? InputReceived;

    /// <summary>Puts a finger down. What fingers do is told to objects in the next frame.</summary>
    public static void Press(int id, Vector2 position) => Add(new(PointerInput.Kind.Press, id, position));

    public static void Move(int id, Vector2 position) => Add(new(PointerInput.Kind.Move, id, position));

    /// <param name="position">Where it was last, if nothing is given.</param>
    public static void Release(int id, Vector2? position = null) => Add(new(PointerInput.Kind.Release, id, position));

    /// <summary>Takes the finger away without a click or a drop.</summary>
    public static void Cancel(int id) => Add(new(PointerInput.Kind.Cancel, id));

    /// <summary>Takes all fingers away before the call returns, as when the app loses the focus.</summary>
    public static void CancelAll()
    {
        waiting.Clear();
        taken.Clear();
        kept.Clear();
        while (fingers.Count > 0)
        {
            var finger = fingers[^1];
            // One that is just being lifted has its own end.
            if (finger.IsDown) Gesture.Cancel(finger);
            fingers.Remove(finger);
        }
    }

    /// <summary>All that lies under a place of the screen, what is on top first. The list is used again by the next call.</summary>
    public static IReadOnlyList<PointerHit> HitsAt(Vector2 position)
    {
        HitTest.Find(position, hits);
        return hits;
    }

    /// <summary>
    /// Lets a running gesture go on, on another object: that one is told that it is pressed and, if the finger drags, dragged. Whoever
    /// had it before is told nothing.
    /// </summary>
    public static void Transfer(PointerEvent finger, SceneObject to)
    {
        (finger.Delta, finger.Entered, finger.Pressed, finger.Dragged) = (default, to, to, to);
        Send(to, finger, static (IPointerDown to, PointerEvent finger) => to.OnPointerDown(finger));
        if (finger.IsDragging) Send(finger.Dragged, finger, static (IDragBegin to, PointerEvent finger) => to.OnDragBegin(finger));
    }

    /// <summary>Calls all listeners of one kind on an object, and nobody above it.</summary>
    /// <returns>Whether there was one.</returns>
    public static bool Send<T>(SceneObject? thing, PointerEvent finger, Action<T, PointerEvent> call) where T : class, IPointerListener =>
        Send(thing, finger, call, asleep: false);

    /// <summary>The nearest object, from this one upwards, that has a listener of a kind.</summary>
    public static SceneObject? ListenerAbove<T>(SceneObject? thing) where T : class, IPointerListener
    {
        if (thing is not { IsAlive: true }) return null;
        for (var at = thing.Transform; at is not null; at = at.Parent)
        {
            var components = at.Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is T and Component { IsActiveAndEnabled: true }) return at.Object;
        }
        return null;
    }

    /// <summary>Whether a finger can take a thing, or what it belongs to, away just now.</summary>
    public static bool CanBeDragged(SceneObject thing)
    {
        var taker = ListenerAbove<IDragListener>(thing);
        if (taker is null) return false;
        var components = taker.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDragListener { CanBeDragged: true } and Component { IsActiveAndEnabled: true }) return true;
        return false;
    }

    /// <summary>Whether a finger that comes down there has only missed something that it could take.</summary>
    public static bool HasMissed(Vector2 position) => TouchTolerance.HasMissed(position);

    /// <summary>Whether nobody on an object listens but an <see cref="IBackdrop"/>.</summary>
    public static bool IsBackdrop(SceneObject listener)
    {
        var components = listener.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IPointerListener and not IBackdrop and Component { IsActiveAndEnabled: true }) return false;
        return true;
    }

    /// <param name="asleep">Tells those too that have just been switched off.</param>
    internal static bool Send<T>(SceneObject? thing, PointerEvent finger, Action<T, PointerEvent> call, bool asleep)
        where T : class, IPointerListener
    {
        if (thing is not { IsAlive: true }) return false;
        var components = thing.Components;
        bool heard = false;
        for (int i = 0, count = components.Count; i < count; i++)
        {
            if (components[i] is not T listener || components[i] is not { IsAlive: true } component) continue;
            if (!component.IsActiveAndEnabled && !(asleep && component.IsEnabled)) continue;
            heard = true;
            using var scope = Scenes.Within(component.Object.Scene);
            try { call(listener, finger); }
            catch (Exception error) { Log.Exception(error, component); }
        }
        return heard;
    }

    internal static void Step()
    {
        try { Simulator?.Act(); }
        catch (Exception error)
        {
            Log.Exception(error, Simulator);
            Simulator = null;
        }
        Keyboard.Step();
        ClickCounter.Step();
        foreach (var finger in fingers) finger.Delta = default;
        // Handlers may take fingers away.
        for (int i = 0; i < fingers.Count; i++) Gesture.Check(fingers[i]);
        Take();
        for (int i = 0; i < fingers.Count; i++) Gesture.Follow(fingers[i]);
    }

    /// <summary>Nobody will say when fingers and keys are lifted over another window.</summary>
    internal static void LoseFocus()
    {
        CancelAll();
        Keyboard.Reset();
    }

    internal static void Reset()
    {
        waiting.Clear();
        fingers.Clear();
        (DragThreshold, Simulator, InputReceived) = (UsualThreshold, null, null);
        Keyboard.Reset();
        Accelerometer.Reset();
        ClickCounter.Reset();
    }

    /// <summary>Nobody but the finger has said it, so nobody writes it down.</summary>
    internal static void TapLater(int id, Vector2 spot)
    {
        waiting.Add(new(PointerInput.Kind.Press, id, spot));
        waiting.Add(new(PointerInput.Kind.Release, id));
    }

    static void Add(PointerInput move)
    {
        InputReceived?.Invoke(move);
        waiting.Add(move);
    }

    static void Take()
    {
        taken.AddRange(waiting);
        waiting.Clear();
        for (int i = 0; i < taken.Count; i++)
            if (MustWait(taken[i])) kept.Add(taken[i]);
            else Take(taken[i]);
        waiting.InsertRange(0, kept);
        taken.Clear();
        kept.Clear();
    }

    // A finger that came down stays for a frame at least, so that updates see even the shortest touch.
    static bool MustWait(PointerInput move)
    {
        foreach (var earlier in kept)
            if (earlier.Id == move.Id) return true;
        return move.What is PointerInput.Kind.Release or PointerInput.Kind.Cancel && Find(move.Id) is { IsNew: true };
    }

    static void Take(PointerInput move)
    {
        var finger = Find(move.Id);
        if (finger is not null && move.Position is { } position && move.What != PointerInput.Kind.Press)
            finger.Goal = position + finger.Aside;
        switch (move.What)
        {
            case PointerInput.Kind.Press:
                if (finger is not null) Lift(finger, cancel: true);
                finger = new(move.Id, move.Position!.Value);
                fingers.Add(finger);
                Sound.Touch();
                Gesture.Press(finger);
                break;

            case PointerInput.Kind.Release or PointerInput.Kind.Cancel when finger is not null:
                Lift(finger, move.What == PointerInput.Kind.Cancel);
                break;
        }
    }

    // It counts as one of the fingers until the last message about it has been told.
    static void Lift(PointerEvent finger, bool cancel)
    {
        Sound.Touch();
        if (cancel) Gesture.Cancel(finger);
        else Gesture.Release(finger);
        fingers.Remove(finger);
    }

    static PointerEvent? Find(int id)
    {
        foreach (var finger in fingers)
            if (finger.Id == id) return finger;
        return null;
    }
}
