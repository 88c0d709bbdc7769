namespace Mobbi.FeelingGood;

/// <summary>Lets the giant head blink.</summary>
sealed class Blinking : Component
{
    const float Shut = .13f;

    float secondsUntilBlink = 1.5f;

    protected override void OnUpdate()
    {
        if ((secondsUntilBlink -= Time.Delta) < -Shut) secondsUntilBlink = 2 + 2 * Chance.Value;
        this.Require<RiggedModelRenderer>().EyesShut = secondsUntilBlink < 0;
    }
}
