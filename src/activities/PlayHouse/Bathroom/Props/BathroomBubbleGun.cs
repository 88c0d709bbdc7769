namespace Mobbi.PlayHouse;

/// <summary>Soap bubble emitter that shoots bubbles from an object pool in its forward direction.</summary>
sealed class BathroomBubbleGun : Component
{
    /// <summary>Number of sound sources for popping bubbles, so that the pops can overlap.</summary>
    const int PopSourceCount = 5;

    /// <summary>
    /// Minimum distance used to calculate how hard a popping bubble pushes another one away, in units. Limits the force between bubbles
    /// that are close together.
    /// </summary>
    const float MinDistance = .4f;

    /// <summary>Emission rate, in bubbles per second.</summary>
    public float squirtRate = 10;

    /// <summary>Object pool of soap bubbles, initially inactive.</summary>
    public BathroomBubbles[] Bubbles = [];

    /// <summary>Nozzles that emit the bubbles, used in rotation.</summary>
    public Transform[] squirters = [];

    public int bubblePoolSize = 50;

    public float squirtVelocity = 15;
    public float burstForce = 10;
    public SoundClip bubbleBurstClip = null!;
    public SoundClip[] shootClips = [];

    SoundSource[] burstAudioSources = [];
    Coroutine? squirting;
    int squirterPointer;
    int bubblePointer;
    int burstCounter;

    protected override void OnStarted() => burstAudioSources =
        [.. Enumerable.Range(0, PopSourceCount).Select(_ => Object.Add<SoundSource>(source => source.Clip = bubbleBurstClip))];

    public void ShootBubbles(float burstLength) => Restart(ref squirting, ShootBubblesRoutine(burstLength));

    IEnumerator<Wait> ShootBubblesRoutine(float burstLength)
    {
        BathroomController.Instance.PlayAudio(shootClips.RandomElement());
        float dueBubbles = 0;
        yield return Over(burstLength, _ =>
        {
            dueBubbles += squirtRate * Time.Delta;
            while (dueBubbles > 1)
            {
                EmitBubble();
                dueBubbles--;
            }
        });
    }

    void EmitBubble()
    {
        var velocity = Transform.Forward * (squirtVelocity * GameRandom.Range(.5f, 1.25f));
        var nozzle = squirters[squirterPointer % squirters.Length];
        var bubble = Bubbles[bubblePointer % Bubbles.Length];
        squirterPointer++;
        bubblePointer++;
        bubble.Spawn(velocity, nozzle.Position);
    }

    /// <summary>Plays the sound of a popping bubble, and pushes the other bubbles away from its position.</summary>
    public void Burst(Vector3 position)
    {
        foreach (var bubble in Bubbles)
            if (bubble.Object.IsActive) PushAway(bubble, position);
        PlayPopSound();
    }

    void PushAway(BathroomBubbles bubble, Vector3 burstPosition)
    {
        var offset = bubble.Transform.Position - burstPosition;
        float distance = MathF.Max(offset.Length(), MinDistance);
        bubble.Velocity += offset.Normalized() * (burstForce / (distance * distance));
    }

    void PlayPopSound()
    {
        var source = burstAudioSources[burstCounter % PopSourceCount];
        burstCounter++;
        source.Pitch = GameRandom.Range(1, 1.2f);
        source.Play();
    }
}
