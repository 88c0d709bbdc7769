namespace Toybox.Engine.Tests;

public sealed class UiTextFieldTests
{
    [Fact]
    public void Text_field_accepts_a_limited_input_while_it_has_the_focus()
    {
        var input = OpenTextField();
        Keyboard.Type("x");
        World.Step();
        Assert.Equal("", input.Text);

        Finger.TapPixel(20, 20);
        Keyboard.Type("<b>łóżko");
        World.Step();
        Assert.Equal("<b>łóż", input.Text);
        Assert.Equal("<b>łóż", input.Label!.Text);
    }

    [Fact]
    public void Text_is_edited_with_keys_and_submitted()
    {
        var input = OpenTextField();
        var submitted = new List<string>();
        input.Submitted += submitted.Add;
        input.Focus();
        input.Type("<b>łóż");

        PressKeys(Key.Home, Key.Delete, Key.End, Key.Left, Key.Backspace, Key.Enter);

        Assert.Equal(["b>łż"], submitted);
        Assert.False(input.HasFocus);
    }

    [Fact]
    public void Emoji_is_edited_as_one_character()
    {
        var input = UiScreen.Open().AddChild("Field").Add<UiTextField>(input => input.MaxLength = 5);
        input.Focus();
        input.Type("a🐝b🐝");
        Assert.Equal("a🐝b", input.Text);

        PressKeys(Key.Left, Key.Left);
        Assert.Equal(1, input.Caret);

        PressKeys(Key.Delete);
        Assert.Equal("ab", input.Text);
    }

    static UiTextField OpenTextField()
    {
        var field = UiScreen.Open().AddChild("Field", new(300, 50), default, Vector2.Zero);
        field.Add<UiImage>();
        var label = field.AddChild("Text").FillParent().Add<UiLabel>();
        return field.Add<UiTextField>(input =>
        {
            input.Label = label;
            input.MaxLength = 6;
        });
    }

    static void PressKeys(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Keyboard.Press(key);
            World.Step();
            Keyboard.Release(key);
            World.Step();
        }
    }
}
