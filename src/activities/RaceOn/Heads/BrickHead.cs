namespace Mobbi.RacingCars;

/// <summary>
/// A brick head that hops about. It has one motion at a time: the next one, or a finger, ends the last, and whatever that had changed is as
/// before.
/// </summary>
public sealed class BrickHead : BaseProp
{
    const float WalkSpeed = 3;
    const float WalkJumpHeight = .5f;
    const float StepLength = 1;
    const float WalkRoll = 10;
    const float MaxTurnAngle = 70;
    const float DanceRange = .4f;
    const float DanceMove = .3f;
    const float DanceTiltAngle = 20;
    const float DanceTilt = .3f;
    const float DanceJumpHeight = .25f;
    const float DanceJump = .6f;

    /// <summary>Its own spot, in the world.</summary>
    public Vector3 walkTarget;

    /// <summary>How much one dance differs from the next.</summary>
    public float danceRandomOffsetMultiplier = .8f;

    /// <summary>A hop in the middle of a dance, else a spin.</summary>
    public float spinChance = .5f;

    /// <summary>At rest, and in the air.⧉2</summary>
    public Texture defaultDecal = null!;
    public Texture jumpDecal = null!;

    public KiroPlasticMaterial faceExpression = null!;
    public BrickHeadFace face = null!;

    // Where it stands on whatever carries it.
    Vector3 restPosition;
    Quaternion initialRotation;
    Vector3 initialScale;
    TweenSequence? currentSequence;
    Motion motion;

    enum Motion { None, Jumping, Bobbing, Walking, Dancing }

    public bool IsWalking => motion == Motion.Walking;

    public bool IsDancing => motion == Motion.Dancing;

    bool IsAnimating => motion is Motion.Jumping or Motion.Walking;

    /// <summary>Jumps with a whole turn.</summary>
    public void Jump(int loops = 3, float jumpHeight = 1, float jumpDuration = .8f, Action? onComplete = null)
    {
        if (IsAnimating) return;
        PlaySoundOnTransform(SFX.rem_jump, Transform);
        var row = Begin(Motion.Jumping);
        row.Append(Transform.JumpLocalTo(restPosition, jumpHeight, jumpDuration).Eased(Ease.OutQuad).WhenStarted(() =>
            faceExpression.Decal = jumpDecal))
            .Join(Transform.SpinBy(new(0, 360, 0), jumpDuration).Eased(Ease.OutQuad));
        row.Repeat(loops).WhenDone(() =>
        {
            Halt();
            Land();
            onComplete?.Invoke();
        });
    }

    public void BobUpAndDown(int loops = 5, float bobHeight = .3f, float bobDuration = .4f, float delayBetweenHops = .3f)
    {
        var row = Begin(Motion.Bobbing);
        Bob(row, bobHeight, bobDuration);
        row.Wait(delayBetweenHops).Repeat(loops).WhenDone(Halt);
    }

    /// <summary>Bobs, each time looking another way.</summary>
    public void TurnAndBob(int loops = 5, float bobHeight = .3f, float bobDuration = .4f, float delayBetweenHops = .3f,
        float maxRotationAngle = 45, float rotationDuration = .2f)
    {
        var row = Begin(Motion.Bobbing);
        var angles = initialRotation.ToEuler();
        for (int i = 0; i < loops; i++)
        {
            float angle = Chance.Range(-maxRotationAngle, maxRotationAngle);
            row.Append(Transform.RotateLocalTo(new Vector3(0, angles.Y + angle, 0), rotationDuration).Eased(Ease.InOutSine));
            Bob(row, bobHeight, bobDuration);
            row.Append(Transform.RotateLocalTo(initialRotation, rotationDuration).Eased(Ease.InOutSine)).Wait(delayBetweenHops);
        }
        row.WhenDone(Halt);
    }

    /// <summary>Goes there in a string of hops, and looks at the child as far as it can turn.</summary>
    public void WalkWhileJumping(Vector3 targetPosition, Action? onComplete = null)
    {
        if (IsAnimating) return;
        var row = Begin(Motion.Walking);
        var start = Transform.Position;
        float distance = Vector3.Distance(start, targetPosition);
        int steps = (int)MathF.Ceiling(distance / StepLength);
        float seconds = steps == 0 ? 0 : distance / WalkSpeed / steps;
        float yaw = Transform.Angles.Y;
        // Its face is on its near side.
        var child = Camera.For(this).Transform.Position - start;
        float angle =
            Math.Clamp(Angle.Difference(yaw + 180, float.RadiansToDegrees(MathF.Atan2(child.X, child.Z))), -MaxTurnAngle, MaxTurnAngle);
        for (int i = 0; i < steps; i++)
        {
            row.Join(Transform.RotateTo(new Vector3(0, yaw + angle, i % 2 == 0 ? -WalkRoll : WalkRoll), seconds / 2).Eased(Ease.Linear));
            row.Append(Transform.JumpTo(Vector3.Lerp(start, targetPosition, (i + 1) / (float)steps), WalkJumpHeight, seconds));
        }
        row.WhenDone(() =>
        {
            currentSequence = Tweening.Sequence(Transform);
            currentSequence.Append(Transform.RotateLocalTo(Vector3.Zero, .5f).Eased(Ease.Linear))
                .Join(Transform.JumpTo(Transform.Position, WalkJumpHeight, seconds))
                .WhenDone(() =>
                {
                    restPosition = Transform.LocalPosition;
                    Halt();
                    Land();
                    onComplete?.Invoke();
                });
        });
    }

    /// <param name="loop">Below 1 it dances until something else begins.</param>
    public void Dance(int loop = 5)
    {
        SceneController_TRPY.Instance.OrNull()?.ResetTimeout();
        var row = Begin(Motion.Dancing);
        float odd = danceRandomOffsetMultiplier;
        float tilt = Vary(DanceTilt, .2f);
        float move = Vary(DanceMove, .2f);
        float jump = Vary(DanceJump, .3f);
        float sway = DanceRange * (1 + odd * Chance.Range(-1, 1f));
        float high = DanceJumpHeight * (1 + 2 * odd * Chance.Value);
        float higher = DanceJumpHeight * (1 + 3 * odd * Chance.Value);
        var position = Transform.Position;

        Lean(-DanceTiltAngle, sway, high, Ease.OutSine);
        if (Chance.Value > spinChance) row.Append(Transform.SpinBy(new(0, 360, 0), jump).Eased(Ease.Linear));
        else
            row.Append(Rise(.3f * higher, .15f * jump)).Append(Rise(0, .15f * jump).WhenDone(Step));
        Lean(DanceTiltAngle, -sway, higher, Ease.Linear);
        row.Append(Transform.RotateTo(Vector3.Zero, tilt).Eased(Ease.Linear)).Join(Transform.MoveTo(move,
            x: position.X).Eased(Ease.Linear));
        row.Repeat(loop >= 1 ? loop : 5).WhenDone(() =>
        {
            if (loop < 1) Dance(loop);
            else Halt();
        });

        float Vary(float seconds, float min) => MathF.Max(seconds * (1 + odd / 2 * Chance.Range(-1, 1f)), min);

        Tweener Rise(float height, float seconds) => Transform.MoveTo(seconds, y: position.Y + height).Eased(Ease.Linear);

        void Lean(float angle, float sideOffset, float height, Ease ease)
        {
            row.Append(Transform.RotateTo(new Vector3(0, 0, angle), tilt).Eased(ease))
                .Join(Transform.MoveTo(move, x: position.X + sideOffset).Eased(Ease.Linear))
                .Join(Rise(height, jump / 2).WhenStarted(() => faceExpression.Decal = jumpDecal))
                .Append(Rise(0, jump / 2).WhenDone(Land));
        }
    }

    /// <summary>Ends every motion and puts it back: on its seat, or else on its own spot.</summary>
    public void ResetCube()
    {
        Halt();
        Tweening.Kill(Transform);
        if (IsAttached) Transform.LocalPosition = default;
        else Transform.Position = walkTarget;
        restPosition = Transform.LocalPosition;
        Transform.Rotation = initialRotation;
        Transform.LocalScale = initialScale;
        IsTouchable = true;
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        restPosition = default;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        restPosition = Transform.LocalPosition;
        initialRotation = Transform.Rotation;
        initialScale = Transform.LocalScale;
        OnReturnedToOriginalPosition += _ => restPosition = Transform.LocalPosition;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        currentSequence?.Kill();
    }

    // A finger has it now.
    protected override void HandleDragBegin(PointerEvent eventData)
    {
        var position = Transform.Position;
        Halt();
        Transform.Position = position;
        base.HandleDragBegin(eventData);
    }

    TweenSequence Begin(Motion next)
    {
        Halt();
        Tweening.Kill(Transform);
        motion = next;
        if (IsAnimating) IsTouchable = false;
        return currentSequence = Tweening.Sequence(Transform);
    }

    void Halt()
    {
        var last = motion;
        motion = Motion.None;
        currentSequence?.Kill();
        currentSequence = null;
        if (last == Motion.None) return;
        if (faceExpression.Decal == jumpDecal) faceExpression.Decal = defaultDecal;
        if (last is Motion.Jumping or Motion.Walking) IsTouchable = true;
        // Who is stopped on the way stays there, but not in the air.
        Transform.LocalPosition = last == Motion.Walking ? Transform.LocalPosition with { Y = restPosition.Y } : restPosition;
        Transform.Rotation = initialRotation;
    }

    void Bob(TweenSequence row, float height, float seconds) => row
        .Append(Transform.MoveLocalTo(seconds / 2, y: restPosition.Y + height).Eased(Ease.OutCubic))
        .Append(Transform.MoveLocalTo(seconds / 2, y: restPosition.Y).Eased(Ease.InCubic))
        .Append(Step);

    void Land()
    {
        faceExpression.Decal = defaultDecal;
        Step();
    }

    void Step() => PlaySoundOnTransform(SFX.rem_mobbi_footstep, Transform);
}
