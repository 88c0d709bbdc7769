using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests that stack bricks on the base plate of a building area, with simulated fingers.</summary>
public abstract class BuildingAreaFixture
{
    private protected readonly BuildComponentTestScene site = new();

    protected PlaySession Play => site.Play;

    protected void MoveTo(BuildComponentProp piece, float x, float y = 0)
    {
        piece.Transform.Position = new(x, y, 0);
        Play.Wait(.1f);
    }
}
