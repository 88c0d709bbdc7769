using Mobbi;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test scene with a snack and three drop targets for it: an eater, an oven and a cook.</summary>
sealed class Canteen : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 2, -24));
        var snack = Add(Toy.Football(), new(0, 2, 0), name: "Snack").Add<Snack>();
        snack.eaters.Add(Add<Eater>(new(-6, 2, 0)));
        var cook = Add(Toy.RoundPerson(Characters.Cook), new(-3, 4.7f, 0), yaw: 180, name: "Cook");
        cook.AddCharacter<ComplexCharacter>(character =>
        {
            character.ItemHoldParent = cook.Find(HoldSockets.BothHands)!.Transform;
            character.snapRefTransform = cook.AddChild("Chest", new(0, 1.1f, 0)).Transform;
        });
        snack.ovens.Add(Add<Oven>(new(6, 2, 0)));
    }
}
