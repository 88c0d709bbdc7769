namespace Mobbi.FireRescue;

/// <summary>
/// Checkpoint on the rescuer's route through the training tower. It defines the next checkpoint, and the range in which the player can drag
/// the rescuer from here.
/// </summary>
sealed class RT_CheckPoint : AttachPoint
{
    /// <summary>Next checkpoint on the rescuer's route, or null at the end.</summary>
    public RT_CheckPoint? nextPoint;

    public Transform leftBoundry = null!;
    public Transform rightBoundry = null!;

    /// <summary>
    /// Left limit for dragging the rescuer after the fire has been extinguished, or null to keep <see cref="leftBoundry"/>.
    /// </summary>
    public Transform? leftBoundryFire;

    /// <summary>
    /// Right limit for dragging the rescuer after the fire has been extinguished, or null to keep <see cref="rightBoundry"/>.
    /// </summary>
    public Transform? rightBoundryFire;

    public RT_Fire? fire;
    public int floorIndex;

    /// <summary>Returns the left limit for dragging the rescuer from this checkpoint.</summary>
    /// <param name="fireOut">Fire that has been extinguished, or null if none has.</param>
    public Vector3 LeftBoundry(RT_Fire? fireOut) => (IsFireOut(fireOut) ? leftBoundryFire ?? leftBoundry : leftBoundry).Position;

    /// <summary>Returns the right limit for dragging the rescuer from this checkpoint.</summary>
    /// <param name="fireOut">Fire that has been extinguished, or null if none has.</param>
    public Vector3 RightBoundry(RT_Fire? fireOut) => (IsFireOut(fireOut) ? rightBoundryFire ?? rightBoundry : rightBoundry).Position;

    bool IsFireOut(RT_Fire? fireOut) => fireOut is not null && fireOut == fire;
}
