namespace Mobbi.NumberTrain;

/// <summary>
/// Component for a rainbow that comes out of the engine's funnel when the player has completed a row of bricks. It floats in front of the
/// camera for a while, and wobbles when tapped.
/// </summary>
public sealed class TrainRainbow : Component
{
    /// <summary>Name of the animation in which the rainbow grows out of the funnel.</summary>
    public const string Start = "RainbowFromFunnel_Start";

    /// <summary>Name of the animation in which the rainbow disappears.</summary>
    public const string End = "RainbowFromFunnel_End";

    /// <summary>Upward acceleration of the rainbow, in units per second squared.</summary>
    const float RiseAcceleration = .25f;

    /// <summary>Z coordinate at which the rainbow floats.</summary>
    const float FloatZ = -2;

    public Animator animator = null!;

    public Transform leftCloud = null!;
    public Transform rightCloud = null!;

    /// <summary>Coloured bow of the rainbow, between its two clouds.</summary>
    public Transform bow = null!;

    /// <summary>Curve of a tapped rainbow's wobble, from -1 to 1, over time normalised from 0 to 1.</summary>
    public KeyframeCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    /// <summary>Maximum change in scale of a cloud that wobbles.</summary>
    public float cloudWobbleMagnitude = .3f;

    /// <summary>Duration of the rainbow's wobble, in seconds.</summary>
    public float cloudWobbleDuration = 1;

    /// <summary>Maximum change in scale of the rainbow while it wobbles.</summary>
    public float jointWobbleMagnitude = .12f;

    public SoundClip cloudPuffCLip = null!;
    public SoundClip rainbowHarpClip = null!;

    public SoundClip[] rainbowAppearClips = [];

    float leftCloudScale = 1;
    float rightCloudScale = 1;
    float bowScale = 1;

    Coroutine? wobble;
    Vector3 funnelRainbowInitLocPos;

    static Train Train => Train.Instance;

    /// <summary>Emits the rainbow from the engine's funnel.</summary>
    public void Emit()
    {
        Object.IsActive = true;
        Transform.SetParent(Train.Transform, keepWorld: false);
        Transform.SetLocalTransform(funnelRainbowInitLocPos, Angle.Euler(0, 90, 0), Vector3.One);
        RunCoroutine(Fly());
    }

    public void LeftCloudTap() => Wobble(-1, 1, cloudPuffCLip);

    public void RightCloudTap() => Wobble(1, -1, cloudPuffCLip);

    public void RainbowTapped() => Wobble(.5f, .5f, cloudClip: null);

    protected override void OnCreated() => funnelRainbowInitLocPos = Transform.LocalPosition;

    /// <summary>Applies the wobble after the animator, which sets the scales in each frame.</summary>
    protected override void OnLateUpdate()
    {
        leftCloud.LocalScale *= leftCloudScale;
        rightCloud.LocalScale *= rightCloudScale;
        bow.LocalScale *= bowScale;
    }

    /// <summary>Makes the rainbow wobble. The parameters are the direction and strength for each cloud, from -1 to 1.</summary>
    void Wobble(float leftSwing, float rightSwing, SoundClip? cloudClip)
    {
        Train.PlayClip(cloudClip);
        Train.PlayClip(rainbowHarpClip);
        Over(ref wobble, cloudWobbleDuration, progress =>
        {
            float swing = cloudWobbleCurve.Evaluate(progress);
            leftCloudScale = 1 + swing * leftSwing * cloudWobbleMagnitude;
            rightCloudScale = 1 + swing * rightSwing * cloudWobbleMagnitude;
            bowScale = 1 + swing * jointWobbleMagnitude;
        });
    }

    IEnumerator<Wait> Fly()
    {
        const float DetachFraction = .7f;
        const float FlightSeconds = 1.2f;
        animator.Play(Start);
        Train.PlayClip(GameRandom.Pick(rainbowAppearClips));
        yield return Wait.Seconds(DetachFraction * animator.GetStateInfo(Start).Length);
        Transform.Parent = null;
        foreach (var kid in Train.trainKids) kid.MarvelAt(Transform);
        var start = Transform.Position;
        Vector3 target = start with { X = Camera.GetCameraOf(this).Transform.Position.X };
        Vector3 velocity = default;
        yield return Over(FlightSeconds, progress =>
        {
            float z = Blend.Lerp(start.Z, FloatZ, Easing.Quadratic.Out(progress));
            Transform.Position = Vector3.Lerp(start, target, Easing.Quadratic.InOut(progress)) with { Z = z };
            target += velocity * Time.Delta;
            velocity.Y += RiseAcceleration * Time.Delta;
        });
        yield return Over(2, _ => Transform.Position += velocity * Time.Delta);
        animator.SetTrigger("End");
        yield return Wait.Seconds(.95f * animator.GetStateInfo(End).Length);
        Object.IsActive = false;
    }
}
