namespace Mobbi.WorldAnimals;

/// <summary>Reed that sways in the wind and bends when tapped.</summary>
public sealed class Reed : Component, IPointerDown
{
    /// <summary>Bend angle of the reed after a tap, in degrees.</summary>
    const float BendAngle = 30;

    /// <summary>Maximum sway angle of the reed, in degrees.</summary>
    public float maxAngle = 12;

    /// <summary>Sway speed of the reed, in degrees per second.</summary>
    public float windSpeed = 7;

    Coroutine? movement;
    float nextDirection = 1;

    float LeanAngle
    {
        get => GeometryClasses.SignedAngle(Transform.EulerAngles.Z);
        set => Transform.EulerAngles = new(0, 0, value);
    }

    protected override void OnStarted()
    {
        nextDirection = GameRandom.Happens(.5f) ? 1 : -1;
        Restart(ref movement, Sway());
    }

    IEnumerator<Wait> Sway()
    {
        float angle = 0;
        while (true)
        {
            float target = nextDirection * GameRandom.Range(.2f * maxAngle, maxAngle);
            yield return LeanTo(angle, target, MathF.Abs(target - angle) / windSpeed, Tween.QuadInOut);
            angle = target;
            nextDirection = -nextDirection;
        }
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        BoatAndFisherman.Instance?.PlayReedTapClip();
        Restart(ref movement, BendDown());
    }

    IEnumerator<Wait> BendDown()
    {
        float bendDirection = nextDirection;
        float target = bendDirection * BendAngle;
        float rebound = -target / 2;
        // Another tap during this movement bends the reed to the other side.
        nextDirection = -bendDirection;
        yield return LeanTo(LeanAngle, target, seconds: .25f, Tween.QuadOut);
        yield return LeanTo(target, rebound, seconds: .67f, Tween.QuadInOut);
        yield return LeanTo(rebound, 0, seconds: .5f, Tween.QuadInOut);
        nextDirection = bendDirection;
        Restart(ref movement, Sway());
    }

    Wait LeanTo(float from, float to, float seconds, Func<float, float, float, float, float> ease) =>
        Over(seconds, progress => LeanAngle = Blend.Lerp(from, to, ease(progress, 0, 1, 1)));
}
