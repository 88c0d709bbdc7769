namespace Mobbi.NumberTrain;

/// <summary>
/// Rainbow that rises from the engine's funnel when the player has completed a row of bricks. Floats in front of the camera for a while,
/// and wobbles when tapped.
/// </summary>
public sealed class TrainRainbow : Component
{
    /// <summary>Name of the animation that makes the rainbow grow out of the funnel.</summary>
    public const string Start = "RainbowFromFunnel_Start";

    /// <summary>Name of the animation that makes the rainbow disappear.</summary>
    public const string End = "RainbowFromFunnel_End";

    /// <summary>Upward acceleration of the rainbow, in units per second squared.</summary>
    const float RiseAcceleration = .25f;

    /// <summary>Z coordinate of the floating rainbow.</summary>
    const float FloatZ = -2;

    public Animator animator = null!;

    public Transform leftCloud = null!;
    public Transform rightCloud = null!;

    /// <summary>Coloured arc of the rainbow, between its two clouds.</summary>
    public Transform bow = null!;

    /// <summary>Wobble of a tapped rainbow, from -1 to 1, over normalised time (0 to 1).</summary>
    public KeyframeCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    /// <summary>Maximum change in scale of a wobbling cloud, as a fraction of its size.</summary>
    public float cloudWobbleMagnitude = .3f;

    /// <summary>Duration of the rainbow's wobble, in seconds.</summary>
    public float cloudWobbleDuration = 1;

    /// <summary>Maximum change in scale of the wobbling coloured arc, as a fraction of its size.</summary>
    public float jointWobbleMagnitude = .12f;

    public SoundClip cloudPuffCLip = null!;
    public SoundClip rainbowHarpClip = null!;

    public SoundClip[] rainbowAppearClips = [];

    Vector3 funnelRainbowInitLocPos;

    Coroutine? wobble;

    // Current deflection of the wobbling rainbow, from -1 to 1.
    float swing;

    // Direction and strength with which each cloud wobbles, from -1 to 1.
    (float Left, float Right) cloudStrengths;

    static Train Train => Train.Instance;

    /// <summary>Emits the rainbow from the engine's funnel.</summary>
    public void Emit()
    {
        Object.IsActive = true;
        Transform.SetParent(Train.Transform, keepWorld: false);
        Transform.SetLocalTransform(funnelRainbowInitLocPos, Angle.Euler(0, 90, 0), Vector3.One);
        RunCoroutine(Fly());
    }

    public void LeftCloudTap() => WobbleCloud(left: -1, right: 1);

    public void RightCloudTap() => WobbleCloud(left: 1, right: -1);

    public void RainbowTapped() => Wobble(left: .5f, right: .5f);

    protected override void OnCreated() => funnelRainbowInitLocPos = Transform.LocalPosition;

    /// <summary>Applies the wobble on top of the animator's scales, which are reset every frame.</summary>
    protected override void OnLateUpdate()
    {
        leftCloud.LocalScale *= 1 + swing * cloudStrengths.Left * cloudWobbleMagnitude;
        rightCloud.LocalScale *= 1 + swing * cloudStrengths.Right * cloudWobbleMagnitude;
        bow.LocalScale *= 1 + swing * jointWobbleMagnitude;
    }

    void WobbleCloud(float left, float right)
    {
        Train.PlayClip(cloudPuffCLip);
        Wobble(left, right);
    }

    /// <summary>Makes the rainbow wobble. The parameters are the direction and strength of each cloud's wobble, from -1 to 1.</summary>
    void Wobble(float left, float right)
    {
        Train.PlayClip(rainbowHarpClip);
        cloudStrengths = (left, right);
        Over(ref wobble, cloudWobbleDuration, progress => swing = cloudWobbleCurve.Evaluate(progress));
    }

    IEnumerator<Wait> Fly()
    {
        // Progress of the end animation at which the rainbow is hidden, from 0 to 1.
        const float HideFraction = .95f;
        yield return Wait.For(GrowFromFunnel());
        foreach (var kid in Train.trainKids) kid.MarvelAt(Transform);
        yield return Wait.For(FloatBeforeCamera());
        animator.SetTrigger("End");
        yield return Wait.Seconds(HideFraction * animator.GetStateInfo(End).Length);
        Object.IsActive = false;
    }

    /// <summary>Coroutine that grows the rainbow out of the funnel, and detaches it from the train shortly before it is complete.</summary>
    IEnumerator<Wait> GrowFromFunnel()
    {
        const float DetachFraction = .7f;
        animator.Play(Start);
        Train.PlayClip(GameRandom.Pick(rainbowAppearClips));
        yield return Wait.Seconds(DetachFraction * animator.GetStateInfo(Start).Length);
        Transform.Parent = null;
    }

    /// <summary>Coroutine that moves the rainbow to the middle of the screen, and then lets it rise slowly.</summary>
    IEnumerator<Wait> FloatBeforeCamera()
    {
        const float FlightSeconds = 1.2f;
        const float RiseSeconds = 2;
        var start = Transform.Position;
        Vector3 target = start with { X = Camera.GetCameraOf(this).Transform.Position.X };
        float riseSpeed = 0;
        yield return Over(FlightSeconds, progress =>
        {
            float z = Blend.Lerp(start.Z, FloatZ, Easing.Quadratic.Out(progress));
            Transform.Position = Vector3.Lerp(start, target, Easing.Quadratic.InOut(progress)) with { Z = z };
            target.Y += riseSpeed * Time.Delta;
            riseSpeed += RiseAcceleration * Time.Delta;
        });
        yield return Over(RiseSeconds, _ => Transform.Position = Transform.Position.Add(y: riseSpeed * Time.Delta));
    }
}
