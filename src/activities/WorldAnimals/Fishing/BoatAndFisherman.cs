namespace Mobbi.WorldAnimals;

/// <summary>
/// Boat with a fisherman, who catches fish and junk. A tap makes him cast the line, reel it in, or throw his catch into the bin. The player
/// can turn the boat by dragging it.
/// </summary>
public sealed class BoatAndFisherman : Component, IPointerDown, IPointerUp, IDragBegin, IPointerClick
{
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

    static readonly WorldSingleton<BoatAndFisherman> instances = new();

    public Fisherman fisherman = null!;
    public Animator animator = null!;
    public FishingRod fishingRod = null!;
    public FishermansBin fishermansBin = null!;
    public FishJumping jumpingFish = null!;
    public Transform hookTransform = null!;

    public Catch fish = null!;
    public Catch krill = null!;

    /// <summary>Junk that the fisherman can catch, such as a boot or a radio. Needs at least three pieces.</summary>
    public List<Catch> junks = [];

    /// <summary>Probability that the next catch after a fish is another fish, from 0 to 1.</summary>
    public float catchFishBaseProbability = .54f;

    /// <summary>Increase in the probability of a fish with each piece of junk.</summary>
    public float catchFishProbabilityRaise = .2f;

    /// <summary>Probability that the next fish after krill is krill again, from 0 to 1.</summary>
    public float catchKrillBaseProbability = .02f;

    /// <summary>Increase in the probability of krill with each fish that is not krill.</summary>
    public float catchKrillProbabilityRaise = .01f;

    /// <summary>
    /// Probability of a fart at the first tap after the previous fart. Negative, so that the first few taps never cause one.
    /// </summary>
    public float fartBaseProbability = -.2f;

    /// <summary>Increase in the probability of a fart with each tap that does not cause one.</summary>
    public float fartProbabilityRaise = .075f;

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

    /// <summary>Sound source of the boat for clips that may overlap.</summary>
    public SoundSource oneShotAudioSource = null!;

    /// <summary>Sound source for clips that replace each other, mainly the fisherman's voice.</summary>
    public SoundSource mainAudioSource = null!;

    readonly FishermanVoice voice;
    readonly BoatSteering steering;
    FishermanActions actions = null!;

    public BoatAndFisherman()
    {
        voice = new(this);
        steering = new(this);
        CloseUp = new(this);
        Surroundings = new(this);
    }

    public static BoatAndFisherman? Instance => instances.Current;

    /// <summary>Hash of the fisherman's current animator state. Whistling counts as fishing.</summary>
    public int FishermanAnimatorStateHash { get; private set; }

    /// <summary>Hash of the fisherman's animator state in the previous frame.</summary>
    public int PrevFishermanAnimatorStateHash { get; private set; }

    /// <summary>Whether the player is turning the boat by dragging it.</summary>
    public bool IsDragged => fisherman.IsDragged;

    /// <summary>Catch that is biting or hanging on the fisherman's hook, or null.</summary>
    public Catch? CurrentCatch { get; set; }

    internal BoatSurroundings Surroundings { get; }

    internal FishermanCloseUp CloseUp { get; }

    /// <summary>Whether a pointer is pressed on the boat. Other pointers are ignored meanwhile.</summary>
    internal bool IsHeld => steering.IsHeld;

    internal bool IsReactingToCatch => IsInAnyState(FishermanSatisfiedHash, FishermanSurprisedHash, FishermanDisgustedHash);

    protected override void OnCreated() => instances.Add(this);

    protected override void OnStarted()
    {
        actions = new(this, voice);
        RunCoroutine(jumpingFish.JumpPeriodically(this));
        RunCoroutine(voice.HumPeriodically());
    }

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnUpdate()
    {
        PrevFishermanAnimatorStateHash = FishermanAnimatorStateHash;
        int state = animator.GetStateHash();
        FishermanAnimatorStateHash = state == FishermanWhistlingHash ? FishermanFishingHash : state;
        bool hasBegunFishing = IsInAnyState(FishermanFishingHash) && PrevFishermanAnimatorStateHash != FishermanFishingHash;
        if (hasBegunFishing) After(1, voice.Whistle);
    }

    /// <summary>
    /// Starts the fisherman's next action, which depends on the current one. No effect if the current action has only just begun.
    /// </summary>
    /// <param name="pointer">Pointer that tapped the boat, or null for a simulated tap.</param>
    public void OnTap(PointerEvent? pointer) => actions.StartNextAction(pointer);

    /// <summary>Simulates a tap on the boat. No effect while the player is touching it.</summary>
    public void FakePointerClick()
    {
        if (!IsHeld) OnTap(null);
    }

    /// <summary>Enables or disables camera close-ups of the fisherman when something bites or is reeled in.</summary>
    public void SetZoomingEffectActive(bool isActive) => CloseUp.zoomingEffectActive = isActive;

    public void SurprisedReaction()
    {
        SetTriggerBriefly("Surprise", resetAfter: .25f);
        voice.Play(surpriseClip);
    }

    /// <summary>
    /// Startles the fisherman, who loses the fish that is biting. He keeps a catch that he is already pulling out, because it would
    /// otherwise stay on the hook forever.
    /// </summary>
    public void SurprisedReactionAndResetCatch()
    {
        SurprisedReaction();
        bool isInWater = CurrentCatch is { Object.IsActive: false };
        if (isInWater && IsInAnyState(FishermanFishingHash, FishermanHasBiteHash)) CurrentCatch = null;
    }

    /// <summary>Makes the fisherman wave the rod when the catch leaves the hook.</summary>
    public void WaiveRod()
    {
        animator.SetTrigger("WaveRod");
        fishingRod.EasePositionOfHook();
    }

    /// <summary>Sets a trigger of the fisherman's animator, and resets it after a short time if no transition has consumed it.</summary>
    internal void SetTriggerBriefly(string trigger, float resetAfter = .15f)
    {
        animator.SetTrigger(trigger);
        RunCoroutine(Utils.ResetTrigger(animator, trigger, resetAfter));
    }

    public bool IsInAnyState(params ReadOnlySpan<int> states) => states.Contains(FishermanAnimatorStateHash);

    public bool IsInDiverPopupTriggeringState() => IsInAnyState(FishermanIdleHash, FishermanPullCatchHash, FishermanPullEmptyHash);

    public bool IsInFishJumpTriggerState() => !fish.Object.IsActive
        && !IsInAnyState(FishermanPullEmptyHash, FishermanHasBiteHash, FishermanPullCatchHash)
        && !IsReactingToCatch;

    /// <summary>Plays a sound clip of the fisherman.</summary>
    /// <param name="overrideCurrent">Whether the clip replaces the current one. Otherwise, the two overlap.</param>
    public void PlayClip(SoundClip clip, bool overrideCurrent)
    {
        if (overrideCurrent) voice.Play(clip);
        else voice.PlayOneShot(clip);
    }

    /// <summary>Plays a sound clip of the fisherman after a delay in seconds.</summary>
    /// <param name="inState">Hash of the animator state required for playback. In any other state, the clip is skipped. Null for any
    /// state.</param>
    public void PlayDelayedClip(SoundClip clip, float delay, bool overrideCurrent, int? inState = null) => After(delay, () =>
    {
        if (inState is null || FishermanAnimatorStateHash == inState) PlayClip(clip, overrideCurrent);
    });

    public void PlayCollectClip() => voice.PlayCollectClip();

    public void PlayReedTapClip() => voice.PlayOneShot(reedClip);

    void IPointerDown.OnPointerDown(PointerEvent pointer) => steering.HandlePointerDown(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer) => steering.HandlePointerUp(pointer);

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!IsHeld) OnTap(pointer);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer) => steering.HandleDragBegin(pointer);

    protected override void OnDisabled() => steering.Release();
}
