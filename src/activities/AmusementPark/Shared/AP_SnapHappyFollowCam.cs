namespace Mobbi.AmusementPark;

/// <summary>Makes the photographer's portrait camera follow a child.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
