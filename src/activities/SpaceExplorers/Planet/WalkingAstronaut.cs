namespace Mobbi.SpaceExplorers;

/// <summary>
/// Astronaut who explores the planet. Follows the rover or a pointer with small hops, jumps when tapped, and flips an upside-down rover
/// back onto its wheels.
/// </summary>
public class WalkingAstronaut : PlanetExplorer
{
    /// <summary>Horizontal walking speed of the astronaut, in units per second.</summary>
    const float WalkSpeed = 2.6f;

    /// <summary>Upward speed at the start of each step, in units per second.</summary>
    const float StepSpeed = 1.3f;

    /// <summary>Minimum time between steps, in seconds.</summary>
    const float StepTime = .3f;

    /// <summary>Delay before the astronaut turns to the camera after a drag, in seconds.</summary>
    const float TurnToCamDelay = 2;

    /// <summary>Number of jumps in a series. Each is stronger than the one before.</summary>
    const int MaxJumpCount = 3;

    const float JumpForce = 3.9f;

    /// <summary>Vertical impact speed above which the astronaut bends the knees on landing, in units per second.</summary>
    const float HardLandingSpeed = 2.5f;

    /// <summary>Playback speed multiplier for the walk animation.</summary>
    const float WalkAnimationSpeed = 1.6f;

    /// <summary>Minimum distance that the astronaut keeps from a resting rover so as not to hide it, in units.</summary>
    const float MinDistance = 1.75f;

    /// <summary>Maximum distance from the rover before the astronaut is moved closer, in units.</summary>
    const float MaxDistance = 7.5f;

    public Animator animator = null!;
    public AbstractCharacterHead characterHead = null!;

    /// <summary>Face of a human astronaut. Null for the pug.</summary>
    public AbstractHumanFace? humanFace;

    /// <summary>Visual part of the astronaut, which is rotated to turn the body.</summary>
    public Transform meshGroup = null!;

    readonly BodyTurn turn;
    readonly AstronautCelebration celebration;
    Coroutine? turningToCamera;
    float nextStepTime;

    /// <summary>Number of the latest jump in the current series, from 1 to <see cref="MaxJumpCount"/>. 0 before the first jump.</summary>
    int jumpCount;

    bool isWalking;

    public WalkingAstronaut()
    {
        turn = new(this);
        celebration = new(this, turn);
    }

    public override PlanetExplorer Target => game.rover;

    bool CanReact => HasLanded && !IsDragged && (IsGrounded || IsOnPeg) && !IsBusy;

    /// <summary>Whether the astronaut is airborne because of a jump or a fall rather than a step.</summary>
    bool IsJumpingOrFalling => HasLanded && !IsGrounded && !IsOnPeg && !IsInsideShuttle && !isWalking;

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    public override void JumpDirection(float x)
    {
        if (!IsDragged) JumpForward(DirectionTo(x), steepness: .8f);
    }

    /// <summary>
    /// Makes the astronaut jump to one side. In a series of three jumps, each is stronger than the one before, and the last includes a
    /// spin.
    /// </summary>
    /// <param name="side">Direction of the jump: 1 for right, -1 for left.</param>
    /// <param name="steepness">Ratio of vertical to horizontal speed.</param>
    void JumpForward(float side, float steepness)
    {
        if (!IsGrounded || IsBusy) return;
        jumpCount = jumpCount % MaxJumpCount + 1;
        isWalking = false;
        game.StirUpDust(Transform.Position);
        SetExpression(GetJumpExpression(), seconds: 2);
        animator.SetFloat("leap", jumpCount);
        turn.FaceSide(side, angleFromCamera: 60);
        float strength = GetJumpStrength();
        if (jumpCount == MaxJumpCount) turn.Spin(seconds: 1);
        Sound.RaiseEvent("Astronaut_Jump", Transform);
        var direction = new Vector3(side, steepness, 0).Normalized();
        Launch(direction * (strength * JumpForce));
    }

    Vector3 GetJumpExpression() => jumpCount switch
    {
        1 => HumanExpression.Silly,
        2 => HumanExpression.Laughing2,
        _ => HumanExpression.Surprised,
    };

    /// <summary>Returns the strength multiplier for the current jump. The first jump in a series sometimes gets a bonus.</summary>
    float GetJumpStrength()
    {
        const float FirstJumpBonus = 1.5f;
        float strength = .9f * jumpCount;
        if (jumpCount == 1 && GameRandom.NextValue <= .5f) strength *= FirstJumpBonus;
        return Math.Clamp(strength, 1, 2);
    }

    public virtual void Wave()
    {
        if (!CanReact) return;
        SetExpression(GameRandom.NextValue > .5f ? HumanExpression.Laughing2 : HumanExpression.Excited, seconds: 2);
        Trigger("Wave");
        LookAt(CameraTransform, seconds: 4);
    }

    /// <summary>Makes the astronaut shake their head when a flag has been put into the wrong hole.</summary>
    public void NegativeReaction()
    {
        if (!CanReact) return;
        SetExpression(HumanExpression.Pleased, seconds: 2);
        Trigger("Negative");
    }

    /// <summary>Makes the astronaut react to the smell of a geyser.</summary>
    public void CallSmellyReaction()
    {
        SetExpression(GameRandom.NextValue <= .25f ? HumanExpression.Sick : HumanExpression.Surprised, seconds: 1.25f);
        if (CanReact) Trigger("Startled");
    }

    /// <summary>Makes the astronaut hop away from a position, so as not to hide the objects there.</summary>
    /// <param name="x">World-space x coordinate of the position.</param>
    public void HopAside(float x)
    {
        const float MinDistanceAside = 1.7f;
        const float VerticalSpeed = 2;
        const float TimeInAir = 2 * VerticalSpeed / Gravity;
        float missingDistance = MinDistanceAside - MathF.Abs(x - Transform.Position.X);
        if (missingDistance > 0 && CanReact && !IsOnPeg)
            Launch(new(-DirectionTo(x) * missingDistance / TimeInAir, VerticalSpeed, 0));
    }

    /// <summary>Makes the astronaut celebrate a planted flag, after coming on-screen if necessary.</summary>
    public void CallCelebration()
    {
        if (IsDragged) return;
        CallJumpoffPeg();
        if (!IsOnScreen) PlaceOffscreen(DirectionTo(CameraTransform.Position.X) > 0 ? -1 : 1, distance: 1);
        RunScriptedMovement(celebration.Play());
    }

    internal void StandStill()
    {
        velocity = default;
        isWalking = false;
    }

    /// <summary>Moves a distant astronaut to the right screen edge. Called when the rover starts looking for the astronaut.</summary>
    public void SpawnNearRover()
    {
        if (game.ActiveExplorer == this || IsDragged || !HasLanded || TargetDistance <= MaxDistance) return;
        PlaceOffscreen(side: 1, distance: 1);
    }

    public override void PromptPlayer()
    {
        if (!CanReact) return;
        turn.FaceCamera();
        Wave();
    }

    public override void AttachedToGeyser()
    {
        SetExpression(GameRandom.NextValue > .5f ? HumanExpression.Laughing2 : HumanExpression.Surprised, seconds: 2);
        animator.SetBool("isFloating", true);
        turn.FaceCamera();
    }

    public override void RemovedFromGeyser()
    {
        SetExpression(HumanExpression.Smiling, seconds: 2);
        animator.SetBool("isFloating", false);
    }

    protected internal void LookAt(Transform target, float seconds) =>
        characterHead.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    protected override void HandleTap()
    {
        const float TapReactionSeconds = 1.5f;
        if (!IsGrounded && !IsOnPeg) return;
        game.SetActiveExplorer(this);
        game.rover.SetIsRoaming(false);
        if (IsOnPeg || game.IsCollectingNewFlag) Wave();
        else JumpForward(side: 1, steepness: .75f);
        After(TapReactionSeconds, TurnToCamera);
    }

    void TurnToCamera()
    {
        if (!CanReact || isWalking) return;
        turn.FaceCamera();
        Wave();
    }

    protected override void DragDirection(float x)
    {
        if (MathF.Abs(x - Transform.Position.X) >= FingerDeadZone) Walk(DirectionTo(x));
        else isWalking = false;
    }

    /// <summary>Makes the astronaut walk to one side with small hops. Called every frame.</summary>
    /// <param name="side">Walking direction: 1 for right, -1 for left.</param>
    void Walk(float side)
    {
        isWalking = true;
        turn.FaceSide(side);
        velocity.X = side * WalkSpeed;
        if (IsGrounded && Time.Now >= nextStepTime) TakeStep();
    }

    void TakeStep()
    {
        nextStepTime = (float)Time.Now + StepTime;
        if (IsOnScreen) Sound.RaiseEvent("Astronaut_Jump", Transform);
        Launch(velocity with { Y = StepSpeed });
    }

    protected override void HandleLift()
    {
        turn.StopSpinning();
        animator.SetBool("isDragged", true);
        turn.FaceCamera();
    }

    protected override void HandleRelease()
    {
        animator.SetBool("isDragged", false);
        After(ref turningToCamera, TurnToCamDelay, TurnToCamera);
    }

    protected override void HandleFloat()
    {
        Sound.RaiseEvent("Float_Down", Transform);
        SetExpression(HumanExpression.Singing, seconds: 4.5f);
        LookAt(CameraTransform, seconds: 5);
        turn.SnapToCamera();
        animator.SetBool("isFloating", true);
    }

    protected override void HandleBounce() => SetExpression(HumanExpression.Surprised, seconds: 2);

    protected override void HandleLanded(float speed)
    {
        animator.SetBool("isFloating", false);
        animator.SetFloat("leap", 0);
        if (speed > HardLandingSpeed) Trigger("Land");
    }

    protected override void MoveOnGround()
    {
        if (game.rover.NeedsHelp && TargetDistance < maxTargetDistance)
        {
            RunScriptedMovement(HelpRover());
            return;
        }
        bool canFollow = game.ActiveExplorer != this && !game.IsCollectingNewFlag && !IsDraggedAlongGround;
        if (canFollow && TargetDistance > maxTargetDistance) Walk(TargetSide);
        else if (IsStandingInFrontOfRover()) Walk(-TargetSide);
        else if (!IsDraggedAlongGround || !isWalking) SlowDown();
    }

    IEnumerator<Wait> HelpRover()
    {
        const float TurnSeconds = .25f;
        const float ReachSeconds = .2f;
        const float LiftSeconds = .4f;
        isWalking = false;
        turn.FaceSide(TargetSide);
        yield return Wait.Seconds(TurnSeconds);
        Trigger("PickUp");
        yield return Wait.Seconds(ReachSeconds);
        game.rover.FlipAround();
        yield return Wait.Seconds(LiftSeconds);
    }

    /// <summary>Returns whether the astronaut is hiding a resting rover from the camera.</summary>
    bool IsStandingInFrontOfRover() =>
        !IsDraggedAlongGround && TargetDistance < MinDistance && !game.rover.IsDragged && !game.rover.IsMoving;

    void SlowDown()
    {
        const float Deceleration = 14;
        isWalking = false;
        velocity.X = velocity.X.MoveToward(0, Deceleration * Time.Delta);
    }

    protected override void OnUpdate()
    {
        if (!IsDraggedAlongGround && IsGrounded && game.ActiveExplorer == this) isWalking = false;
        base.OnUpdate();
        animator.SetFloat("walkSpeed", isWalking ? WalkAnimationSpeed : 0);
        animator.SetBool("isInAir", IsJumpingOrFalling);
        turn.Update();
    }

    internal void SetExpression(Vector3 expression, float seconds) =>
        humanFace?.PushExpression(expression, seconds, overwriteAllPrevious: true);

    /// <summary>Sets an animator trigger, and resets it after a short delay in case no transition has consumed it.</summary>
    internal void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        RunCoroutine(Utils.ResetTrigger(animator, Animator.Hash(trigger), delay: .3f));
    }
}
