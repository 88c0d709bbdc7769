namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a school of fish that sometimes crosses the background. It flees from a tap, swims in a circle after three taps, and
/// follows a fish that the player drags.
/// </summary>
public sealed class BackgroundFishCameo : Component
{
    public enum Direction { LEFT, RIGHT, RANDOM }

    const int circleTrigger = 3;
    const float MashResetSeconds = 2;
    const float FirstAppearanceDelay = 8;
    const float AppearanceInterval = 14;
    const float TurnSmoothing = .25f;
    const float WaveSeconds = 5;

    /// <summary>Distance outside the view at which the school of fish appears and disappears, in units.</summary>
    const float OffscreenMargin = 3;

    public KeyframeCurve heightChange = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));
    public KeyframeCurve swimZOffset = new((0, 0), (.5f, 1), (1, 0));
    public TransitionData transitionData = null!;

    /// <summary>Transforms of the fish in the school.</summary>
    public Transform[] fishCameo = [];

    /// <summary>Points that the fish swim towards in formation, one for each fish.</summary>
    public Transform[] fishSwimPoints = [];

    /// <summary>Points that the fish swim towards in a circle, one for each fish.</summary>
    public Transform[] fishCirclePoints = [];

    public Transform circlePointsGroup = null!;
    public SoundSource aSource = null!;
    public SoundClip[] tapClip = SeaSounds.GetNotes(5);
    public SoundClip circleClip = Sound.GetClip("harp_gliss");
    public Direction direction;
    public Vector2 heightMinMaxMultiplier = new(.4f, .7f);
    public float zOffsetMultiplier = .6f;
    public float screenCrossingTime = 45;
    public float appearanceChance = .8f;
    public float appearanceChanceIncrease = .1f;

    Renderer[] meshRenderer = [];
    float appearanceChanceAmount;
    float snapRotVelocityDrag;
    int tapClipCount;
    bool isInteracting;
    bool isInCircleSequence;

    public bool IsFishActive { get; private set; }

    public bool IsDragging { get; private set; }

    TapStreak MashClicks => field ??= new(this, MashResetSeconds);

    bool IsPaused => isInCircleSequence || IsDragging;

    public void Clicked(Vector3 clickPosition)
    {
        if (isInteracting) return;
        MashClicks.Add();
        PlayNextNote();
        bool isMashing = MashClicks.Count >= circleTrigger && !IsDragging;
        if (isMashing) StartCircling();
        else RunCoroutine(TapAvoid(clickPosition));
    }

    public void Dragged(Transform draggedFish)
    {
        IsDragging = true;
        RunCoroutine(DragFollow(draggedFish));
    }

    public void EndDragged() => IsDragging = false;

    protected override void OnStarted()
    {
        meshRenderer = [.. fishCameo.Select(static fish => fish.RequireInChildren<Renderer>())];
        foreach (var fish in fishCameo) fish.Object.IsActive = false;
        appearanceChanceAmount = appearanceChance;
        CallEvery(AppearanceInterval, AppearanceChance, first: FirstAppearanceDelay);
    }

    void AppearanceChance()
    {
        if (!transitionData.IsActiveScene || IsFishActive) return;
        if (GameRandom.Happens(appearanceChanceAmount))
        {
            appearanceChanceAmount = appearanceChance;
            FishAppearance();
        }
        else appearanceChanceAmount += appearanceChanceIncrease;
    }

    void FishAppearance()
    {
        IsFishActive = true;
        bool swimsLeft = direction == Direction.RANDOM ? GameRandom.Happens(.5f) : direction == Direction.LEFT;
        var leftPosition = Animal.ScreenLeftPosition(Transform).Add(x: -OffscreenMargin);
        var rightPosition = Animal.ScreenRightPosition(Transform).Add(x: OffscreenMargin);
        Transform.Position = swimsLeft ? rightPosition : leftPosition;
        for (int i = 0; i < fishCameo.Length; i++)
        {
            fishCameo[i].Position = fishSwimPoints[i].Position;
            fishCameo[i].Object.IsActive = true;
        }
        RunCoroutine(FishSwimmingCoroutine());
        RunCoroutine(ScreenCrossingCoroutine(Transform.Position, swimsLeft ? leftPosition : rightPosition));
    }

    void PlayNextNote()
    {
        aSource.PlayOneShot(tapClip[tapClipCount % tapClip.Length]);
        tapClipCount++;
    }

    void StartCircling()
    {
        aSource.PlayOneShot(circleClip);
        RunCoroutine(CircleFish());
        MashClicks.Reset();
    }

    void SteerFish(Transform fish, Vector3 heading, float speed)
    {
        fish.TurnTowards(heading, ref snapRotVelocityDrag, TurnSmoothing);
        fish.MoveForward(speed);
    }

    IEnumerator<Wait> ScreenCrossingCoroutine(Vector3 startPosition, Vector3 targetPosition)
    {
        float waveHeight = 0;
        float waveProgress = 1;
        for (float time = 0; time < screenCrossingTime; time += Time.Delta)
        {
            if (waveProgress >= 1)
            {
                waveProgress = 0;
                waveHeight = GameRandom.Range(heightMinMaxMultiplier.X, heightMinMaxMultiplier.Y);
            }
            float offsetY = heightChange.Evaluate(waveProgress) * waveHeight;
            float offsetZ = swimZOffset.Evaluate(waveProgress) * zOffsetMultiplier;
            Transform.Position = Vector3.Lerp(startPosition, targetPosition, time / screenCrossingTime) + new Vector3(0, offsetY, offsetZ);
            yield return Wait.NextFrame;
            while (IsPaused) yield return Wait.NextFrame;
            waveProgress += Time.Delta / WaveSeconds;
        }
        Transform.Position = targetPosition;
        RunCoroutine(HideFish());
    }

    IEnumerator<Wait> FishSwimmingCoroutine()
    {
        while (IsFishActive)
        {
            if (!IsPaused) SwimInFormation();
            yield return Wait.NextFrame;
        }
    }

    void SwimInFormation()
    {
        for (int i = 0; i < fishCameo.Length; i++) SteerFish(fishCameo[i], fishSwimPoints[i].Position - fishCameo[i].Position, speed: 1);
    }

    // Hides the fish one after the other, as soon as each has left the view.
    IEnumerator<Wait> HideFish()
    {
        for (int i = 0; i < fishCameo.Length; i++)
        {
            while (meshRenderer[i].IsVisible) yield return Wait.NextFrame;
            fishCameo[i].Object.IsActive = false;
        }
        IsFishActive = false;
    }

    IEnumerator<Wait> Interact(float seconds, Action<float> step)
    {
        isInteracting = true;
        yield return Over(seconds, step);
        isInteracting = false;
    }

    IEnumerator<Wait> TapAvoid(Vector3 clickPosition)
    {
        const float FleeSeconds = 1, FleeSpeed = 2;
        return Interact(FleeSeconds, _ =>
        {
            foreach (var fish in fishCameo) SteerFish(fish, fish.Position - clickPosition, FleeSpeed);
        });
    }

    IEnumerator<Wait> CircleFish()
    {
        const float CircleSeconds = 2.5f;
        isInCircleSequence = true;
        yield return Wait.For(Interact(CircleSeconds, MoveAlongCircle));
        isInCircleSequence = false;
    }

    void MoveAlongCircle(float progress)
    {
        // The circle turns by a step for each fish, so that a larger school swims faster.
        float degreesPerFish = .5f * Math.Clamp(1 - progress, .5f, 1);
        for (int i = 0; i < fishCameo.Length; i++)
        {
            var fish = fishCameo[i];
            var target = fishCirclePoints[i];
            circlePointsGroup.Rotate(z: degreesPerFish);
            fish.SetPose(Vector3.Lerp(fish.Position, target.Position, progress), Blend.Lerp(fish.Rotation, target.Rotation, progress));
        }
    }

    IEnumerator<Wait> DragFollow(Transform draggedFish)
    {
        isInteracting = true;
        while (IsDragging)
        {
            foreach (var fish in fishCameo)
            {
                if (fish != draggedFish) SteerFish(fish, draggedFish.Position - fish.Position, speed: 1.75f);
            }
            yield return Wait.NextFrame;
        }
        isInteracting = false;
    }
}
