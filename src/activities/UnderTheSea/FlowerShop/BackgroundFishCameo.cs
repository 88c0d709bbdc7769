namespace Mobbi.UnderTheSea;

/// <summary>
/// School of fish that occasionally crosses the background. It flees when tapped, swims in a circle after three quick taps, and follows any
/// of its fish that the player drags.
/// </summary>
public sealed class BackgroundFishCameo : Component
{
    public enum Direction { LEFT, RIGHT, RANDOM }

    const int circleTrigger = 3;
    const float MaxTapPause = 2;
    const float FirstAppearanceDelay = 8;
    const float AppearanceInterval = 14;
    const float TurnSmoothing = .25f;

    public KeyframeCurve heightChange = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));
    public KeyframeCurve swimZOffset = new((0, 0), (.5f, 1), (1, 0));
    public TransitionData transitionData = null!;

    /// <summary>Transforms of the fish in the school.</summary>
    public Transform[] fishCameo = [];

    /// <summary>Targets for swimming in formation, one per fish.</summary>
    public Transform[] fishSwimPoints = [];

    /// <summary>Targets for swimming in a circle, one per fish.</summary>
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

    SchoolCrossing crossing = null!;
    float appearanceChanceAmount;
    float snapRotVelocityDrag;
    int tapClipCount;
    bool isInteracting;
    bool isInCircleSequence;

    public bool IsFishActive => crossing.IsRunning;

    public bool IsDragging { get; private set; }

    /// <summary>Whether the school has interrupted its crossing to swim in a circle or follow a dragged fish.</summary>
    internal bool IsPaused => isInCircleSequence || IsDragging;

    TapStreak QuickTaps => field ??= new(this, MaxTapPause);

    public void Clicked(Vector3 clickPosition)
    {
        if (isInteracting) return;
        QuickTaps.CountTap();
        PlayNextNote();
        bool isTappedQuickly = QuickTaps.Count >= circleTrigger && !IsDragging;
        if (isTappedQuickly) StartCircling();
        else RunCoroutine(TapAvoid(clickPosition));
    }

    public void Dragged(Transform draggedFish)
    {
        IsDragging = true;
        RunCoroutine(DragFollow(draggedFish));
    }

    public void EndDragged() => IsDragging = false;

    internal void SteerFish(Transform fish, Vector3 heading, float speed)
    {
        fish.TurnTowards(heading, ref snapRotVelocityDrag, TurnSmoothing);
        fish.MoveForward(speed);
    }

    protected override void OnStarted()
    {
        crossing = new(this);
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
        bool swimsLeft = direction == Direction.RANDOM ? GameRandom.Happens(.5f) : direction == Direction.LEFT;
        crossing.Start(swimsLeft);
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
        QuickTaps.Reset();
    }

    IEnumerator<Wait> PlayInteraction(float seconds, Action<float> step)
    {
        isInteracting = true;
        yield return Over(seconds, step);
        isInteracting = false;
    }

    IEnumerator<Wait> TapAvoid(Vector3 clickPosition)
    {
        const float FleeSeconds = 1, FleeSpeed = 2;
        return PlayInteraction(FleeSeconds, _ =>
        {
            foreach (var fish in fishCameo) SteerFish(fish, fish.Position - clickPosition, FleeSpeed);
        });
    }

    IEnumerator<Wait> CircleFish()
    {
        const float CircleSeconds = 2.5f;
        isInCircleSequence = true;
        yield return Wait.For(PlayInteraction(CircleSeconds, MoveAlongCircle));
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
