namespace Mobbi.AirplaneAdventures;

/// <summary>Penguin that looks around constantly, and gets excited when the plane arrives.</summary>
public sealed class Penguin : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => SetTriggerBriefly("Excited0", resetAfter: .15f));

    protected override void OnStarted()
    {
        base.OnStarted();
        lookAroundIntervalMin = .5f;
        lookAroundIntervalMax = 1.5f;
    }
}
