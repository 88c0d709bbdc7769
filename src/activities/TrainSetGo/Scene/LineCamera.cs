namespace Mobbi.TrainSetGo;

/// <summary>How the line is seen: from the side and a little from above.</summary>
static class LineCamera
{
    /// <summary>How high above the ground the middle of the picture lies on the open line.</summary>
    public const float Middle = 3.6f;

    /// <summary>How the open line is seen.</summary>
    public static readonly LensSettings Lens = new(28, 6);

    const float Distance = 28;

    public static CameraFocusPoint AddView(this Scene scene, float x)
    {
        scene.Add<WarpingLoopController>(name: "World loop");
        var focus = scene.Add("Camera focus", new(x, Middle, Railway.RailsZ))
            .Add<CameraFocusPoint>(point =>
            {
                point.distance = Distance;
                point.squareScreenOffset = 8;
                point.ApplyLens(Lens);
            });
        var eye = scene.Add("Camera", focus.Transform.Position - focus.Transform.Forward * Distance, new(Lens.Pitch, 0, 0));
        eye.Add<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.FieldOfView = Lens.FieldOfView;
            camera.FocusRange = new(16, 44);
        });
        eye.Add<DynamicCamera>(view => view.targetFocusPoint = focus);
        return focus;
    }
}
