namespace Mobbi.AmusementPark;

/// <summary>Component that makes the camera for the photographer's portraits follow a child.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
