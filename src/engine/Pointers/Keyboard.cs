using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Keyboard input in the current frame.</summary>
public static class Keyboard
{
    static readonly int keyCount = Enum.GetValues<Key>().Length;
    static readonly bool[] down = new bool[keyCount];
    static readonly bool[] pressed = new bool[keyCount];
    static readonly bool[] typed = new bool[keyCount];
    static readonly bool[] pendingPresses = new bool[keyCount];
    static readonly bool[] pendingTyped = new bool[keyCount];
    static readonly bool[] pendingReleases = new bool[keyCount];
    static readonly List<Key> pressedInOrder = [];
    static readonly List<Key> pendingInOrder = [];
    static string pendingText = "";

    /// <summary>Raised when a key press is queued, but not for key repeats. Used to record input.</summary>
    internal static event Action<Key>? KeyPressed;

    /// <summary>Whether any key was pressed in this frame.</summary>
    public static bool WasAnyPressed => pressed.Contains(true);

    public static bool IsAnyDown => down.Contains(true);

    /// <summary>Keys pressed in this frame, in order. A key that was pressed twice is listed twice.</summary>
    public static ReadOnlySpan<Key> PressedKeys => CollectionsMarshal.AsSpan(pressedInOrder);

    /// <summary>Text typed in this frame, or an empty string.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Whether the key was pressed in this frame. Ignores key repeats.</summary>
    public static bool WasPressed(Key key) => pressed[(int)key];

    /// <summary>Whether the key was pressed or repeated in this frame. Use it for text editing.</summary>
    public static bool WasTyped(Key key) => typed[(int)key];

    public static bool IsDown(Key key) => down[(int)key];

    /// <summary>Queues a key press for the next frame. Called by windows, tests and scripts.</summary>
    /// <param name="isRepeat">Whether this is an automatic repeat of a key that is held down.</param>
    public static void Press(Key key, bool isRepeat = false)
    {
        pendingTyped[(int)key] = true;
        if (isRepeat) return;
        KeyPressed?.Invoke(key);
        pendingPresses[(int)key] = true;
        pendingReleases[(int)key] = false;
        pendingInOrder.Add(key);
    }

    public static void Release(Key key) => pendingReleases[(int)key] = true;

    /// <summary>Queues typed text for the next frame. Key presses have to be sent separately, with <see cref="Press"/>.</summary>
    public static void Type(string text) => pendingText += text;

    internal static void Step()
    {
        for (int key = 0; key < keyCount; key++)
        {
            pressed[key] = pendingPresses[key];
            typed[key] = pendingTyped[key];
            if (pendingPresses[key]) down[key] = true;
            else if (pendingReleases[key])
            {
                down[key] = false;
                pendingReleases[key] = false;
            }
            pendingPresses[key] = false;
            pendingTyped[key] = false;
        }
        pressedInOrder.Clear();
        pressedInOrder.AddRange(pendingInOrder);
        pendingInOrder.Clear();
        TypedText = pendingText;
        pendingText = "";
    }

    internal static void Reset()
    {
        foreach (bool[] keys in new[] { down, pressed, typed, pendingPresses, pendingTyped, pendingReleases }) Array.Clear(keys);
        pressedInOrder.Clear();
        pendingInOrder.Clear();
        TypedText = "";
        pendingText = "";
    }
}
