using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a building puzzle whose model has not exploded yet.</summary>
public abstract class BlueprintFixture
{
    private protected readonly BlueprintTestScene yard = new();

    protected BuildBlueprint Model => yard.Model;

    protected KiroPlasticBrick Brick(string name) => yard[name];
}
