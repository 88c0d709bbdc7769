namespace Mobbi.FireRescue;

/// <summary>A helicopter that crosses the picture now and then, and bobs when it is tapped.</summary>
sealed class FireRescueCopterCameo : ScreenCrosser2022
{
    // Degrees a second.
    const float SpinSpeed = 500;

    const float PunchSeconds = .75f;

    public Transform propellor = null!;

    /// <summary>What bobs.</summary>
    public Transform tweeningTarget = null!;

    public Vector3 punchAmount = new(0, .6f, 0);

    // At the edge of the picture the turning rotor reaches in and out of it. The hum begins once, and ends with the crossing.
    public override void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible && loopAudio is { IsPlaying: false }) loopAudio.Play();
    }

    protected override void OnUpdate() => propellor.LocalRotation *= Angle.Euler(0, SpinSpeed * Time.Delta, 0);

    protected override void HandleTap()
    {
        var input = this.Require<MobbiTouchInput>();
        input.IsTappable = false;
        tweeningTarget.Punch(punchAmount, PunchSeconds, vibrato: 6).WhenDone(() => input.IsTappable = true);
        base.HandleTap();
    }
}
