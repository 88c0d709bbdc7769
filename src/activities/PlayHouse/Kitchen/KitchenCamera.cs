namespace Mobbi.PlayHouse;

/// <summary>
/// Camera of the kitchen, which shows either the kitchen area or the dining area. When the player enters, it shows the area next to the
/// previous room.
/// </summary>
sealed class KitchenCamera(KitchenController room)
{
    /// <summary>Area that is next to the sub-scene in which the player is, or the kitchen area if the player is already here.</summary>
    public Area AreaFacingPlayer => GetAreaFacing(CurrentRoomIndex);

    /// <summary>Area that is next to the sub-scene from which the player has come.</summary>
    public Area AreaFacingPreviousRoom => GetAreaFacing(FindPreviousRoom());

    SubSceneSession Session => SubSceneSession.FindFor(room);

    /// <summary>Index of the sub-scene in which the player is, or of the kitchen itself if it was opened on its own.</summary>
    int CurrentRoomIndex => TransitionSystem.Instance.AliveOrNull()?.currentTransitionIndex ?? OwnIndex;

    int OwnIndex => room.transitionData!.order;

    /// <summary>Cuts to an area, without a camera movement.</summary>
    public void Show(Area area) => Session.Camera.Pose = GetPose(area);

    CameraPose GetPose(Area area) => area == Area.Dining ? room.cameraRefDiningArea : room.cameraRefKitchenArea;

    /// <summary>Moves the camera to an area within a second.</summary>
    public void MoveTo(Area area) => Session.Camera.MoveTo(GetPose(area), seconds: 1);

    /// <summary>While the player is in another room, points the camera at the area that becomes visible first during a swipe.</summary>
    public void PrepareForSwipe()
    {
        if (room.Object.Scene.IsOnScreen || CurrentRoomIndex == OwnIndex) return;
        var pose = GetPose(AreaFacingPlayer);
        if (Session.Camera.Pose != pose) Session.Camera.Pose = pose;
    }

    /// <summary>Returns the area of the kitchen that is next to another sub-scene.</summary>
    /// <param name="roomIndex">Index of the other sub-scene in the row.</param>
    Area GetAreaFacing(int roomIndex) => roomIndex == OwnIndex + 1 && OwnIndex >= 0 ? Area.Dining : Area.Kitchen;

    /// <summary>Returns the index of the sub-scene that the player has come from.</summary>
    int FindPreviousRoom()
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return OwnIndex;
        bool isKitchenCurrent = transitions.currentTransitionIndex == OwnIndex;
        return isKitchenCurrent ? transitions.previousTransitionIndex : transitions.currentTransitionIndex;
    }
}
