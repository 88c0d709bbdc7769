using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Squirts soap bubbles from a pool, at the wish of whatever it is a part of. One that pops pushes the others away.</summary>
/// <example when="Watches the scenery" seen="UnderTheSea/Photos">
/// `BubbleSquirter` and its `SoapBubble`s; for a whole present `DraggableProp`, `FadingLoop`
/// </example>
public sealed class BubbleSquirter : Component
{
    const int PopsAtOnce = 5;

    /// <summary>Square of the distance below which a push grows no further: it would shoot a bubble out of the world.</summary>
    const float Close = .15f;

    /// <summary>A sleeping <see cref="SoapBubble"/>.</summary>
    public SceneObject bubblePrefab = null!;

    public int bubblePoolSize = 50;

    /// <summary>The nozzles, which take turns.</summary>
    public Transform[] squirters = [];

    /// <summary>Bubbles a second, and units a second.⧉2</summary>
    public float squirtRate = 10;
    public float squirtVelocity = 15;

    public Animator burstAnimnator = null!;

    public float burstForce = 10;

    public SoundClip bubbleBurstClip = Sound.Clip("bubble_pop");

    /// <summary>Heard while it squirts.</summary>
    public FadingLoop? loop;

    Coroutine? squirting;
    SoundSource[] burstAudioSources = [];
    int squirterPointer;
    int bubblePointer;
    int burstCounter;

    public SoapBubble[] Bubbles { get; private set; } = [];

    /// <summary>Squirts for so many seconds, in place of any squirt before.</summary>
    /// <param name="launch">How fast each bubble sets out; upwards, if nothing else is said.</param>
    /// <param name="leadIn">Seconds until the first.</param>
    public void Squirt(float seconds, Func<Vector3>? launch = null, float leadIn = 0) =>
        Restart(ref squirting, SquirtFor(seconds, launch ?? Upwards, leadIn));

    /// <summary>When the pool is used up, the oldest bubble begins anew.</summary>
    public void EmitBubble(Vector3 velocity, Vector3 position)
    {
        Bubbles[bubblePointer].Spawn(velocity, position);
        bubblePointer = (bubblePointer + 1) % Bubbles.Length;
    }

    public void Burst(Vector3 position)
    {
        burstAnimnator.Transform.Position = position;
        burstAnimnator.SetTrigger("Burst");
        foreach (var bubble in Bubbles)
        {
            var away = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && away.Length() > Numbers.Epsilon)
                bubble.Velocity += away.Normalized() * burstForce / MathF.Max(away.LengthSquared(), Close);
        }
        burstCounter = (burstCounter + 1) % PopsAtOnce;
        burstAudioSources[burstCounter].Pitch = Chance.Range(1, 1.2f);
        burstAudioSources[burstCounter].Play();
    }

    protected override void OnStarted()
    {
        Bubbles = [.. Enumerable.Range(0, bubblePoolSize).Select(_ => bubblePrefab.Copy(isActive: false).Require<SoapBubble>())];
        foreach (var bubble in Bubbles) bubble.emitter = this;
        burstAudioSources = [.. Enumerable.Range(0, PopsAtOnce).Select(_ => Object.Add<SoundSource>(pop => pop.Clip = bubbleBurstClip))];
    }

    Vector3 Upwards() => squirtVelocity * (Transform.Up * Chance.Range(.75f, 1.25f) + Vector3.UnitX * Chance.Range(-.5f, .5f));

    IEnumerator<Wait> SquirtFor(float seconds, Func<Vector3> launch, float leadIn)
    {
        if (leadIn > 0) yield return Wait.Seconds(leadIn);
        for (float time = 0, due = 0; time < seconds; time += Time.Delta)
        {
            loop?.target = 1;
            for (due += Time.Delta; due > 1 / squirtRate; due -= 1 / squirtRate)
            {
                EmitBubble(launch(), squirters[squirterPointer].Position);
                squirterPointer = (squirterPointer + 1) % squirters.Length;
            }
            yield return Wait.Frame;
        }
        loop?.target = 0;
    }
}
