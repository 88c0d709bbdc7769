namespace Mobbi.FireRescue;

/// <summary>A stop on the rescuer's way. It knows where that goes on, and how far a finger may lead him from here.</summary>
sealed class RT_CheckPoint : AttachPoint
{
    /// <summary>None at the end of the way.</summary>
    public RT_CheckPoint? nextPoint;

    public Transform leftBoundry = null!;
    public Transform rightBoundry = null!;

    /// <summary>Wider ones, once the fire is out.⧉2</summary>
    public Transform? leftBoundryFire;
    public Transform? rightBoundryFire;

    public RT_Fire? fire;
    public int floorIndex;

    /// <param name="fireOut">The fire that has been put out, if any.</param>
    public Vector3 LeftBoundry(RT_Fire? fireOut) => (IsOut(fireOut) ? leftBoundryFire ?? leftBoundry : leftBoundry).Position;

    /// <inheritdoc cref="LeftBoundry"/>
    public Vector3 RightBoundry(RT_Fire? fireOut) => (IsOut(fireOut) ? rightBoundryFire ?? rightBoundry : rightBoundry).Position;

    bool IsOut(RT_Fire? fireOut) => fireOut is not null && fireOut == fire;
}
