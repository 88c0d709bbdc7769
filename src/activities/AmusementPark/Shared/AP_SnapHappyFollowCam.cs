namespace Mobbi.AmusementPark;

/// <summary>Component that makes the photographer's portrait camera follow a child.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
