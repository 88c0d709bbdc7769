namespace Mobbi.SoundsOfSummer;

/// <summary>A palm that sheds leaves when it is tapped, and a pineapple.</summary>
public sealed class TreeShake_SUNS : TappableEffect
{
    public Pineapple_SUNS pineapple = null!;

    /// <summary>Degrees.</summary>
    public float rotationForce = 5;

    /// <summary>Seconds until it reacts again.</summary>
    public float cooldownTime = 2;

    double nextShakeTime;

    public override void TapReaction()
    {
        if (Time.Now < nextShakeTime) return;
        nextShakeTime = Time.Now + cooldownTime;
        base.TapReaction();
        Transform.PunchRotation(new(0, 0, rotationForce), 1);
        pineapple.JumpTo();
    }
}
