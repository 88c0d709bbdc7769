namespace Mobbi.AirplaneAdventures;

/// <summary>Panda that dances when the plane arrives.</summary>
public sealed class Panda : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => Trigger("Happy", resetAfter: .15f));
}
