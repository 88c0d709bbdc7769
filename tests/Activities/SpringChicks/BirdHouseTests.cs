using Mobbi.SpringChicks;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

public sealed class BirdHouseTests
{
    readonly Play play;
    readonly SceneController_TWET clearing;

    public BirdHouseTests()
    {
        SpringChicksSet.Register();
        play = Play.Open(PlaySet.WayTo("SpringChicks/BirdHouse")).Run(1);
        clearing = SceneController_TWET.Instance;
        play.RunUntil(() => clearing.humanTottle.IsTouchable);
        for (int i = 0; i < 2; i++) Put(clearing.invitationToPlayBrick.SpawnBrick(default).The<BrickBuildingProp>());
        play.RunUntil(() => clearing.CurrentEggBrick is { IsTouchable: true });
    }

    BrickBuildingController_TWET Building => clearing.brickBuildingController;

    EggBrick_TWET Egg => clearing.CurrentEggBrick!;

    [Fact]
    public void An_egg_hatches_on_a_brick_but_not_on_the_plate()
    {
        var plate = Building.basePlates[0].AttachPointVariations.First(places => places.BaseTypeID == Egg.BaseTypeID)
            .BuildAttachPoints.First(place => place.CanAttach(Egg.BrickBuildingProp));
        plate.Attach(Egg.BrickBuildingProp);
        play.Run(2);
        Assert.Empty(clearing.Birds);
        Egg.BrickBuildingProp.Detach();
        Put(Egg.BrickBuildingProp);
        play.Run(2);
        Assert.True(Assert.Single(clearing.Birds).IsAttached);
    }

    [Fact]
    public void An_egg_that_the_vacuum_takes_in_the_last_second_does_not_hatch()
    {
        Put(Egg.BrickBuildingProp);
        play.Run(.4f);
        Building.ClearBricks();
        play.Run(3);
        Assert.Empty(clearing.Birds);
        Assert.Null(clearing.CurrentEggBrick);
    }

    [Fact]
    public void A_bird_on_a_brick_that_has_been_taken_off_the_house_stays_when_that_is_vacuumed()
    {
        Put(Egg.BrickBuildingProp);
        play.RunUntil(() => clearing.Birds.Count == 1).Run(1);
        var bird = clearing.Birds[0];
        var brick = bird.BrickBuildingProp.AttachPoint!.GetAbove<BuildComponent>()!;
        int finger = play.Press(Camera.Of(brick).ToScreen(brick.Transform.Position.Add(x: 1.2f, y: .5f)).AsVector2());
        play.Move(finger, Camera.Of(brick).ToScreen(new(1.5f, .6f, 3)).AsVector2());
        play.Release(finger).Run(2);
        Assert.True(bird.IsAttached && !brick.IsAnchored);
        Building.ClearBricks();
        play.Run(4);
        Assert.False(brick.IsAlive());
        Assert.True(bird.IsAlive() && bird is { IsAttached: false, IsTouchable: true });
    }

    [Fact]
    public void A_brick_that_has_been_pressed_through_the_floor_comes_up_again()
    {
        var brick = clearing.invitationToPlayBrick.SpawnBrick(default);
        brick.Position = new(6, -1, 3);
        play.Run(1);
        Assert.InRange(brick.Position.Y, -.1f, 2);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void An_egg_that_has_been_pushed_to_the_edge_of_the_picture_rolls_back_into_it(int side)
    {
        var (egg, camera, place) = (Egg, Camera.Of(Egg), Egg.Transform.Position);
        egg.Transform.Position = side < 0 ? camera.LeftEdge(place, .3f) : camera.RightEdge(place, .3f);
        play.Run(2);
        Assert.True(egg.IsAlive());
        Assert.Equal(egg.Transform.Position, camera.Inside(egg.Transform.Position, .4f));
    }

    [Fact]
    public void The_child_fetches_an_egg_and_puts_it_on_top()
    {
        play.Tap(Egg.Name).RunUntil(() => clearing.humanTottle.BrickHoldPoint.IsOccupiedBy(Egg.BrickBuildingProp)).Run(1);
        play.Tap(clearing.humanTottle.Name).RunUntil(() => clearing.Birds.Count == 1).Run(1);
        Assert.True(clearing.Birds[0].IsAnchored);
    }

    [Fact]
    public void A_tap_on_the_tray_drops_a_brick()
    {
        int loose = Building.LooseBricks.Count;
        play.Tap("Slot 2").Run(3);
        Assert.Equal(loose + 1, Building.LooseBricks.Count);
        // It may lie on the egg.
        Assert.All(Building.LooseBricks, static piece => Assert.True(piece.Transform.Position.Y < 2));
    }

    [Fact]
    public void An_egg_that_is_taken_while_it_hops_takes_its_picture_along()
    {
        var model = Egg.eggModelTransform;
        var place = model.LocalPosition;
        Egg.Wobble();
        int finger = play.Run(.1f).Press(Egg.Name);
        play.Move(finger, Camera.Of(Egg).ToScreen(new(0, 2, 3)).AsVector2()).Run(.6f);
        Assert.Equal(0, Vector3.Distance(place, model.LocalPosition), .01f);
    }

    [Fact]
    public void The_arrow_that_brings_the_tray_back_is_in_the_picture()
    {
        play.Tap("Push the tray away").Run(2);
        var arrow = clearing.brickBuildingDispenserController.arrowImage.The<UiRect>();
        Span<Vector3> corners = stackalloc Vector3[4];
        arrow.GetCorners(corners);
        Assert.InRange(arrow.Root!.Camera!.ToViewport(Vector3.Lerp(corners[0], corners[2], .5f)).Y, 0, .98f);
    }

    // On top of the highest one.
    void Put(BrickBuildingProp prop)
    {
        Assert.True(Building.GetHighestAttachPoint(prop, prop.The<BuildComponent>().BaseTypeID)!.Attach(prop));
        prop.RemoveRigidBody();
        play.Run(.1f);
    }
}
