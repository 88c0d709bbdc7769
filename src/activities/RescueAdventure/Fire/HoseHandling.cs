namespace Mobbi.RescueAdventure;

/// <summary>Controls the hose of a fireman: raises it, aims it at his target, and lowers it.</summary>
sealed class HoseHandling
{
    readonly Fireman fireman;
    readonly HeldNozzle heldNozzle;
    readonly HoseAim aim;
    readonly SquirtingStance stance;

    public HoseHandling(Fireman fireman)
    {
        this.fireman = fireman;
        heldNozzle = new(fireman.animator, fireman.nozzle, fireman.hand);
        aim = new(heldNozzle, fireman.waterSquirter);
        stance = new(fireman);
    }

    Transform Target => fireman.SquirtTargetTransform;

    public void BeginAiming() => aim.Begin();

    /// <summary>Returns the body rotation at which the fireman's nozzle points at his target.</summary>
    public Quaternion GetRotationTowardsTarget() => stance.GetRotationTowardsSquirtTarget();

    /// <summary>Updates the animation of the arms. Call this in each frame, before the animator.</summary>
    public void Update() => heldNozzle.Update();

    /// <summary>Updates the nozzle and the origin of the water jet to match the arms. Call this every frame, after the animator.</summary>
    public void UpdateNozzle()
    {
        heldNozzle.UpdateRotation();
        fireman.waterSquirter.UpdatePosition();
    }

    public void Squirt()
    {
        heldNozzle.IsUp = true;
        fireman.waterSquirter.Squirt();
    }

    public void Lower()
    {
        SetTarget(target: null);
        fireman.waterSquirter.Stop();
    }

    /// <summary>
    /// Raises the hose and points it at the target, or lowers the hose if the fireman cannot aim. A dragged fireman keeps his distance from
    /// the target.
    /// </summary>
    /// <returns>Whether the jet of water can reach the target.</returns>
    public bool TryAim()
    {
        bool isAtTarget = fireman.IsDragged && stance.TryBackAway();
        bool canAim = CanAim(isAtTarget);
        SetTarget(canAim ? Target : null);
        if (!canAim) return false;
        fireman.Transform.Rotation = GetRotationTowardsTarget();
        return aim.TryAimAt(Target);
    }

    /// <summary>
    /// Returns whether the fireman can aim. While he stands on the floor, he only aims at targets in front of him, unless the player drags
    /// him against the target.
    /// </summary>
    /// <param name="isAtTarget">Whether the player is dragging the fireman against the target.</param>
    bool CanAim(bool isAtTarget)
    {
        bool isTargetRight = Target.Position.X >= fireman.Transform.Position.X;
        bool isFacingRight = fireman.Transform.Forward.X >= 0;
        return !fireman.IsSoaked && (fireman.IsInAir || isTargetRight == isFacingRight || isAtTarget);
    }

    /// <summary>Makes the fireman look at a target and hold the hose up. Without a target, he lowers the hose.</summary>
    void SetTarget(Transform? target)
    {
        heldNozzle.IsUp = target is not null;
        fireman.waterSquirter.SquirtTarget = target;
        fireman.ObjectOfInterest = target;
    }
}
