namespace Mobbi.SoundsOfSummer;

/// <summary>Palm tree that shakes when tapped, and drops leaves and a pineapple.</summary>
public sealed class TreeShake_SUNS : TappableEffect
{
    public Pineapple_SUNS pineapple = null!;

    /// <summary>Maximum tilt of the shaking palm tree, in degrees.</summary>
    public float rotationForce = 5;

    /// <summary>Cooldown between shakes of the palm tree, in seconds.</summary>
    public float cooldownTime = 2;

    double nextShakeTime;

    public override void RespondToTap()
    {
        if (Time.Now < nextShakeTime) return;
        nextShakeTime = Time.Now + cooldownTime;
        base.RespondToTap();
        Transform.PunchRotation(new(0, 0, rotationForce), seconds: 1);
        pineapple.JumpTo();
    }
}
