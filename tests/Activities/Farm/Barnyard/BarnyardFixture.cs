namespace Mobbi.Farm.Tests;

/// <summary>Base class for tests in the barnyard. Each test starts when the kids have arrived and the animals are still asleep.</summary>
public abstract class BarnyardFixture
{
    // Free positions in the yard, in front of the barn.
    protected static readonly Vector3 leftInYard = new(-2.5f, .1f, -1.5f);
    protected static readonly Vector3 rightInYard = new(2.5f, .1f, -1.5f);

    protected readonly PlaySession play = FarmPlay.Open("Barnyard").Wait(8);
    protected readonly GM_Controller yard = GM_Controller.Instance!;

    protected void TapAllDoors(float secondsBetween)
    {
        foreach (var door in yard.barn.Doors) play.Tap(door).Wait(secondsBetween);
    }
}
