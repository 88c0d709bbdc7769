namespace Mobbi.FireRescue;

/// <summary>
/// Checkpoint on the rescuer's route through the training tower. Defines the next checkpoint and how far the rescuer can be dragged.
/// </summary>
sealed class RT_CheckPoint : AttachPoint
{
    /// <summary>Next checkpoint on the rescuer's route, or null if this is the last one.</summary>
    public RT_CheckPoint? nextPoint;

    public Transform leftBoundry = null!;
    public Transform rightBoundry = null!;

    /// <summary>Left drag limit for the rescuer once the fire is out. If null, <see cref="leftBoundry"/> still applies.</summary>
    public Transform? leftBoundryFire;

    /// <summary>Right drag limit for the rescuer once the fire is out. If null, <see cref="rightBoundry"/> still applies.</summary>
    public Transform? rightBoundryFire;

    public RT_Fire? fire;
    public int floorIndex;

    /// <summary>Returns the left drag limit for the rescuer at this checkpoint.</summary>
    /// <param name="fireOut">Extinguished fire, or null if there is none.</param>
    public Vector3 LeftBoundry(RT_Fire? fireOut) => (IsFireOut(fireOut) ? leftBoundryFire ?? leftBoundry : leftBoundry).Position;

    /// <summary>Returns the right drag limit for the rescuer at this checkpoint.</summary>
    /// <param name="fireOut">Extinguished fire, or null if there is none.</param>
    public Vector3 RightBoundry(RT_Fire? fireOut) => (IsFireOut(fireOut) ? rightBoundryFire ?? rightBoundry : rightBoundry).Position;

    bool IsFireOut(RT_Fire? fireOut) => fireOut is not null && fireOut == fire;
}
