namespace Mobbi.UnderTheSea;

/// <summary>
/// The shopkeeper of the pattern game. It lays out each round, watches the flower that is dragged, cheers a right one and knocks a wrong
/// one out. It does one thing at a time, the newest; only a layout is never broken off.
/// </summary>
public sealed class BossyFish : SceneSingleton<BossyFish>
{
    const float spacing = 1;
    const float DropHeight = 1;
    const float DefaultSwimSmoothing = .15f;
    const float DroppingSwimSmoothing = .05f;
    const float DefaultTurnSmoothing = .1f;

    static readonly int swimSpeedHash = Animator.Hash("swimSpeed");
    static readonly int hasLoadHash = Animator.Hash("hasLoad");
    static readonly int loopHash = Animator.Hash("Loop");
    static readonly int knockHash = Animator.Hash("Knock");

    public SceneObject flowerPrefab = null!;
    public SceneObject slotPrefab = null!;
    public Transform carryingSingleFlowerRef = null!;
    public Transform[] carryingTwoFlowersRefs = [];
    public Transform[] carryingThreeFlowersRefs = [];

    /// <summary>The door of the shop, and the middles of the row, of the flowers to choose from, and of its patrol.⧉4</summary>
    public Transform shopEntryRef = null!;
    public Transform patternSlotsRef = null!;
    public Transform optionsRef = null!;
    public Transform patrolRef = null!;

    /// <summary>The unseen point that its body chases.</summary>
    public Transform swimTargetTransform = null!;

    public float maxSwimSpeed = 5;
    public float bubbleSpawnMultiplier = 1;
    public ParticleSystem bubbleParticles = null!;
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip correctClip = Sound.Clip("correct_answer");
    public SoundClip incorrectClip = Sound.Clip("bonk_small");

    readonly RunToken taskToken = new();
    Transform turnTarget = null!;
    Quaternion targetRotation;
    Vector3 velocity;
    float rotVelocity;
    float rotSmoothTime = DefaultTurnSmoothing;
    float swimSmoothTime = DefaultSwimSmoothing;

    public Flower? FollowingFlower { get; private set; }

    public bool IsLayingOut { get; private set; }

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    Vector3 SwimTarget
    {
        get => swimTargetTransform.Position;
        set => swimTargetTransform.Position = value;
    }

    bool IsTurnedAway => Angle.Between(Transform.Forward, turnTarget.Position - Transform.Position) > 10;

    public void LayoutRound(int[] completePattern, bool[] occupiedSlots, int[] options) =>
        Run(LayoutRoundCoroutine(completePattern, occupiedSlots, options));

    public void Patrol(float swimSpeed, float smoothTimeForRotation) => StartBehaviour(PatrolCoroutine(swimSpeed, smoothTimeForRotation));

    public void FollowFlower(Flower flower) => StartBehaviour(FollowFlowerCoroutine(flower));

    public void StopFollowingFlower(Flower flower)
    {
        if (flower == FollowingFlower) TidyOrPatrol();
    }

    public void PositiveReaction(Flower flower) => StartBehaviour(PositiveReactionCoroutine(flower));

    public void PositiveReaction() => animator.SetTrigger(loopHash);

    public void KnockBack(Flower flower) => StartBehaviour(KnockBackCoroutine(flower));

    public void RoundCompleteCelebration(float celebDuration) => StartBehaviour(RoundCompleteCelebrationCoroutine(celebDuration));

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTarget = swimTargetTransform;
        targetRotation = Transform.Rotation;
    }

    protected override void OnStarted() => PatrolSlowly();

    protected override void OnUpdate()
    {
        Transform.Position = Smooth.Damp(Transform.Position, SwimTarget, ref velocity, swimSmoothTime);
        if (!turnTarget.IsAlive) turnTarget = swimTargetTransform;
        var offset = turnTarget.Position - Transform.Position;
        if (FollowingFlower is null && offset.LengthSquared() > .001f) targetRotation = Angle.LookRotation(offset);
        Transform.Steer(targetRotation, ref rotVelocity, rotSmoothTime);
        bubbleParticles.Rate = velocity.Length() * bubbleSpawnMultiplier;
    }

    void StartBehaviour(IEnumerator<Wait> behaviour)
    {
        if (!IsLayingOut) Run(behaviour);
    }

    /// <summary>Ends the behaviour before, and takes back what that had set.</summary>
    RunToken.RunOf Begin()
    {
        FollowingFlower = null;
        turnTarget = swimTargetTransform;
        rotSmoothTime = DefaultTurnSmoothing;
        return taskToken.Next();
    }

    void PatrolSlowly() => Patrol(maxSwimSpeed * .15f, .3f);

    void TidyOrPatrol()
    {
        if (Game.FindIncorrectFlower() is { } wrong) KnockBack(wrong);
        else PatrolSlowly();
    }

    void AnimateSpeed(float speed) => animator.SetFloat(swimSpeedHash, speed);

    Wait Leg(Vector3 target)
    {
        var start = SwimTarget;
        AnimateSpeed(maxSwimSpeed);
        return Over(Vector3.Distance(start, target) / maxSwimSpeed, progress => SwimTarget = Vector3.Lerp(start, target, progress));
    }

    IEnumerator<Wait> LayoutRoundCoroutine(int[] completePattern, bool[] occupiedSlots, int[] options)
    {
        Begin();
        IsLayingOut = true;
        Vector3 outside = shopEntryRef.Position - Vector3.UnitZ;
        Vector3 inside = shopEntryRef.Position + Vector3.UnitZ;
        yield return Leg(outside);
        yield return Leg(inside);
        MakeRow(completePattern, occupiedSlots);
        HoldFlowers(Game.SlottedFlowers);
        yield return Leg(outside);
        yield return Leg(Game.Slots[0].Transform.Position + new Vector3(-1, 2 * DropHeight, 0));

        swimSmoothTime = DroppingSwimSmoothing;
        for (int i = 0, next = 0; i < occupiedSlots.Length; i++)
        {
            if (!occupiedSlots[i]) continue;
            yield return Leg(Game.Slots[i].Transform.Position.Add(y: DropHeight));
            Run(DropFlowerToSlotCoroutine(Game.SlottedFlowers[next++], Game.Slots[i]));
        }
        Unload();
        yield return Leg(SwimTarget + new Vector3(2, 1, 0));
        yield return Leg(outside);
        yield return Leg(inside);

        List<int> shuffled = [.. options];
        Chance.Shuffle(shuffled);
        Game.OptionFlowers.Clear();
        Game.OptionFlowers.AddRange(shuffled.Select(MakeFlower));
        HoldFlowers(Game.OptionFlowers);
        float gap = 1 + GeometryClasses.GetNormalizedProgressValue(options.Length, 6, 2, clamp: true);
        var first = optionsRef.Position.Add(x: -gap * (options.Length - 1) / 2);
        yield return Leg(outside - Vector3.UnitZ);
        yield return Leg(first + new Vector3(-1, 2 * DropHeight, 0));

        swimSmoothTime = DroppingSwimSmoothing;
        for (int i = 0; i < options.Length; i++)
        {
            yield return Leg(first + new Vector3(i * gap, DropHeight, 0));
            Run(DropOptionFlowerCoroutine(Game.OptionFlowers[i], first.Add(x: i * gap)));
        }
        Unload();
        IsLayingOut = false;
        Game.UpdateActiveSlotHighlight();
        Game.InactivityTimer = 0;
        // A quick child may have planted one already.
        TidyOrPatrol();
    }

    void MakeRow(int[] completePattern, bool[] occupiedSlots)
    {
        foreach (var old in Game.Slots) old.Object.Destroy();
        Game.Slots.Clear();
        Game.SlottedFlowers.Clear();
        for (int i = 0; i < completePattern.Length; i++)
        {
            var position = patternSlotsRef.Position.Add(x: (i - (completePattern.Length - 1) / 2f) * spacing);
            var slot = slotPrefab.Copy(at: position, isActive: true).Require<Slot>();
            slot.ColorIndex = completePattern[i];
            Game.Slots.Add(slot);
            if (occupiedSlots[i]) Game.SlottedFlowers.Add(MakeFlower(completePattern[i]));
        }
    }

    Flower MakeFlower(int colour)
    {
        var flower = flowerPrefab.Copy(isActive: false).Require<Flower>();
        flower.SetColor(colour);
        return flower;
    }

    // Only the last three are seen in its mouth.
    void HoldFlowers(List<Flower> flowers)
    {
        animator.SetBool(hasLoadHash, true);
        for (int i = 0; i < flowers.Count; i++)
        {
            int fromLast = flowers.Count - 1 - i;
            flowers[i].Transform.Parent = flowers.Count == 2 ? carryingTwoFlowersRefs[i]
                : flowers.Count > 2 && fromLast < 3 ? carryingThreeFlowersRefs[fromLast] : carryingSingleFlowerRef;
            flowers[i].Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
            flowers[i].Object.IsActive = fromLast < 3;
        }
    }

    void Unload()
    {
        animator.SetBool(hasLoadHash, false);
        swimSmoothTime = DefaultSwimSmoothing;
    }

    static Transform LetGo(Flower flower)
    {
        flower.Transform.Parent = null;
        flower.Object.IsActive = true;
        return flower.Transform;
    }

    IEnumerator<Wait> DropFlowerToSlotCoroutine(Flower flower, Slot slot)
    {
        var sinking = LetGo(flower);
        Vector3 start = sinking.Position;
        Vector3 target = slot.Transform.Position;
        float turning = 0;
        flower.Occupy(slot);
        yield return Over(Vector3.Distance(start, target) / flower.sinkSpeed, progress =>
        {
            sinking.Position = Vector3.Lerp(start, target, progress);
            sinking.Rotate(y: 90 * Time.Delta);
            sinking.Steer(slot.Transform.Rotation, ref turning, .67f);
        });
        flower.PlaySnapSxf();
        flower.Interactable = true;
        sinking.SetPose(target, slot.Transform.Rotation);
    }

    IEnumerator<Wait> DropOptionFlowerCoroutine(Flower flower, Vector3 targetPos)
    {
        const float Stem = .6f;
        var sinking = LetGo(flower);
        var start = sinking.Position;
        var rotation = sinking.Rotation;
        flower.dropRotation = Angle.Euler(-45, Chance.Range(-45, 45f), 0);
        // The blooms lie in a row, and not the feet: of two that lean toward each other, one would hide the other.
        flower.dropPos = targetPos.Add(x: -Stem * Vector3.Transform(Vector3.UnitY, flower.dropRotation).X);
        yield return Over(Vector3.Distance(start, flower.dropPos) / flower.sinkSpeed, progress =>
            sinking.SetPose(Vector3.Lerp(start, flower.dropPos, progress), Blend.Lerp(rotation, flower.dropRotation, progress)));
        flower.Interactable = true;
    }

    IEnumerator<Wait> PatrolCoroutine(float swimSpeed, float smoothTimeForRotation)
    {
        var run = Begin();
        rotSmoothTime = smoothTimeForRotation;
        // Even legs cross the patrol; odd ones swing out toward the viewer, so that it turns with its face to the child.
        for (int leg = 0; run.IsNewest; leg++)
        {
            var start = SwimTarget;
            var target = leg % 2 == 1 ? start.Add(z: -.2f) : patrolRef.Position.Add(x: leg % 4 == 0 ? -1 : 1);
            float duration = Vector3.Distance(start, target) / (leg == 0 ? maxSwimSpeed * .6f : swimSpeed);
            yield return Over(duration, progress =>
            {
                SwimTarget = Vector3.Lerp(start, target, progress);
                AnimateSpeed(velocity.Length());
            }, asLongAs: () => run.IsNewest);
        }
    }

    IEnumerator<Wait> FollowFlowerCoroutine(Flower flower)
    {
        var run = Begin();
        FollowingFlower = flower;
        while (run.IsNewest && flower.IsAlive)
        {
            var bloom = flower.Transform.Position.Add(y: .25f);
            var direction = ((bloom - Transform.Position) with { Z = flower.Slot is null ? 0 : -.5f }).Normalized();
            direction = (direction with { Y = Math.Clamp(direction.Y, -.2f, .2f) }).Normalized();
            SwimTarget = bloom - direction;
            targetRotation = Transform.Heading(direction);
            AnimateSpeed(Math.Clamp(velocity.Length(), .5f, 1) * maxSwimSpeed);
            yield return Wait.Frame;
        }
        if (run.IsNewest) PatrolSlowly();
    }

    IEnumerator<Wait> PositiveReactionCoroutine(Flower flower)
    {
        var run = Begin();
        turnTarget = flower.Transform;
        AnimateSpeed(maxSwimSpeed * .5f);
        while (run.IsNewest && (Vector3.Distance(Transform.Position, SwimTarget) > .1f || IsTurnedAway)) yield return Wait.Frame;
        if (!run.IsNewest) yield break;
        PositiveReaction();
        aSource.PlayOneShot(correctClip);
        yield return Wait.Seconds(.75f);
        if (run.IsNewest) TidyOrPatrol();
    }

    IEnumerator<Wait> KnockBackCoroutine(Flower flower)
    {
        var run = Begin();
        var position = flower.Transform.Position;
        var target = (position + (position - flower.dropPos).Normalized()) with { Y = patternSlotsRef.Position.Y + .75f };
        Vector3 from = SwimTarget - position;
        Vector3 to = target - position;
        float duration = Vector3.Distance(SwimTarget, target) / maxSwimSpeed;
        AnimateSpeed(maxSwimSpeed);
        yield return Over(duration, progress => SwimTarget = flower.Transform.Position + Blend.Slerp(from, to, progress),
            asLongAs: () => run.IsNewest);
        if (!run.IsNewest) yield break;
        turnTarget = flower.Transform;
        AnimateSpeed(maxSwimSpeed * .33f);
        while (run.IsNewest && IsTurnedAway) yield return Wait.Frame;
        if (!run.IsNewest) yield break;

        AnimateSpeed(0);
        animator.SetTrigger(knockHash);
        aSource.PlayOneShot(incorrectClip);
        yield return Wait.Seconds(.15f);
        if (!run.IsNewest) yield break;
        if (flower.Slot is { IsCorrect: false }) flower.KnockBack();
        if (Game.FindIncorrectFlower() is { } next) KnockBack(next);
        else
        {
            yield return Wait.Seconds(1);
            if (run.IsNewest) PatrolSlowly();
        }
        Game.UpdateActiveSlotHighlight();
    }

    IEnumerator<Wait> RoundCompleteCelebrationCoroutine(float celebDuration)
    {
        const float LoopEvery = .5f;
        Patrol(maxSwimSpeed * .5f, .15f);
        var run = taskToken.Current;
        for (float time = LoopEvery; time < celebDuration; time += LoopEvery)
        {
            yield return Wait.Seconds(LoopEvery);
            if (!run.IsNewest) yield break;
            animator.SetTrigger(loopHash);
        }
    }
}
