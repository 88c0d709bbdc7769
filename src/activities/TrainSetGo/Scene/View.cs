namespace Mobbi.TrainSetGo;

/// <summary>How the line is seen: from the side and a little from above, with the light going along.</summary>
static class View
{
    const float Pitch = 9;

    public static CameraFocusPoint AddView(this Scene scene, float x)
    {
        scene.Add<WarpingLoopController>(name: "World loop");
        var focus = scene.Add("Camera focus", new(x, 3, Line.Rails), new(Pitch, 0, 0))
            .With<CameraFocusPoint>(point => (point.fieldOfView, point.distance, point.squareScreenOffset) = (22, 42, 6));
        var eye = scene.Add("Camera", new(x, 9, -34), new(Pitch, 0, 0));
        eye.With<Camera>(camera => (camera.IsMain, camera.Field, camera.Sharp) = (true, 22, new(28, 56)));
        eye.With<DynamicCamera>(view => view.targetFocusPoint = focus);
        scene.Add("Light", new(x, 0, 0)).With<Stage>(stage => stage.Shaded = new(new(-22, -1, -8), new(22, 14, 22)))
            .With<GoesAlong>(light => light.with = eye.Transform);
        return focus;
    }
}
