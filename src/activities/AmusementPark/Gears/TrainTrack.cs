namespace Mobbi.AmusementPark;

/// <summary>Track above the board of the gear puzzle. All positions are in the local space of the train's parent.</summary>
readonly struct TrainTrack
{
    /// <summary>Offset from either end of the visible track to the train's off-screen position.</summary>
    public static readonly Vector3 OffscreenOffset = GearsPuzzleController.ToBoardPosition(800, 0);

    /// <param name="train">Train on the track. Its height is used for all positions.</param>
    /// <param name="stop">Stop where the train waits until the large gear pushes it, in world space.</param>
    /// <param name="end">Point where the train starts to drive off by itself, in world space.</param>
    public TrainTrack(Transform train, Vector3 stop, Vector3 end)
    {
        float height = train.LocalPosition.Y;
        arrivalPoint = new(train.WorldToParent(stop).X, height, 0);
        driveOffTrigger = new(train.WorldToParent(end).X, height, 0);
    }

    /// <summary>Stop where the train waits until the large gear pushes it.</summary>
    public Vector3 arrivalPoint { get; }

    /// <summary>Point where the train starts to drive off by itself.</summary>
    public Vector3 driveOffTrigger { get; }

    /// <summary>Off-screen start position of the arriving train.</summary>
    public Vector3 enterOffscreenPoint => arrivalPoint - OffscreenOffset;

    /// <summary>Off-screen end position of the departing train.</summary>
    public Vector3 exitOffscreenPoint => driveOffTrigger + OffscreenOffset;
}
