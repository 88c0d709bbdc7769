namespace Mobbi.NumberTrain;

/// <summary>
/// Says "ten" as it swoops in, and sways. A tap lets the air out: it rockets off in a bow on a stream of bubbles, and comes back.
/// </summary>
public sealed class BigBalloon : Component, IPointerDown
{
    const float FlyInTime = 1.75f;
    const float SpeechDelay = .67f;
    const float DipHeight = -2;
    const float DeflateSeconds = 2;

    static readonly Vector3 deflatedScale = new(.2f, .5f, .2f);

    /// <summary>Radians a second, degrees and units.⧉3</summary>
    public float wobbleSidewaysSpeed = 1;
    public float wobbleSidewaysExtent = 10;
    public float bobHeight = .3f;

    public float acceleration = 1;
    public float topSpeed = 15;

    /// <summary>How strongly it is pulled round its bow.</summary>
    public float magnetForceMultiplier = 2;

    /// <summary>Whose bubbles it blows.</summary>
    public BubbleSquirter bubbles = null!;

    public float bubbleBlowVelocity = 5;
    public float bubbleEmitRate = 10;

    public SoundSource aSource = null!;

    public SoundClip[] deflateClips = [];

    public Collider shape = null!;

    public Renderer look = null!;

    Coroutine? flight;
    Vector3 place;

    // The side of the next flight.
    float dir = 1;

    public void AnimateIn(bool playVO)
    {
        shape.IsEnabled = true;
        aSource.Volume = 1;
        Transform.LocalScale = Vector3.One;
        Restart(ref flight, FlyIn(playVO));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!shape.IsEnabled) return;
        SayTen();
        Restart(ref flight, FlyAway());
    }

    protected override void OnCreated() => place = Transform.Position;

    void SayTen() => aSource.PlayOneShot(NumbersStation.Instance.NumberVOs[10]);

    void Sway(float time, float height)
    {
        Transform.SetPose(place.Add(y: height), Angle.Euler(0, 180, wobbleSidewaysExtent * MathF.Sin(time * wobbleSidewaysSpeed)));
    }

    IEnumerator<Wait> FlyIn(bool playVO)
    {
        var corner = DragPlane.Through(place);
        var start = GeometryClasses.GetPlaneAndRayIntersectionPoint(corner,
            Camera.For(this).RayThrough(new(Screen.Width, .9f * Screen.Height)));
        yield return Over(FlyInTime, progress =>
        {
            Sway(progress * FlyInTime, 0);
            float way = Easing.Cubic.Out(progress);
            Transform.Position = Vector3.Lerp(start, place, way).Add(y: DipHeight * Curves.Arc(way));
            if (!playVO || progress * FlyInTime <= SpeechDelay) return;
            playVO = false;
            SayTen();
        });
        for (float time = 0; ; time += Time.Delta)
        {
            Sway(FlyInTime + time, bobHeight * (1 - MathF.Cos(time * MathF.PI / 2)) / 2);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> FlyAway()
    {
        shape.IsEnabled = false;
        dir = -dir;
        Vector3 pull = Transform.Position.Add(x: dir);
        Vector3 pullEnd = pull.Add(x: 3 * dir);
        float speed = 5;
        float angle = 0;
        float turning = 0;
        float due = 0;
        foreach (var kid in Train.Instance.trainKids) kid.MarvelAt(Transform);
        aSource.PlayOneShot(Chance.Pick(deflateClips));
        aSource.Volume = 1;
        aSource.Play();
        yield return Over(DeflateSeconds, progress =>
        {
            var toward = Vector3.Lerp(pull, pullEnd, progress) - Transform.Position;
            speed = MathF.Min(speed + acceleration * Time.Delta, topSpeed);
            float wanted = float.RadiansToDegrees(MathF.Atan2(toward.X, toward.Y));
            angle = Smooth.DampAngle(angle, wanted, ref turning, 1 / MathF.Max(toward.Length() * magnetForceMultiplier, .1f));
            Transform.LocalScale = Vector3.Lerp(Vector3.One, deflatedScale, progress);
            Rocket();
            for (due += Time.Delta; due > 1 / bubbleEmitRate; due -= 1 / bubbleEmitRate) Blow();
        });
        while (look.IsVisible && Transform.Position.Y > 0)
        {
            angle = Smooth.DampAngle(angle, 0, ref turning, .2f);
            Rocket();
            Blow();
            aSource.Volume = MathF.Max(aSource.Volume - 2 * Time.Delta, 0);
            yield return Wait.Frame;
        }
        aSource.Stop();
        AnimateIn(playVO: false);

        void Rocket() => Transform.SetPose(Transform.Position + Transform.Up * (speed * Time.Delta), Angle.Euler(0, 180, angle));

        void Blow() => bubbles.EmitBubble(Transform.Up * -bubbleBlowVelocity, Transform.Position);
    }
}
