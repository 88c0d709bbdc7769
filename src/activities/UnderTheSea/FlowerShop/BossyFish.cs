namespace Mobbi.UnderTheSea;

/// <summary>
/// Bossy fish who runs the flower shop. It lays out each round of the pattern game, follows the flower that the player is dragging,
/// celebrates correct flowers and knocks wrong ones out of their slots. A new behaviour interrupts the current one, except for laying out a
/// round.
/// </summary>
public sealed class BossyFish : SceneSingleton<BossyFish>
{
    // Speeds of the fish on patrol and during a celebration, as fractions of its maximum speed.
    const float PatrolSpeedFraction = .15f;
    const float CelebrationSpeedFraction = .5f;

    static readonly int swimSpeedHash = Animator.Hash("swimSpeed");
    static readonly int loopHash = Animator.Hash("Loop");

    public SceneObject flowerPrefab = null!;
    public SceneObject slotPrefab = null!;
    public Transform carryingSingleFlowerRef = null!;
    public Transform[] carryingTwoFlowersRefs = [];
    public Transform[] carryingThreeFlowersRefs = [];

    /// <summary>Position of the flower shop's door.</summary>
    public Transform shopEntryRef = null!;

    /// <summary>Centre of the row of slots for the pattern.</summary>
    public Transform patternSlotsRef = null!;

    /// <summary>Centre of the row of flowers that the player can choose from.</summary>
    public Transform optionsRef = null!;

    /// <summary>Centre of the fish's patrol route.</summary>
    public Transform patrolRef = null!;

    /// <summary>Invisible target that the fish follows.</summary>
    public Transform swimTargetTransform = null!;

    public float maxSwimSpeed = 5;
    public float bubbleSpawnMultiplier = 1;
    public ParticleSystem bubbleParticles = null!;
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip correctClip = Sound.GetClip("correct_answer");
    public SoundClip incorrectClip = Sound.GetClip("bonk_small");

    Coroutine? behaviour;

    public Flower? FollowingFlower { get; private set; }

    public bool IsPlacingFlowers { get; private set; }

    internal FishMotion Motion { get; private set; } = null!;

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    internal Vector3 SwimTarget
    {
        get => swimTargetTransform.Position;
        set => swimTargetTransform.Position = value;
    }

    public void LayoutRound(int[] completePattern, bool[] occupiedSlots, int[] options) =>
        RunCoroutine(LayoutRoundCoroutine(completePattern, occupiedSlots, options));

    public void Patrol(float swimSpeed, float smoothTimeForRotation) =>
        TryStartBehaviour(PatrolCoroutine(swimSpeed, smoothTimeForRotation));

    public void FollowFlower(Flower flower) => TryStartBehaviour(FollowFlowerCoroutine(flower));

    public void StopFollowingFlower(Flower flower)
    {
        if (flower == FollowingFlower) StartNextBehaviour();
    }

    public void PositiveReaction(Flower flower) => TryStartBehaviour(PositiveReactionCoroutine(flower));

    public void PositiveReaction() => animator.SetTrigger(loopHash);

    public void KnockBack(Flower flower) => TryStartBehaviour(new FlowerKnockBack(this, flower).Play());

    public void RoundCompleteCelebration(float celebDuration)
    {
        if (!IsPlacingFlowers) RunCoroutine(RoundCompleteCelebrationCoroutine(celebDuration));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Motion = new(Transform, swimTargetTransform);
    }

    protected override void OnStarted() => PatrolSlowly();

    protected override void OnUpdate()
    {
        Motion.Update(facesTarget: FollowingFlower is null);
        bubbleParticles.Rate = Motion.Speed * bubbleSpawnMultiplier;
    }

    void TryStartBehaviour(IEnumerator<Wait> steps)
    {
        if (IsPlacingFlowers) return;
        EndBehaviour();
        Restart(ref behaviour, steps);
    }

    /// <summary>Stops the fish's current behaviour and resets any state that it changed.</summary>
    void EndBehaviour()
    {
        behaviour?.Stop();
        FollowingFlower = null;
        Motion.TurnTarget = swimTargetTransform;
        Motion.TurnSmoothing = FishMotion.DefaultTurnSmoothing;
    }

    internal void PatrolSlowly() => Patrol(maxSwimSpeed * PatrolSpeedFraction, smoothTimeForRotation: .3f);

    void StartNextBehaviour()
    {
        if (Game.FindIncorrectFlower() is { } incorrect) KnockBack(incorrect);
        else PatrolSlowly();
    }

    internal void SetAnimationSpeed(float speed) => animator.SetFloat(swimSpeedHash, speed);

    /// <summary>Moves the fish's swim target to a point, in a straight line and at maximum speed.</summary>
    internal Wait SwimTo(Vector3 target)
    {
        var start = SwimTarget;
        SetAnimationSpeed(maxSwimSpeed);
        return Over(Vector3.Distance(start, target) / maxSwimSpeed, progress => SwimTarget = Vector3.Lerp(start, target, progress));
    }

    IEnumerator<Wait> LayoutRoundCoroutine(int[] completePattern, bool[] occupiedSlots, int[] options)
    {
        var delivery = new FlowerDelivery(this);
        EndBehaviour();
        IsPlacingFlowers = true;
        yield return Wait.For(delivery.FillPatternRow(completePattern, occupiedSlots));
        yield return Wait.For(delivery.OfferFlowers(options));
        IsPlacingFlowers = false;
        Game.UpdateActiveSlotHighlight();
        Game.RestartPromptDelay();
        // Starts the next behaviour, which depends on whether the player has already placed a flower.
        StartNextBehaviour();
    }

    IEnumerator<Wait> PatrolCoroutine(float swimSpeed, float smoothTimeForRotation)
    {
        // Fraction of the maximum speed at which the fish swims to the first end of its route.
        const float FirstCrossingSpeed = .6f;
        Motion.TurnSmoothing = smoothTimeForRotation;
        float speed = maxSwimSpeed * FirstCrossingSpeed;
        for (float side = -1; ; side = -side)
        {
            yield return PatrolTo(patrolRef.Position.Add(x: side), speed);
            // Leads a little towards the camera, so that the fish turns with its face to the player.
            yield return PatrolTo(SwimTarget.Add(z: -.2f), swimSpeed);
            speed = swimSpeed;
        }
    }

    Wait PatrolTo(Vector3 target, float speed)
    {
        var start = SwimTarget;
        return Over(Vector3.Distance(start, target) / speed, progress =>
        {
            SwimTarget = Vector3.Lerp(start, target, progress);
            SetAnimationSpeed(Motion.Speed);
        });
    }

    IEnumerator<Wait> FollowFlowerCoroutine(Flower flower)
    {
        FollowingFlower = flower;
        while (flower.IsAlive)
        {
            var blossom = flower.Transform.Position.Add(y: .25f);
            var direction = GetDirectionToFlower(blossom, flower.Slot is not null);
            SwimTarget = blossom - direction;
            Motion.TargetRotation = Transform.GetHeading(direction);
            SetAnimationSpeed(Math.Clamp(Motion.Speed, .5f, 1) * maxSwimSpeed);
            yield return Wait.NextFrame;
        }
        PatrolSlowly();
    }

    // Returns the direction in which the fish looks at a flower. In front of a slot, the fish turns slightly towards the camera.
    Vector3 GetDirectionToFlower(Vector3 blossom, bool isInSlot)
    {
        const float MaxPitch = .2f;
        var direction = ((blossom - Transform.Position) with { Z = isInSlot ? -.5f : 0 }).Normalized();
        return (direction with { Y = Math.Clamp(direction.Y, -MaxPitch, MaxPitch) }).Normalized();
    }

    IEnumerator<Wait> PositiveReactionCoroutine(Flower flower)
    {
        Motion.TurnTarget = flower.Transform;
        SetAnimationSpeed(maxSwimSpeed * CelebrationSpeedFraction);
        while (Motion.IsAwayFromTarget || Motion.HasToTurn) yield return Wait.NextFrame;
        PositiveReaction();
        aSource.PlayOneShot(correctClip);
        yield return Wait.Seconds(.75f);
        StartNextBehaviour();
    }

    /// <summary>Makes the fish patrol quickly and swim loops, until it is interrupted or the time is up.</summary>
    /// <param name="celebDuration">Duration of the celebration, in seconds.</param>
    IEnumerator<Wait> RoundCompleteCelebrationCoroutine(float celebDuration)
    {
        const float LoopInterval = .5f;
        Patrol(maxSwimSpeed * CelebrationSpeedFraction, smoothTimeForRotation: .15f);
        var patrol = behaviour!;
        for (float time = LoopInterval; time < celebDuration; time += LoopInterval)
        {
            yield return Wait.Seconds(LoopInterval);
            if (!patrol.IsRunning) yield break;
            animator.SetTrigger(loopHash);
        }
    }
}
