namespace Mobbi.PlayHouse;

/// <summary>
/// Kitchen camera, which shows either the kitchen area or the dining area. When the player enters, it starts with the area next to the room
/// that they have come from.
/// </summary>
sealed class KitchenCamera(KitchenController room)
{
    /// <summary>Area adjacent to the sub-scene where the player is, or the kitchen area if the player is already in the kitchen.</summary>
    public Area AreaFacingPlayer => GetAreaFacing(CurrentRoomIndex);

    /// <summary>Area adjacent to the sub-scene that the player has come from.</summary>
    public Area AreaFacingPreviousRoom => GetAreaFacing(FindPreviousRoom());

    SubSceneSession Session => SubSceneSession.FindFor(room);

    /// <summary>Index of the sub-scene where the player is, or of the kitchen if it was opened on its own.</summary>
    int CurrentRoomIndex => TransitionSystem.Instance.AliveOrNull()?.currentTransitionIndex ?? OwnIndex;

    int OwnIndex => room.transitionData!.order;

    /// <summary>Cuts to an area without moving the camera there.</summary>
    public void Show(Area area) => Session.Camera.Pose = GetPose(area);

    CameraPose GetPose(Area area) => area == Area.Dining ? room.cameraRefDiningArea : room.cameraRefKitchenArea;

    /// <summary>Moves the camera to an area over one second.</summary>
    public void MoveTo(Area area) => Session.Camera.MoveTo(GetPose(area), seconds: 1);

    /// <summary>
    /// Points the camera at the area that a swipe from the player's current room reveals first. Does nothing while the player is in the
    /// kitchen or already sees it.
    /// </summary>
    public void PrepareForSwipe()
    {
        if (room.Object.Scene.IsOnScreen || CurrentRoomIndex == OwnIndex) return;
        var pose = GetPose(AreaFacingPlayer);
        if (Session.Camera.Pose != pose) Session.Camera.Pose = pose;
    }

    /// <summary>Returns the kitchen area that is adjacent to another sub-scene.</summary>
    /// <param name="roomIndex">Index of the other sub-scene in the row of rooms.</param>
    Area GetAreaFacing(int roomIndex) => roomIndex == OwnIndex + 1 && OwnIndex >= 0 ? Area.Dining : Area.Kitchen;

    /// <summary>Returns the index of the sub-scene that the player has come from.</summary>
    int FindPreviousRoom()
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return OwnIndex;
        bool isKitchenCurrent = transitions.currentTransitionIndex == OwnIndex;
        return isKitchenCurrent ? transitions.previousTransitionIndex : transitions.currentTransitionIndex;
    }
}
