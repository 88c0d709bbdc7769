namespace Mobbi.AmusementPark;

/// <summary>Camera for the photographer's portraits, which follows a kid.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
