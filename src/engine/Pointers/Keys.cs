namespace Toybox;

/// <summary>What the keyboard does.</summary>
public static class Keys
{
    static readonly bool[] held = new bool[Enum.GetValues<Key>().Length], wentDown = new bool[held.Length];

    /// <summary>Some key went down in this frame.</summary>
    public static bool AnyWentDown => wentDown.Contains(true);

    public static bool AnyHeld => held.Contains(true);

    /// <summary>What was typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>In this frame.</summary>
    public static bool WentDown(Key key) => wentDown[(int)key];

    public static bool IsHeld(Key key) => held[(int)key];

    /// <summary>How windows, tests and scripts press a key.</summary>
    public static void Press(Key key) { }

    public static void Release(Key key) { }

    /// <summary>Text as the keyboard's language makes it, beside the keys themselves.</summary>
    public static void Type(string text) { }
}
