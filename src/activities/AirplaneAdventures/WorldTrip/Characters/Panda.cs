namespace Mobbi.AirplaneAdventures;

/// <summary>Dances when the plane comes.</summary>
public sealed class Panda : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => Trigger("Happy", .15f));
}
