namespace Mobbi.PlayHouse;

/// <summary>Squirts soap bubbles along its own z, from a pool that is used in turn.</summary>
sealed class BathroomBubbleGun : Component
{
    const int PopSourceCount = 5;

    /// <summary>Nearer bubbles are pushed no harder, or two from one nozzle would shoot each other out of the world.</summary>
    const float Closest = .4f;

    /// <summary>Bubbles a second.</summary>
    public float squirtRate = 10;

    /// <summary>The pool, all switched off at first.</summary>
    public BathroomBubbles[] Bubbles = [];

    /// <summary>The nozzles, used in turn.</summary>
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

    public void ShootBubbles(float burstLength) => Restart(ref squirting, ShootBubblesRoutine(burstLength));

    /// <summary>A bubble has burst there: it pops, and pushes the others away.</summary>
    public void Burst(Vector3 position)
    {
        foreach (var bubble in Bubbles)
            if (bubble.Object.IsActive && bubble.Transform.Position - position is var away && away.Length() > 1e-5f)
                bubble.Velocity += Vector3.Normalize(away) * (burstForce / MathF.Max(away.LengthSquared(), Closest * Closest));
        var voice = burstAudioSources[burstCounter++ % PopSourceCount];
        voice.Pitch = Chance.Range(1, 1.2f);
        voice.Play();
    }

    protected override void OnStarted() =>
        burstAudioSources =
            [.. Enumerable.Range(0, PopSourceCount).Select(_ => Object.Add<SoundSource>(voice => voice.Clip = bubbleBurstClip))];

    IEnumerator<Wait> ShootBubblesRoutine(float burstLength)
    {
        BathroomController.Instance.PlayAudio(shootClips.RandomElement());
        float due = 0;
        yield return Over(burstLength, _ =>
        {
            for (due += squirtRate * Time.Delta; due > 1; due--)
                EmitBubble(Transform.Forward * (squirtVelocity * Chance.Range(.5f, 1.25f)),
                    squirters[squirterPointer++ % squirters.Length].Position);
        });
    }

    void EmitBubble(Vector3 velocity, Vector3 position) => Bubbles[bubblePointer++ % Bubbles.Length].Spawn(velocity, position);
}
