namespace Mobbi.TrainSetGo;

/// <summary>Field of view and pitch of the camera for a place on the line, such as a station.</summary>
/// <param name="FieldOfView">Vertical field of view, in degrees.</param>
/// <param name="Pitch">Downward tilt, in degrees.</param>
public readonly record struct LensSettings(float FieldOfView, float Pitch);
