using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Base class for tests of a building puzzle, in which a brick model explodes and the player rebuilds it. The model is intact at first.
/// </summary>
public abstract class BlueprintFixture
{
    // Duration of a tapped brick's flight to its position, in seconds.
    protected const float FlightSeconds = 1.2f;

    private protected readonly BlueprintTestScene yard = new();

    protected BuildBlueprint Model => yard.Model;

    protected KiroPlasticBrick Brick(string name) => yard[name];

    /// <summary>Rebuilds the exploded model by tapping its bricks, and asserts that each of them flies to its position.</summary>
    protected void RebuildWithTaps()
    {
        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" })
        {
            yard.Play.Tap(name).Wait(FlightSeconds);
            Assert.True(Brick(name).IsLocked);
        }
    }
}
