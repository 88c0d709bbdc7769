using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Framework.Tests;

/// <summary>Building area with a figure that can be attached to the pieces.</summary>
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
