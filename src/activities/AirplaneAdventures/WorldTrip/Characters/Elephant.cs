namespace Mobbi.AirplaneAdventures;

/// <summary>Baby elephant that trumpets when the plane arrives.</summary>
public sealed class Elephant : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => PerformInteraction());
}
