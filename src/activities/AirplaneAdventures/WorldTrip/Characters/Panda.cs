namespace Mobbi.AirplaneAdventures;

/// <summary>Panda that dances when the plane arrives.</summary>
public sealed class Panda : WW_Animal
{
    public override void Greet(Transform target) => TurnAndGreet(target, () => SetTriggerBriefly("Happy", resetAfter: .15f));
}
