namespace Toybox.Engine.Tests;

public sealed class TextLayoutTests
{
    [Theory]
    [InlineData(Align.UpperLeft, 0, 0)]
    [InlineData(Align.Centre, .5f, .5f)]
    [InlineData(Align.LowerRight, 1, 1)]
    public void Lines_are_aligned(Align align, float horizontal, float vertical)
    {
        const float Width = 500;
        const float Height = 400;
        const float LineHeight = 26;
        var text = TestText.CreateLayout("ab\nabcdef", Width, align: align);

        Assert.Equal((Width - text.Lines[0].Width) * horizontal, text.Lines[0].Left, .01f);
        Assert.Equal((Width - text.Lines[1].Width) * horizontal, text.Lines[1].Left, .01f);

        float centre = (text.Lines[0].Baseline + text.Lines[1].Baseline) / 2 + Fonts.Main.CapHeight * 10;
        Assert.Equal(-LineHeight - (Height - 2 * LineHeight) * vertical, centre, .01f);
    }

    [Fact]
    public void Zero_width_spaces_are_invisible() =>
        Assert.Equal(TestText.CreateLayout("เด็กชอบ").Lines[0].Width, TestText.CreateLayout("เด็ก\u200Bชอบ").Lines[0].Width);

    [Fact]
    public void Arabic_letters_have_different_shapes_at_the_beginning_in_the_middle_and_at_the_end() =>
        Assert.True(TestText.CreateLayout("ببب").Glyphs.DistinctBy(static glyph => glyph.Id).Count() >= 3);
}
