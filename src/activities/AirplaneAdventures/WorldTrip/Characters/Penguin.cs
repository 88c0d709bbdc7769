namespace Mobbi.AirplaneAdventures;

/// <summary>Never keeps its head still, and is beside itself when the plane comes.</summary>
public sealed class Penguin : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => Trigger("Excited0", .15f));

    protected override void OnStarted()
    {
        base.OnStarted();
        lookAroundIntervalMin = .5f;
        lookAroundIntervalMax = 1.5f;
    }
}
