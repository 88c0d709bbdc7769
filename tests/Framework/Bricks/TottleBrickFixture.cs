using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of <see cref="TottleBrick"/>. Provides two figures that can stand on the bricks of a building.</summary>
public abstract class TottleBrickFixture
{
    protected const float FigureZ = -1;

    private protected readonly BrickTestScene yard;
    protected readonly MobbiTottle kid;
    protected readonly MobbiTottle friend;

    protected TottleBrickFixture()
    {
        yard = new(building => building.looseDepth = -2);
        kid = AddTottleBrick("Kid", -5);
        friend = AddTottleBrick("Friend", 5);
        yard.Play.Wait(.1f);
    }

    protected PlaySession Play => yard.Play;

    /// <summary>Adds a figure with a <see cref="TottleBrick"/> that stands on the floor in front of the building.</summary>
    protected static MobbiTottle AddTottleBrick(string name, float x)
    {
        var figure = TestFigures.Create<MobbiTottle>(name, x, FloorY, sceneObject =>
        {
            sceneObject.Transform.Position = sceneObject.Transform.Position.Add(z: FigureZ);
            sceneObject.Add<TottleBrick>(tottleBrick => tottleBrick.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: .8f));
        });
        figure.groundLevel = FloorY;
        return figure;
    }

    protected KiroBrick AddToBuilding(string name, float x, float y)
    {
        var brick = BrickTestScene.AddBrick(name, x, y, configure: brick =>
            brick.attachpoints = [brick.Object.AddChild("Place", new(0, 1, 0)).Add<AttachPoint>()]);
        Play.Wait(Time.FrameSeconds);
        brick.SnapBrick();
        return brick;
    }

    protected static AttachPoint GetPlaceOn(KiroBrick brick) => brick.attachpoints[0];

    protected void AttachFigure(MobbiTottle figure, KiroBrick brick)
    {
        figure.AttachToPoint(GetPlaceOn(brick));
        Play.Wait(.1f);
        Assert.Same(GetPlaceOn(brick), figure.AttachPoint);
    }

    protected bool IsAtHome(MobbiTottle figure, float x) =>
        figure is { IsIdle: true, IsAttached: false, IsTouchable: true }
            && Vector3.Distance(figure.Transform.Position, new(x, FloorY, FigureZ)) < .2f;
}
