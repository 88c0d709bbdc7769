namespace Mobbi.PlayHouse;

/// <summary>Controls the hands in the hand-washing game: their pose in each step, and their reactions to touches.</summary>
sealed class HandsController : Component
{
    static readonly Wait sprayInterval = Wait.Seconds(.2f);

    public HandwashingController game = null!;
    public Animator animator = null!;
    public UiImage leftHand = null!;
    public UiImage rightHand = null!;

    /// <summary>Hand textures. The first is an open hand, the third a shrugging hand, and the last is used only for washing.</summary>
    public Texture[] handVariants = [];

    public SoundClip[] laughKid = [];
    public SoundClip[] handsSplash = [];
    public SoundClip? uhohKid;
    public SoundClip? wowKid;
    public SoundClip? yayKid;
    public SoundClip? hiStartClip;
    public SoundClip? celebration;

    Coroutine? leftHandAnimation;
    Coroutine? rightHandAnimation;

    /// <summary>Cooldown after a reaction, during which the hands do not react to touches.</summary>
    Cooldown reactionCooldown;

    Cooldown laughCooldown;

    /// <summary>Whether the hands are playing the rubbing animation.</summary>
    public bool IsRubbing => animator.GetBool("Rubbing");

    Texture OpenHand => handVariants[0];

    Texture ShruggingHand => handVariants[2];

    // Number of textures for hands at rest. The last texture is excluded, because it shows hands being washed.
    int RestingHandCount => handVariants.Length - 1;

    bool IsBeingWashed => game.IsWaterRunning || game.InteractionBubbles;

    bool CanSplash => IsBeingWashed && !reactionCooldown.IsActive && !animator.IsInState("Shrug") && !animator.IsInState("Idle");

    bool CanShrug => game.InteractionWaiting && !game.InteractionChange && !reactionCooldown.IsActive && animator.IsInState("Idle");

    public void ToggleHands()
    {
        SetHands(HandOptions.Down);
        animator.SetBool("Enabled", false);
        animator.Play("Away");
    }

    public void HandsAppear()
    {
        const float WaveDelay = .75f;
        animator.SetBool("Enabled", true);
        After(WaveDelay, Wave);
    }

    public void WowKid() => game.PlayOneShot(wowKid);

    /// <summary>Plays the kid's short cheer at the end of a step.</summary>
    public void YayKid() => game.PlayOneShot(celebration);

    public void LaughKid() => game.PlayOneShot(GameRandom.Pick(laughKid));

    public void ExcitedHandsKid()
    {
        Splash();
        YayKid();
    }

    void Splash() => animator.SetTrigger(GameRandom.Happens(.5f) ? "Splash1" : "Splash2");

    public void Wave()
    {
        animator.SetTrigger("Wave");
        game.PlayOneShot(hiStartClip);
    }

    public void Celebrate()
    {
        game.PlayOneShot(yayKid);
        SetHands(HandOptions.Down);
        animator.SetTrigger("Cheer");
    }

    public void SetIdleHands()
    {
        animator.SetBool("Washing", false);
        animator.SetBool("Rubbing", false);
    }

    /// <summary>Starts the hand animation for the current step of the hand-washing game.</summary>
    public void HandStage()
    {
        if (game.InteractionWaiting) SetIdleHands();
        else if (game.InteractionSoap) Splash();
        else if (IsBeingWashed) StartMovingHands();
    }

    void StartMovingHands()
    {
        animator.SetBool(game.IsWaterRunning ? "Washing" : "Rubbing", true);
        Restart(ref leftHandAnimation, RandomHands(leftHand));
        Restart(ref rightHandAnimation, RandomHands(rightHand));
    }

    /// <summary>Coroutine that switches a hand to random poses at random intervals, until the current step ends.</summary>
    IEnumerator<Wait> RandomHands(UiImage hand)
    {
        yield return Wait.Seconds(GameRandom.Range(.3f, .6f));
        while (!game.InteractionWaiting && !animator.IsInState("Idle"))
        {
            hand.Texture = GameRandom.Pick(handVariants);
            yield return Wait.Seconds(GameRandom.Range(.8f, 1.2f));
        }
    }

    /// <summary>Makes the hands react to a touch. Called on each tap, and at intervals while they are dragged.</summary>
    public void HandsInteraction()
    {
        if (CanSplash) SplashHands();
        else if (CanShrug) Shrug();
    }

    void SplashHands()
    {
        const float SplashSeconds = .85f;
        if (game.IsWaterRunning) LaughOccasionally();
        Splash();
        reactionCooldown.Start(this, SplashSeconds);
        if (game.IsWaterRunning) RunCoroutine(SplashWater());
        else SplashBubbles();
    }

    void LaughOccasionally()
    {
        const float LaughInterval = 1.75f;
        if (laughCooldown.IsActive) return;
        LaughKid();
        laughCooldown.Start(this, LaughInterval);
    }

    IEnumerator<Wait> SplashWater()
    {
        const int SprayCount = 8;
        game.PlayOneShot(GameRandom.Pick(handsSplash));
        for (int spray = 0; spray < SprayCount && game.IsWaterRunning; spray++)
        {
            game.waterDroplets.WaterSpawn();
            game.waterDroplets.SplashWaterSpawn();
            yield return sprayInterval;
        }
    }

    void SplashBubbles()
    {
        const float SecondBubbleDelay = .3f;
        game.bubbleSpawner.NewSplashBubble();
        After(SecondBubbleDelay, game.bubbleSpawner.NewSplashBubble);
    }

    void Shrug()
    {
        const float ShrugSeconds = 1.2f;
        const float ShrugPause = 1.4f;
        animator.SetTrigger("Shrug");
        reactionCooldown.Start(this, ShrugPause);
        SetHands(HandOptions.Shrug);
        game.PlayOneShot(uhohKid);
        After(ShrugSeconds, EndShrug);
    }

    void EndShrug()
    {
        if (game.InteractionWaiting) SetHands(HandOptions.Random);
    }

    void SetHands(HandOptions selection)
    {
        leftHand.Texture = ChooseTexture(selection);
        rightHand.Texture = ChooseTexture(selection);
    }

    Texture ChooseTexture(HandOptions selection) => selection switch
    {
        HandOptions.Shrug => ShruggingHand,
        HandOptions.Random => handVariants[GameRandom.Range(0, RestingHandCount)],
        _ => OpenHand,
    };
}
