namespace Toybox.Framework.Tests;

public sealed class AgeGateInputTests : AgeGateTestBase
{
    static Key KeyFor(char character) => character == Backspace ? Key.Backspace : Key.D0 + (character - '0');

    [Fact]
    public void Year_can_be_typed_on_a_keyboard()
    {
        Open();
        foreach (char character in $"7{Backspace}{BirthYear(40)}")
        {
            var key = KeyFor(character);
            Keyboard.Press(key);
            Keyboard.Release(key);
            World.Simulate(.1f);
        }
        World.Simulate(.3f);

        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Digits_that_are_typed_within_one_frame_keep_their_order()
    {
        Open();
        World.Step();
        foreach (char digit in "1990") Keyboard.Press(KeyFor(digit));
        World.Step();
        Assert.Equal("1 9 9 0", Input);
    }

    [Fact]
    public void Digits_can_be_deleted_and_a_fifth_digit_is_ignored()
    {
        Open();
        World.Step();
        string year = BirthYear(40);
        Press($"<{year[..2]}<{year[1]}5<");
        Assert.Equal($"{year[0]} {year[1]} _ _", Input);

        Press($"{year[2..]}7");
        World.Simulate(.3f);
        Assert.Equal(["success"], answers);
    }
}
