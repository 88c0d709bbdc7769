namespace Mobbi.PlayHouse;

/// <summary>The towel. A tap lets it fly to the hands, and held against them it wipes them dry.</summary>
sealed class Towel : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>In units of the canvas.</summary>
    const float DryDistance = 180;

    const float FlightSeconds = .6f;

    public HandwashingController game = null!;
    public KeyCurve spawnCurve = new((0, 0), (.4f, .25f), (.75f, -.06f), (1, 0));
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

    UiRoot Root => field ??= this.RequireAbove<UiRoot>();

    public void ToggleTowel()
    {
        IsDry = false;
        dryWater = false;
        isPointerDown = false;
        isSpawned = false;
        isActive = false;
        towelImage.Rect.AnchoredPosition = default;
        towelImage.Alpha = 1;
        this.Resize(1);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        isPointerDown = !IsDry;
        if (isActive) return;
        game.StageInteraction();
        isActive = game.InteractionDry;
        if (isActive) Run(DryWater());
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

    // Two fingers can push it out of the picture, and a window that gets narrower can leave it outside, where none gets at it any more.
    protected override void OnLateUpdate()
    {
        var position = Root.Transform.PointFromWorld(Transform.Position).AsVector2();
        var screen = Root.Rect.Area;
        towelImage.Rect.AnchoredPosition += Vector2.Clamp(position, screen.Min, screen.Max) - position;
    }

    void Spawn()
    {
        isSpawned = true;
        game.PlayOneShot(towelSpawn);
        Run(Fly());
        Over(FlightSeconds, progress => this.Resize(1 + spawnCurve.Evaluate(progress)));
    }

    IEnumerator<Wait> Fly()
    {
        var from = towelImage.Rect.AnchoredPosition;
        yield return Over(FlightSeconds,
            progress => towelImage.Rect.AnchoredPosition =
            Vector2.Lerp(from, spawnPosition, progress).Add(y: spawnCurve.Evaluate(progress)),
            asLongAs: () => !isPointerDown);
        if (IsDry) towelImage.Alpha = 0;
    }

    IEnumerator<Wait> DryWater()
    {
        var wetLooks = game.waterPouring.wetHandsImages;
        game.waterPouring.StopWettingHands();
        game.PlayLoop(towelDry);
        for (float wetness = wetLooks[0].Alpha; wetness > 0;)
        {
            if (!dryWater) game.PauseLoop();
            else
            {
                foreach (var wet in wetLooks) wet.Alpha = MathF.Max(wetness -= 1.25f * Time.Delta, 0);
                game.UnPauseLoop();
            }
            yield return Wait.Frame;
        }
        foreach (var wet in wetLooks) wet.Alpha = 0;
        isPointerDown = false;
        IsDry = true;
        Spawn();
        game.StopLoop();
        yield return Wait.Seconds(.3f);
        game.StartShine();
    }
}
