namespace Toybox;

/// <summary>
/// Tells scene objects what fingers do. For one touch: down, then once the finger has moved far enough begin of drag, drag with each move,
/// up, click, drop, end of drag. The nearest object with a listener gets a message, looking from what is touched upwards; all its listeners do.
/// </summary>
public static class Pointers
{
    public const int Mouse = -1;

    /// <summary>Layer of hits that lie in front of everything that cameras see.</summary>
    public const int OnTop = 1_000_000;

    /// <summary>Pixels that a finger may stray before it drags.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>All that are down now.</summary>
    public static IReadOnlyList<PointerEvent> Fingers => [];

    /// <summary>What can be touched beside colliders. Whoever adds one takes it away when it goes.</summary>
    public static List<IPointerSource> Sources { get; } = [];

    /// <summary>Puts a finger down. What fingers do is told to objects in the next frame.</summary>
    public static void Press(int id, Vector2 position) { }

    public static void Move(int id, Vector2 position) { }

    /// <param name="position">Where it was last, if nothing is given.</param>
    public static void Release(int id, Vector2? position = null) { }

    /// <summary>Takes the finger away without a click or a drop.</summary>
    public static void Cancel(int id) { }

    public static void CancelAll() { }

    /// <summary>All that lies under a place of the screen, what is on top first.</summary>
    public static IReadOnlyList<PointerHit> HitsAt(Vector2 position) => [];

    /// <summary>
    /// Lets a running gesture go on, on another object: that one is told that it is pressed and, if the finger drags, dragged. Whoever
    /// had it before is told nothing.
    /// </summary>
    public static void HandOver(PointerEvent finger, SceneObject to) { }

    /// <summary>Calls all listeners of one kind on an object, and nobody above it.</summary>
    /// <returns>Whether there was one.</returns>
    public static bool Tell<T>(SceneObject? thing, PointerEvent finger, Action<T, PointerEvent> call) where T : class, IPointerListener => false;

    /// <summary>The nearest object, from this one upwards, that has a listener of a kind.</summary>
    public static SceneObject? ListenerAbove<T>(SceneObject? thing) where T : class, IPointerListener => null;

    internal static void Step() { }

    internal static void Reset() { }
}
