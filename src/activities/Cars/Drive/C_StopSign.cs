namespace Mobbi.Cars;

/// <summary>A sign that says stop on one face and go on the other. A new flip takes over from one that is still going on.</summary>
public sealed class C_StopSign : Component
{
    /// <summary>Degrees around its pole at which a face shows.⧉2</summary>
    const float Stop = 0;
    const float Go = 180;

    public float flipTime = 1;

    /// <summary>The board. Its z axis is the pole.</summary>
    public Transform signMesh = null!;

    public ParticleSystem[] windParticles = [];

    Coroutine? turning;

    /// <summary>Of the board. Its own angles are a hair beside those that it was given.</summary>
    float degrees;

    /// <summary>At once: the next car is still far away.</summary>
    public void ShowStop()
    {
        turning?.Stop();
        Turn(Stop);
    }

    public void ShowGo() => Begin(FlipSign(Go));

    /// <summary>Begins to turn to stop, thinks better of it and shows go again.</summary>
    public void Spin() => Begin(DoubleFlipSign(Stop, Go, .4f));

    public void SetParticlesActive(bool active)
    {
        foreach (var wind in windParticles)
            if (active) wind.Play();
            else wind.Stop();
    }

    void Begin(IEnumerator<Wait> flips) => Restart(ref turning, flips);

    IEnumerator<Wait> DoubleFlipSign(float firstFlip, float returnFlip, float delay)
    {
        var first = Run(FlipSign(firstFlip));
        try { yield return Wait.Seconds(delay); }
        finally { first.Stop(); }
        yield return Wait.For(FlipSign(returnFlip));
    }

    IEnumerator<Wait> FlipSign(float rotation)
    {
        float from = degrees;
        if (from == Go && rotation == Stop) Sound.Play("sfx_cr_mobbi_traffic_sign_stop", Transform);
        else if (from == Stop && rotation == Go) Sound.Play("sfx_cr_mobbi_traffic_sign_go", Transform);
        SetParticlesActive(true);
        try
        {
            yield return Over(flipTime, progress => Turn(float.Lerp(from, rotation, progress)));
            Turn(rotation);
        }
        finally
        {
            SetParticlesActive(false);
        }
    }

    void Turn(float to) => signMesh.LocalAngles = new(0, 0, degrees = to);
}
