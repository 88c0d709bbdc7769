using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class OffCameraHandlerTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Object_that_leaves_the_view_is_reported_by_its_root()
    {
        var plane = new SceneObject(name: "Plane");
        var body = plane.AddChild("Body");
        body.Add<SpriteRenderer>().Size = Vector2.One;
        SceneObject? reportedObject = null;
        body.Add<OffCameraHandler>().OnOffCamera += sceneObject => reportedObject = sceneObject;

        play.Wait(Time.FrameSeconds);
        Assert.Null(reportedObject);

        plane.Transform.Position = new(50, 0, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Same(plane, reportedObject);
    }
}
