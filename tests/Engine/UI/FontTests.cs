namespace Toybox.Engine.Tests;

public sealed class FontTests
{
    [Theory]
    [InlineData("Zażółć gęślą jaźń")]
    [InlineData("Größe, çédille, ñandú")]
    [InlineData("Příliš žluťoučký")]
    [InlineData("Știință și țară")]
    [InlineData("Iğdır İşi")]
    [InlineData("Őrült tűz")]
    [InlineData("Tiếng Việt")]
    [InlineData("Παίξε, ΰ!")]
    [InlineData("Съешь ещё")]
    [InlineData("صباح الخير")]
    [InlineData("红色小拖拉机")]
    [InlineData("아이가 놀아요")]
    [InlineData("เด็กชอบเล่นน้ำ")]
    public void Fonts_contain_the_letters_of_all_languages(string text)
    {
        Assert.DoesNotContain(TestText.CreateLayout(text).Glyphs, static glyph => glyph.Id == 0);
        Assert.All(text, static character => Assert.True(Fonts.HasCharacter(character), $"{character}"));
    }

    [Theory]
    [InlineData("ก1")]
    [InlineData("д1")]
    [InlineData("놀1")]
    [InlineData("玩1")]
    [InlineData("ب1")]
    public void Digits_have_the_same_font_in_every_script(string text)
    {
        var digit = TestText.CreateLayout(text).Glyphs.Single(glyph => text[glyph.Character] == '1');
        Assert.Same(Fonts.Main, digit.Face);
    }

    [Theory]
    [InlineData("日本語", "の")]
    [InlineData("简体中文", "这")]
    public void Chinese_and_japanese_texts_have_their_own_fonts(string text, string unambiguousText)
    {
        var face = TestText.CreateLayout(unambiguousText).Glyphs[0].Face;
        foreach (string language in new[] { "ja", "zh-CN" })
        {
            Ui.Language = language;
            Assert.All(TestText.CreateLayout(text).Glyphs, glyph => Assert.Same(face, glyph.Face));
        }
    }
}
