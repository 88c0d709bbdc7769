namespace Mobbi.WorldAnimals;

/// <summary>
/// The red boat and its fisherman. A tap lets him cast, pull in, or throw what he has caught into his bin; a drag turns the boat. He
/// catches fish, and the stranger things that lie in a lake.
/// </summary>
public sealed class BoatAndFisherman : Component, IPointerDown, IPointerUp, IDragBegin, IPointerClick
{
    /// <summary>What he can be busy with, as states of his animator.⧉11</summary>
    public static readonly int FishermanIdleHash = Animator.Hash("Idle");
    public static readonly int FishermanCastOffHash = Animator.Hash("CastOff");
    public static readonly int FishermanFishingHash = Animator.Hash("Fishing");
    public static readonly int FishermanPullEmptyHash = Animator.Hash("PullsEmpty");
    public static readonly int FishermanHasBiteHash = Animator.Hash("HasBite");
    public static readonly int FishermanPullCatchHash = Animator.Hash("PullCatch");
    public static readonly int FishermanSatisfiedHash = Animator.Hash("Satisfied");
    public static readonly int FishermanSurprisedHash = Animator.Hash("Surprised");
    public static readonly int FishermanDisgustedHash = Animator.Hash("Disgusted");
    public static readonly int FishermanFartingHash = Animator.Hash("Fart");
    public static readonly int FishermanWhistlingHash = Animator.Hash("Idle_Whistling");

    /// <summary>How far from the boat and from the hook a fish jumps, and how far from the boat at most.⧉2</summary>
    const float MinJumpDistance = 1.75f;
    const float MaxJumpDistance = 4.5f;

    /// <summary>
    /// How far from the boat's middle somebody in the water is seen past that, and how far from the edge of the picture.⧉2
    /// </summary>
    const float BoatClearance = 2.1f;
    const float ScreenMargin = 1;

    /// <summary>In a narrow picture, with the camera near, there is room only behind the boat.</summary>
    const int MaxDraws = 100;

    static readonly WorldSingleton<BoatAndFisherman> instances = new();

    CatchSelector catchSelector = null!;
    Coroutine? waitForCatch;
    Coroutine? struggleAudio;
    Coroutine? turning;
    PointerEvent? touchEventData;
    float fartProbability;
    int collectClipPointer;
    bool zoomingEffectActive;

    public Fisherman fisherman = null!;
    public Animator animator = null!;
    public FishingRod fishingRod = null!;
    public Catch fish = null!;
    public Catch krill = null!;

    /// <summary>Three at least.</summary>
    public List<Catch> junks = [];

    /// <summary>The looks of a flower that is caught.</summary>
    public Model[] alternatingFlowerModels = [];

    /// <summary>The chance of a fish after a fish, and what each other catch adds to it.⧉2</summary>
    public float catchFishBaseProbability = .54f;
    public float catchFishProbabilityRaise = .2f;

    /// <summary>The chance that a fish is the rare one, after it was, and what each usual fish adds to it.⧉2</summary>
    public float catchKrillBaseProbability = .02f;
    public float catchKrillProbabilityRaise = .01f;

    /// <summary>The chance of a fart after one, and what each tap without one adds to it.⧉2</summary>
    public float fartBaseProbability = -.2f;
    public float fartProbabilityRaise = .075f;

    public FishermansBin fishermansBin = null!;
    public FishJumping jumpingFish = null!;
    public Transform hookTransform = null!;
    public SoundClip castingLineClip = null!;
    public SoundClip idleHummingClip = null!;
    public SoundClip whistlingClip = null!;
    public SoundClip pullCatchClip = null!;
    public SoundClip successClip = null!;
    public SoundClip struggleEndClip = null!;
    public SoundClip satisfactionClip = null!;
    public SoundClip surpriseClip = null!;
    public SoundClip disgustClip = null!;
    public SoundClip laughClip = null!;
    public SoundClip fartClip = null!;
    public SoundClip reedClip = null!;
    public SoundClip[] collectClips = [];
    public SoundClip[] struggleClips = [];

    /// <summary>The second one is his voice: a new sound ends the last.⧉2</summary>
    public SoundSource oneShotAudioSource = null!;
    public SoundSource mainAudioSource = null!;

    public static BoatAndFisherman? Instance => instances.Current;

    /// <summary>The state of his animator, now and a frame ago. Whistling counts as fishing.</summary>
    public int FishermanAnimatorStateHash { get; private set; }

    public int PrevFishermanAnimatorStateHash { get; private set; }

    /// <summary>A finger turns the boat.</summary>
    public bool IsDragged { get; private set; }

    public Catch? CurrentCatch { get; set; }

    /// <summary>Whether a finger is on the boat already: the first one counts.</summary>
    internal bool IsHeld => touchEventData is { IsDown: true };

    public void OnTap(PointerEvent? pointer)
    {
        float past = animator.Progress();
        if (IsInAnyState(FishermanIdleHash)) TakeNextStep(pointer);
        else if (IsInAnyState(FishermanSatisfiedHash, FishermanSurprisedHash, FishermanDisgustedHash)
            && past >= .33f) TakeNextStep(pointer);
        else if (IsInAnyState(FishermanCastOffHash) && past > .33f) CastOff();
        else if (IsInAnyState(FishermanPullEmptyHash) && past > .5f && !TryFart(pointer)) CastOff();
        else if (IsInAnyState(FishermanFartingHash) && past > .5f) CastOff();
        else if (IsInAnyState(FishermanFishingHash)) PullEmpty();
        else if (IsInAnyState(FishermanHasBiteHash)) PullCatch();
    }

    /// <summary>The same without a finger, unless one is there.</summary>
    public void FakePointerClick()
    {
        if (!IsHeld) OnTap(null);
    }

    public void SurprisedReaction()
    {
        animator.SetTrigger("Surprise");
        ResetTrigger("Surprise", .25f);
        PlayClip(surpriseClip, overrideCurrent: true);
    }

    /// <summary>He loses what has bitten, unless he is pulling it out already: that would hang there for ever.</summary>
    public void SurprisedReactionAndResetCatch()
    {
        SurprisedReaction();
        if (IsInAnyState(FishermanFishingHash, FishermanHasBiteHash) && CurrentCatch is { Object.IsActive: false }) CurrentCatch = null;
    }

    /// <summary>Something leaves the hook.</summary>
    public void WaiveRod()
    {
        animator.SetTrigger("WaveRod");
        fishingRod.EasePositionOfHook();
    }

    public void PlayCollectClip() => PlayClip(collectClips[collectClipPointer++ % collectClips.Length], overrideCurrent: true);

    public void PlayReedTapClip() => PlayClip(reedClip, overrideCurrent: false);

    public bool IsInAnyState(params ReadOnlySpan<int> states) => states.Contains(FishermanAnimatorStateHash);

    public bool IsInDiverPopupTriggeringState() => IsInAnyState(FishermanIdleHash, FishermanPullCatchHash, FishermanPullEmptyHash);

    public bool IsInFishJumpTriggerState() => !fish.Object.IsActive
        && !IsInAnyState(FishermanPullEmptyHash, FishermanHasBiteHash, FishermanPullCatchHash)
        && !IsInAnyState(FishermanSatisfiedHash, FishermanSurprisedHash, FishermanDisgustedHash);

    /// <summary>Whether the camera comes near when something bites.</summary>
    public void SetZoomingEffectActive(bool isActive) => zoomingEffectActive = isActive;

    public void PlayClip(SoundClip clip, bool overrideCurrent)
    {
        if (!overrideCurrent)
        {
            oneShotAudioSource.PlayOneShot(clip);
            return;
        }
        mainAudioSource.Stop();
        mainAudioSource.Clip = clip;
        mainAudioSource.Play();
    }

    /// <param name="inState">Silent, if he does something else by then.</param>
    public void PlayDelayedClip(SoundClip clip, float delay, bool overrideCurrent, int? inState = null) => After(delay, () =>
    {
        if (inState is null || FishermanAnimatorStateHash == inState) PlayClip(clip, overrideCurrent);
    });

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnStarted()
    {
        fartProbability = fartBaseProbability;
        catchSelector = new(this);
        Run(LetFishJump());
        Run(Hum());
    }

    protected override void OnUpdate()
    {
        PrevFishermanAnimatorStateHash = FishermanAnimatorStateHash;
        int state = animator.StateHash();
        FishermanAnimatorStateHash = state == FishermanWhistlingHash ? FishermanFishingHash : state;
        if (!IsInAnyState(FishermanFishingHash) || PrevFishermanAnimatorStateHash == FishermanFishingHash) return;
        After(1, () =>
        {
            if (!IsInAnyState(FishermanFishingHash)) return;
            PlayClip(whistlingClip, overrideCurrent: true);
            animator.SetTrigger("Whistle");
        });
    }

    protected override void OnDisabled() => touchEventData = null;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (!IsHeld) touchEventData = pointer;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Restart(ref turning, TurnAlong(pointer));
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!IsHeld && !pointer.IsDragging) OnTap(pointer);
    }

    void TakeNextStep(PointerEvent? pointer)
    {
        if (CurrentCatch is { } hooked) hooked.OnPointerDown(null);
        else if (!TryFart(pointer)) CastOff();
    }

    void CastOff()
    {
        Trigger("CastOff");
        // One that nobody has taken would bite at once.
        animator.ResetTrigger("Bite");
        fishingRod.EasePositionOfHook();
        Restart(ref waitForCatch, WaitForBite());
        foreach (string reaction in (string[])["satisfied", "surprised", "disgusted"]) animator.SetBool(reaction, false);
        CurrentCatch = null;
        PlayClip(castingLineClip, overrideCurrent: true);
        CameraEffects.Instance.OrNull()?.ResetCamera(1);
    }

    void PullEmpty()
    {
        waitForCatch?.Stop();
        Trigger("PullEmpty");
        fishingRod.EasePositionOfHook();
    }

    void PullCatch()
    {
        waitForCatch?.Stop();
        EndStruggleAudio();
        Trigger("PullCatch");
        fishingRod.EasePositionOfHook();
        CurrentCatch?.AttachToHook();
        var (mood, clip, state) = CurrentCatch?.reaction switch
        {
            Catch.ReactionType.Satisfaction => ("satisfied", satisfactionClip, FishermanSatisfiedHash),
            Catch.ReactionType.Disgust => ("disgusted", disgustClip, FishermanDisgustedHash),
            Catch.ReactionType.Laugh => ("satisfied", laughClip, FishermanSatisfiedHash),
            _ => ("surprised", surpriseClip, FishermanSurprisedHash),
        };
        animator.SetBool(mood, true);
        PlayDelayedClip(clip, 2, overrideCurrent: true, state);
        PlayClip(pullCatchClip, overrideCurrent: false);
        PlayDelayedClip(successClip, 1, overrideCurrent: false);
        Zoom(distance: 7, duration: 15, smoothTime: .5f);
    }

    void Zoom(float distance, float duration, float smoothTime)
    {
        const float Width = 16f / 9;
        if (!zoomingEffectActive) return;
        // A narrow picture would cut off what hangs on the hook.
        if (Camera.Main is { } child) distance *= MathF.Max(Width / child.Aspect, 1);
        CameraEffects.Instance.OrNull()?.ZoomFocus(fisherman.HeadTransform.Position, distance, duration, smoothTime);
    }

    bool TryFart(PointerEvent? pointer)
    {
        if (pointer is null) return false;
        if (Chance.Value <= 1 - fartProbability)
        {
            fartProbability += fartProbabilityRaise;
            return false;
        }
        fartProbability = fartBaseProbability;
        PlayClip(fartClip, overrideCurrent: true);
        if (Camera.Main is { } child) fisherman.SetTemporaryObjectOfInterest(child.Transform, 5, true);
        animator.SetTrigger("Fart");
        return true;
    }

    IEnumerator<Wait> WaitForBite()
    {
        while (!IsInAnyState(FishermanFishingHash)) yield return Wait.Frame;
        yield return Wait.Seconds(Chance.Range(1, 3f));
        if (!IsInAnyState(FishermanFishingHash)) yield break;
        CurrentCatch = catchSelector.Next();
        animator.SetTrigger("Bite");
        if (junks.Contains(CurrentCatch)) BiteJunk(CurrentCatch);
        else fishingRod.BiteFish();
        Restart(ref struggleAudio, PlayStruggleSounds());
        Zoom(distance: 6, duration: float.PositiveInfinity, smoothTime: 5);
    }

    void BiteJunk(Catch junk)
    {
        fishingRod.BiteJunk();
        if (junk.Name == "Flower") junk.RequireBelow<ModelRenderer>(inactive: true).Model = Chance.Pick(alternatingFlowerModels);
        if (junk.Name is "MoneyBag" or "TreasureChest") fisherman.FaceChangePleased();
    }

    IEnumerator<Wait> PlayStruggleSounds()
    {
        while (!IsInAnyState(FishermanHasBiteHash)) yield return Wait.Frame;
        for (int i = 0; IsInAnyState(FishermanHasBiteHash); i++)
        {
            var clip = struggleClips[i % struggleClips.Length];
            PlayClip(clip, overrideCurrent: true);
            yield return Wait.Seconds(.9f * (float)clip.Seconds);
        }
    }

    void EndStruggleAudio()
    {
        struggleAudio?.Stop();
        PlayClip(struggleEndClip, overrideCurrent: false);
    }

    IEnumerator<Wait> TurnAlong(PointerEvent pointer)
    {
        double begin = Time.UnscaledNow;
        var plane = DragPlane.Through(Transform.Position - 1.5f * Vector3.UnitZ);
        Vector3 start = WayToFinger();
        Vector3 heading = Transform.Forward with { Y = 0 };
        try
        {
            while (pointer == touchEventData && pointer.IsDown)
            {
                var now = WayToFinger();
                float angle = MathF.Atan2(Vector3.Cross(start, now).Y, Vector3.Dot(start, now));
                Transform.Rotation = Angle.LookRotation(Vector3.Transform(heading, Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle)));
                fisherman.IsDragged = true;
                IsDragged = true;
                yield return Wait.Frame;
            }
        }
        finally
        {
            fisherman.IsDragged = false;
            IsDragged = false;
        }
        // Whoever asks whether it was a tap counts from here.
        pointer.ClickTime = begin;

        Vector3 WayToFinger() => ((plane.PointUnder(pointer, Camera.Main) ?? default) - Transform.Position) with { Y = 0 };
    }

    IEnumerator<Wait> Hum()
    {
        yield return Wait.Seconds(2);
        while (true)
        {
            if (!IsInAnyState(FishermanIdleHash)) yield return Wait.Frame;
            yield return Wait.Seconds(1.5f);
            if (IsInAnyState(FishermanIdleHash))
            {
                PlayClip(idleHummingClip, overrideCurrent: true);
                yield return Wait.Seconds(10);
            }
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> LetFishJump()
    {
        yield return Wait.Seconds(Chance.Range(5, 10f));
        while (true)
        {
            if (IsInFishJumpTriggerState())
            {
                yield return Wait.Seconds(1);
                jumpingFish.Transform.Position = RandomPointNearBoat(IsTooNear) with { Y = 0 };
                jumpingFish.Object.IsActive = true;
                yield return Wait.Seconds(Chance.Range(10, 20f));
            }
            yield return Wait.Seconds(1);
        }

        bool IsTooNear(Vector3 position) =>
            position.GroundDistanceTo(Transform.Position) < MinJumpDistance
            || position.GroundDistanceTo(hookTransform.Position) < MinJumpDistance;
    }

    /// <summary>A place near the boat that nobody minds, and where a child sees who looks out of the water.</summary>
    internal Vector3 RandomPointNearBoat(Func<Vector3, bool> isWrong, float reach = MaxJumpDistance)
    {
        var position = Transform.Position;
        int draws = 0;
        do position = Transform.Position + reach * Chance.InSphere();
        while (isWrong(position) || !Camera.For(this).IsInView(position with { Y = 0 }, ScreenMargin) || IsBehindBoat(position)
            && ++draws < MaxDraws);
        return position;
    }

    bool IsBehindBoat(Vector3 position)
    {
        Vector3 eye = Camera.For(this).Transform.Position;
        Vector3 boat = Transform.Position;
        float progress = (boat.Z - eye.Z) / (position.Z - eye.Z);
        return progress < 1 && MathF.Abs(Blend.Lerp(eye.X, position.X, progress) - boat.X) < BoatClearance;
    }

    void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        ResetTrigger(trigger, .15f);
    }

    void ResetTrigger(string trigger, float delay) => Run(Utils.ResetTrigger(animator, trigger, delay));
}
