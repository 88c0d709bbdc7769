namespace Mobbi.TrainSetGo;

/// <summary>How the line is seen: from the side and a little from above, with the light going along.</summary>
static class View
{
    /// <summary>How high above the rails the middle of the picture lies.</summary>
    public const float Middle = 3.9f;

    /// <summary>How the open line is seen.</summary>
    public static readonly Lens Lens = new(32, 10);

    const float Distance = 28;

    public static CameraFocusPoint AddView(this Scene scene, float x)
    {
        scene.Add<WarpingLoopController>(name: "World loop");
        var focus = scene.Add("Camera focus", new(x, Middle, Railway.Rails))
            .With<CameraFocusPoint>(point =>
            {
                point.distance = Distance;
                point.squareScreenOffset = 8;
                point.Look(Lens);
            });
        var eye = scene.Add("Camera", focus.Transform.Position - focus.Transform.Forward * Distance, new(Lens.Pitch, 0, 0));
        eye.With<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.Field = Lens.Field;
            camera.Sharp = new(16, 44);
        });
        eye.With<DynamicCamera>(view => view.targetFocusPoint = focus);
        var light = scene.Add("Light", new(x, 0, 0));
        light.With<GoesAlong>(light => light.with = eye.Transform);
        light.With<DayOnTheLine>(day =>
        {
            day.stage = light.With<Stage>(stage => stage.Shaded = new(new(-26, -1, -6), new(24, 13, 27)));
            day.eye = eye.Transform;
        });
        return focus;
    }
}
