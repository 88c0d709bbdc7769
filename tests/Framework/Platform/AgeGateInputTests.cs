namespace Toybox.Framework.Tests;

public sealed class AgeGateInputTests : AgeGateTestBase
{
    // Delay between the last digit of the year and the answer of the age gate, in seconds.
    const float AnswerSeconds = .3f;

    public AgeGateInputTests()
    {
        Open();
        World.Step();
    }

    [Fact]
    public void Year_can_be_typed_on_a_keyboard()
    {
        foreach (char character in $"7{Backspace}{BirthYear(40)}")
        {
            var key = KeyFor(character);
            Keyboard.Press(key);
            Keyboard.Release(key);
            World.Simulate(.1f);
        }
        World.Simulate(AnswerSeconds);

        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Digits_that_are_typed_within_one_frame_keep_their_order()
    {
        foreach (char digit in "1990") Keyboard.Press(KeyFor(digit));
        World.Step();

        Assert.Equal("1 9 9 0", Input);
    }

    [Fact]
    public void Last_digit_can_be_deleted()
    {
        Press($"198{Backspace}");
        Assert.Equal("1 9 _ _", Input);

        Press($"{Backspace}75{Backspace}");
        Assert.Equal("1 7 _ _", Input);
    }

    [Fact]
    public void Delete_button_does_nothing_before_the_first_digit()
    {
        Press($"{Backspace}1");

        Assert.Equal("1 _ _ _", Input);
    }

    [Fact]
    public void Fifth_digit_is_ignored()
    {
        Press($"{BirthYear(40)}7");
        World.Simulate(AnswerSeconds);

        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Year_can_be_completed_after_a_correction()
    {
        string year = BirthYear(40);

        Press($"{year[..2]}5{Backspace}{year[2..]}");
        World.Simulate(AnswerSeconds);

        Assert.Equal(["success"], answers);
    }

    static Key KeyFor(char character) => character == Backspace ? Key.Backspace : Key.D0 + (character - '0');
}
