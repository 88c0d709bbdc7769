namespace Mobbi.TrainSetGo;

/// <summary>What the camera looks at, from where and how closely. It faces the way that the camera looks.</summary>
public class CameraFocusPoint : Component
{
    /// <summary>Degrees from the lower to the upper edge of the picture.</summary>
    public float fieldOfView = 20;

    public float distance = 20;

    /// <summary>How much farther away it is on narrow screens.</summary>
    public float squareScreenOffset;

    public void ApplyLens(LensSettings lens)
    {
        fieldOfView = lens.FieldOfView;
        Transform.LocalAngles = new(lens.Pitch, 0, 0);
    }
}
