namespace Toybox.Engine.Tests;

public sealed class TextLayoutTests
{
    const float Width = 500;
    const float FontSize = 20;
    const float LineHeight = 1.3f * FontSize;

    [Theory]
    [InlineData(Align.UpperLeft, 0)]
    [InlineData(Align.Centre, .5f)]
    [InlineData(Align.LowerRight, 1)]
    public void Each_line_is_aligned_horizontally(Align align, float fractionOfSpace)
    {
        var lines = CreateTwoLines(align).Lines;

        Assert.Equal((Width - lines[0].Width) * fractionOfSpace, lines[0].Left, .01f);
        Assert.Equal((Width - lines[1].Width) * fractionOfSpace, lines[1].Left, .01f);
    }

    [Theory]
    [InlineData(Align.UpperLeft, 0)]
    [InlineData(Align.Centre, .5f)]
    [InlineData(Align.LowerRight, 1)]
    public void Text_block_is_aligned_vertically(Align align, float fractionOfSpace)
    {
        const float TextHeight = 2 * LineHeight;
        var lines = CreateTwoLines(align).Lines;

        // Capital letters are vertically centred in the line.
        float centreAboveBaseline = Fonts.Main.CapHeight * FontSize / 2;
        float textCentre = (lines[0].Baseline + lines[1].Baseline) / 2 + centreAboveBaseline;
        float spaceAbove = -textCentre - TextHeight / 2;
        Assert.Equal((TestText.AvailableHeight - TextHeight) * fractionOfSpace, spaceAbove, .01f);
    }

    [Fact]
    public void Zero_width_spaces_are_invisible() =>
        Assert.Equal(TestText.CreateLayout("เด็กชอบ").Lines[0].Width, TestText.CreateLayout("เด็ก\u200Bชอบ").Lines[0].Width);

    [Fact]
    public void Arabic_letters_have_different_shapes_at_the_beginning_in_the_middle_and_at_the_end() =>
        Assert.True(TestText.CreateLayout("ببب").Glyphs.DistinctBy(static glyph => glyph.Id).Count() >= 3);

    static TextLayout CreateTwoLines(Align align) => TestText.CreateLayout("ab\nabcdef", Width, FontSize, align);
}
