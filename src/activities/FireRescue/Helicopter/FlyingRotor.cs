using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;
using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>Keeps the helicopter's rotor spinning during a flight, and plays its sound.</summary>
sealed class FlyingRotor(HelicopterPropellor propellor)
{
    /// <summary>Rotor speed during take-off and while the player is steering, in degrees per frame.</summary>
    const float flyingPropellorSpeed = 14;

    /// <summary>Rotor speed while the helicopter hovers, in degrees per frame.</summary>
    const float hoverPropellorSpeed = 8;

    /// <summary>Acceleration of the rotor: change per second of its speed in degrees per frame.</summary>
    const float Acceleration = 10;

    const float StopSeconds = 3;

    Coroutine? spinning;
    float propellorSpeed;
    float propellorTargetSpeed;
    bool isPlayingFlyingLoop;

    static HelicopterController Helicopter => HelicopterController.Instance!;

    static bool IsFast => Helicopter.IsUserInteraction || Helicopter.HelicopterState == State.TakingOff;

    public void Start() => propellor.Restart(ref spinning, PropellorCoroutine());

    public void Stop() => propellor.Restart(ref spinning, StopPropellorCoroutine());

    public void PlayFlyingLoop()
    {
        if (isPlayingFlyingLoop) return;
        isPlayingFlyingLoop = true;
        Sound.RaiseEvent(AudioId.FlyingLoop, propellor.Transform);
    }

    public void StopFlyingLoop()
    {
        if (!isPlayingFlyingLoop) return;
        isPlayingFlyingLoop = false;
        Sound.RaiseEvent(AudioId.StopFlyingLoop, propellor.Transform);
    }

    IEnumerator<Wait> PropellorCoroutine()
    {
        PlayFlyingLoop();
        while (Helicopter.ActivePassenger)
        {
            propellorTargetSpeed = IsFast ? flyingPropellorSpeed : hoverPropellorSpeed;
            TurnAt(propellorSpeed.MoveToward(propellorTargetSpeed, Acceleration * Time.Delta));
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> StopPropellorCoroutine()
    {
        float startSpeed = propellorSpeed;
        yield return propellor.Over(StopSeconds, t => TurnAt((1 - t) * startSpeed), onComplete: StopFlyingLoop);
    }

    void TurnAt(float speed)
    {
        propellorSpeed = Math.Clamp(speed, 0, HelicopterPropellor.maxPropellorSpeed);
        propellor.Turn(propellorSpeed);
    }
}
