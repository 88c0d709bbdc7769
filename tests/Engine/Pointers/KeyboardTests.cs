namespace Toybox.Engine.Tests;

public sealed class KeyboardTests
{
    public KeyboardTests() => World.Start();

    [Fact]
    public void Key_press_lasts_at_least_one_frame()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        Keyboard.Type("é");
        World.Step();
        Assert.True(Keyboard.WasPressed(Key.Back));
        Assert.True(Keyboard.IsDown(Key.Back));
        Assert.Equal("é", Keyboard.TypedText);

        World.Step();
        Assert.False(Keyboard.WasAnyPressed);
        Assert.False(Keyboard.IsAnyDown);
        Assert.Equal("", Keyboard.TypedText);
    }
}
