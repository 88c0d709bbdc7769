namespace Toybox;

/// <summary>Keyboard key. All keys that are not listed are reported as <see cref="Other"/>.</summary>
public enum Key
{
    Other,
    /// <summary>The Escape key, or the back button of a tablet.</summary>
    Back,
    Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control, Alt,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
