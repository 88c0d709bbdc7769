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

    /// <summary>Applies the wobble after the animator, which sets the scales in each frame.</summary>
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

    /// <summary>Makes the rainbow wobble. The parameters are the direction and strength for each cloud, from -1 to 1.</summary>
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

    /// <summary>Coroutine in which the rainbow grows out of the funnel, and comes off the train shortly before it is complete.</summary>
    IEnumerator<Wait> GrowFromFunnel()
    {
        const float DetachFraction = .7f;
        animator.Play(Start);
        Train.PlayClip(GameRandom.Pick(rainbowAppearClips));
        yield return Wait.Seconds(DetachFraction * animator.GetStateInfo(Start).Length);
        Transform.Parent = null;
    }

    /// <summary>Coroutine in which the rainbow flies to the middle of the screen, and then rises slowly.</summary>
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
