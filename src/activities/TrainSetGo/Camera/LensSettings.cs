namespace Mobbi.TrainSetGo;

/// <summary>How a place is looked at.</summary>
/// <param name="FieldOfView">Degrees from the lower to the upper edge of the picture.</param>
/// <param name="Pitch">Degrees that the camera looks down.</param>
public readonly record struct LensSettings(float FieldOfView, float Pitch);
