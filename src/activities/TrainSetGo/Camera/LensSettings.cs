namespace Mobbi.TrainSetGo;

/// <summary>Field of view and pitch of the camera at a place such as a station.</summary>
/// <param name="FieldOfView">Vertical field of view in degrees.</param>
/// <param name="Pitch">Downward tilt of the camera in degrees.</param>
public readonly record struct LensSettings(float FieldOfView, float Pitch);
