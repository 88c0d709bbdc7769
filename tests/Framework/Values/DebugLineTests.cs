/*
 * Checks when debug lines appear and disappear, and what the angle display logs. Lines are counted
 * through the line renderers in the scene, so a frame has to pass before a drawn line shows up in
 * the count.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class DebugLineTests
{
    public DebugLineTests() => World.Start();

    /// <summary>
    /// A renderer without points draws nothing and is left out.
    /// </summary>
    static int VisibleLineCount => Scenes.FindAll<LineRenderer>().Count(line => line.Count > 0);

    [Fact]
    public void Debug_lines_are_not_visible_before_the_next_frame()
    {
        GeometryClasses.DebugLine([new(0, 0), new(1, 0), new(1, 1)], RgbaColour.Black, RgbaColour.White);
        Assert.Equal(0, VisibleLineCount);
    }

    [Fact]
    public void Debug_lines_disappear_with_the_component_that_draws_them()
    {
        var geometry = AddAngleDisplay(degrees: -90);
        World.Step();
        Assert.Equal(3, VisibleLineCount);

        geometry.Remove();
        // The count is taken after two frames, so that lines from the last drawing have had time
        // to go.
        World.Step();
        World.Step();
        Assert.Equal(0, VisibleLineCount);
    }

    [Fact]
    public void Signed_angle_between_two_directions_is_logged()
    {
        AddAngleDisplay(degrees: -90);
        // The recorder must exist before the step, because the display logs its angle during that
        // frame.
        var log = new LogRecorder();
        World.Step();
        Assert.EndsWith("-90", log.Lines[^1]);
    }

    /// <summary>
    /// The first transform supplies both a direction and the axis, and only the second is turned
    /// around y. The angle between them is therefore the given one, including its sign.
    /// </summary>
    static GeometryTests AddAngleDisplay(float degrees)
    {
        var firstTransform = new SceneObject().Transform;
        var secondTransform = new SceneObject().Transform;
        secondTransform.Rotate(y: degrees);
        return new SceneObject().Add<GeometryTests>(geometry =>
        {
            geometry.refDirTransform1 = firstTransform;
            geometry.refDirTransform2 = secondTransform;
            geometry.refAxisTransform = firstTransform;
        });
    }
}
