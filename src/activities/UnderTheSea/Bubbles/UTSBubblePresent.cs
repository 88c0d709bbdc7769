namespace Mobbi.UnderTheSea;

/// <summary>Squirts bubbles from a pool while it is pressed. One that pops pushes the others away.</summary>
public class UTSBubblePresent : UTSPresent
{
    const int PopsAtOnce = 5;

    public SceneObject bubblePrefab = null!;
    public int bubblePoolSize = 50;

    /// <summary>The nozzles, which take turns.</summary>
    public Transform[] squirters = [];

    /// <summary>Bubbles a second, and units a second.</summary>
    public float squirtRate = 10, squirtVelocity = 15;

    public Animator burstAnimnator = null!;
    public float burstForce = 10;
    public SoundClip bubbleBurstClip = Sound.Clip("bubble_pop");

    Routine? squirtBubblesCoroutineID;
    SoundSource[] burstAudioSources = [];
    int squirterPointer, bubblePointer, burstCounter;

    public UTSBubble[] Bubbles { get; private set; } = [];

    /// <summary>Seconds from the call to the first bubbles.</summary>
    protected virtual float LeadIn => 0;

    public override void OnPointerDown(PointerEvent finger)
    {
        base.OnPointerDown(finger);
        StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent finger)
    {
        base.OnPointerUp(finger);
        StartSquirtBubbles(.3f);
    }

    public override void DelightTriggered() => StartSquirtBubbles(2);

    /// <summary>Squirts for so many seconds, in place of any squirt before.</summary>
    public void StartSquirtBubbles(float burstLength) => Restart(ref squirtBubblesCoroutineID, Squirt(burstLength));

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
            if (bubble.Object.IsActive && away.Length() > Numbers.Tiny) bubble.Velocity += away.Unit() * burstForce / away.LengthSquared();
        }
        burstCounter = (burstCounter + 1) % PopsAtOnce;
        burstAudioSources[burstCounter].Pitch = Chance.Between(1, 1.2f);
        burstAudioSources[burstCounter].Play();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Bubbles = [.. Enumerable.Range(0, bubblePoolSize).Select(_ => bubblePrefab.Copy(isActive: false).The<UTSBubble>())];
        foreach (var bubble in Bubbles) bubble.bubblePresent = this;
        burstAudioSources = [.. Enumerable.Range(0, PopsAtOnce).Select(_ => Object.With<SoundSource>(pop => pop.Clip = bubbleBurstClip))];
    }

    protected virtual Vector3 LaunchVelocity() =>
        squirtVelocity * (Transform.Up * Chance.Between(.75f, 1.25f) + Vector3.UnitX * Chance.Between(-.5f, .5f));

    IEnumerator<Wait> Squirt(float burstLength)
    {
        if (LeadIn > 0) yield return Wait.Seconds(LeadIn);
        for (float time = 0, due = 0; time < burstLength; time += Time.Delta)
        {
            targetLoopVolume = 1;
            for (due += Time.Delta; due > 1 / squirtRate; due -= 1 / squirtRate)
            {
                EmitBubble(LaunchVelocity(), squirters[squirterPointer].Position);
                squirterPointer = (squirterPointer + 1) % squirters.Length;
            }
            yield return Wait.Frame;
        }
        targetLoopVolume = 0;
    }
}
