namespace Mobbi.FeelingGood;

/// <summary>Makes the giant figure's head blink every two to four seconds.</summary>
sealed class Blinking : Component
{
    const float ClosedSeconds = .13f;

    float secondsUntilBlink = 1.5f;

    protected override void OnUpdate()
    {
        secondsUntilBlink -= Time.Delta;
        if (secondsUntilBlink < -ClosedSeconds) secondsUntilBlink = 2 + 2 * GameRandom.NextValue;
        this.Require<RiggedModelRenderer>().AreEyesShut = secondsUntilBlink < 0;
    }
}
