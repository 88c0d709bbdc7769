using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Keyboard state and text input in the current frame.</summary>
public static class Keyboard
{
    static readonly KeyState[] keys = new KeyState[Enum.GetValues<Key>().Length];
    static readonly List<Key> pressedInOrder = [];
    static readonly List<Key> pendingInOrder = [];
    static string pendingText = "";

    /// <summary>Raised when a key press is queued, except for key repeats. Used to record input.</summary>
    internal static event Action<Key>? KeyPressed;

    /// <summary>Whether any key was pressed in this frame.</summary>
    public static bool WasAnyPressed => Array.Exists(keys, static key => key.WasPressed);

    public static bool IsAnyDown => Array.Exists(keys, static key => key.IsDown);

    /// <summary>Keys pressed in this frame, in order. A key that was pressed twice is listed twice.</summary>
    public static ReadOnlySpan<Key> PressedKeys => CollectionsMarshal.AsSpan(pressedInOrder);

    /// <summary>Text typed in this frame, or an empty string.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Whether the key was pressed in this frame. Ignores key repeats.</summary>
    public static bool WasPressed(Key key) => keys[(int)key].WasPressed;

    /// <summary>Whether the key was pressed or repeated in this frame. Use it for text editing.</summary>
    public static bool WasTyped(Key key) => keys[(int)key].WasTyped;

    public static bool IsDown(Key key) => keys[(int)key].IsDown;

    /// <summary>Queues a key press for the next frame. Called by the window, tests and input scripts.</summary>
    /// <param name="isRepeat">Whether this is an automatic repeat of a key that is held down.</param>
    public static void Press(Key key, bool isRepeat = false)
    {
        if (isRepeat)
        {
            keys[(int)key].Repeat();
            return;
        }
        KeyPressed?.Invoke(key);
        keys[(int)key].Press();
        pendingInOrder.Add(key);
    }

    public static void Release(Key key) => keys[(int)key].Release();

    /// <summary>Queues typed text for the next frame. Key presses must be queued separately, with <see cref="Press"/>.</summary>
    public static void Type(string text) => pendingText += text;

    internal static void Step()
    {
        for (int i = 0; i < keys.Length; i++) keys[i].Step();
        pressedInOrder.Clear();
        pressedInOrder.AddRange(pendingInOrder);
        pendingInOrder.Clear();
        TypedText = pendingText;
        pendingText = "";
    }

    internal static void Reset()
    {
        Array.Clear(keys);
        pressedInOrder.Clear();
        pendingInOrder.Clear();
        TypedText = "";
        pendingText = "";
    }
}
