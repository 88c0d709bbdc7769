namespace Mobbi.AmusementPark;

/// <summary>Sees a kid wherever it is.</summary>
sealed class AP_SnapHappyFollowCam : FollowCamera;
