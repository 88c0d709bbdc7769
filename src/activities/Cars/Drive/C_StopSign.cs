namespace Mobbi.Cars;

/// <summary>Hand-held road sign with a "stop" side and a "go" side. Each new turn of the sign cancels the current one.</summary>
public sealed class C_StopSign : Component
{
    /// <summary>Angle at which the road sign shows its "stop" side, in degrees.</summary>
    const float StopAngle = 0;

    /// <summary>Angle at which the road sign shows its "go" side, in degrees.</summary>
    const float GoAngle = 180;

    /// <summary>Time the road sign takes to flip to its other side, in seconds.</summary>
    public float flipTime = 1;

    /// <summary>Board of the road sign, which rotates around its z axis.</summary>
    public Transform signMesh = null!;

    /// <summary>Particle systems for the gusts of wind that appear while the road sign turns.</summary>
    public ParticleSystem[] windParticles = [];

    Coroutine? turning;

    /// <summary>
    /// Current rotation of the road sign, in degrees. Stored separately, because the transform's angles are too imprecise for comparisons.
    /// </summary>
    float boardAngle;

    /// <summary>Shows the "stop" side of the road sign immediately, without an animation.</summary>
    public void ShowStop()
    {
        turning?.Stop();
        SetBoardAngle(StopAngle);
    }

    /// <summary>Turns the road sign to its "go" side.</summary>
    public void ShowGo() => RestartTurning(FlipSign(GoAngle));

    /// <summary>Starts turning the road sign to its "stop" side, but then turns it back to its "go" side.</summary>
    public void Spin() => RestartTurning(DoubleFlipSign(StopAngle, GoAngle, delay: .4f));

    public void SetParticlesActive(bool active)
    {
        foreach (var wind in windParticles)
        {
            if (active) wind.Play();
            else wind.Stop();
        }
    }

    void RestartTurning(IEnumerator<Wait> flips) => Restart(ref turning, flips);

    IEnumerator<Wait> DoubleFlipSign(float firstFlip, float returnFlip, float delay)
    {
        var first = RunCoroutine(FlipSign(firstFlip));
        try
        {
            yield return Wait.Seconds(delay);
        }
        finally
        {
            first.Stop();
        }
        yield return Wait.For(FlipSign(returnFlip));
    }

    IEnumerator<Wait> FlipSign(float targetAngle)
    {
        float startAngle = boardAngle;
        PlayFlipSound(startAngle, targetAngle);
        SetParticlesActive(true);
        try
        {
            yield return Over(flipTime, progress => SetBoardAngle(float.Lerp(startAngle, targetAngle, progress)));
            SetBoardAngle(targetAngle);
        }
        finally
        {
            SetParticlesActive(false);
        }
    }

    /// <summary>Plays the sound of a full flip. A sign that turns back halfway makes no sound.</summary>
    void PlayFlipSound(float startAngle, float targetAngle)
    {
        if (startAngle == GoAngle && targetAngle == StopAngle) Sound.Play("sfx_cr_mobbi_traffic_sign_stop", Transform);
        else if (startAngle == StopAngle && targetAngle == GoAngle) Sound.Play("sfx_cr_mobbi_traffic_sign_go", Transform);
    }

    void SetBoardAngle(float angle)
    {
        boardAngle = angle;
        signMesh.LocalEulerAngles = new(0, 0, angle);
    }
}
