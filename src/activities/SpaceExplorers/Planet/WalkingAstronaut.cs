namespace Mobbi.SpaceExplorers;

/// <summary>
/// Has left the shuttle to look around. He hops after the rover or a finger, jumps three times higher and higher, and turns the rover over
/// if it lies on its back.
/// </summary>
public class WalkingAstronaut : PlanetExplorer
{
    /// <summary>Units a second on the ground, and up with each step.⧉2</summary>
    const float WalkSpeed = 2.6f;
    const float StepSpeed = 1.3f;

    const float StepTime = .3f;
    const float TurnToCamDelay = 2;
    const float JumpForce = 3.9f;

    /// <summary>Nearer to the rover he would hide it.</summary>
    const float MinDistance = 1.75f;

    /// <summary>Further from the rover he is brought back.</summary>
    const float MaxDistance = 7.5f;

    public Animator animator = null!;
    public AbstractCharacterHead characterHead = null!;

    /// <summary>A dog has none that makes faces.</summary>
    public AbstractHumanFace? humanFace;

    /// <summary>His body, which turns.</summary>
    public Transform meshGroup = null!;

    Coroutine? spinning;
    Coroutine? turningToCamera;
    float yaw = 180;
    float targetYaw = 180;
    float nextStep;
    int jumpCount;
    bool isWalking;

    public override PlanetExplorer Target => game.rover;

    bool MayReact => HasLanded && !IsDragged && (IsGrounded || IsSeated) && !IsBusy;

    Transform Viewer => Camera.For(this).Transform;

    public override void JumpDirection(float x)
    {
        if (!IsDragged) JumpForward(SideOf(x), .8f);
    }

    public virtual void Wave()
    {
        if (!MayReact) return;
        SetExpression(Chance.Value > .5f ? HumanExpression.Laughing2 : HumanExpression.Excited, 2);
        Trigger("Wave");
        LookAt(Viewer, 4);
    }

    /// <summary>The flag does not belong there.</summary>
    public void NegativeReaction()
    {
        if (!MayReact) return;
        SetExpression(HumanExpression.Pleased, 2);
        Trigger("Negative");
    }

    /// <summary>Something smells.</summary>
    public void CallSmellyReaction()
    {
        SetExpression(Chance.Value <= .25f ? HumanExpression.Sick : HumanExpression.Surprised, 1.25f);
        if (MayReact) Trigger("Startled");
    }

    /// <summary>Stands clear of a place.</summary>
    public void HopAside(float x)
    {
        const float Clear = 1.7f;
        const float Up = 2;
        const float InAir = 2 * Up / Gravity;
        float missing = Clear - MathF.Abs(x - Transform.Position.X);
        if (missing > 0 && MayReact && !IsSeated) Launch(new(-SideOf(x) * missing / InAir, Up, 0));
    }

    /// <summary>A flag was planted.</summary>
    public void CallCelebration()
    {
        if (IsDragged) return;
        CallJumpoffPeg();
        if (!IsOnScreen) PlaceOffscreen(SideOf(Viewer.Position.X) > 0 ? -1 : 1, 1);
        RunSteps(Celebrate());
    }

    /// <summary>The rover looks for him: he comes, if he is far off.</summary>
    public void SpawnNearRover()
    {
        if (game.ActiveExplorer == this || IsDragged || !HasLanded || TargetDistance <= MaxDistance) return;
        PlaceOffscreen(1, 1);
    }

    public override void Timeout()
    {
        if (!MayReact) return;
        targetYaw = 180;
        Wave();
    }

    public override void AttachedToGeyser()
    {
        SetExpression(Chance.Value > .5f ? HumanExpression.Laughing2 : HumanExpression.Surprised, 2);
        animator.SetBool("isFloating", true);
        targetYaw = 180;
    }

    public override void RemovedFromGeyser()
    {
        SetExpression(HumanExpression.Smiling, 2);
        animator.SetBool("isFloating", false);
    }

    protected void LookAt(Transform target, float seconds) =>
        characterHead.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    protected override void HandleTap()
    {
        if (!IsGrounded && !IsSeated) return;
        game.SetActiveExplorer(this);
        game.rover.SetIsRoaming(false);
        if (IsSeated || game.IsCollectingNewFlag) Wave();
        else JumpForward(1, .75f);
        After(1.5f, TurnToCamera);
    }

    protected override void DragDirection(float x)
    {
        if (MathF.Abs(x - Transform.Position.X) >= FingerDeadZone) Walk(SideOf(x));
        else isWalking = false;
    }

    protected override void HandleLift()
    {
        spinning?.Stop();
        animator.SetBool("isDragged", true);
        targetYaw = 180;
    }

    protected override void HandleRelease()
    {
        animator.SetBool("isDragged", false);
        After(ref turningToCamera, TurnToCamDelay, TurnToCamera);
    }

    protected override void HandleFloat()
    {
        Sound.Fire("Float_Down", Transform);
        SetExpression(HumanExpression.Singing, 4.5f);
        LookAt(Viewer, 5);
        yaw = 180;
        targetYaw = 180;
        animator.SetBool("isFloating", true);
    }

    protected override void HandleBounce() => SetExpression(HumanExpression.Surprised, 2);

    protected override void HandleLanded(float speed)
    {
        animator.SetBool("isFloating", false);
        animator.SetFloat("leap", 0);
        if (speed > 2.5f) Trigger("Land");
    }

    protected override void MoveOnGround()
    {
        if (game.rover.WantsHelp && TargetDistance < maxTargetDistance)
        {
            RunSteps(HelpRover());
            return;
        }
        bool follows = game.ActiveExplorer != this && !game.IsCollectingNewFlag && !IsLed;
        if (follows && TargetDistance > maxTargetDistance) Walk(TargetSide);
        // Nobody wants him before the rover.
        else if (!IsLed && TargetDistance < MinDistance && !game.rover.IsDragged && !game.rover.IsMoving) Walk(-TargetSide);
        else if (!IsLed || !isWalking)
        {
            isWalking = false;
            velocity.X = velocity.X.MoveToward(0, 14 * Time.Delta);
        }
    }

    protected override void OnUpdate()
    {
        if (!IsLed) isWalking &= !IsGrounded || game.ActiveExplorer != this;
        base.OnUpdate();
        animator.SetFloat("walkSpeed", isWalking ? 1.6f : 0);
        animator.SetBool("isInAir", !IsGrounded && !IsSeated && !isWalking && !IsInsideShuttle && HasLanded);
        yaw = Blend.LerpAngle(yaw, targetYaw, 9 * Time.Delta);
        if (spinning is not { IsRunning: true }) meshGroup.LocalAngles = new(0, yaw, 0);
    }

    IEnumerator<Wait> HelpRover()
    {
        isWalking = false;
        targetYaw = TargetSide > 0 ? 105 : 255;
        yield return Wait.Seconds(.25f);
        Trigger("PickUp");
        yield return Wait.Seconds(.2f);
        game.rover.FlipAround();
        yield return Wait.Seconds(.4f);
    }

    void Walk(float side)
    {
        isWalking = true;
        targetYaw = side > 0 ? 105 : 255;
        velocity.X = side * WalkSpeed;
        if (!IsGrounded || Time.Now < nextStep) return;
        nextStep = (float)Time.Now + StepTime;
        if (IsOnScreen) Sound.Fire("Astronaut_Jump", Transform);
        Launch(velocity with { Y = StepSpeed });
    }

    // Medium, big, and the third with a turn.
    void JumpForward(float side, float up)
    {
        if (!IsGrounded || IsBusy) return;
        jumpCount = jumpCount % 3 + 1;
        isWalking = false;
        game.Dust(Transform.Position);
        SetExpression(jumpCount switch { 1 => HumanExpression.Silly, 2 => HumanExpression.Laughing2, _ => HumanExpression.Surprised }, 2);
        animator.SetFloat("leap", jumpCount);
        targetYaw = side > 0 ? 120 : 240;
        float strength = .9f * jumpCount;
        if (jumpCount == 1 && Chance.Value <= .5f) strength *= 1.5f;
        if (jumpCount == 3) Over(ref spinning, 1, progress => meshGroup.LocalAngles = new(0, targetYaw + 360 * progress, 0));
        Sound.Fire("Astronaut_Jump", Transform);
        Launch(new Vector3(side, up, 0).Normalized() * (Math.Clamp(strength, 1, 2) * JumpForce));
    }

    void TurnToCamera()
    {
        if (!MayReact || isWalking) return;
        targetYaw = 180;
        Wave();
    }

    IEnumerator<Wait> Celebrate()
    {
        velocity = default;
        isWalking = false;
        targetYaw = 180;
        SetExpression(HumanExpression.Laughing2, 4.5f);
        LookAt(Viewer, 3);
        var start = PlanetLoop.On(Camera.For(this).ClampToView(Transform.Position, 1.5f).X, lane);
        yield return Over(.3f, progress => Transform.Position = Vector3.Lerp(Transform.Position, start, progress));
        Trigger("Celebrate");
        yield return Wait.Seconds(2);
        Sound.Fire("Astronaut_Jump", Transform);
        animator.SetFloat("leap", 2);
        Over(ref spinning, 1.6f, progress => meshGroup.LocalAngles = new(0, 180 + 360 * progress, 0));
        yield return Over(1.6f, progress => Transform.Position = start + new Vector3(0, 1.3f * MathF.Sin(progress * MathF.PI), 0));
        animator.SetFloat("leap", 0);
    }

    void SetExpression(Vector3 expression, float seconds) => humanFace?.PushExpression(expression, seconds, overwriteAllPrevious: true);

    void Trigger(string movement)
    {
        animator.SetTrigger(movement);
        Run(Utils.ResetTrigger(animator, Animator.Hash(movement), .3f));
    }
}
