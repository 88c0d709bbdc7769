namespace Toybox.Engine.Tests;

public sealed class LineBreakTests
{
    [Theory]
    [InlineData("小朋友，我们一起读书吧！", "小朋友，|我们一起|读书吧！")]
    [InlineData("我们一起读", "我们|一起读")]
    [InlineData("あそびます", "あそ|びます")]
    [InlineData("ねこと遊ぶ。", "ねこと|遊ぶ。")]
    [InlineData("ふろ、おやすみ", "ふろ、|おやすみ")]
    [InlineData("いえ\nねこ", "いえ\n|ねこ")]
    [InlineData("unbelievable", "unbeliev|able")]
    [InlineData("a  b", "a  b")]
    [InlineData("你好 10%。", "你好 |10%。")]
    [InlineData("你好吗你%", "你好|吗你%")]
    [InlineData("아이가 놀아요", "아이가 |놀아요")]
    [InlineData("เด็ก\u200Bชอบ\u200Bเล่น\u200Bน้ำ", "เด็ก\u200Bชอบ\u200B|เล่น\u200Bน้ำ")]
    [InlineData("いえと\u200Bねこ", "いえと\u200B|ねこ")]
    [InlineData("Tu joues\u202F?", "Tu |joues\u202F?")]
    public void Lines_break_according_to_the_rules_of_the_language(string text, string expected) =>
        Assert.Equal(expected, string.Join('|', TestText.SplitLines(text, width: 83)));
}
