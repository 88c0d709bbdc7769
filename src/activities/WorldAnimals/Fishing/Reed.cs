namespace Mobbi.WorldAnimals;

/// <summary>Sways in the wind, and bends when it is touched.</summary>
public sealed class Reed : Component, IPointerDown
{
    const float Bend = 30;

    Coroutine? anim;
    float dir = 1;

    /// <summary>Degrees.</summary>
    public float maxAngle = 12;

    /// <summary>Degrees a second.</summary>
    public float windSpeed = 7;

    float Lean
    {
        get => GeometryClasses.SignedAngle(Transform.Angles.Z);
        set => Transform.Angles = new(0, 0, value);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        BoatAndFisherman.Instance?.PlayReedTapClip();
        Restart(ref anim, BendDown());
    }

    protected override void OnStarted()
    {
        dir = Chance.Happens(.5f) ? 1 : -1;
        Restart(ref anim, Sway());
    }

    IEnumerator<Wait> Sway()
    {
        for (float start = 0, target; ; start = target, dir = -dir)
        {
            target = dir * Chance.Range(.2f * maxAngle, maxAngle);
            yield return LeanTo(start, target, MathF.Abs(target - start) / windSpeed, Tween.QuadInOut);
        }
    }

    IEnumerator<Wait> BendDown()
    {
        float target = dir * Bend;
        dir = -dir;
        yield return LeanTo(Lean, target, .25f, Tween.QuadOut);
        yield return LeanTo(target, -target / 2, .67f, Tween.QuadInOut);
        yield return LeanTo(-target / 2, 0, .5f, Tween.QuadInOut);
        dir = -dir;
        Restart(ref anim, Sway());
    }

    Wait LeanTo(float from, float to, float seconds, Func<float, float, float, float, float> ease) =>
        Over(seconds, progress => Lean = Blend.Lerp(from, to, ease(progress, 0, 1, 1)));
}
