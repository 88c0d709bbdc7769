namespace Mobbi.AirplaneAdventures;

/// <summary>Trumpets at the plane.</summary>
public sealed class Elephant : WW_Animal, IMakesRoom
{
    float IMakesRoom.Breadth => 1.7f;

    public override void Greet(Transform target) => TurnAndGreet(target, () => PerformInteraction());
}
