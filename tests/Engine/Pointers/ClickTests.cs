namespace Toybox.Engine.Tests;

public sealed class ClickTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Button_on_a_dragged_object_is_not_clicked()
    {
        var list = scene.AddToy("list", 0, 1);
        scene.AddBox("button", 0, 0, list.Transform).Add<Button>();

        Finger.Touch(0);
        Assert.Equal(["button down", "button up", "button click"], scene.TakeEvents());

        Finger.Touch(0, .2f);
        string[] expected =
        [
            "button down", "list begin of another (drag)", "button up", "list drag of another (drag)", "list end of another (drag)",
        ];
        Assert.Equal(expected, scene.TakeEvents());
    }

    [Theory]
    [InlineData(.7f, "button click")]
    [InlineData(1.3f, "button up")]
    public void Tap_whose_finger_slips_onto_a_neighbour_clicks_the_pressed_object(float releaseX, string expected)
    {
        scene.AddBox("button").Add<Button>();
        scene.AddToy("toy", 1);

        Finger.Touch(.4f, releaseX);

        Assert.Equal(expected, scene.TakeEvents()[^1]);
    }

    [Fact]
    public void Quick_clicks_on_the_same_object_are_counted()
    {
        var ball = scene.AddToy("Ball");
        var cup = scene.AddToy("Cup", 3);

        Assert.Equal(1, ClickAfter(.1f, ball));
        Assert.Equal(2, ClickAfter(.2f, ball));
        Assert.Equal(3, ClickAfter(.2f, ball));
        Assert.Equal(1, ClickAfter(.1f, cup));
        Assert.Equal(1, ClickAfter(.1f, ball));
        Assert.Equal(1, ClickAfter(1, ball));

        static int ClickAfter(float seconds, PointerEventRecorder toy)
        {
            World.Simulate(seconds);
            Finger.Touch(toy.Transform.Position.X);
            return toy.pressedPointer!.ClickCount;
        }
    }
}
