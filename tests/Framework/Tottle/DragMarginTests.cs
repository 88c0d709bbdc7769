using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class DragMarginTests : DraggedFigureFixture
{
    [Fact]
    public void Figure_that_is_dropped_at_the_edge_of_the_screen_can_be_touched_again()
    {
        play.Touch(PixelAt(-4.4f, 0)).MoveTo(PixelAt(6.3f, 2), seconds: 1).Lift();
        play.StatesUntilIdle(leo);
        const float RightEdge = 6.4f;
        const float Margin = .4f;
        Assert.InRange(leo.Transform.Position.X, 5, RightEdge - Margin);
    }

    [Fact]
    public void Dragged_figure_keeps_its_margin_in_the_corner_of_the_view()
    {
        DragToCorner("Leo");
        AssertMargin(.5f, leo.Transform.Position);
    }

    [Fact]
    public void Dragged_prop_keeps_its_margin_in_the_corner_of_the_view()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball");
        DragToCorner("Ball");
        AssertMargin(.3f, ball.Transform.Position);
    }

    // Drags an object to the lower right corner of the screen. The camera looks down, so the pointer is below the ground there.
    void DragToCorner(string name)
    {
        var camera = Camera.Main!;
        camera.OrthographicSize = null;
        camera.Transform.SetPose(new(0, 4, -10), Angle.Euler(15, 0, 0));
        play.Wait(Time.FrameSeconds);
        play.Touch(name).MoveTo(new Vector2(Screen.Width - 1, 1), seconds: 1).Wait(.2f);
    }

    static void AssertMargin(float expected, Vector3 position)
    {
        Assert.Equal(0, position.Y);
        Assert.Equal(Camera.Main!.GetRightEdge(position).X - expected, position.X, .01f);
    }
}
