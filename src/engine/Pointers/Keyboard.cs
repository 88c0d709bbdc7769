using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>What the keyboard does.</summary>
public static class Keyboard
{
    static readonly bool[] held = new bool[Enum.GetValues<Key>().Length], wentDown = new bool[held.Length],
        wasStruck = new bool[held.Length],
        toGoDown = new bool[held.Length], toStrike = new bool[held.Length], toGoUp = new bool[held.Length];
    static readonly List<Key> order = [], orderToCome = [];
    static string toType = "";

    /// <summary>Hears which keys go down, to write it down.</summary>
    internal static event Action<Key>? KeyPressed;

    /// <summary>Some key went down in this frame.</summary>
    public static bool WasAnyPressed => wentDown.Contains(true);

    public static bool IsAnyDown => held.Contains(true);

    /// <summary>Those that went down in this frame, the first one first: who types quickly presses several, or one twice.</summary>
    public static ReadOnlySpan<Key> InOrder => CollectionsMarshal.AsSpan(order);

    /// <summary>What was typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>In this frame.</summary>
    public static bool WasPressed(Key key) => wentDown[(int)key];

    /// <summary>Went down in this frame, or repeats because it is held: for those who edit text.</summary>
    public static bool WasTyped(Key key) => wasStruck[(int)key];

    public static bool IsDown(Key key) => held[(int)key];

    /// <summary>How windows, tests and scripts press a key. It shows in the next frame, and for a frame at least.</summary>
    public static void Press(Key key, bool again = false)
    {
        toStrike[(int)key] = true;
        if (again) return;
        KeyPressed?.Invoke(key);
        toGoDown[(int)key] = true;
        toGoUp[(int)key] = false;
        orderToCome.Add(key);
    }

    public static void Release(Key key) => toGoUp[(int)key] = true;

    /// <summary>Text as the keyboard's language makes it, beside the keys themselves.</summary>
    public static void Type(string text) => toType += text;

    internal static void Step()
    {
        for (int key = 0; key < held.Length; key++)
        {
            (wentDown[key], wasStruck[key]) = (toGoDown[key], toStrike[key]);
            held[key] |= toGoDown[key];
            // Also a key that is let go at once has been held for a frame.
            if (toGoUp[key] && !toGoDown[key]) held[key] = toGoUp[key] = false;
            toGoDown[key] = toStrike[key] = false;
        }
        order.Clear();
        order.AddRange(orderToCome);
        orderToCome.Clear();
        (Typed, toType) = (toType, "");
    }

    internal static void Reset()
    {
        foreach (bool[] all in new[] { held, wentDown, wasStruck, toGoDown, toStrike, toGoUp }) Array.Clear(all);
        order.Clear();
        orderToCome.Clear();
        Typed = toType = "";
    }
}
