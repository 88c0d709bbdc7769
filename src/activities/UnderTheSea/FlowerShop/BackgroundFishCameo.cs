namespace Mobbi.UnderTheSea;

/// <summary>A school that now and then crosses the picture. It flees from a tap, circles after three, and chases a dragged fish.</summary>
public sealed class BackgroundFishCameo : Component
{
    public enum Direction { LEFT, RIGHT, RANDOM }

    const int circleTrigger = 3;
    const float TurnSmoothing = .25f;
    const float WaveSeconds = 5;
    const float OffscreenMargin = 3;

    public KeyCurve heightChange = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));
    public KeyCurve swimZOffset = new((0, 0), (.5f, 1), (1, 0));
    public TransitionData transitionData = null!;

    /// <summary>The fish, and for each the point that it swims after and its place in the circle.⧉3</summary>
    public Transform[] fishCameo = [];
    public Transform[] fishSwimPoints = [];
    public Transform[] fishCirclePoints = [];

    public Transform circlePointsGroup = null!;
    public SoundSource aSource = null!;
    public SoundClip[] tapClip = SeaSounds.Notes(5);
    public SoundClip circleClip = Sound.Clip("harp_gliss");
    public Direction direction;
    public Vector2 heightMinMaxMultiplier = new(.4f, .7f);
    public float zOffsetMultiplier = .6f;
    public float screenCrossingTime = 45;
    public float appearanceChance = .8f;
    public float appearanceChanceIncrease = .1f;

    Coroutine? mashReset;
    Renderer[] meshRenderer = [];
    float appearanceChanceAmount;
    float snapRotVelocityDrag;
    int mashClickCount;
    int tapClipCount;
    bool isInteracting;
    bool isInCircleSequence;

    public bool IsFishActive { get; private set; }

    public bool IsDragging { get; private set; }

    bool IsPaused => isInCircleSequence || IsDragging;

    public void Clicked(Vector3 clickPosition)
    {
        if (isInteracting) return;
        mashClickCount++;
        Restart(ref mashReset, MashCountReset());
        aSource.PlayOneShot(tapClip[tapClipCount++ % tapClip.Length]);
        if (mashClickCount < circleTrigger || IsDragging)
        {
            Run(TapAvoid(clickPosition));
            return;
        }
        aSource.PlayOneShot(circleClip);
        Run(CircleFish());
        mashClickCount = 0;
    }

    public void Dragged(Transform draggedFish)
    {
        IsDragging = true;
        Run(DragFollow(draggedFish));
    }

    public void EndDragged() => IsDragging = false;

    protected override void OnStarted()
    {
        meshRenderer = [.. fishCameo.Select(static fish => fish.RequireBelow<Renderer>())];
        foreach (var fish in fishCameo) fish.Object.IsActive = false;
        appearanceChanceAmount = appearanceChance;
        CallEvery(14, AppearanceChance, first: 8);
    }

    void AppearanceChance()
    {
        if (!transitionData.IsActiveScene || IsFishActive) return;
        bool comes = Chance.Happens(appearanceChanceAmount);
        appearanceChanceAmount = comes ? appearanceChance : appearanceChanceAmount + appearanceChanceIncrease;
        if (comes) FishAppearance();
    }

    void FishAppearance()
    {
        IsFishActive = true;
        bool goesLeft = direction == Direction.RANDOM ? Chance.Happens(.5f) : direction == Direction.LEFT;
        var left = Animal.ScreenLeftPosition(Transform).Add(x: -OffscreenMargin);
        var right = Animal.ScreenRightPosition(Transform).Add(x: OffscreenMargin);
        Transform.Position = goesLeft ? right : left;
        for (int i = 0; i < fishCameo.Length; i++)
        {
            fishCameo[i].Position = fishSwimPoints[i].Position;
            fishCameo[i].Object.IsActive = true;
        }
        Run(FishSwimmingCoroutine());
        Run(ScreenCrossingCoroutine(Transform.Position, goesLeft ? left : right));
    }

    void Swim(Transform fish, Vector3 direction, float speed)
    {
        fish.Steer(direction, ref snapRotVelocityDrag, TurnSmoothing);
        fish.MoveForward(speed);
    }

    IEnumerator<Wait> ScreenCrossingCoroutine(Vector3 startPosition, Vector3 targetPosition)
    {
        float height = 0, wave = 1;
        for (float time = 0; time < screenCrossingTime; time += Time.Delta, wave += Time.Delta / WaveSeconds)
        {
            if (wave >= 1)
            {
                wave = 0;
                height = Chance.Range(heightMinMaxMultiplier.X, heightMinMaxMultiplier.Y);
            }
            Transform.Position = Vector3.Lerp(startPosition, targetPosition, time / screenCrossingTime)
                + new Vector3(0, heightChange.Evaluate(wave) * height, swimZOffset.Evaluate(wave) * zOffsetMultiplier);
            do yield return Wait.Frame;
            while (IsPaused);
        }
        Transform.Position = targetPosition;
        Run(HideFish());
    }

    IEnumerator<Wait> FishSwimmingCoroutine()
    {
        while (IsFishActive)
        {
            for (int i = 0; i < fishCameo.Length && !IsPaused; i++) Swim(fishCameo[i], fishSwimPoints[i].Position - fishCameo[i].Position,
                1);
            yield return Wait.Frame;
        }
    }

    // Stragglers swim on until they too are out of sight.
    IEnumerator<Wait> HideFish()
    {
        for (int i = 0; i < fishCameo.Length; i++)
        {
            while (meshRenderer[i].IsVisible) yield return Wait.Frame;
            fishCameo[i].Object.IsActive = false;
        }
        IsFishActive = false;
    }

    IEnumerator<Wait> MashCountReset()
    {
        yield return Wait.Seconds(2);
        mashClickCount = 0;
    }

    IEnumerator<Wait> TapAvoid(Vector3 clickPosition)
    {
        isInteracting = true;
        yield return Over(1, _ =>
        {
            foreach (var fish in fishCameo) Swim(fish, fish.Position - clickPosition, 2);
        });
        isInteracting = false;
    }

    IEnumerator<Wait> CircleFish()
    {
        isInteracting = true;
        isInCircleSequence = true;
        yield return Over(2.5f, progress =>
        {
            for (int i = 0; i < fishCameo.Length; i++)
            {
                circlePointsGroup.Rotate(z: .5f * Math.Clamp(1 - progress, .5f, 1));
                fishCameo[i].SetPose(Vector3.Lerp(fishCameo[i].Position, fishCirclePoints[i].Position, progress),
                    Blend.Lerp(fishCameo[i].Rotation, fishCirclePoints[i].Rotation, progress));
            }
        });
        isInteracting = false;
        isInCircleSequence = false;
    }

    IEnumerator<Wait> DragFollow(Transform draggedFish)
    {
        isInteracting = true;
        while (IsDragging)
        {
            foreach (var fish in fishCameo)
                if (fish != draggedFish) Swim(fish, draggedFish.Position - fish.Position, 1.75f);
            yield return Wait.Frame;
        }
        isInteracting = false;
    }
}
