namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a towel that flies to the hands when tapped, and dries them while the player holds the towel against them.
/// </summary>
sealed class Towel : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Maximum distance at which the towel dries the hands, in canvas units.</summary>
    const float DryDistance = 180;

    const float FlightSeconds = .6f;

    public HandwashingController game = null!;
    public KeyframeCurve spawnCurve = new((0, 0), (.4f, .25f), (.75f, -.06f), (1, 0));
    public UiImage towelImage = null!;
    public Transform handsCenterPoint = null!;
    public SoundClip towelDry = null!;
    public SoundClip towelSpawn = null!;
    public Vector2 spawnPosition = new(265, -97);

    bool isActive;
    bool isSpawned;
    bool isPointerDown;
    bool dryWater;

    public bool IsDry { get; private set; }

    UiRoot Root => field ??= this.RequireInParents<UiRoot>();

    public void ToggleTowel()
    {
        ResetState();
        towelImage.Rect.AnchoredPosition = default;
        towelImage.Alpha = 1;
        this.SetScale(1);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        isPointerDown = !IsDry;
        if (!isActive) TryStartDrying();
    }

    public void OnPointerUp(PointerEvent pointer) => isPointerDown = false;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isSpawned && !pointer.IsDragging) Spawn();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isPointerDown) return;
        towelImage.Rect.AnchoredPosition += pointer.Delta / Root.ScaleFactor;
        dryWater = game.Distance(this, handsCenterPoint) < DryDistance;
    }

    // Keeps the towel on the screen, where the player can reach it. A drag with two fingers or a narrower window could otherwise move it
    // out of view.
    protected override void OnLateUpdate()
    {
        var position = Root.Transform.PointFromWorld(Transform.Position).AsVector2();
        var screen = Root.Rect.Area;
        towelImage.Rect.AnchoredPosition += Vector2.Clamp(position, screen.Min, screen.Max) - position;
    }

    void ResetState()
    {
        IsDry = false;
        dryWater = false;
        isPointerDown = false;
        isSpawned = false;
        isActive = false;
    }

    // Begins the drying step if the hands have been rinsed.
    void TryStartDrying()
    {
        game.StageInteraction();
        if (!game.InteractionDry) return;
        isActive = true;
        RunCoroutine(DryWater());
    }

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
        }, asLongAs: () => !isPointerDown);
        if (IsDry) towelImage.Alpha = 0;
    }

    /// <summary>
    /// Coroutine that fades the drops on the hands while the player holds the towel against them, and then ends the hand-washing game.
    /// </summary>
    IEnumerator<Wait> DryWater()
    {
        const float DryingSpeed = 1.25f;
        var wetImages = game.waterPouring.wetHandsImages;
        game.waterPouring.StopWettingHands();
        game.PlayLoop(towelDry);
        float wetness = wetImages[0].Alpha;
        while (wetness > 0)
        {
            if (dryWater)
            {
                foreach (var image in wetImages)
                {
                    wetness -= DryingSpeed * Time.Delta;
                    image.Alpha = MathF.Max(wetness, 0);
                }
                game.UnPauseLoop();
            }
            else game.PauseLoop();
            yield return Wait.NextFrame;
        }
        foreach (var image in wetImages) image.Alpha = 0;
        isPointerDown = false;
        IsDry = true;
        Spawn();
        game.StopLoop();
        yield return Wait.Seconds(.3f);
        game.StartShine();
    }
}
