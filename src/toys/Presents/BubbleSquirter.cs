using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Squirts soap bubbles from nozzles. Bubbles that burst push the others away.</summary>
/// <example section="Scenery and effects" seen="UnderTheSea/Photos">Emits `SoapBubble`s</example>
public sealed class BubbleSquirter : Component
{
    /// <summary>Maximum number of bursting bubbles that can be heard at the same time.</summary>
    const int PopsAtOnce = 5;

    /// <summary>
    /// Minimum squared distance that is used to compute the push of a bursting bubble. Without it, very close bubbles would be pushed too
    /// hard.
    /// </summary>
    const float MinSquaredDistance = .15f;

    /// <summary>Inactive template of a bubble with a <see cref="SoapBubble"/>, which is copied for the object pool.</summary>
    public SceneObject bubblePrefab = null!;

    public int bubblePoolSize = 50;

    /// <summary>Nozzles, from which the bubbles emerge in turn.</summary>
    public Transform[] squirters = [];

    /// <summary>Number of bubbles per second.</summary>
    public float squirtRate = 10;

    /// <summary>Average speed at which bubbles leave the nozzles, in units per second.</summary>
    public float squirtVelocity = 15;

    public Animator burstAnimator = null!;

    public float burstForce = 10;

    public SoundClip bubbleBurstClip = Sound.GetClip("bubble_pop");

    /// <summary>Sound that plays while bubbles are squirted, or null for no sound.</summary>
    public FadingLoop? loop;

    Coroutine? squirting;
    SoundSource[] burstAudioSources = [];
    int squirterPointer;
    int bubblePointer;
    int burstCounter;

    public SoapBubble[] Bubbles { get; private set; } = [];

    /// <summary>Squirts bubbles for some time, and cancels a previous call that has not ended yet.</summary>
    /// <param name="seconds">Duration, in seconds.</param>
    /// <param name="launch">Returns the initial velocity of each bubble. Null to squirt upward.</param>
    /// <param name="leadIn">Delay before the first bubble, in seconds.</param>
    public void Squirt(float seconds, Func<Vector3>? launch = null, float leadIn = 0) =>
        Restart(ref squirting, SquirtFor(seconds, launch ?? GetLaunchVelocity, leadIn));

    /// <summary>Emits a single bubble. If all bubbles of the pool are in use, the oldest one is used again.</summary>
    public void EmitBubble(Vector3 velocity, Vector3 position)
    {
        Bubbles[bubblePointer].Spawn(velocity, position);
        bubblePointer = (bubblePointer + 1) % Bubbles.Length;
    }

    public void Burst(Vector3 position)
    {
        burstAnimator.Transform.Position = position;
        burstAnimator.SetTrigger("Burst");
        foreach (var bubble in Bubbles)
        {
            var away = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && away.Length() > Numbers.Epsilon)
                bubble.Velocity += away.Normalized() * burstForce / MathF.Max(away.LengthSquared(), MinSquaredDistance);
        }
        burstCounter = (burstCounter + 1) % PopsAtOnce;
        burstAudioSources[burstCounter].Pitch = GameRandom.Range(1, 1.2f);
        burstAudioSources[burstCounter].Play();
    }

    protected override void OnStarted()
    {
        Bubbles = [.. Enumerable.Range(0, bubblePoolSize).Select(_ => bubblePrefab.Copy(isActive: false).Require<SoapBubble>())];
        foreach (var bubble in Bubbles) bubble.emitter = this;
        burstAudioSources = [.. Enumerable.Range(0, PopsAtOnce).Select(_ => Object.Add<SoundSource>(pop => pop.Clip = bubbleBurstClip))];
    }

    Vector3 GetLaunchVelocity() =>
        squirtVelocity * (Transform.Up * GameRandom.Range(.75f, 1.25f) + Vector3.UnitX * GameRandom.Range(-.5f, .5f));

    IEnumerator<Wait> SquirtFor(float seconds, Func<Vector3> launch, float leadIn)
    {
        if (leadIn > 0) yield return Wait.Seconds(leadIn);
        for (float time = 0, timeSinceBubble = 0; time < seconds; time += Time.Delta)
        {
            loop?.target = 1;
            for (timeSinceBubble += Time.Delta; timeSinceBubble > 1 / squirtRate; timeSinceBubble -= 1 / squirtRate)
            {
                EmitBubble(launch(), squirters[squirterPointer].Position);
                squirterPointer = (squirterPointer + 1) % squirters.Length;
            }
            yield return Wait.NextFrame;
        }
        loop?.target = 0;
    }
}
