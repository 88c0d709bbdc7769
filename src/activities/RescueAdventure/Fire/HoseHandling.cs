namespace Mobbi.RescueAdventure;

/// <summary>Raises, aims and lowers a fireman's hose.</summary>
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

    /// <summary>Returns the body rotation that points the fireman's nozzle at his target.</summary>
    public Quaternion GetRotationTowardsTarget() => stance.GetRotationTowardsSquirtTarget();

    /// <summary>Updates the arm animation. Must be called once per frame, before the animator updates.</summary>
    public void Update() => heldNozzle.Update();

    /// <summary>Aligns the nozzle and its water jet with the arms. Must be called once per frame, after the animator has updated.</summary>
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
    /// Aims the hose at the target, or lowers it if the fireman cannot aim. Also keeps a dragged fireman at a distance from the target.
    /// </summary>
    /// <returns>Whether the water jet can reach the target.</returns>
    public bool TryAim()
    {
        bool isAtTarget = fireman.IsDragged && stance.TryBackAway();
        bool canAim = CanAim(isAtTarget);
        SetTarget(canAim ? Target : null);
        if (!canAim) return false;
        fireman.Transform.Rotation = GetRotationTowardsTarget();
        return aim.TryAimAt(Target);
    }

    /// <summary>Whether the fireman can aim. He must not be wet and, while standing on the ground, has to face the target.</summary>
    /// <param name="isAtTarget">Whether the player is dragging him right up to the target, in which case he may turn to it.</param>
    bool CanAim(bool isAtTarget)
    {
        bool isTargetRight = Target.Position.X >= fireman.Transform.Position.X;
        bool isFacingRight = fireman.Transform.Forward.X >= 0;
        return !fireman.IsSoaked && (fireman.IsInAir || isTargetRight == isFacingRight || isAtTarget);
    }

    /// <summary>Makes the fireman raise the hose and look at a target, or lower the hose if the target is null.</summary>
    void SetTarget(Transform? target)
    {
        heldNozzle.IsUp = target is not null;
        fireman.waterSquirter.SquirtTarget = target;
        fireman.ObjectOfInterest = target;
    }
}
