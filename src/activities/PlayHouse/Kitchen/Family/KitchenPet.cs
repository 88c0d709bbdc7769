namespace Mobbi.PlayHouse;

/// <summary>Base class for the dog in the kitchen, with its sounds, walking, turning and tail wagging.</summary>
abstract class KitchenPet : Animal
{
    /// <summary>Default minimum time between two moans of the dog, in seconds.</summary>
    protected const float MinTimeBetweenMoans = 2;

    /// <summary>Duration of the dog's tail-wagging animation, in seconds.</summary>
    const float TailLayerSeconds = .8f;

    public SoundClip[] whineClips = [];
    public SoundClip[] barkClips = [];
    public SoundClip[] gruntClips = [];
    public SoundClip[] munchClips = [];

    Coroutine? turn;
    double lastMoanTime = double.NegativeInfinity;
    double swishEndTime;

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(SwishTailPeriodically());
        FlickEarsOccasionally();
    }

    IEnumerator<Wait> SwishTailPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            SwishTail();
        }
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => PlayRandomClip(gruntClips);

    protected void PlayRandomClip(SoundClip[] clips)
    {
        if (IsVisible) PlayOnce(GameRandom.Pick(clips));
    }

    protected void Bark()
    {
        PlayRandomClip(barkClips);
        this.StartNow("Bark");
    }

    /// <summary>Makes the dog moan, unless it has moaned too recently.</summary>
    /// <param name="minInterval">Minimum time since the last moan, in seconds.</param>
    protected void Moan(float minInterval = MinTimeBetweenMoans)
    {
        if (!IsVisible || Time.Now - lastMoanTime < minInterval) return;
        lastMoanTime = Time.Now;
        PlayRandomClip(whineClips);
    }

    protected void MoanAtOnce()
    {
        lastMoanTime = double.NegativeInfinity;
        Moan();
    }

    // Starts the tail animation only if it is not running, because this method is called in every frame of a chase.
    protected void SwishTail()
    {
        if (Time.Now < swishEndTime) return;
        swishEndTime = Time.Now + TailLayerSeconds;
        animator.SetTrigger("TailSwish");
    }

    /// <summary>Coroutine in which the dog walks to a position. A dog that is being dragged or is falling sets off after landing.</summary>
    protected IEnumerator<Wait> Walk(Vector3 position)
    {
        const float StoppingDistance = .1f;
        while (!RequiredWalker.IsEnabled) yield return Wait.NextFrame;
        RequiredWalker.StoppingDistance = StoppingDistance;
        RequiredWalker.Destination = position;
        do yield return Wait.NextFrame;
        while (!RequiredWalker.HasArrived);
    }

    protected Coroutine TurnTo(Transform target)
    {
        const float DegreesPerSecond = 360;
        var startRotation = Transform.Rotation;
        var targetRotation = Angle.LookRotation((target.Position - Transform.Position) with { Y = 0 });
        float duration = Angle.Between(startRotation, targetRotation) / DegreesPerSecond;
        this.StartNow("Jump");
        turn?.Stop();
        turn = Over(duration, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(startRotation, targetRotation, Easing.Quadratic.InOut(progress));
            SwishTail();
        });
        return turn;
    }

    protected void StopTurning() => turn?.Stop();
}
