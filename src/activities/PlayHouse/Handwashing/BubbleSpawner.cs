using static Mobbi.PlayHouse.CanvasExtensions;

namespace Mobbi.PlayHouse;

/// <summary>
/// The step in which the hands are rubbed: a song plays and the dirt fades for as long as the child rubs, and foam grows.
/// </summary>
sealed class BubbleSpawner : Component
{
    /// <summary>Seconds of rubbing that complete the step: the length of the song.</summary>
    public const float WashingDuration = 6.76f;

    const float FoamSize = 5.2f;
    const float BaseWobbleSize = .3f;
    const float TapResetDelay = .2f;

    /// <summary>Seconds in which the song fades where it pauses, so that it does not click.</summary>
    const float SongFade = .04f;

    static readonly Wait bubblesLoopDelay = Wait.Seconds(2);

    public HandwashingController game = null!;

    /// <summary>Used in turn.</summary>
    public WashingBubble[] bubbles = [];

    public KeyCurve backgroundBubblesWobbleAnimation = new((0, 0), (.25f, .12f), (.75f, -.12f), (1, 0));
    public KeyCurve bubbleScaleAnimation = new((0, 0), (.15f, 1), (.85f, 1.1f), (1, 0));

    /// <summary>The foam behind the hands.</summary>
    public UiImage bubbleSpawnerBackground = null!;

    public UiImage[] dirtImages = [];
    public BubbleParent splashSpawnPoint = null!;
    public BubbleParent bubbleLParent = null!;
    public BubbleParent bubbleRParent = null!;
    public BubbleParent backgroundBubbleParent = null!;
    public SoundSource washingSongSource = null!;
    public SoundClip[] washingSongClips = [];
    public SoundClip bubbleLoop = null!;
    public SoundClip bubbleSpawn = null!;

    Coroutine? calmingDown;
    Coroutine? changing;
    float wobbleIncrease = BaseWobbleSize;
    float wobbleLoopDuration = 3;
    double rubbingEndTime;
    double nextSpawnTime;
    int bubbleCount;
    bool growBackgroundBubble;
    bool fadeSoap;

    /// <summary>Seconds that the child has rubbed in this step.</summary>
    public float WashingTime { get; private set; }

    /// <summary>The child is rubbing now.</summary>
    bool IsRubbing => Time.Now < rubbingEndTime;

    public void ToggleBubbles()
    {
        bubbleSpawnerBackground.Object.IsActive = false;
        bubbleCount = 0;
        WashingTime = 0;
        rubbingEndTime = 0;
        nextSpawnTime = 0;
        fadeSoap = true;
        growBackgroundBubble = true;
        bubbles.Hide();
        foreach (var dirt in dirtImages) dirt.Alpha = 1;
    }

    public void StartBubbleSequence()
    {
        bubbleSpawnerBackground.Object.IsActive = true;
        game.handsController.HandStage();
        game.PlayLoop(bubbleLoop);
        // The kid is still saying "ta-da".
        After(1.2f, game.handsController.LaughKid);
        Run(PlayWashingSong());
        Run(GrowBackgroundBubbles());
        Run(LoopBubbleSpawning());
    }

    /// <summary>The hands have been tapped.</summary>
    public void BubbleSpawn()
    {
        if (!game.InteractionBubbles) return;
        if (fadeSoap) game.soap.FadeOutSoap();
        fadeSoap = false;
        TapInteractionTimerReset();
        if (Time.Now < nextSpawnTime) return;
        nextSpawnTime = Time.Now + 1.2f;
        if (growBackgroundBubble) WobbleChanger(2, period: 3);
        growBackgroundBubble = false;
        After(ref calmingDown, 2.5f, WobbleDecrease);
        SpawnBatch(handDrift: 4, behind: 5, shortestBehind: 2);
    }

    /// <summary>The next moment counts as rubbing.</summary>
    public void TapInteractionTimerReset() => rubbingEndTime = Time.Now + TapResetDelay;

    public void NewSplashBubble() => Launch(splashSpawnPoint, 10 * RandomPointIn(-1.2f, 1.2f, -1.2f, 1.2f),
        RandomPointIn(-3, 3, -.5f, 2) * Chance.Range(16, 18f), Chance.Range(2, 3f), Chance.Range(.1f, .35f), isSplash: true);

    public void StopBubbles() => washingSongSource.Stop();

    /// <summary>The song goes on where it has paused.</summary>
    public void PlayTimedAudio()
    {
        if (!washingSongSource.IsPlaying) washingSongSource.Play();
    }

    /// <summary>Rinses foam and bubbles away.</summary>
    public IEnumerator<Wait> ShrinkBackgroundBubbles()
    {
        foreach (var bubble in bubbles) bubble.StartShrinking();
        float from = bubbleSpawnerBackground.ScaleOf();
        yield return Over(6.5f,
            progress => bubbleSpawnerBackground.Resize(float.Lerp(from, .4f, progress)), asLongAs: () => game.InteractionRinse);
        bubbleSpawnerBackground.Object.IsActive = false;
    }

    IEnumerator<Wait> PlayWashingSong()
    {
        var song = washingSongSource;
        float[] headStarts = [.. dirtImages.Select(static _ => Chance.Range(0, .12f))];
        song.Clip = Chance.Pick(washingSongClips);
        WashingTime = 0;
        song.Volume = 0;
        for (bool wasRubbing = false; WashingTime <= WashingDuration; wasRubbing = IsRubbing)
        {
            yield return Wait.Frame;
            song.Volume = Math.Clamp(song.Volume + (IsRubbing ? Time.Delta : -Time.Delta) / SongFade, 0, 1);
            if (!IsRubbing)
            {
                game.handsController.SetIdleHands();
                if (song.Volume == 0) song.Pause();
                continue;
            }
            PlayTimedAudio();
            if (!wasRubbing || !game.handsController.animator.GetBool("Rubbing")) game.handsController.HandStage();
            WashingTime += Time.Delta;
            for (int i = 0; i < dirtImages.Length; i++) DirtCleaning(dirtImages[i], headStarts[i]);
        }
        StopBubbles();
        game.handsController.YayKid();
        game.SetWaitingAction();
        game.panel.StartDisappearScale();
    }

    void DirtCleaning(UiImage dirt, float headStart) => dirt.Alpha = MathF.Max(1 - WashingTime / WashingDuration - headStart, 0);

    IEnumerator<Wait> LoopBubbleSpawning()
    {
        while (game.InteractionBubbles)
        {
            SpawnBatch(handDrift: 2, behind: 4, shortestBehind: 1.5f);
            yield return bubblesLoopDelay;
        }
    }

    void SpawnBatch(float handDrift, int behind, float shortestBehind)
    {
        for (int i = 0; i < 7; i++) NewBubble(handDrift, Chance.Range(2.5f, 4), Chance.Range(.2f, .5f));
        for (int i = 0; i < behind; i++) BackgroundNewBubble(2.5f, Chance.Range(shortestBehind, 3), Chance.Range(.3f, .5f));
    }

    void NewBubble(float driftSpeed, float duration, float scaleMultiplier) => Launch(Chance.Happens(.5f) ? bubbleLParent : bubbleRParent,
        10 * RandomPointIn(-.8f, 0, -.8f, .8f), RandomPointIn(-3, 3, -2, 2) * driftSpeed, duration, scaleMultiplier);

    void BackgroundNewBubble(float driftSpeed, float duration, float scaleMultiplier) =>
        Launch(backgroundBubbleParent, default, RandomPointIn(-5, 5, -4, 4) * driftSpeed, duration, scaleMultiplier);

    void Launch(BubbleParent parent, Vector2 position, Vector2 velocity, float duration, float scaleMultiplier, bool isSplash = false)
    {
        var bubble = bubbles[bubbleCount++ % bubbles.Length];
        bubble.PutOn(parent, position);
        bubble.RunSteps(MoveBubble(bubble, velocity, duration, scaleMultiplier, isSplash));
        if (Chance.Happens(.15f)) game.PlayOneShot(bubbleSpawn);
    }

    IEnumerator<Wait> MoveBubble(WashingBubble bubble, Vector2 velocity, float duration, float scaleMultiplier, bool isSplash)
    {
        // What is on the hands when the rubbing ends stays there until it is rinsed off.
        yield return Over(duration, progress =>
        {
            if (progress * duration > .2f) bubble.image.Rect.AnchoredPosition += velocity * Time.Delta;
            bubble.Resize(bubbleScaleAnimation.Evaluate(progress) * scaleMultiplier);
        }, onComplete: () => bubble.Object.IsActive = false, asLongAs: () => isSplash || game.InteractionBubbles);
    }

    IEnumerator<Wait> GrowBackgroundBubbles()
    {
        var foam = bubbleSpawnerBackground;
        yield return Over(.6f, progress => foam.Resize(FoamSize * progress));
        Run(BackgroundBubblesWobble(foam));
    }

    IEnumerator<Wait> BackgroundBubblesWobble(UiImage foam)
    {
        for (float beat = 0; game.InteractionWaiting || game.InteractionBubbles; beat = (beat + Time.Delta / wobbleLoopDuration) % 1)
        {
            foam.Resize(wobbleIncrease + FoamSize + 2 * backgroundBubblesWobbleAnimation.Evaluate(beat));
            yield return Wait.Frame;
        }
    }

    void WobbleChanger(float newValue, float period)
    {
        float from = wobbleIncrease;
        wobbleLoopDuration = period;
        Over(ref changing, 1, progress => wobbleIncrease = float.Lerp(from, newValue, progress));
    }

    void WobbleDecrease()
    {
        if (!game.InteractionBubbles) return;
        growBackgroundBubble = true;
        WobbleChanger(BaseWobbleSize, period: 5);
    }
}
