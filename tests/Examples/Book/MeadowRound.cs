/*
 * Holds the boat away from the ducks until the first one follows, then has the grandmother tapped
 * for bread.
 */
namespace Toybox.Examples.Tests;

sealed class MeadowRound() : BookRound("Meadow")
{
    protected override void Play()
    {
        var pond = The<PondController>();
        Transform boat = pond.boat!.Transform, duck = pond.ducks[0].Transform;
        Drag(pond.boat, onto: new Vector3(4, 0, 0), holdFor: 3);
        Reward("the ducks follow the boat", () => Vector3.Distance(boat.Position, duck.Position) < 4);
        Wait(5);
        Tap(pond.grandmother!);
        Wait(1);
        // Without bread the condition is just false, so it can be asked before any exists.
        Reward("they hurry to the bread", () => Scenes.FindObject("Bread") is { } bread && Vector3.Distance(bread.Transform.Position, duck.Position) < 2.5f);
    }
}
