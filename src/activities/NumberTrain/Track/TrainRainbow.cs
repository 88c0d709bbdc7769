namespace Mobbi.NumberTrain;

/// <summary>The rainbow that the funnel blows when a round is won. It drifts before the viewer, and wobbles when it is tapped.</summary>
public sealed class TrainRainbow : Component
{
    /// <summary>The movements in which it grows out of the funnel, and in which it goes.⧉2</summary>
    public const string Start = "RainbowFromFunnel_Start";
    public const string End = "RainbowFromFunnel_End";

    /// <summary>Units a second gained each second, upwards.</summary>
    const float RiseAcceleration = .25f;

    const float MinZ = -2;

    public Animator animator = null!;

    /// <summary>Its clouds and its bow, whose sizes its movements set anew in each frame.⧉3</summary>
    public Transform leftCloud = null!;
    public Transform rightCloud = null!;
    public Transform bow = null!;

    public KeyCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    public float cloudWobbleMagnitude = .3f;
    public float cloudWobbleDuration = 1;
    public float jointWobbleMagnitude = .12f;

    public SoundClip cloudPuffCLip = null!;
    public SoundClip rainbowHarpClip = null!;

    public SoundClip[] rainbowAppearClips = [];

    readonly float[] scaleMultipliers = [1, 1, 1];
    Coroutine? wobble;
    Vector3 funnelRainbowInitLocPos;

    static Train Train => Train.Instance;

    public void Emit(Train train)
    {
        Object.IsActive = true;
        Transform.SetParent(train.Transform, keepWorld: false);
        Transform.SetLocal(funnelRainbowInitLocPos, Angle.Euler(0, 90, 0), Vector3.One);
        Run(Fly());
    }

    public void LeftCloudTap() => Wobble(-1, 1, cloudPuffCLip);

    public void RightCloudTap() => Wobble(1, -1, cloudPuffCLip);

    public void RainbowTapped() => Wobble(.5f, .5f, null);

    protected override void OnCreated() => funnelRainbowInitLocPos = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        leftCloud.LocalScale *= scaleMultipliers[0];
        rightCloud.LocalScale *= scaleMultipliers[1];
        bow.LocalScale *= scaleMultipliers[2];
    }

    void Wobble(float left, float right, SoundClip? puff)
    {
        Train.PlayClip(puff);
        Train.PlayClip(rainbowHarpClip);
        Over(ref wobble, cloudWobbleDuration, progress =>
        {
            float swing = cloudWobbleCurve.Evaluate(progress);
            scaleMultipliers[0] = 1 + swing * left * cloudWobbleMagnitude;
            scaleMultipliers[1] = 1 + swing * right * cloudWobbleMagnitude;
            scaleMultipliers[2] = 1 + swing * jointWobbleMagnitude;
        });
    }

    IEnumerator<Wait> Fly()
    {
        animator.Play(Start);
        Train.PlayClip(Chance.Pick(rainbowAppearClips));
        yield return Wait.Seconds(.7f * animator.InfoOf(Start).Length);
        Transform.Parent = null;
        foreach (var kid in Train.trainKids) kid.MarvelAt(Transform);
        var begin = Transform.Position;
        Vector3 target = begin with { X = Camera.For(this).Transform.Position.X };
        Vector3 speed = default;
        yield return Over(1.2f, progress =>
        {
            Transform.Position = Vector3.Lerp(begin, target, Easing.Quadratic.InOut(progress)) with
            {
                Z = Blend.Lerp(begin.Z, MinZ, Easing.Quadratic.Out(progress)),
            };
            target += speed * Time.Delta;
            speed.Y += RiseAcceleration * Time.Delta;
        });
        yield return Over(2, _ => Transform.Position += speed * Time.Delta);
        animator.SetTrigger("End");
        yield return Wait.Seconds(.95f * animator.InfoOf(End).Length);
        Object.IsActive = false;
    }
}
