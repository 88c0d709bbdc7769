using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests of <see cref="BrickGuest"/> with two small figures in front of a building whose bricks have an attach point each.
/// </summary>
public sealed class BrickGuestTests
{
    const float GroundY = -3;
    const float FigureZ = -1;

    readonly BrickTestScene yard;
    readonly MobbiTottle kid;
    readonly MobbiTottle friend;

    public BrickGuestTests()
    {
        yard = new(building => building.looseDepth = -2);
        kid = AddGuest("Kid", -5);
        friend = AddGuest("Friend", 5);
        yard.Play.Wait(.1f);
    }

    PlaySession Play => yard.Play;

    /// <summary>Adds a figure that stands on the floor in front of the building.</summary>
    static MobbiTottle AddGuest(string name, float x)
    {
        var figure = TestFigures.Create<MobbiTottle>(name, x, GroundY, sceneObject =>
        {
            sceneObject.Transform.Position = sceneObject.Transform.Position.Add(z: FigureZ);
            sceneObject.Add<BrickGuest>(guest => guest.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: .8f));
        });
        figure.groundLevel = GroundY;
        return figure;
    }

    KiroBrick AddToBuilding(string name, float x, float y)
    {
        var brick = BrickTestScene.AddBrick(name, x, y, configure: brick =>
            brick.attachpoints = [brick.Object.AddChild("Place", new(0, 1, 0)).Add<AttachPoint>()]);
        Play.Wait(Time.FrameSeconds);
        brick.SnapBrick();
        return brick;
    }

    static AttachPoint GetPlaceOn(KiroBrick brick) => brick.attachpoints[0];

    void AttachFigure(MobbiTottle figure, KiroBrick brick)
    {
        figure.AttachToPoint(GetPlaceOn(brick));
        Play.Wait(.1f);
        Assert.Same(GetPlaceOn(brick), figure.AttachPoint);
    }

    bool IsAtHome(MobbiTottle figure, float x) =>
        figure is { IsIdle: true, IsAttached: false, IsTouchable: true }
            && Vector3.Distance(figure.Transform.Position, new(x, GroundY, FigureZ)) < .2f;

    [Fact]
    public void Figure_cannot_be_placed_where_a_menu_would_hide_its_face()
    {
        // The lower edge of the menu is at a height of 1.6 units.
        yard.Building.menus.Add(new SceneObject(name: "Screen").Add<UiRoot>().Rect.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        KiroBrick low = AddToBuilding("Low", -.5f, -2);
        KiroBrick middle = AddToBuilding("Middle", -.5f, -1);
        Assert.False(GetPlaceOn(low).CanAttach(kid));
        Assert.True(GetPlaceOn(middle).CanAttach(kid));

        var high = AddToBuilding("High", -.5f, 0);
        Assert.False(GetPlaceOn(high).CanAttach(kid));
    }

    [Fact]
    public void Dragged_figure_attaches_to_a_brick_which_then_cannot_be_taken()
    {
        var brick = AddToBuilding("Brick", .5f, -2);
        var finger = Play.Touch("Kid");
        // The finger holds the figure by its middle.
        finger.MoveTo(PixelAt(.5f, -.5f), seconds: .5f).Wait(.5f);
        Assert.False(yard.Building.AnchoredHumanBricks.Count > 0);

        finger.Lift().Wait(.1f);
        Assert.Same(GetPlaceOn(brick), kid.AttachPoint);
        Assert.False(brick.IsTopBrick());

        yard.DragAndHold(brick, 3, 0).Lift().Wait(.5f);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);

        kid.Detach();
        Play.Wait(.1f);
        Assert.True(brick.IsTopBrick());
    }

    [Fact]
    public void Place_is_unavailable_below_a_brick_and_beside_a_figure_that_overlaps_it()
    {
        KiroBrick low = AddToBuilding("Low", -1.5f, -2);
        KiroBrick neighbour = AddToBuilding("Next", -.5f, -2);
        KiroBrick distant = AddToBuilding("Far", 1.5f, -2);
        Assert.All(new[] { low, neighbour, distant }, brick => Assert.True(GetPlaceOn(brick).CanAttach(kid)));

        var roof = AddToBuilding("Roof", 1.5f, -1);
        Assert.False(GetPlaceOn(distant).CanAttach(kid));
        Assert.True(GetPlaceOn(roof).CanAttach(kid));

        yard.Building.ReleaseBrick(roof);
        Assert.True(GetPlaceOn(distant).CanAttach(kid));

        // Moves the figure over the neighbouring brick.
        kid.Get<BrickGuest>()!.Transform.Position = default;
        AttachFigure(kid, low);
        kid.Transform.Position = kid.Transform.Position.Add(x: .5f);
        kid.Get<BrickGuest>()!.UpdateWorldOutline();
        yard.Building.UpdateHumanPegsAvailability();
        Assert.False(GetPlaceOn(neighbour).CanAttach(friend));

        yard.Building.AnchorSlideAttachPoints(neighbour.attachpoints);
        Assert.True(GetPlaceOn(neighbour).CanAttach(friend));
    }

    [Fact]
    public void Figure_gets_down_and_runs_home_when_its_brick_is_vacuumed()
    {
        KiroBrick lowBrick = AddToBuilding("Brick", .5f, -2);
        KiroBrick highBrick = AddToBuilding("High", .5f, -1);

        AttachFigure(kid, highBrick);
        yard.Building.Reset();

        AssertKidRunsHome();
        Assert.DoesNotContain(GetPlaceOn(lowBrick), kid.attachPoints);
    }

    [Fact]
    public void Figure_gets_down_and_runs_home_when_its_brick_is_taken_from_the_building()
    {
        AddToBuilding("Brick", .5f, -2);
        KiroBrick highBrick = AddToBuilding("High", .5f, -1);

        AttachFigure(kid, highBrick);
        yard.Building.ReleaseBrick(highBrick);

        AssertKidRunsHome();
    }

    void AssertKidRunsHome()
    {
        Play.Wait(.05f);
        Assert.False(kid.IsAttached);

        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Figure_demonstrates_the_first_brick_and_then_leaves_it_to_the_player(bool isInterrupted)
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        var target = FlatTestScene.AddBox("Place", .6f, -1.8f).Transform;
        var reset = yard.Building.resetButton = new SceneObject(name: "Reset").Add<UiButton>();

        kid.Get<BrickGuest>()!.BringFirstBrick(brick, target);
        Play.Wait(1);
        Assert.False(kid.IsTouchable);
        Assert.False(brick.Interactable);
        Assert.False(reset.IsInteractable);

        if (isInterrupted) kid.StopTask();
        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
        Assert.Equal(isInterrupted ? ["Base"] : ["Base", "Brick"], yard.AnchoredNames);
        Assert.True(brick.Interactable);
        Assert.True(reset.IsInteractable);
        Assert.Null(brick.Transform.Parent);
    }

    [Fact]
    public void Figure_lands_when_it_is_reset_during_a_drag()
    {
        Play.Touch("Kid").MoveTo(PixelAt(-5, 1), seconds: .3f);
        kid.Require<BrickGuest>().ResetKid();
        Play.Wait(3);
        Assert.Equal(GroundY, kid.Transform.Position.Y);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsTouchable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Figure_stops_when_it_is_reset_or_told_to_rest_during_the_demonstration(bool isResting)
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        kid.Require<BrickGuest>().BringFirstBrick(brick, FlatTestScene.AddBox("Place", .6f, -1.8f).Transform);
        Play.Wait(.3f);
        if (isResting) kid.Rest();
        else kid.Require<BrickGuest>().ResetKid();
        var position = kid.Transform.Position;
        Play.Wait(2);

        Assert.Equal(position, kid.Transform.Position);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsBusy);
        Assert.Equal(isResting, kid.IsTouchable);
        Assert.True(brick.Interactable);
    }

    [Fact]
    public void Reset_keeps_all_base_plates_and_the_figures_on_them()
    {
        var plate = AddToBuilding("Second plate", 4, -3);
        plate.isBase = true;

        AddToBuilding("Brick", .5f, -2);
        AttachFigure(kid, plate);
        yard.Building.Reset();
        Play.Wait(.1f);
        Assert.Equal(["Base", "Second plate"], yard.AnchoredNames);
        Assert.Same(GetPlaceOn(plate), kid.AttachPoint);
        Assert.Equal([kid.Get<BrickGuest>()!], yard.Building.AnchoredHumanBricks);
        Assert.Equal(plate.attachpoints, friend.attachPoints);

        kid.Detach();
        yard.DragAndHold(plate, 0, 2).Lift().Wait(.5f);
        Assert.Equal(new(4, -3, 0), plate.Transform.Position);
    }

    [Fact]
    public void Dragged_brick_moves_in_front_of_the_building_and_stays_between_the_walls_and_below_the_roof()
    {
        for (int y = -2; y < 1; y++) yard.AddToBuilding($"Wall {y}", -.5f, y, width: 3);
        var brick = BrickTestScene.AddBrick("Brick", 4, -3, configure: brick =>
            {
                brick.leftWallPos = -3;
                brick.rightWallPos = 4.5f;
                brick.roofLevel = 2;
            });
        var finger = yard.DragAndHold(brick, 6, 4);
        Assert.Equal(new(4.5f, 2, 0), brick.Transform.Position);

        finger.MoveTo(PixelAt(0, -1), seconds: .2f).Wait(.1f);
        Assert.Equal(-2, brick.Transform.Position.Z, 1e-3f);

        finger.MoveTo(PixelAt(-6, 1), seconds: .2f).Lift();
        Assert.Equal(-3, brick.Transform.Position.X, .1f);
    }
}
