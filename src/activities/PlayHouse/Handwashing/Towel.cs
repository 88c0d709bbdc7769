namespace Mobbi.PlayHouse;

/// <summary>Towel that flies to the hands when tapped, and dries them while the player holds it against them.</summary>
sealed class Towel : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    enum Drying { NotStarted, InProgress, Done }

    /// <summary>Maximum distance from the hands at which the towel dries them, in canvas units.</summary>
    const float DryDistance = 180;

    const float FlightSeconds = .6f;

    /// <summary>Interval at which a towel that was let go before the hands are dry prompts the player, in seconds.</summary>
    const float PromptInterval = 6;

    public HandwashingController game = null!;
    public KeyframeCurve spawnCurve = new((0, 0), (.4f, .25f), (.75f, -.06f), (1, 0));
    public UiImage towelImage = null!;
    public Transform handsCenterPoint = null!;
    public SoundClip towelDry = null!;
    public SoundClip towelSpawn = null!;
    public Vector2 spawnPosition = new(265, -97);

    Drying drying;

    /// <summary>Whether the towel has already flown to its position beside the hands.</summary>
    bool isSpawned;

    /// <summary>Pointer that is holding the towel, or null. Other pointers are ignored until it is released.</summary>
    PointerEvent? heldBy;

    /// <summary>Whether the player is holding the towel against the hands.</summary>
    bool dryWater;

    public bool IsDry => drying == Drying.Done;

    UiRoot Root => field ??= this.RequireInParents<UiRoot>();

    public void ToggleTowel()
    {
        ResetState();
        towelImage.Rect.AnchoredPosition = default;
        towelImage.Alpha = 1;
        this.SetScale(1);
    }

    void ResetState()
    {
        drying = Drying.NotStarted;
        dryWater = false;
        heldBy = null;
        isSpawned = false;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsDry && heldBy is not { IsDown: true }) heldBy = pointer;
        if (drying == Drying.NotStarted) StartDrying();
    }

    // Begins the drying step if the hands have been rinsed.
    void StartDrying()
    {
        game.StageInteraction();
        if (!game.InteractionDry) return;
        drying = Drying.InProgress;
        RunCoroutine(DryWater());
    }

    /// <summary>
    /// Coroutine that fades the water drops on the hands while the player holds the towel against them, and then starts the finale.
    /// </summary>
    IEnumerator<Wait> DryWater()
    {
        const float ShineDelay = .3f;
        var wetImages = game.waterPouring.wetHandsImages;
        game.waterPouring.StopWettingHands();
        game.PlayLoop(towelDry);
        float wetness = wetImages[0].Alpha;
        float idleSeconds = 0;
        while (wetness > 0)
        {
            idleSeconds = heldBy is null ? idleSeconds + Time.Delta : 0;
            if (idleSeconds > PromptInterval)
            {
                idleSeconds = 0;
                towelImage.Rect.Wobble();
            }
            if (dryWater)
            {
                wetness = WipeOff(wetImages, wetness);
                game.UnPauseLoop();
            }
            else game.PauseLoop();
            yield return Wait.NextFrame;
        }
        foreach (var image in wetImages) image.Alpha = 0;
        PutAway();
        yield return Wait.Seconds(ShineDelay);
        game.StartShine();
    }

    /// <summary>
    /// Fades the water drops on the hands for one frame, one hand after the other. Returns the remaining wetness, from 0 to 1.
    /// </summary>
    static float WipeOff(UiImage[] wetImages, float wetness)
    {
        const float DryingSpeed = 1.25f;
        foreach (var image in wetImages)
        {
            wetness -= DryingSpeed * Time.Delta;
            image.Alpha = MathF.Max(wetness, 0);
        }
        return wetness;
    }

    /// <summary>Makes the towel fly back to its position beside the hands, and hides it there. Called when the hands are dry.</summary>
    void PutAway()
    {
        heldBy = null;
        drying = Drying.Done;
        Spawn();
        game.StopLoop();
    }

    /// <summary>Makes the towel fly to its position beside the hands.</summary>
    void Spawn()
    {
        isSpawned = true;
        game.PlayOneShot(towelSpawn);
        RunCoroutine(Fly());
        Over(FlightSeconds, progress => this.SetScale(1 + spawnCurve.Evaluate(progress)));
    }

    IEnumerator<Wait> Fly()
    {
        var startPosition = towelImage.Rect.AnchoredPosition;
        yield return Over(FlightSeconds, progress =>
        {
            var position = Vector2.Lerp(startPosition, spawnPosition, progress);
            towelImage.Rect.AnchoredPosition = position.Add(y: spawnCurve.Evaluate(progress));
        }, asLongAs: () => heldBy is null);
        if (IsDry) towelImage.Alpha = 0;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == heldBy) heldBy = null;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isSpawned) Spawn();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != heldBy) return;
        towelImage.Rect.AnchoredPosition += pointer.Delta / Root.ScaleFactor;
        dryWater = game.Distance(this, handsCenterPoint) < DryDistance;
    }

    // Keeps the towel on the screen, where the player can reach it. A narrower window could otherwise move it out of view.
    protected override void OnLateUpdate()
    {
        var position = Root.Transform.PointFromWorld(Transform.Position).AsVector2();
        var screen = Root.Rect.Area;
        towelImage.Rect.AnchoredPosition += Vector2.Clamp(position, screen.Min, screen.Max) - position;
    }
}
