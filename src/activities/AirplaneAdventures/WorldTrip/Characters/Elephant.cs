namespace Mobbi.AirplaneAdventures;

/// <summary>Trumpets at the plane.</summary>
public sealed class Elephant : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => PerformInteraction());
}
