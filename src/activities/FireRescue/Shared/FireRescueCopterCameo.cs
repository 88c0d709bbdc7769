namespace Mobbi.FireRescue;

/// <summary>Background helicopter that flies across the screen now and then, and bobs when tapped.</summary>
sealed class FireRescueCopterCameo : ScreenCrosser2022
{
    // Rotation speed of the helicopter's rotor, in degrees per second.
    const float SpinSpeed = 500;

    const float PunchSeconds = .75f;

    public Transform propellor = null!;

    /// <summary>Part of the helicopter that bobs when tapped.</summary>
    public Transform tweeningTarget = null!;

    public Vector3 punchAmount = new(0, .6f, 0);

    // Plays the helicopter's sound while it is visible, without restarting it at the edge of the screen, where the rotating rotor changes
    // the visibility several times.
    public override void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible && loopAudio is { IsPlaying: false }) loopAudio.Play();
    }

    protected override void OnUpdate() => propellor.LocalRotation *= Angle.Euler(0, SpinSpeed * Time.Delta, 0);

    protected override void HandleTap()
    {
        var input = this.Require<MobbiTouchInput>();
        input.IsTappable = false;
        tweeningTarget.PunchPosition(punchAmount, PunchSeconds, vibrato: 6).WhenDone(() => input.IsTappable = true);
        base.HandleTap();
    }
}
