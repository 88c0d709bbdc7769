namespace Mobbi.NumberTrain;

/// <summary>
/// Large balloon in the shape of the number 10. It flies in, says "ten" and sways. When tapped, it deflates, shoots off with a trail of
/// bubbles, and returns.
/// </summary>
public sealed class BigBalloon : Component, IPointerDown
{
    /// <summary>Duration of the balloon's entrance, in seconds.</summary>
    const float FlyInTime = 1.75f;

    /// <summary>Delay before the balloon says "ten", in seconds from the start of its entrance.</summary>
    const float SpeechDelay = .67f;

    /// <summary>Vertical offset halfway through the balloon's entrance, in units. Negative for a dip.</summary>
    const float DipHeight = -2;

    /// <summary>
    /// Distance from the balloon's centre to its left and right edge, in units. Keeps it off the screen before its entrance.
    /// </summary>
    const float HalfWidth = 1.2f;

    /// <summary>Time that the balloon takes to deflate, in seconds.</summary>
    const float DeflateSeconds = 2;

    /// <summary>Scale of the deflated balloon.</summary>
    static readonly Vector3 deflatedScale = new(.2f, .5f, .2f);

    /// <summary>Angular frequency of the sideways sway, in radians per second.</summary>
    public float wobbleSidewaysSpeed = 1;

    /// <summary>Maximum angle of the sideways sway, in degrees.</summary>
    public float wobbleSidewaysExtent = 10;

    /// <summary>Height that the balloon bobs up and down, in units.</summary>
    public float bobHeight = .3f;

    /// <summary>Acceleration of the deflating balloon, in units per second squared.</summary>
    public float acceleration = 1;

    /// <summary>Maximum speed of the deflating balloon, in units per second.</summary>
    public float topSpeed = 15;

    /// <summary>Steering strength of the deflating balloon towards the point that it circles. Higher values make tighter curves.</summary>
    public float magnetForceMultiplier = 2;

    /// <summary>Emitter for the bubbles behind the deflating balloon.</summary>
    public BubbleSquirter bubbles = null!;

    /// <summary>Initial speed of the bubbles behind the deflating balloon, in units per second.</summary>
    public float bubbleBlowVelocity = 5;

    /// <summary>Emission rate of the deflating balloon, in bubbles per second.</summary>
    public float bubbleEmitRate = 10;

    public SoundSource aSource = null!;

    public SoundClip[] deflateClips = [];

    /// <summary>Collider that receives taps. Disabled while the balloon is deflating.</summary>
    public Collider touchArea = null!;

    public Renderer modelRenderer = null!;

    Coroutine? flight;

    // Position around which the inflated balloon sways.
    Vector3 restPosition;

    // Horizontal direction of the balloon's last flight: 1 for right, -1 for left.
    float flightDirection = 1;

    /// <summary>Inflates the balloon and makes it fly in from the right.</summary>
    /// <param name="playVO">Whether the balloon says "ten".</param>
    public void AnimateIn(bool playVO)
    {
        touchArea.IsEnabled = true;
        aSource.Volume = 1;
        Transform.LocalScale = Vector3.One;
        Restart(ref flight, FlyIn(playVO));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!touchArea.IsEnabled) return;
        SayTen();
        Restart(ref flight, FlyAway());
    }

    protected override void OnCreated() => restPosition = Transform.Position;

    void SayTen() => aSource.PlayOneShot(NumbersStation.Instance.NumberVOs[10]);

    void Sway(float time, float height)
    {
        float roll = wobbleSidewaysExtent * MathF.Sin(time * wobbleSidewaysSpeed);
        Transform.SetPose(restPosition.Add(y: height), Angle.Euler(0, 180, roll));
    }

    IEnumerator<Wait> FlyIn(bool playVO)
    {
        var cornerRay = Camera.GetCameraOf(this).RayThrough(new(Screen.Width, .9f * Screen.Height));
        var start = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.CreateThrough(restPosition), cornerRay).Add(x: HalfWidth);
        bool isSpeechPending = playVO;
        yield return Over(FlyInTime, progress =>
        {
            float elapsedTime = progress * FlyInTime;
            Sway(elapsedTime, height: 0);
            float easedProgress = Easing.Cubic.Out(progress);
            Transform.Position = Vector3.Lerp(start, restPosition, easedProgress).Add(y: DipHeight * Curves.Arc(easedProgress));
            if (!isSpeechPending || elapsedTime <= SpeechDelay) return;
            isSpeechPending = false;
            SayTen();
        });
        yield return Wait.For(Hover());
    }

    IEnumerator<Wait> Hover()
    {
        for (float time = 0; ; time += Time.Delta)
        {
            Sway(FlyInTime + time, bobHeight * (1 - MathF.Cos(time * MathF.PI / 2)) / 2);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> FlyAway()
    {
        touchArea.IsEnabled = false;
        flightDirection = -flightDirection;
        DeflatingFlight deflating = new(this);
        foreach (var kid in Train.Instance.trainKids) kid.MarvelAt(Transform);
        aSource.PlayOneShot(GameRandom.Pick(deflateClips));
        aSource.Volume = 1;
        aSource.Play();
        yield return DeflateInCurve(deflating);
        // Afterwards, the balloon rises until it is off the screen.
        while (modelRenderer.IsVisible && Transform.Position.Y > 0)
        {
            deflating.Rise();
            aSource.Volume = MathF.Max(aSource.Volume - 2 * Time.Delta, 0);
            yield return Wait.NextFrame;
        }
        aSource.Stop();
        AnimateIn(playVO: false);
    }

    /// <summary>Makes the balloon deflate and fly in a curve, around a point that moves sideways.</summary>
    Wait DeflateInCurve(DeflatingFlight deflating)
    {
        Vector3 targetStart = Transform.Position.Add(x: flightDirection);
        Vector3 targetEnd = targetStart.Add(x: 3 * flightDirection);
        return Over(DeflateSeconds, progress =>
        {
            Transform.LocalScale = Vector3.Lerp(Vector3.One, deflatedScale, progress);
            deflating.CircleAround(Vector3.Lerp(targetStart, targetEnd, progress));
        });
    }
}
