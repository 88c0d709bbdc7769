using Mobbi;
using Mobbi.Private.Extensions;

namespace Toybox.Framework.Tests;

public sealed class DebugLineTests
{
    public DebugLineTests() => World.Start();

    [Fact]
    public void Debug_lines_are_visible_for_one_frame()
    {
        static int Count() => Scenes.FindAll<LineRenderer>().Count(line => line.Count > 0);
        GeometryClasses.DebugLine([new(0, 0), new(1, 0), new(1, 1)], RgbaColour.Black, RgbaColour.White);
        Assert.Equal(0, Count());

        var firstTransform = new SceneObject().Transform;
        var secondTransform = new SceneObject().Transform;
        secondTransform.Rotate(y: -90);
        var geometry = new SceneObject().Add<GeometryTests>(geometry =>
        {
            geometry.refDirTransform1 = firstTransform;
            geometry.refDirTransform2 = secondTransform;
            geometry.refAxisTransform = firstTransform;
        });
        using (var log = new LogRecorder())
        {
            World.Step();
            Assert.EndsWith("-90", log.Text);
        }
        Assert.Equal(3, Count());

        geometry.Remove();
        World.Step();
        World.Step();
        Assert.Equal(0, Count());
    }
}
