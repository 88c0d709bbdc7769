namespace Mobbi.RacingCars;

/// <summary>Current motion of a <see cref="BrickHead"/>, and the rest pose to which it returns afterwards.</summary>
sealed class HeadMotion(BrickHead head)
{
    Vector3 initialScale;
    TweenSequence? currentSequence;
    Kind kind;

    public enum Kind { None, Jumping, Bobbing, Walking, Dancing }

    /// <summary>Rest position on the ground or on a seat, in local space. The brick head returns here after each motion.</summary>
    public Vector3 RestPosition { get; set; }

    /// <summary>Rest rotation in world space. The brick head returns to it after each motion.</summary>
    public Quaternion InitialRotation { get; private set; }

    public bool IsWalking => kind == Kind.Walking;

    public bool IsDancing => kind == Kind.Dancing;

    /// <summary>Whether the brick head is jumping or walking. It ignores touches while it is.</summary>
    public bool IsAnimating => kind is Kind.Jumping or Kind.Walking;

    Transform Transform => head.Transform;

    /// <summary>Stores the brick head's current pose as its rest pose.</summary>
    public void Initialize()
    {
        SetRestPosition();
        InitialRotation = Transform.Rotation;
        initialScale = Transform.LocalScale;
    }

    public void SetRestPosition() => RestPosition = Transform.LocalPosition;

    /// <summary>Cancels the current motion and creates a tween sequence for a new one.</summary>
    public TweenSequence Begin(Kind newKind)
    {
        Stop();
        Tweening.Kill(Transform);
        kind = newKind;
        if (IsAnimating) head.IsTouchable = false;
        return Continue();
    }

    /// <summary>Creates another tween sequence for the current motion, to follow the one that has ended.</summary>
    public TweenSequence Continue()
    {
        currentSequence = Tweening.Sequence(Transform);
        return currentSequence;
    }

    /// <summary>Cancels the current motion and restores the rest pose. A walking brick head stops where it is.</summary>
    public void Stop()
    {
        var previousKind = kind;
        kind = Kind.None;
        Kill();
        currentSequence = null;
        if (previousKind != Kind.None) RestoreRestPose(previousKind);
    }

    /// <summary>Cancels the current motion without restoring the rest pose.</summary>
    public void Kill() => currentSequence?.Kill();

    /// <summary>Cancels the current motion and returns the brick head to its seat, or to its home position if it has no seat.</summary>
    public void Reset()
    {
        Stop();
        Tweening.Kill(Transform);
        if (head.IsAttached) Transform.LocalPosition = default;
        else Transform.Position = head.walkTarget;
        SetRestPosition();
        Transform.Rotation = InitialRotation;
        Transform.LocalScale = initialScale;
    }

    void RestoreRestPose(Kind previousKind)
    {
        head.HideJumpFace();
        if (previousKind is Kind.Jumping or Kind.Walking) head.IsTouchable = true;
        // A head that stops while walking stays where it is, but on the ground.
        bool wasWalking = previousKind == Kind.Walking;
        Transform.LocalPosition = wasWalking ? Transform.LocalPosition with { Y = RestPosition.Y } : RestPosition;
        Transform.Rotation = InitialRotation;
    }
}
