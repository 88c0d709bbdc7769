namespace Toybox.Engine.Tests;

public sealed class TextDirectionTests
{
    [Theory]
    [InlineData("שלום", null, "םולש")]
    [InlineData("abc שלום 12 xyz", null, "abc 12 םולש xyz")]
    [InlineData("שלום abc, 12.5!", null, "!abc, 12.5 םולש")]
    [InlineData("abc!", true, "!abc")]
    [InlineData("12 + 3", null, "12 + 3")]
    public void Mixed_text_is_ordered_for_both_directions(string text, bool? rightToLeft, string expected) =>
        Assert.Equal(expected.Replace(" ", ""), TestText.VisualOrder(text, rightToLeft).Replace(" ", ""));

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
}
