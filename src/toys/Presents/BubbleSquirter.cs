using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Soap bubble emitter with nozzles. A bursting bubble pushes the other bubbles away.</summary>
/// <example section="Scenery and effects" seen="UnderTheSea/Photos">Emits `SoapBubble`s</example>
public sealed class BubbleSquirter : Component
{
    /// <summary>Maximum number of burst sounds that can play at the same time.</summary>
    const int MaxBurstSounds = 5;

    /// <summary>
    /// Minimum squared distance used to calculate the push of a bursting bubble. Limits the push on bubbles that are very close.
    /// </summary>
    const float MinSquaredDistance = .15f;

    /// <summary>Soap bubble prefab with a <see cref="SoapBubble"/> component, instantiated for the object pool.</summary>
    public SceneObject bubblePrefab = null!;

    public int bubblePoolSize = 50;

    /// <summary>Nozzles that emit the bubbles in turn.</summary>
    public Transform[] nozzles = [];

    /// <summary>Emission rate, in bubbles per second.</summary>
    public float squirtRate = 10;

    /// <summary>Average initial speed of the bubbles, in units per second.</summary>
    public float squirtVelocity = 15;

    public Animator burstAnimator = null!;

    public float burstForce = 10;

    public SoundClip bubbleBurstClip = Sound.GetClip("bubble_pop");

    /// <summary>Looping sound that plays while bubbles are emitted, or null for no sound.</summary>
    public FadingLoop? loop;

    Coroutine? squirting;

    /// <summary>
    /// Time since the last bubble, in seconds. Continues in the next emission, because rapid taps start new ones before a bubble is due.
    /// </summary>
    float timeSinceBubble;

    RoundRobin<Transform> nozzleOrder = new([]);
    RoundRobin<SoapBubble> bubblePool = new([]);
    RoundRobin<SoundSource> burstSources = new([]);

    public IReadOnlyList<SoapBubble> Bubbles => bubblePool.Items;

    /// <summary>Emits soap bubbles for the given time. Replaces an emission that is still in progress.</summary>
    /// <param name="seconds">Duration of the emission, in seconds.</param>
    /// <param name="getVelocity">Returns the initial velocity of each bubble. Null to squirt upwards.</param>
    /// <param name="delay">Delay before the first bubble, in seconds.</param>
    public void Squirt(float seconds, Func<Vector3>? getVelocity = null, float delay = 0) =>
        Restart(ref squirting, SquirtFor(seconds, getVelocity ?? GetLaunchVelocity, delay));

    /// <summary>Emits a single soap bubble. Reuses the oldest bubble if the object pool is exhausted.</summary>
    public void EmitBubble(Vector3 velocity, Vector3 position) => bubblePool.TakeNext().Spawn(velocity, position);

    /// <summary>Plays the effect and the sound of a bursting soap bubble, and pushes the other bubbles away.</summary>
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

    /// <summary>Returns a random initial velocity for a soap bubble, mostly upwards.</summary>
    Vector3 GetLaunchVelocity() =>
        squirtVelocity * (Transform.Up * GameRandom.Range(.75f, 1.25f) + Vector3.UnitX * GameRandom.Range(-.5f, .5f));

    IEnumerator<Wait> SquirtFor(float seconds, Func<Vector3> getVelocity, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            loop?.target = 1;
            timeSinceBubble += Time.Delta;
            EmitDueBubbles(getVelocity);
            yield return Wait.NextFrame;
        }
        loop?.target = 0;
    }

    /// <summary>Emits the bubbles that are due since the last frame. There can be several at a low frame rate.</summary>
    void EmitDueBubbles(Func<Vector3> getVelocity)
    {
        float interval = 1 / squirtRate;
        while (timeSinceBubble > interval)
        {
            EmitBubble(getVelocity(), nozzleOrder.TakeNext().Position);
            timeSinceBubble -= interval;
        }
    }
}
