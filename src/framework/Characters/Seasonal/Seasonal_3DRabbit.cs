namespace Mobbi;

/// <summary>
/// Rabbit that eats at intervals, and hops to a random position along a line, both at random intervals and when it is tapped. Its colour is
/// random: usually brown, sometimes white.
/// </summary>
public class Seasonal_3DRabbit : Component
{
    const float BrownProbability = .75f;

    /// <summary>Length of the rabbit's hops, in units.</summary>
    const float hopDistance = .85f;

    /// <summary>Height of the rabbit's hops, in units.</summary>
    const float hopHeight = .5f;

    const float HopTime = .45f;

    static readonly int idle = Animator.Hash("Idle");
    static readonly int toIdleID = Animator.Hash("ToIdle");
    static readonly int hopID = Animator.Hash("Hop");
    static readonly int eatingID = Animator.Hash("Eat");

    static readonly Wait hopDelay = Wait.Seconds(.25f);

    /// <summary>Transform of the rabbit that hops, which is a child of this object.</summary>
    public Transform rabbit = null!;

    public Animator rabbitAnimator = null!;

    /// <summary>Range in which the rabbit hops: maximum distance to the left (X) and to the right (Y) of this object, in units.</summary>
    public Vector2 hoppingRange;

    public MeshVarriables meshVarriables = new();

    public AudioVarriables audioVarriables = new();

    Coroutine? hopping;
    Coroutine? nextHopDelay;
    Vector3 initialPosition;
    public bool IsIdle => rabbitAnimator.IsInState(idle);

    /// <summary>Makes the rabbit react to a tap.</summary>
    public void OnPointerClick()
    {
        rabbitAnimator.SetTrigger(toIdleID);
        HopToPosition();
    }

    /// <summary>Makes the rabbit hop to a new random position. Replaces the current destination.</summary>
    public void HopToPosition()
    {
        Settle();
        // Several successive taps must not schedule several hops.
        nextHopDelay?.Stop();
        Restart(ref hopping, Hop());
    }

    public void Eating()
    {
        if (!IsIdle) return;
        rabbitAnimator.SetTrigger(eatingID);
        PlayAudio(audioVarriables.eatingClip);
    }

    /// <summary>Plays a sound if the rabbit is visible.</summary>
    public void PlayAudio(SoundClip? clip)
    {
        if (meshVarriables.bodyMeshRenderer is { IsVisible: true }) audioVarriables.aSource.AliveOrNull()?.PlayOneShot(clip);
    }

    public void RandomColor()
    {
        var meshes = meshVarriables;
        bool isBrown = GameRandom.NextValue <= BrownProbability;
        meshes.bodyMeshRenderer?.Properties.Set(Surface.Decal, isBrown ? meshes.brownBody : meshes.whiteBody);
        meshes.eyeMeshRenderer?.Properties.Set(Surface.Decal, isBrown ? meshes.brownEye : meshes.whiteEye);
    }

    protected override void OnStarted()
    {
        RandomColor();
        initialPosition = rabbit.LocalPosition;
        var position = RandomPosition();
        Face(position);
        rabbit.Position = position;
        HopAfter(GameRandom.Range(5, 10f));
        CallEvery(8, Eating, first: GameRandom.Range(6, 12f));
    }

    /// <summary>Schedules the next hop again, because deactivating the object has stopped its coroutines.</summary>
    protected override void OnEnabled()
    {
        if (nextHopDelay is null) return;
        Settle();
        HopAfter(GameRandom.Range(5, 10f));
    }

    void Settle() => rabbit.LocalPosition = rabbit.LocalPosition with { Y = initialPosition.Y };

    void HopAfter(float seconds) => After(ref nextHopDelay, seconds, HopToPosition);

    IEnumerator<Wait> Hop()
    {
        while (!IsIdle) yield return Wait.NextFrame;
        var target = RandomPosition();
        int hops = Math.Max((MathF.Abs(rabbit.Position.X - target.X) / hopDistance).Rounded(), 1);
        Face(target);
        for (int i = 0; i < hops; i++)
        {
            Vector3 start = rabbit.Position;
            Vector3 end = start + rabbit.Forward * hopDistance;
            rabbitAnimator.SetTrigger(hopID);
            yield return hopDelay;
            PlayAudio(audioVarriables.hopClip);
            yield return Over(HopTime,
                progress => rabbit.Position = Vector3.Lerp(start, end, progress).Add(y: MathF.Sin(MathF.PI * progress) * hopHeight));
            yield return Wait.NextFrame;
        }
        HopAfter(GameRandom.Range(15, 30f));
    }

    Vector3 RandomPosition() => Transform.Position.Add(x: GameRandom.Range(-hoppingRange.X, hoppingRange.Y));

    // Rotates the rabbit around the vertical axis towards a position.
    void Face(Vector3 position) => rabbit.Rotation = Angle.LookRotation((position - rabbit.Position) with { Y = 0 });
}

    public sealed class MeshVarriables
    {
        public Renderer? bodyMeshRenderer;
        public Renderer? eyeMeshRenderer;

        public Texture? brownBody;
        public Texture? brownEye;
        public Texture? whiteBody;
        public Texture? whiteEye;
    }

    public sealed class AudioVarriables
    {
        public SoundSource? aSource;

        public SoundClip? hopClip;
        public SoundClip? eatingClip;
    }
