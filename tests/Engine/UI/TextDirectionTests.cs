namespace Toybox.Engine.Tests;

public sealed class TextDirectionTests
{
    [Theory]
    [InlineData("שלום", "םולש")]
    [InlineData("abc שלום 12 xyz", "abc 12 םולש xyz")]
    [InlineData("שלום abc, 12.5!", "!abc, 12.5 םולש")]
    [InlineData("12 + 3", "12 + 3")]
    public void Direction_of_a_text_is_that_of_its_first_letter(string text, string expected) =>
        AssertIgnoringSpaces(expected, TestText.VisualOrder(text, rightToLeft: null));

    [Fact]
    public void Direction_of_a_text_can_be_given() => AssertIgnoringSpaces("!abc", TestText.VisualOrder("abc!", rightToLeft: true));

    [Fact]
    public void Caret_moves_from_letter_to_letter_in_both_directions()
    {
        var text = TestText.CreateLayout("ab c\nשל");
        float[] caretX = [.. Enumerable.Range(0, 8).Select(i => text.CaretAt(i).X)];

        Assert.Equal(0, caretX[0]);
        Assert.Equal(caretX[..5].Order(), caretX[..5]);
        Assert.Equal(5, caretX[..5].Distinct().Count());
        Assert.Equal(caretX[5..].OrderDescending(), caretX[5..]);
        Assert.Equal(3, caretX[5..].Distinct().Count());
        Assert.Equal(text.Lines[1].Baseline, text.CaretAt(5).Y);
    }

    static void AssertIgnoringSpaces(string expected, string actual) => Assert.Equal(expected.Replace(" ", ""), actual.Replace(" ", ""));
}
