using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Two small figures before a building whose bricks have a place for one of them each.</summary>
public sealed class BrickGuestTests
{
    readonly BrickYard yard;
    readonly MobbiTottle kid;
    readonly MobbiTottle friend;

    public BrickGuestTests()
    {
        yard = new(building => building.looseDepth = -2);
        (kid, friend) = (AddGuest("Kid", -5), AddGuest("Friend", 5));
        yard.Play.Wait(.1f);
    }

    PlaySession Play => yard.Play;

    // It lives on the floor of the yard, two units before the building.
    static MobbiTottle AddGuest(string name, float x)
    {
        var figure = TestFigures.Create<MobbiTottle>(name, x, -3, sceneObject =>
        {
            sceneObject.Transform.Position = sceneObject.Transform.Position.Add(z: -1);
            sceneObject.Add<BrickGuest>(guest => guest.PolygonCollider2d = BrickYard.AddOutline(sceneObject, .8f));
        });
        figure.groundLevel = -3;
        return figure;
    }

    KiroBrick AddToBuilding(string name, float x, float y)
    {
        var brick = BrickYard.AddBrick(name, x, y, configure: brick =>
            brick.attachpoints = [brick.Object.AddChild("Place", new(0, 1, 0)).Add<AttachPoint>()]);
        Play.Wait(Time.FrameSeconds);
        brick.SnapBrick();
        return brick;
    }

    static AttachPoint PlaceOn(KiroBrick brick) => brick.attachpoints[0];

    void Seat(MobbiTottle figure, KiroBrick brick)
    {
        figure.AttachToPoint(PlaceOn(brick));
        Play.Wait(.1f);
        Assert.Same(PlaceOn(brick), figure.AttachPoint);
    }

    bool IsAtHome(MobbiTottle figure, float x) =>
        figure is { IsIdle: true, IsAttached: false, IsTouchable: true }
            && Vector3.Distance(figure.Transform.Position, new(x, -3, -1)) < .2f;

    [Fact]
    public void Nobody_is_put_so_high_that_a_menu_would_hide_his_face()
    {
        // Its lower edge is at 1.6.
        yard.Building.menus.Add(new SceneObject("Screen").Add<UiRoot>().Rect.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        KiroBrick low = AddToBuilding("Low", -.5f, -2);
        KiroBrick middle = AddToBuilding("Middle", -.5f, -1);
        Assert.True(!PlaceOn(low).CanAttach(kid) && PlaceOn(middle).CanAttach(kid));
        var high = AddToBuilding("High", -.5f, 0);
        Assert.False(PlaceOn(high).CanAttach(kid));
    }

    [Fact]
    public void A_finger_puts_a_figure_on_a_brick_which_then_cannot_be_taken()
    {
        var brick = AddToBuilding("Brick", .5f, -2);
        int pointerId = Play.Press("Kid");
        // By its middle.
        Play.Move(pointerId, PixelAt(.5f, -.5f), .5f).Wait(.5f);
        Assert.False(yard.Building.AnchoredHumanBricks.Count > 0);
        Play.Release(pointerId).Wait(.1f);
        Assert.Same(PlaceOn(brick), kid.AttachPoint);
        Assert.False(brick.IsTopBrick());

        Play.Release(yard.Carry(brick, 3, 0)).Wait(.5f);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
        kid.Detach();
        Play.Wait(.1f);
        Assert.True(brick.IsTopBrick());
    }

    [Fact]
    public void There_is_no_place_below_a_brick_or_beside_somebody_who_fills_it()
    {
        KiroBrick low = AddToBuilding("Low", -1.5f, -2);
        KiroBrick next = AddToBuilding("Next", -.5f, -2);
        KiroBrick far = AddToBuilding("Far", 1.5f, -2);
        Assert.All(new[] { low, next, far }, brick => Assert.True(PlaceOn(brick).CanAttach(kid)));
        var roof = AddToBuilding("Roof", 1.5f, -1);
        Assert.False(PlaceOn(far).CanAttach(kid));
        Assert.True(PlaceOn(roof).CanAttach(kid));
        yard.Building.ReleaseBrick(roof);
        Assert.True(PlaceOn(far).CanAttach(kid));

        // She leans over.
        kid.Get<BrickGuest>()!.Transform.Position = default;
        Seat(kid, low);
        kid.Transform.Position = kid.Transform.Position.Add(x: .5f);
        kid.Get<BrickGuest>()!.UpdateWorldOutline();
        yard.Building.UpdateHumanPegsAvailability();
        Assert.False(PlaceOn(next).CanAttach(friend));
        yard.Building.AnchorSlideAttachPoints(next.attachpoints);
        Assert.True(PlaceOn(next).CanAttach(friend));
    }

    [Theory]
    [InlineData("vacuumed")]
    [InlineData("taken from the building")]
    public void A_figure_gets_down_and_runs_home_when_its_brick_is(string what)
    {
        KiroBrick brick = AddToBuilding("Brick", .5f, -2);
        KiroBrick high = AddToBuilding("High", .5f, -1);
        Seat(kid, high);
        if (what == "vacuumed") yard.Building.Reset();
        else yard.Building.ReleaseBrick(high);
        Play.Wait(.05f);
        Assert.False(kid.IsAttached);
        Play.WaitUntil(() => IsAtHome(kid, -5), 15);
        Assert.DoesNotContain(PlaceOn(brick), what == "vacuumed" ? kid.attachPoints : []);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_shows_how_to_play_and_leaves_the_brick_to_the_child_whatever_happens(bool isCutShort)
    {
        var brick = BrickYard.AddBrick("Brick", -3, 0);
        var target = FlatTestScene.AddBox("Place", .6f, -1.8f).Transform;
        var reset = yard.Building.resetButton = new SceneObject("Reset").Add<UiButton>();
        kid.Get<BrickGuest>()!.BringFirstBrick(brick, target);
        Play.Wait(1);
        Assert.False(kid.IsTouchable || brick.Interactable || reset.IsInteractable);
        if (isCutShort) kid.StopTask();
        Play.WaitUntil(() => IsAtHome(kid, -5), 15);
        Assert.Equal(isCutShort ? ["Base"] : ["Base", "Brick"], yard.AnchoredNames);
        Assert.True(brick.Interactable && reset.IsInteractable);
        Assert.Null(brick.Transform.Parent);
    }

    [Fact]
    public void Told_to_stand_still_while_a_finger_has_it_it_comes_down_first()
    {
        Play.Move(Play.Press("Kid"), PixelAt(-5, 1), .3f);
        kid.Require<BrickGuest>().ResetKid();
        Play.Wait(3);
        Assert.Equal(-3, kid.Transform.Position.Y);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsTouchable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Told_to_stand_still_or_to_rest_while_it_shows_how_to_play_it_goes_nowhere(bool rests)
    {
        var brick = BrickYard.AddBrick("Brick", -3, 0);
        kid.Require<BrickGuest>().BringFirstBrick(brick, FlatTestScene.AddBox("Place", .6f, -1.8f).Transform);
        Play.Wait(.3f);
        if (rests) kid.Rest();
        else kid.Require<BrickGuest>().ResetKid();
        var position = kid.Transform.Position;
        Play.Wait(2);
        Assert.Equal(position, kid.Transform.Position);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsBusy);
        Assert.Equal(rests, kid.IsTouchable);
        Assert.True(brick.Interactable);
    }

    [Fact]
    public void All_base_plates_stay_with_their_places_and_those_who_stand_there()
    {
        var plate = AddToBuilding("Second plate", 4, -3);
        plate.isBase = true;
        AddToBuilding("Brick", .5f, -2);
        Seat(kid, plate);
        yard.Building.Reset();
        Play.Wait(.1f);
        Assert.Equal(["Base", "Second plate"], yard.AnchoredNames);
        Assert.Same(PlaceOn(plate), kid.AttachPoint);
        Assert.Equal([kid.Get<BrickGuest>()!], yard.Building.AnchoredHumanBricks);
        Assert.Equal(plate.attachpoints, friend.attachPoints);
        kid.Detach();
        Play.Release(yard.Carry(plate, 0, 2)).Wait(.5f);
        Assert.Equal(new(4, -3, 0), plate.Transform.Position);
    }

    [Fact]
    public void A_brick_in_a_hand_passes_before_the_building_and_stays_between_walls_and_below_a_roof()
    {
        for (int y = -2; y < 1; y++) yard.AddToBuilding($"Wall {y}", -.5f, y, width: 3);
        var brick = BrickYard.AddBrick("Brick", 4, -3,
            configure: brick => (brick.leftWallPos, brick.rightWallPos, brick.roofLevel) = (-3, 4.5f, 2));
        int pointerId = yard.Carry(brick, 6, 4);
        Assert.Equal(new(4.5f, 2, 0), brick.Transform.Position);
        Play.Move(pointerId, PixelAt(0, -1), .2f).Wait(.1f);
        Assert.Equal(-2, brick.Transform.Position.Z, 1e-3f);
        Play.Move(pointerId, PixelAt(-6, 1), .2f).Release(pointerId);
        Assert.Equal(-3, brick.Transform.Position.X, .1f);
    }
}
