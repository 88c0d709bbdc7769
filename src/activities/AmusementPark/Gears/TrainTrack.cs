namespace Mobbi.AmusementPark;

/// <summary>Railway track above the board of the gear puzzle. All positions are in the local space of the train's parent.</summary>
readonly struct TrainTrack
{
    /// <summary>Offset from an end of the visible track to the train's position outside the view.</summary>
    public static readonly Vector3 OffscreenOffset = GearsPuzzleController.ToBoardPosition(800, 0);

    /// <param name="train">Train on the track. Its height is used for all positions.</param>
    /// <param name="stop">Position at which the train waits until the large gear pushes it, in world space.</param>
    /// <param name="end">Position at which the train starts to drive off by itself, in world space.</param>
    public TrainTrack(Transform train, Vector3 stop, Vector3 end)
    {
        float height = train.LocalPosition.Y;
        arrivalPoint = new(train.WorldToParent(stop).X, height, 0);
        driveOffTrigger = new(train.WorldToParent(end).X, height, 0);
    }

    /// <summary>Position at which the train waits until the large gear pushes it.</summary>
    public Vector3 arrivalPoint { get; }

    /// <summary>Position at which the train starts to drive off by itself.</summary>
    public Vector3 driveOffTrigger { get; }

    /// <summary>Off-screen position from which the train enters.</summary>
    public Vector3 enterOffscreenPoint => arrivalPoint - OffscreenOffset;

    /// <summary>Off-screen position to which the train drives off.</summary>
    public Vector3 exitOffscreenPoint => driveOffTrigger + OffscreenOffset;
}
