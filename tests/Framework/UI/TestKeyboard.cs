namespace Toybox.Framework.Tests;

static class TestKeyboard
{
    /// <summary>Presses and releases the back key, and waits until the app has reacted.</summary>
    public static void PressBack()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        World.Simulate(.1f);
    }
}
