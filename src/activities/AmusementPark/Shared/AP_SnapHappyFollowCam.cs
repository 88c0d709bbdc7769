namespace Mobbi.AmusementPark;

/// <summary>Moves the photographer's portrait camera with a child.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
