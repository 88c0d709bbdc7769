using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a figure that can be attached to the pieces of a building area.</summary>
public abstract class BuildingFigureFixture
{
    private protected readonly BuildComponentTestScene site = new();
    protected readonly BrickBuildingTottle leo;

    protected BuildingFigureFixture()
    {
        leo = site.AddFigure("Leo", -4);
        Play.Wait(Time.FrameSeconds);
    }

    protected PlaySession Play => site.Play;

    protected BuildComponentTottle LeosPiece => leo.Get<BuildComponentTottle>()!;
}
