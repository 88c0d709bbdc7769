namespace Mobbi.AirplaneAdventures;

/// <summary>Helper beside the conveyor belt, who picks up luggage from the floor and throws it back onto the belt.</summary>
public sealed class SecondaryAdult : Human
{
    const float lookDelay = 2;
    const float freakedDelay = .5f;
    const float luggageGrabDelay = .2f;
    const float luggageThrowDelay = .45f;
    const float TurnSeconds = .3f;
    const float ApproachSpeed = 2.4f;
    const float ArrivalDistance = .05f;
    const float WalkAcceleration = 5;

    public LoadsOfLuggageController loadsOfLuggageController = null!;

    /// <summary>Snap pegs that must all be free for the helper to throw luggage to the start of the belt.</summary>
    public BaseSnapPeg[] conveybeltStartThrowPegs = [];

    /// <summary>Snap pegs that must all be free for the helper to throw luggage to the end of the belt.</summary>
    public BaseSnapPeg[] conveybeltEndThrowPegs = [];

    public BaseSnapPeg startConveyorBeltThrowPeg = null!;
    public BaseSnapPeg endConveyorBeltThrowPeg = null!;
    public Transform heldPosition = null!;
    public ParticleSystem shakeOffWaterParticles = null!;
    public string celebrateAudioID = "FVO_Celebrate";
    public string laughAudioID = "FVO_Laugh";
    public string disappointedAudioID = "FVO_Disappointed";

    Coroutine? fetch;
    double readyAt;
    float idleSeconds;

    public Luggage? ActiveLuggageTarget { get; private set; }

    public bool IsRetrivingLuggage => ActiveLuggageTarget is not null;

    public bool IsHoldingLuggage { get; private set; }

    bool IsInteractionReady => Time.Now >= readyAt && CanWalk();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        LookForNewCase();
    }

    void LookForNewCase()
    {
        if (IsRetrivingLuggage || !CanWalk())
        {
            idleSeconds = 0;
            return;
        }
        if (loadsOfLuggageController.LooseLuggae is [var oldest, ..])
        {
            ActiveLuggageTarget = oldest;
            fetch = RunCoroutine(GoToLuggage(oldest));
            return;
        }
        if (idleSeconds >= lookDelay) return;
        idleSeconds += Time.Delta;
        if (idleSeconds >= lookDelay) TurnToCamera();
    }

    IEnumerator<Wait> GoToLuggage(Luggage piece)
    {
        PlayReaction("Freak", HumanExpression.Surprised, seconds: 1.4f);
        loadsOfLuggageController.PlayVO(disappointedAudioID);
        yield return Wait.For(TurnToward(piece.Transform.Position));
        yield return Wait.Seconds(freakedDelay);
        yield return Wait.For(WalkTo(piece));
        yield return Wait.For(PickUpCase(piece));
        yield return Wait.For(ThrowCase(piece));
    }

    IEnumerator<Wait> TurnToward(Vector3 point)
    {
        Quaternion start = Transform.Rotation;
        Quaternion target = Transform.GetRotationTowards(point);
        yield return Over(TurnSeconds, t =>
        {
            Transform.Rotation = Blend.Lerp(start, target, t);
            ResetNeckRotations();
        });
    }

    IEnumerator<Wait> WalkTo(Luggage piece)
    {
        // Checked in each frame, because the luggage may still be rolling or be pushed.
        while (MathF.Abs(piece.Transform.Position.X - Transform.Position.X) > ArrivalDistance)
        {
            var target = Transform.Position with { X = piece.Transform.Position.X };
            Transform.Position = Transform.Position.MoveToward(target, ApproachSpeed * Time.Delta);
            CurrentWalkSpeed = MathF.Min(currentWalkSpeed + WalkAcceleration * Time.Delta, walkMaxSpeed);
            ResetNeckRotations();
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> PickUpCase(Luggage piece)
    {
        CurrentWalkSpeed = 0;
        yield return Wait.For(TurnToward(piece.Transform.Position));
        piece.SetInteractable(false);
        IsHoldingLuggage = true;
        animator.SetBool("isHoldingItem", true);
        yield return Wait.Seconds(luggageGrabDelay);
        piece.Transform.Parent = heldPosition;
        var start = piece.Transform.LocalPosition;
        var startRotation = piece.Transform.LocalRotation;
        yield return Over(luggageGrabDelay, t => piece.Transform.SetLocalTransform(Vector3.Lerp(start, default, t),
            Blend.Lerp(startRotation, Quaternion.Identity, t), Vector3.One));
    }

    IEnumerator<Wait> ThrowCase(Luggage piece)
    {
        const float ReleaseTime = .81f;
        BaseSnapPeg? target;
        do
        {
            target = FindThrowTarget();
            yield return Wait.NextFrame;
        }
        while (target is null);
        animator.SetBool("isHoldingItem", false);
        // Skips the beginning of the clip, so that the hands open exactly at the end of the delay.
        animator.Play("Throw", startProgress: (ReleaseTime - luggageThrowDelay) / animator.GetStateInfo("Throw").Length);
        yield return Wait.Seconds(luggageThrowDelay);
        IsHoldingLuggage = false;
        piece.movement.ThrowOnConveyorBelt(target);
        loadsOfLuggageController.RemoveLooseLuggage(piece);
    }

    BaseSnapPeg? FindThrowTarget()
    {
        if (AreFree(conveybeltStartThrowPegs)) return startConveyorBeltThrowPeg;
        return AreFree(conveybeltEndThrowPegs) ? endConveyorBeltThrowPeg : null;

        static bool AreFree(BaseSnapPeg[] pegs) => Array.TrueForAll(pegs, static peg => peg.IsAvailable);
    }

    void StopFetching()
    {
        fetch?.Stop();
        ActiveLuggageTarget = null;
        IsHoldingLuggage = false;
        CurrentWalkSpeed = 0;
        animator.SetBool("isHoldingItem", false);
    }

    public void ResetSecondaryAdult()
    {
        StopFetching();
        TurnToCamera();
    }

    public void RemoveActiveLuggageTarget(Luggage piece)
    {
        if (piece == ActiveLuggageTarget) StopFetching();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        var piece = ActiveLuggageTarget;
        StopFetching();
        piece?.DropOnFloor();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsRetrivingLuggage || !IsInteractionReady) return;
        bool laughs = GameRandom.NextValue < .6f;
        if (laughs)
        {
            PlayReaction("Happy", HumanExpression.Laughing2, seconds: 1.8f);
            loadsOfLuggageController.PlayVO(laughAudioID);
        }
        else WaveAt(loadsOfLuggageController.MainCam.Transform);
        readyAt = Time.Now + (laughs ? 1 : 2);
    }

    public void Cheer()
    {
        if (!IsRetrivingLuggage) TurnToCamera();
        this.LookAt(loadsOfLuggageController.MainCam.Transform, seconds: 2.5f);
        PlayReaction("Happy", HumanExpression.Laughing2, seconds: 1.4f);
        // The cheer is delayed until the top of the jump, so that the helper cheers after the driver.
        CallAfter(.5f, CelebrateAudioTrigger);
    }

    public void CelebrateAudioTrigger() => loadsOfLuggageController.PlayVO(celebrateAudioID);

    /// <summary>Makes the helper shake herself dry. Called after tea has been spilt on her.</summary>
    public void ShakeOff()
    {
        const float ScreamSeconds = 1.8f;
        const float SplashDelay = .6f;
        const float RestSeconds = 3.6f;
        if (!IsInteractionReady) return;
        PlayReaction("ShakeOff", HumanExpression.Screaming, ScreamSeconds);
        CallAfter(SplashDelay, () => shakeOffWaterParticles.Play());
        readyAt = Time.Now + RestSeconds;
    }

    void PlayReaction(string trigger, Vector3 expression, float seconds)
    {
        ExpressionChange(expression, seconds);
        SetTriggerBriefly(trigger, resetAfter: .15f);
    }

    public override bool CanLookAround() => CanWalk() && currentWalkSpeed <= 0;
}
