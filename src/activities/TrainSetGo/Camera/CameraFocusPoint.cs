namespace Mobbi.TrainSetGo;

/// <summary>Component for a point that the camera looks at, with the camera's direction, distance and field of view.</summary>
public class CameraFocusPoint : Component
{
    /// <summary>Vertical field of view in degrees.</summary>
    public float fieldOfView = 20;

    /// <summary>Distance from the camera to the point, in units.</summary>
    public float distance = 20;

    /// <summary>Distance that is added on narrow screens, in units.</summary>
    public float squareScreenOffset;

    public void ApplyLens(LensSettings lens)
    {
        fieldOfView = lens.FieldOfView;
        Transform.LocalEulerAngles = new(lens.Pitch, 0, 0);
    }
}
