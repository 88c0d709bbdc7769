using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Component that emits soap bubbles from nozzles. A bubble that bursts pushes the other bubbles away.</summary>
/// <example section="Scenery and effects" seen="UnderTheSea/Photos">Emits `SoapBubble`s</example>
public sealed class BubbleSquirter : Component
{
    /// <summary>Maximum number of bursting bubbles that can be heard at the same time.</summary>
    const int MaxBurstSounds = 5;

    /// <summary>
    /// Minimum squared distance for computing the push of a bursting bubble. It limits the push on bubbles that are very close.
    /// </summary>
    const float MinSquaredDistance = .15f;

    /// <summary>Inactive template of a bubble with a <see cref="SoapBubble"/>, which is copied for the object pool.</summary>
    public SceneObject bubblePrefab = null!;

    public int bubblePoolSize = 50;

    /// <summary>Nozzles of the squirter, from which the bubbles emerge in turn.</summary>
    public Transform[] nozzles = [];

    /// <summary>Number of bubbles that the nozzles emit per second.</summary>
    public float squirtRate = 10;

    /// <summary>Average speed at which bubbles leave the nozzles, in units per second.</summary>
    public float squirtVelocity = 15;

    public Animator burstAnimator = null!;

    public float burstForce = 10;

    public SoundClip bubbleBurstClip = Sound.GetClip("bubble_pop");

    /// <summary>Looping sound that plays while bubbles are squirted, or null for no sound.</summary>
    public FadingLoop? loop;

    Coroutine? squirting;
    RoundRobin<Transform> nozzleOrder = new([]);
    RoundRobin<SoapBubble> bubblePool = new([]);
    RoundRobin<SoundSource> burstSources = new([]);

    public IReadOnlyList<SoapBubble> Bubbles => bubblePool.Items;

    /// <summary>Emits soap bubbles for the given time. A new call replaces one that is still in progress.</summary>
    /// <param name="seconds">Duration of the emission, in seconds.</param>
    /// <param name="getVelocity">Returns the initial velocity of each bubble. Null to squirt upward.</param>
    /// <param name="delay">Delay before the first bubble, in seconds.</param>
    public void Squirt(float seconds, Func<Vector3>? getVelocity = null, float delay = 0) =>
        Restart(ref squirting, SquirtFor(seconds, getVelocity ?? GetLaunchVelocity, delay));

    /// <summary>Emits a single soap bubble. If all bubbles of the object pool are in use, the oldest one is reused.</summary>
    public void EmitBubble(Vector3 velocity, Vector3 position) => bubblePool.TakeNext().Spawn(velocity, position);

    /// <summary>Shows the burst of a soap bubble and plays its sound, and pushes the other bubbles away.</summary>
    public void Burst(Vector3 position)
    {
        burstAnimator.Transform.Position = position;
        burstAnimator.SetTrigger("Burst");
        PushBubblesAway(position);
        PlayBurstSound();
    }

    void PlayBurstSound()
    {
        var source = burstSources.TakeNext();
        source.Pitch = GameRandom.Range(1, 1.2f);
        source.Play();
    }

    protected override void OnStarted()
    {
        nozzleOrder = new(nozzles);
        bubblePool = new([.. Enumerable.Range(0, bubblePoolSize).Select(_ => CreateBubble())]);
        burstSources = new([.. Enumerable.Range(0, MaxBurstSounds).Select(_ => AddBurstSource())]);
    }

    SoundSource AddBurstSource() => Object.Add<SoundSource>(source => source.Clip = bubbleBurstClip);

    SoapBubble CreateBubble()
    {
        var bubble = bubblePrefab.Copy(isActive: false).Require<SoapBubble>();
        bubble.emitter = this;
        return bubble;
    }

    void PushBubblesAway(Vector3 position)
    {
        foreach (var bubble in Bubbles)
        {
            var offset = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && offset.Length() > Numbers.Epsilon)
                bubble.Velocity += offset.Normalized() * burstForce / MathF.Max(offset.LengthSquared(), MinSquaredDistance);
        }
    }

    /// <summary>Returns a random initial velocity for a soap bubble, mostly upward.</summary>
    Vector3 GetLaunchVelocity() =>
        squirtVelocity * (Transform.Up * GameRandom.Range(.75f, 1.25f) + Vector3.UnitX * GameRandom.Range(-.5f, .5f));

    IEnumerator<Wait> SquirtFor(float seconds, Func<Vector3> getVelocity, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        float timeSinceBubble = 0;
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            loop?.target = 1;
            timeSinceBubble += Time.Delta;
            EmitDueBubbles(ref timeSinceBubble, getVelocity);
            yield return Wait.NextFrame;
        }
        loop?.target = 0;
    }

    /// <summary>Emits the bubbles that were due since the last frame. At a low frame rate, there can be several.</summary>
    /// <param name="timeSinceBubble">Time since the last bubble, in seconds. Reduced by the interval of each emitted bubble.</param>
    void EmitDueBubbles(ref float timeSinceBubble, Func<Vector3> getVelocity)
    {
        float interval = 1 / squirtRate;
        while (timeSinceBubble > interval)
        {
            EmitBubble(getVelocity(), nozzleOrder.TakeNext().Position);
            timeSinceBubble -= interval;
        }
    }
}
