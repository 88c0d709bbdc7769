namespace Mobbi.TrainSetGo;

/// <summary>How the line is seen: from the side and a little from above, with the light going along.</summary>
static class View
{
    /// <summary>How high above the rails the middle of the picture lies.</summary>
    public const float Middle = 3.9f;

    const float Pitch = 10, Field = 32, Distance = 28;

    public static CameraFocusPoint AddView(this Scene scene, float x)
    {
        scene.Add<WarpingLoopController>(name: "World loop");
        var focus = scene.Add("Camera focus", new(x, Middle, Railway.Rails), new(Pitch, 0, 0))
            .With<CameraFocusPoint>(point => (point.fieldOfView, point.distance, point.squareScreenOffset) = (Field, Distance, 8));
        var eye = scene.Add("Camera", focus.Transform.Position - focus.Transform.Forward * Distance, new(Pitch, 0, 0));
        eye.With<Camera>(camera => (camera.IsMain, camera.Field, camera.Sharp) = (true, Field, new(16, 44)));
        eye.With<DynamicCamera>(view => view.targetFocusPoint = focus);
        scene.Add("Light", new(x, 0, 0))
            .With<Stage>(stage => (stage.Mood, stage.Shaded) = (Land.Daylight, new(new(-26, -1, -6), new(24, 13, 27))))
            .With<GoesAlong>(light => light.with = eye.Transform);
        return focus;
    }
}
