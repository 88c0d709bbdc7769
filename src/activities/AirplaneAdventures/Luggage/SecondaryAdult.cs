namespace Mobbi.AirplaneAdventures;

/// <summary>The grown-up by the belt, who fetches what lies on the floor and throws it back.</summary>
public sealed class SecondaryAdult : Human
{
    const float lookDelay = 2, freakedDelay = .5f, luggageGrabDelay = .2f, luggageThrowDelay = .45f, TurnSeconds = .3f, Pace = 2.4f,
        Near = .05f;

    public LoadsOfLuggageController loadsOfLuggageController = null!;

    /// <summary>All of a group have to be free for a throw at its peg.</summary>
    public BaseSnapPeg[] conveybeltStartThrowPegs = [], conveybeltEndThrowPegs = [];

    public BaseSnapPeg startConveyorBeltThrowPeg = null!, endConveyorBeltThrowPeg = null!;
    public Transform heldPosition = null!;
    public ParticleSystem shakeOffWaterParticles = null!;
    public string celebrateAudioID = "FVO_Celebrate", laughAudioID = "FVO_Laugh", disappointedAudioID = "FVO_Disappointed";

    Coroutine? fetch;
    double readyAt;
    float idleFor;

    public Luggage? ActiveLuggageTarget { get; private set; }

    public bool IsRetrivingLuggage => ActiveLuggageTarget is not null;

    /// <summary>A piece is in the grown-up's hands.</summary>
    public bool IsHoldingLuggage => ActiveLuggageTarget is { IsInteractable: false };

    bool IsInteractionReady => Time.Now >= readyAt && CanWalk();

    public void Cheer()
    {
        if (!IsRetrivingLuggage) TurnToCamera();
        this.LookAt(loadsOfLuggageController.MainCam.Transform, 2.5f);
        React("Happy", HumanExpression.Laughing2, 1.4f);
        // At the top of the jump, and so after the driver's cheer.
        CallAfter(.5f, CelebrateAudioTrigger);
    }

    public void CelebrateAudioTrigger() => loadsOfLuggageController.PlayVO(celebrateAudioID);

    /// <summary>Tea has been poured over the grown-up.</summary>
    public void ShakeOff()
    {
        if (!IsInteractionReady) return;
        React("ShakeOff", HumanExpression.Screaming, 1.8f);
        CallAfter(.6f, () => shakeOffWaterParticles.Play());
        readyAt = Time.Now + 3.6f;
    }

    public void ResetSecondaryAdult()
    {
        GiveUp();
        TurnToCamera();
    }

    public void RemoveActiveLuggageTarget(Luggage piece)
    {
        if (piece == ActiveLuggageTarget) GiveUp();
    }

    public override bool CanLookAround() => CanWalk() && currentWalkSpeed <= 0;

    public override void OnTap(PointerEvent eventData)
    {
        if (IsRetrivingLuggage || !IsInteractionReady) return;
        bool laughs = Chance.Value < .6f;
        if (laughs)
        {
            React("Happy", HumanExpression.Laughing2, 1.8f);
            loadsOfLuggageController.PlayVO(laughAudioID);
        }
        else WaveAt(loadsOfLuggageController.MainCam.Transform);
        readyAt = Time.Now + (laughs ? 1 : 2);
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        var piece = ActiveLuggageTarget;
        GiveUp();
        piece?.DropOnFloor();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        LookForNewCase();
    }

    void LookForNewCase()
    {
        if (IsRetrivingLuggage || !CanWalk()) idleFor = 0;
        else if (loadsOfLuggageController.LooseLuggae is [var oldest, ..]) fetch = Run(GoToLuggage(ActiveLuggageTarget = oldest));
        else if (idleFor < lookDelay && (idleFor += Time.Delta) >= lookDelay) TurnToCamera();
    }

    void GiveUp()
    {
        fetch?.Stop();
        ActiveLuggageTarget = null;
        CurrentWalkSpeed = 0;
        animator.SetBool("isHoldingItem", false);
    }

    void React(string trigger, Vector3 face, float seconds)
    {
        ExpressionChange(face, seconds);
        Trigger(trigger, .15f);
    }

    IEnumerator<Wait> TurnToward(Vector3 point)
    {
        var (start, goal) = (Transform.Rotation, Transform.Towards(point));
        yield return Over(TurnSeconds, share =>
        {
            Transform.Rotation = Blend.Lerp(start, goal, share);
            ResetNeckRotations();
        });
    }

    IEnumerator<Wait> GoToLuggage(Luggage piece)
    {
        React("Freak", HumanExpression.Surprised, 1.4f);
        loadsOfLuggageController.PlayVO(disappointedAudioID);
        yield return Wait.For(TurnToward(piece.Transform.Position));
        yield return Wait.Seconds(freakedDelay);
        // It may roll on, or be pushed.
        while (MathF.Abs(piece.Transform.Position.X - Transform.Position.X) > Near)
        {
            var goal = Transform.Position with { X = piece.Transform.Position.X };
            Transform.Position = Transform.Position.MoveToward(goal, Pace * Time.Delta);
            CurrentWalkSpeed = MathF.Min(currentWalkSpeed + 5 * Time.Delta, walkMaxSpeed);
            ResetNeckRotations();
            yield return Wait.Frame;
        }
        yield return Wait.For(PickUpCase(piece));
        yield return Wait.For(ThrowCase(piece));
    }

    IEnumerator<Wait> PickUpCase(Luggage piece)
    {
        CurrentWalkSpeed = 0;
        yield return Wait.For(TurnToward(piece.Transform.Position));
        piece.SetInteractable(false);
        animator.SetBool("isHoldingItem", true);
        yield return Wait.Seconds(luggageGrabDelay);
        piece.Transform.Parent = heldPosition;
        var (place, turned) = (piece.Transform.LocalPosition, piece.Transform.LocalRotation);
        yield return Over(luggageGrabDelay, share => piece.Transform.SetLocal(Vector3.Lerp(place, default, share),
            Blend.Lerp(turned, Quaternion.Identity, share), Vector3.One));
    }

    IEnumerator<Wait> ThrowCase(Luggage piece)
    {
        BaseSnapPeg? target;
        do
        {
            target = AreFree(conveybeltStartThrowPegs) ? startConveyorBeltThrowPeg : AreFree(conveybeltEndThrowPegs)
                ? endConveyorBeltThrowPeg : null;
            yield return Wait.Frame;
        }
        while (target is null);
        animator.SetBool("isHoldingItem", false);
        // Begun so far in that the hands open when the wind-up is over.
        animator.Play("Throw", at: (.81f - luggageThrowDelay) / animator.InfoOf("Throw").Length);
        yield return Wait.Seconds(luggageThrowDelay);
        piece.journey.ThrowOnConveyorBelt(target);
        loadsOfLuggageController.RemoveLooseLuggage(piece);

        static bool AreFree(BaseSnapPeg[] pegs) => Array.TrueForAll(pegs, static peg => peg.IsAvailable);
    }
}
