namespace Mobbi.TrainSetGo;

/// <summary>Point that the camera looks at. Also defines its viewing direction, distance and field of view.</summary>
public class CameraFocusPoint : Component
{
    /// <summary>Vertical field of view in degrees.</summary>
    public float fieldOfView = 20;

    /// <summary>Distance of the camera in units.</summary>
    public float distance = 20;

    /// <summary>Additional distance on narrow screens, in units.</summary>
    public float squareScreenOffset;

    public void ApplyLens(LensSettings lens)
    {
        fieldOfView = lens.FieldOfView;
        Transform.LocalAngles = new(lens.Pitch, 0, 0);
    }
}
