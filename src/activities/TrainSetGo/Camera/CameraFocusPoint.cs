namespace Mobbi.TrainSetGo;

/// <summary>Component for a focus point of the camera, with the camera's direction, distance and field of view.</summary>
public class CameraFocusPoint : Component
{
    /// <summary>Vertical field of view of the camera, in degrees.</summary>
    public float fieldOfView = 20;

    /// <summary>Distance from the camera to the focus point, in units.</summary>
    public float distance = 20;

    /// <summary>Distance that is added between the camera and the focus point on narrow screens, in units.</summary>
    public float squareScreenOffset;

    public void ApplyLens(LensSettings lens)
    {
        fieldOfView = lens.FieldOfView;
        Transform.LocalEulerAngles = new(lens.Pitch, 0, 0);
    }
}
