namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a palm tree that drops leaves and a pineapple when tapped.</summary>
public sealed class TreeShake_SUNS : TappableEffect
{
    public Pineapple_SUNS pineapple = null!;

    /// <summary>Maximum tilt of the shaken palm, in degrees.</summary>
    public float rotationForce = 5;

    /// <summary>Cooldown between two shakes of the palm tree, in seconds.</summary>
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
