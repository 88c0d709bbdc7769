namespace Mobbi.RacingCars;

/// <summary>
/// Character that consists of a single toy brick with a face. It jumps, walks and dances. A new motion or a drag cancels the current motion
/// and resets the character's rotation and face.
/// </summary>
public sealed class BrickHead : BaseProp
{
    /// <summary>Number of repetitions for dancing or bobbing until another motion starts.</summary>
    public const int Endless = -1;

    /// <summary>Home position in world space. The brick head returns here if it has no seat.</summary>
    public Vector3 walkTarget;

    /// <summary>Strength of the random variation in the speed, distance and height of the dance moves. 0 for no variation.</summary>
    public float danceRandomOffsetMultiplier = .8f;

    /// <summary>Probability of a small extra jump instead of a spin in a dance, from 0 to 1.</summary>
    public float spinChance = .5f;

    /// <summary>Face texture while the brick head is on the ground.</summary>
    public Texture defaultDecal = null!;

    /// <summary>Face texture during a jump.</summary>
    public Texture jumpDecal = null!;

    public KiroPlasticMaterial faceExpression = null!;
    public BrickHeadFace face = null!;

    readonly HeadMotion motion;

    public BrickHead() => motion = new(this);

    public bool IsWalking => motion.IsWalking;

    public bool IsDancing => motion.IsDancing;

    /// <summary>
    /// Makes the brick head jump several times, with a full spin in each jump. Does nothing while it is jumping or walking.
    /// </summary>
    public void Jump(int loops = 3, float jumpHeight = 1, float jumpDuration = .8f, Action? onComplete = null)
    {
        if (motion.IsAnimating) return;
        PlaySoundOnTransform(SFX.rem_jump, Transform);
        var sequence = motion.Begin(HeadMotion.Kind.Jumping);
        sequence.Append(Transform.JumpLocalTo(motion.RestPosition, jumpHeight, jumpDuration).WithEase(Ease.OutQuad)
                .WhenStarted(ShowJumpFace))
            .Join(Transform.SpinBy(new(0, 360, 0), jumpDuration).WithEase(Ease.OutQuad));
        sequence.Repeat(loops).WhenDone(() =>
        {
            motion.Stop();
            Land();
            onComplete?.Invoke();
        });
    }

    public void BobUpAndDown(int loops = 5, float bobHeight = .3f, float bobDuration = .4f, float delayBetweenHops = .3f)
    {
        var sequence = motion.Begin(HeadMotion.Kind.Bobbing);
        Bob(sequence, bobHeight, bobDuration);
        sequence.Wait(delayBetweenHops).Repeat(loops).WhenDone(motion.Stop);
    }

    /// <summary>Makes the brick head bob several times, turning in a random direction each time.</summary>
    public void TurnAndBob(int loops = 5, float bobHeight = .3f, float bobDuration = .4f, float delayBetweenHops = .3f,
        float maxRotationAngle = 45, float rotationDuration = .2f)
    {
        var sequence = motion.Begin(HeadMotion.Kind.Bobbing);
        var forward = motion.InitialRotation;
        var angles = forward.ToEuler();
        for (int i = 0; i < loops; i++)
        {
            float angle = GameRandom.Range(-maxRotationAngle, maxRotationAngle);
            sequence.Append(Transform.RotateLocalTo(new Vector3(0, angles.Y + angle, 0), rotationDuration).WithEase(Ease.InOutSine));
            Bob(sequence, bobHeight, bobDuration);
            sequence.Append(Transform.RotateLocalTo(forward, rotationDuration).WithEase(Ease.InOutSine)).Wait(delayBetweenHops);
        }
        sequence.WhenDone(motion.Stop);
    }

    /// <summary>Makes the brick head hop to a position, turned towards the camera as far as possible.</summary>
    public void WalkWhileJumping(Vector3 targetPosition, Action? onComplete = null)
    {
        if (motion.IsAnimating) return;
        var sequence = motion.Begin(HeadMotion.Kind.Walking);
        var walk = new BrickHeadWalk(this, targetPosition);
        walk.AppendStepsTo(sequence);
        sequence.WhenDone(() => EndWalk(walk, onComplete));
    }

    /// <summary>Makes the brick head dance, with random variations.</summary>
    /// <param name="loop">Number of repetitions. Values below 1 make it dance until another motion starts.</param>
    public void Dance(int loop = 5)
    {
        // An endless dance gets new random variations after this number of repetitions.
        const int LoopsPerVariation = 5;
        SceneController_TRPY.Instance.AliveOrNull()?.ResetTimeout();
        var sequence = motion.Begin(HeadMotion.Kind.Dancing);
        new BrickHeadDance(this).AppendTo(sequence);
        bool isEndless = loop < 1;
        sequence.Repeat(isEndless ? LoopsPerVariation : loop).WhenDone(() =>
        {
            if (isEndless) Dance(loop);
            else motion.Stop();
        });
    }

    /// <summary>Cancels all motion and returns the brick head to its seat, or to its home position if it has no seat.</summary>
    public void ResetCube()
    {
        motion.Reset();
        IsTouchable = true;
    }

    /// <summary>Cancels all motion like <see cref="ResetCube"/>, but lets the brick head fall or slide to its place.</summary>
    /// <param name="onComplete">Called when the brick head has reached its place, unless another motion has started before.</param>
    public void Settle(Action? onComplete = null)
    {
        const float UnitsPerSecond = 8;
        const float MinSeconds = .05f;
        var position = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        ResetCube();
        var restRotation = Transform.LocalRotation;
        Transform.SetLocalTransform(position, rotation, Transform.LocalScale);
        float seconds = MathF.Max(Vector3.Distance(position, motion.RestPosition) / UnitsPerSecond, MinSeconds);
        motion.Begin(HeadMotion.Kind.Bobbing)
            .Append(Transform.MoveLocalTo(motion.RestPosition, seconds).WithEase(Ease.InQuad))
            .Join(Transform.RotateLocalTo(restRotation, seconds))
            .WhenDone(() =>
            {
                motion.Stop();
                onComplete?.Invoke();
            });
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        motion.RestPosition = default;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        motion.Initialize();
        OnReturnedToOriginalPosition += _ => motion.SetRestPosition();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        motion.Kill();
    }

    // Called when the player starts to drag the brick head: cancels its motion without moving it.
    protected override void HandleDragBegin(PointerEvent eventData)
    {
        var position = Transform.Position;
        motion.Stop();
        Transform.Position = position;
        base.HandleDragBegin(eventData);
    }

    void EndWalk(BrickHeadWalk walk, Action? onComplete)
    {
        var sequence = motion.Continue();
        walk.AppendLastJumpTo(sequence);
        sequence.WhenDone(() =>
        {
            motion.SetRestPosition();
            motion.Stop();
            Land();
            onComplete?.Invoke();
        });
    }

    void Bob(TweenSequence sequence, float height, float seconds) => sequence
        .Append(Transform.MoveLocalTo(seconds / 2, y: motion.RestPosition.Y + height).WithEase(Ease.OutCubic))
        .Append(Transform.MoveLocalTo(seconds / 2, y: motion.RestPosition.Y).WithEase(Ease.InCubic))
        .Append(Step);

    internal void ShowJumpFace() => faceExpression.Decal = jumpDecal;

    internal void HideJumpFace()
    {
        if (faceExpression.Decal == jumpDecal) faceExpression.Decal = defaultDecal;
    }

    internal void Land()
    {
        faceExpression.Decal = defaultDecal;
        Step();
    }

    internal void Step() => PlaySoundOnTransform(SFX.rem_mobbi_footstep, Transform);
}
