namespace Mobbi.TrainSetGo;

/// <summary>Adds the camera of the railway line, which views the train from the side and slightly from above.</summary>
static class RailwayCamera
{
    /// <summary>Height of the camera's focus point above the ground between stations, in units.</summary>
    public const float FocusHeight = 3.6f;

    /// <summary>Field of view and pitch of the camera between stations.</summary>
    public static readonly LensSettings Lens = new(28, 6);

    const float Distance = 28;

    public static CameraFocusPoint AddRailwayCamera(this Scene scene, float x)
    {
        scene.Add<WarpingLoopController>(name: "World loop");
        var focus = scene.Add("Camera focus", new(x, FocusHeight, Railway.RailsZ)).Add<CameraFocusPoint>(point =>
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
