namespace Mobbi;

/// <summary>
/// Rabbit that eats now and then, and hops to random positions along a line, both at random intervals and when tapped. Its colour is
/// random: usually brown, sometimes white.
/// </summary>
public class Seasonal_3DRabbit : Component
{
    const float BrownProbability = .75f;

    /// <summary>Length of a single hop, in units.</summary>
    const float hopDistance = .85f;

    /// <summary>Height of a single hop, in units.</summary>
    const float hopHeight = .5f;

    const float HopTime = .45f;

    /// <summary>Time between the rabbit's meals, in seconds.</summary>
    const float EatingInterval = 8;

    static readonly int idle = Animator.Hash("Idle");
    static readonly int toIdleID = Animator.Hash("ToIdle");
    static readonly int hopID = Animator.Hash("Hop");
    static readonly int eatingID = Animator.Hash("Eat");

    static readonly Wait hopDelay = Wait.Seconds(.25f);

    // Range of the delay before the rabbit eats for the first time, in seconds.
    static readonly FloatRange firstMealDelays = (6, 12);

    // Range of the delay before the rabbit's first series of hops, in seconds.
    static readonly FloatRange firstHopDelays = (5, 10);

    // Range of the delay between two series of hops, in seconds.
    static readonly FloatRange nextHopDelays = (15, 30);

    /// <summary>Transform of the rabbit itself, which moves when it hops. Must be a child of this object.</summary>
    public Transform rabbit = null!;

    public Animator rabbitAnimator = null!;

    /// <summary>Maximum distance that the rabbit hops from this object to the left (X) and to the right (Y), in units.</summary>
    public Vector2 hoppingRange;

    public Appearance meshVarriables = new();

    public Sounds audioVarriables = new();

    Coroutine? hopping;
    Coroutine? nextHopDelay;

    // Height of the rabbit while it sits, in local space.
    float groundHeight;

    /// <summary>Renderers of the rabbit and their textures for each colour.</summary>
    public sealed class Appearance
    {
        public Renderer? bodyMeshRenderer;
        public Renderer? eyeMeshRenderer;

        public Texture? brownBody;
        public Texture? brownEye;
        public Texture? whiteBody;
        public Texture? whiteEye;
    }

    public sealed class Sounds
    {
        public SoundSource? aSource;

        public SoundClip? hopClip;
        public SoundClip? eatingClip;
    }

    public bool IsIdle => rabbitAnimator.IsInState(idle);

    protected override void OnStarted()
    {
        RandomColor();
        groundHeight = rabbit.LocalPosition.Y;
        var initialPosition = RandomPosition();
        Face(initialPosition);
        rabbit.Position = initialPosition;
        HopAfter(firstHopDelays);
        CallEvery(EatingInterval, Eating, first: firstMealDelays.PickRandom());
    }

    public void RandomColor()
    {
        var meshes = meshVarriables;
        bool isBrown = GameRandom.NextValue <= BrownProbability;
        meshes.bodyMeshRenderer?.Properties.Set(Surface.Decal, isBrown ? meshes.brownBody : meshes.whiteBody);
        meshes.eyeMeshRenderer?.Properties.Set(Surface.Decal, isBrown ? meshes.brownEye : meshes.whiteEye);
    }

    /// <summary>Schedules the next hop again after the object was deactivated, which stops its coroutines.</summary>
    protected override void OnEnabled()
    {
        if (nextHopDelay is null) return;
        Settle();
        HopAfter(firstHopDelays);
    }

    // Puts the rabbit down on the ground, because its last hop may have been interrupted.
    void Settle() => rabbit.LocalPosition = rabbit.LocalPosition with { Y = groundHeight };

    void HopAfter(FloatRange delays) => After(ref nextHopDelay, delays.PickRandom(), HopToPosition);

    /// <summary>Makes the rabbit stop eating and hop away when it is tapped.</summary>
    public void OnPointerClick()
    {
        rabbitAnimator.SetTrigger(toIdleID);
        HopToPosition();
    }

    /// <summary>Makes the rabbit hop to a new random position, even if it is still on its way to another one.</summary>
    public void HopToPosition()
    {
        Settle();
        // Several successive taps must not schedule several hops.
        nextHopDelay?.Stop();
        Restart(ref hopping, HopInSeries());
    }

    // Makes the rabbit hop to a random position as soon as it is idle, and schedules the next series of hops.
    IEnumerator<Wait> HopInSeries()
    {
        while (!IsIdle) yield return Wait.NextFrame;
        var target = RandomPosition();
        float distance = MathF.Abs(rabbit.Position.X - target.X);
        int hopCount = Math.Max((distance / hopDistance).Rounded(), 1);
        Face(target);
        for (int i = 0; i < hopCount; i++)
        {
            rabbitAnimator.SetTrigger(hopID);
            yield return hopDelay;
            PlayAudio(audioVarriables.hopClip);
            yield return HopForward();
            yield return Wait.NextFrame;
        }
        HopAfter(nextHopDelays);
    }

    Wait HopForward()
    {
        Vector3 start = rabbit.Position;
        Vector3 end = start + rabbit.Forward * hopDistance;
        return Over(HopTime,
            progress => rabbit.Position = Vector3.Lerp(start, end, progress).Add(y: MathF.Sin(MathF.PI * progress) * hopHeight));
    }

    Vector3 RandomPosition() => Transform.Position.Add(x: GameRandom.Range(-hoppingRange.X, hoppingRange.Y));

    // Rotates the rabbit around the vertical axis towards a position.
    void Face(Vector3 position) => rabbit.Rotation = Angle.LookRotation((position - rabbit.Position) with { Y = 0 });

    public void Eating()
    {
        if (!IsIdle) return;
        rabbitAnimator.SetTrigger(eatingID);
        PlayAudio(audioVarriables.eatingClip);
    }

    /// <summary>Plays a sound, but only while the rabbit is visible.</summary>
    public void PlayAudio(SoundClip? clip)
    {
        if (meshVarriables.bodyMeshRenderer is { IsVisible: true }) audioVarriables.aSource.AliveOrNull()?.PlayOneShot(clip);
    }
}
