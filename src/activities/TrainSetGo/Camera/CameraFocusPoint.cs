namespace Mobbi.TrainSetGo;

/// <summary>Focus point for the camera. Its rotation sets the camera's viewing direction.</summary>
public class CameraFocusPoint : Component
{
    /// <summary>Vertical field of view, in degrees.</summary>
    public float fieldOfView = 20;

    /// <summary>Camera distance from the focus point, in units.</summary>
    public float distance = 20;

    /// <summary>Extra camera distance on narrow screens, in units. Applies in full at aspect ratios up to 4:3.</summary>
    public float squareScreenOffset;

    public void ApplyLens(LensSettings lens)
    {
        fieldOfView = lens.FieldOfView;
        Transform.LocalEulerAngles = new(lens.Pitch, 0, 0);
    }
}
