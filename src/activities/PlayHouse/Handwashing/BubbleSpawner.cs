namespace Mobbi.PlayHouse;

/// <summary>
/// Rubbing step of the hand-washing game. While the player rubs the soapy hands, a song plays, the dirt fades, and foam and bubbles cover
/// the hands.
/// </summary>
sealed class BubbleSpawner : Component
{
    /// <summary>Movement of a soap bubble across the canvas.</summary>
    /// <param name="Velocity">Constant velocity, in canvas units per second.</param>
    /// <param name="Duration">Lifetime of the bubble, in seconds.</param>
    /// <param name="OutlastsRubbing">Whether the bubble keeps moving after the player has finished rubbing the hands.</param>
    readonly record struct BubbleFlight(Vector2 Velocity, float Duration, float Scale, bool OutlastsRubbing = false);

    /// <summary>Settings for a batch of soap bubbles that spawn together, on the hands and in the background.</summary>
    /// <param name="HandDriftSpeed">Speed multiplier for the bubbles on the hands.</param>
    /// <param name="MinBackgroundSeconds">Minimum lifetime of the bubbles in the background, in seconds.</param>
    readonly record struct BubbleBatch(float HandDriftSpeed, int BackgroundCount, float MinBackgroundSeconds);

    /// <summary>Minimum interval between two bubble batches triggered by rubbing, in seconds.</summary>
    const float RubBatchInterval = 1.2f;

    /// <summary>Bubble batch that spawns at regular intervals throughout the rubbing step.</summary>
    static readonly BubbleBatch calmBatch = new(HandDriftSpeed: 2, BackgroundCount: 4, MinBackgroundSeconds: 1.5f);

    /// <summary>Bubble batch that spawns when the player rubs the hands.</summary>
    static readonly BubbleBatch rubBatch = new(HandDriftSpeed: 4, BackgroundCount: 5, MinBackgroundSeconds: 2);

    // Spawn areas are in tens of canvas units. Drifts are directions whose length is a relative speed.
    static readonly RandomArea handPositions = new(Left: -.8f, Right: 0, Bottom: -.8f, Top: .8f);
    static readonly RandomArea handDrift = new(Left: -3, Right: 3, Bottom: -2, Top: 2);
    static readonly RandomArea backgroundDrift = new(Left: -5, Right: 5, Bottom: -4, Top: 4);
    static readonly RandomArea splashPositions = new(Left: -1.2f, Right: 1.2f, Bottom: -1.2f, Top: 1.2f);
    static readonly RandomArea splashDrift = new(Left: -3, Right: 3, Bottom: -.5f, Top: 2);

    static readonly Wait bubblesLoopDelay = Wait.Seconds(2);

    public HandwashingController game = null!;

    /// <summary>Object pool of soap bubbles, used in rotation.</summary>
    public WashingBubble[] bubbles = [];

    public KeyframeCurve backgroundBubblesWobbleAnimation = new((0, 0), (.25f, .12f), (.75f, -.12f), (1, 0));
    public KeyframeCurve bubbleScaleAnimation = new((0, 0), (.15f, 1), (.85f, 1.1f), (1, 0));

    /// <summary>Image of the soap foam behind the hands.</summary>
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

    readonly SoapFoam foam;
    readonly SoapRubbing rubbing;
    double nextSpawnTime;
    int bubbleCount;
    bool fadeSoap;

    public BubbleSpawner()
    {
        foam = new(this);
        rubbing = new(this);
    }

    /// <summary>Time that the player has spent rubbing the hands in this step, in seconds.</summary>
    public float WashingTime => rubbing.WashingTime;

    /// <summary>Resets the rubbing step, including its bubbles and the dirt on the hands.</summary>
    public void ToggleBubbles()
    {
        bubbleSpawnerBackground.Object.IsActive = false;
        bubbleCount = 0;
        nextSpawnTime = 0;
        fadeSoap = true;
        bubbles.Hide();
        rubbing.Reset();
    }

    public void StartBubbleSequence()
    {
        // Delay until the kid has finished speaking and laughs, in seconds.
        const float SpeechSeconds = 1.2f;
        bubbleSpawnerBackground.Object.IsActive = true;
        game.handsController.HandStage();
        game.PlayLoop(bubbleLoop);
        After(SpeechSeconds, game.handsController.LaughKid);
        RunCoroutine(rubbing.PlayWashingSong());
        RunCoroutine(foam.GrowBackgroundBubbles());
        RunCoroutine(LoopBubbleSpawning());
    }

    IEnumerator<Wait> LoopBubbleSpawning()
    {
        while (game.InteractionBubbles)
        {
            SpawnBatch(calmBatch);
            yield return bubblesLoopDelay;
        }
    }

    void SpawnBatch(BubbleBatch batch)
    {
        const int HandBubbleCount = 7;
        const float BackgroundDriftSpeed = 2.5f;
        for (int i = 0; i < HandBubbleCount; i++)
            NewBubble(batch.HandDriftSpeed, duration: GameRandom.Range(2.5f, 4), scaleMultiplier: GameRandom.Range(.2f, .5f));
        for (int i = 0; i < batch.BackgroundCount; i++)
        {
            float duration = GameRandom.Range(batch.MinBackgroundSeconds, 3);
            BackgroundNewBubble(BackgroundDriftSpeed, duration, scaleMultiplier: GameRandom.Range(.3f, .5f));
        }
    }

    void NewBubble(float driftSpeed, float duration, float scaleMultiplier)
    {
        var parent = GameRandom.Happens(.5f) ? bubbleLParent : bubbleRParent;
        var position = 10 * handPositions.Pick();
        var velocity = handDrift.Pick() * driftSpeed;
        Launch(parent, position, new(velocity, duration, scaleMultiplier));
    }

    void Launch(BubbleParent parent, Vector2 position, BubbleFlight flight)
    {
        var bubble = bubbles[bubbleCount % bubbles.Length];
        bubbleCount++;
        bubble.ShowOn(parent, position);
        bubble.StartMovement(MoveBubble(bubble, flight));
        if (GameRandom.Happens(.15f)) game.PlayOneShot(bubbleSpawn);
    }

    IEnumerator<Wait> MoveBubble(WashingBubble bubble, BubbleFlight flight)
    {
        const float RestSeconds = .2f;
        yield return Over(flight.Duration, Move, onComplete: () => bubble.Object.IsActive = false, asLongAs: CanMove);

        void Move(float progress)
        {
            if (progress * flight.Duration > RestSeconds) bubble.image.Rect.AnchoredPosition += flight.Velocity * Time.Delta;
            bubble.SetScale(bubbleScaleAnimation.Evaluate(progress) * flight.Scale);
        }

        // If the player stops rubbing, the bubbles on the hands stay there until they are rinsed off.
        bool CanMove() => flight.OutlastsRubbing || game.InteractionBubbles;
    }

    void BackgroundNewBubble(float driftSpeed, float duration, float scaleMultiplier)
    {
        var velocity = backgroundDrift.Pick() * driftSpeed;
        Launch(backgroundBubbleParent, default, new(velocity, duration, scaleMultiplier));
    }

    /// <summary>Adds foam and bubbles. Called when the player touches the hands.</summary>
    public void BubbleSpawn()
    {
        if (!game.InteractionBubbles) return;
        if (fadeSoap) game.soap.FadeOutSoap();
        fadeSoap = false;
        TapInteractionTimerReset();
        if (Time.Now < nextSpawnTime) return;
        nextSpawnTime = Time.Now + RubBatchInterval;
        foam.Swell();
        SpawnBatch(rubBatch);
    }

    /// <summary>Keeps the player counted as rubbing the hands for a short time. Must be called on every rub.</summary>
    public void TapInteractionTimerReset() => rubbing.HandleTouch();

    public void NewSplashBubble()
    {
        var position = 10 * splashPositions.Pick();
        var velocity = splashDrift.Pick() * GameRandom.Range(16, 18f);
        float duration = GameRandom.Range(2, 3f);
        float scale = GameRandom.Range(.1f, .35f);
        Launch(splashSpawnPoint, position, new(velocity, duration, scale, OutlastsRubbing: true));
    }

    public void StopBubbles() => washingSongSource.Stop();

    /// <summary>Resumes the hand-washing song if it is paused.</summary>
    public void PlayTimedAudio()
    {
        if (!washingSongSource.IsPlaying) washingSongSource.Play();
    }

    /// <summary>Coroutine that shrinks the foam and the bubbles while the hands are rinsed.</summary>
    public IEnumerator<Wait> ShrinkBackgroundBubbles()
    {
        const float Seconds = 6.5f;
        const float EndScale = .4f;
        foreach (var bubble in bubbles) bubble.StartShrinking();
        float startScale = bubbleSpawnerBackground.GetScale();
        yield return Over(Seconds, progress => bubbleSpawnerBackground.SetScale(float.Lerp(startScale, EndScale, progress)),
            asLongAs: () => game.InteractionRinse);
        bubbleSpawnerBackground.Object.IsActive = false;
    }
}
