namespace Mobbi.FeelingGood;

/// <summary>Lets the giant head blink.</summary>
sealed class Blinking : Component
{
    const float Shut = .13f;

    float untilNext = 1.5f;

    protected override void OnUpdate()
    {
        if ((untilNext -= Time.Delta) < -Shut) untilNext = 2 + 2 * Chance.Value;
        this.Require<RiggedModelRenderer>().EyesShut = untilNext < 0;
    }
}
