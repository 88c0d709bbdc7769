using Mobbi.SpringChicks;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

public sealed class BirdHouseTests
{
    // Points at the ends of a long brick where no other brick is in the way, relative to the brick.
    static readonly Vector3 leftEnd = new(-1.2f, .5f, 0);
    static readonly Vector3 rightEnd = new(1.2f, .5f, 0);

    readonly PlaySession play;
    readonly SceneController_TWET scene;

    public BirdHouseTests()
    {
        SpringChicksSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("SpringChicks/BirdHouse")).Wait(1);
        scene = SceneController_TWET.Instance;
        play.WaitUntil(() => scene.humanTottle.IsTouchable);
        for (int i = 0; i < 2; i++) AddBrickOnTop();
        play.WaitUntil(() => scene.CurrentEggBrick is { IsTouchable: true });
    }

    BrickBuildingController_TWET Building => scene.brickBuildingController;

    EggBrick_TWET Egg => scene.CurrentEggBrick!;

    // Highest brick, egg or bird on the bird house.
    BuildComponent TopBrick => Building.AnchoredBricks.MaxBy(static component => component.Transform.Position.Y)!;

    [Fact]
    public void An_egg_hatches_on_a_brick_but_not_on_the_plate()
    {
        FindPointOnPlate(Egg.BrickBuildingProp).Attach(Egg.BrickBuildingProp);
        play.Wait(2);
        Assert.Empty(scene.Birds);

        Egg.BrickBuildingProp.Detach();
        PutOnTop(Egg.BrickBuildingProp);
        play.Wait(2);

        Assert.True(Assert.Single(scene.Birds).IsAttached);
    }

    // Returns a free point on the base plate of the bird house for a brick, an egg or a bird.
    BuildAttachPoint FindPointOnPlate(BrickBuildingProp brick)
    {
        var typeId = brick.Require<BuildComponent>().baseTypeID;
        var points = Building.basePlates[0].attachPointVariations.First(variation => variation.BaseTypeID == typeId).BuildAttachPoints;
        return points.First(point => point.CanAttach(brick));
    }

    [Fact]
    public void An_egg_taken_by_the_vacuum_at_the_last_second_does_not_hatch()
    {
        PutOnTop(Egg.BrickBuildingProp);
        play.Wait(.4f);

        Building.ClearBricks();
        play.Wait(3);

        Assert.Empty(scene.Birds);
        Assert.Null(scene.CurrentEggBrick);
    }

    [Fact]
    public void A_bird_on_a_removed_brick_stays_when_the_brick_is_vacuumed()
    {
        PutOnTop(Egg.BrickBuildingProp);
        play.WaitUntil(() => scene.Birds.Count == 1).Wait(1);
        var bird = scene.Birds[0];
        var brick = bird.BrickBuildingProp.AttachPoint!.GetInParents<BuildComponent>()!;
        play.Touch(PixelOf(brick.Transform.Position + rightEnd)).MoveTo(PixelOf(new(1.5f, .6f, 3))).Lift().Wait(2);
        Assert.True(bird.IsAttached && !brick.IsAnchored);

        Building.ClearBricks();
        play.Wait(4);

        Assert.False(brick.IsAlive());
        Assert.True(bird.IsAlive() && bird is { IsAttached: false, IsTouchable: true });
    }

    [Fact]
    public void A_brick_pressed_through_the_floor_comes_up_again()
    {
        var brick = scene.invitationToPlayBrick.SpawnBrick(default);

        brick.Position = new(6, -1, 3);
        play.Wait(1);

        Assert.InRange(brick.Position.Y, -.1f, 2);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void An_egg_pushed_to_the_edge_of_the_screen_rolls_back(int side)
    {
        var egg = Egg;
        var camera = Camera.GetCameraOf(Egg);
        var position = Egg.Transform.Position;

        egg.Transform.Position = side < 0 ? camera.GetLeftEdge(position, distance: .3f) : camera.GetRightEdge(position, distance: .3f);
        play.Wait(2);

        Assert.True(egg.IsAlive());
        Assert.Equal(egg.Transform.Position, camera.ClampToView(egg.Transform.Position, margin: .4f));
    }

    [Fact]
    public void The_child_fetches_an_egg_and_puts_it_on_top_of_the_house()
    {
        LetChildFetchEgg().Wait(1);

        play.Tap(scene.humanTottle.Name).WaitUntil(() => scene.Birds.Count == 1).Wait(1);

        Assert.True(scene.Birds[0].IsAnchored);
    }

    [Fact]
    public void Tapping_the_tray_drops_a_brick()
    {
        int looseBrickCount = Building.LooseBricks.Count;

        play.Tap("Slot 2").Wait(3);

        Assert.Equal(looseBrickCount + 1, Building.LooseBricks.Count);
        // The new brick may have landed on the egg.
        Assert.All(Building.LooseBricks, static component => Assert.True(component.Transform.Position.Y < 2));
    }

    [Fact]
    public void An_egg_picked_up_during_a_hop_keeps_its_model_in_place()
    {
        var model = Egg.eggModelTransform;
        var position = model.LocalPosition;
        Egg.Wobble();

        play.Wait(.1f).Touch(Egg.Name).MoveTo(PixelOf(new(0, 2, 3))).Wait(.6f);

        Assert.Equal(0, Vector3.Distance(position, model.LocalPosition), .01f);
    }

    [Fact]
    public void An_egg_dragged_past_a_brick_hatches_only_where_it_is_dropped()
    {
        var egg = Egg;
        var top = Building.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID)!.Transform.Position;

        var finger = play.Touch(PixelOf(egg.Transform.Position.Add(y: .6f))).MoveTo(PixelOf(top.Add(y: .7f)), seconds: 1)
            .WaitUntil(() => egg.IsAttached).Wait(1.5f);
        Assert.True(egg.IsDragging);
        Assert.Empty(scene.Birds);

        finger.Lift().Wait(1.5f);
        Assert.Single(scene.Birds);
    }

    [Fact]
    public void The_arrow_that_opens_the_tray_again_is_on_the_screen()
    {
        play.Tap("Push the tray away").Wait(2);

        var arrow = scene.brickBuildingDispenserController.arrowImage.Require<UiRect>();
        Span<Vector3> corners = stackalloc Vector3[4];
        arrow.GetCorners(corners);
        Assert.InRange(arrow.Root!.Camera!.ToViewport(Vector3.Lerp(corners[0], corners[2], .5f)).Y, 0, .98f);
    }

    [Fact]
    public void The_child_dropped_above_a_brick_in_another_hand_does_not_sit_down_on_it()
    {
        var child = scene.humanTottle;
        var top = TopBrick;

        var childFinger = play.Touch(child.Name).MoveTo(PixelOf(new(-4, 5, 5)));
        var brickFinger = play.Touch(PixelOf(top.Transform.Position.Add(y: .5f))).MoveTo(PixelOf(new(-3, 3, 3)));
        childFinger.MoveTo(PixelOf(top.Transform.Position.Add(y: 1.2f))).Wait(.4f).Lift();
        brickFinger.MoveTo(new Vector2(4, Screen.Height * .6f), seconds: .15f).Lift().Wait(3);

        Assert.False(top.IsAlive());
        Assert.True(child.IsAlive());
    }

    [Fact]
    public void A_bird_that_hatches_on_a_dragged_brick_moves_along_with_it()
    {
        var top = TopBrick;
        PutOnTop(Egg.BrickBuildingProp);

        play.Touch(PixelOf(top.Transform.Position + rightEnd)).MoveTo(PixelOf(new(3, 4, 3)), seconds: .5f).Wait(1.2f);

        Assert.Contains(Assert.Single(scene.Birds), top.ModuleBricks);
    }

    [Fact]
    public void A_brick_whose_rider_has_hopped_off_to_fetch_the_egg_fits_on_the_house_again()
    {
        var top = TopBrick;
        var position = TopBrick.Transform.Position;
        SeatChild();
        DragTopBrick(new(4.5f, 1.5f, 3));
        Assert.True(scene.humanTottle.IsAttached && !top.IsAnchored);
        LetChildFetchEgg();

        DragTopBrick(position + leftEnd);

        Assert.True(top.IsAnchored);

        void DragTopBrick(Vector3 to) =>
            play.Touch(PixelOf(top.Transform.Position + leftEnd)).MoveTo(PixelOf(to), seconds: 1).Wait(.3f).Lift().Wait(2);
    }

    [Fact]
    public void The_child_can_put_the_egg_on_top_from_a_seat_on_the_house()
    {
        LetChildFetchEgg().Wait(2);
        SeatChild();

        play.Tap(scene.humanTottle.Name).WaitUntil(() => scene.Birds.Count == 1);
    }

    [Fact]
    public void Nothing_is_placed_so_high_that_the_tray_covers_it()
    {
        for (int i = 0; i < 8; i++) AddBrickOnTop();

        var tray = Building.menus[0];
        Assert.False(tray.Contains(PixelOf(TopBrick.Transform.Position.Add(y: .5f))));
    }

    // At the moment of the throw, one of the child's hands is still on the screen.
    [Fact]
    public void The_child_comes_back_when_its_brick_is_thrown_away()
    {
        SeatChild();

        play.Touch(PixelOf(TopBrick.Transform.Position + leftEnd)).MoveTo(PixelOf(new(-3, 3, 3)), seconds: 1)
            .MoveTo(new Vector2(4, Screen.Height * .8f), seconds: .15f).Lift().Wait(8);

        Assert.True(Camera.GetCameraOf(scene).IsInView(scene.humanTottle.Transform.Position));
    }

    Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(scene).ToScreen(position).AsVector2();

    // Seats the child at the right end of the highest brick. The finger holds the child's legs, because the child may carry an egg above
    // its head.
    void SeatChild()
    {
        play.Touch(PixelOf(scene.humanTottle.Transform.Position.Add(y: .4f))).MoveTo(PixelOf(new(1.2f, 4.4f, 5)), seconds: 1).Wait(.2f)
            .Lift().Wait(1.5f);
        Assert.True(scene.humanTottle.IsAttached);
    }

    PlaySession LetChildFetchEgg() =>
        play.Tap(Egg.Name).WaitUntil(() => scene.humanTottle.brickHoldPoint.IsOccupiedBy(Egg.BrickBuildingProp));

    void AddBrickOnTop() => PutOnTop(scene.invitationToPlayBrick.SpawnBrick(default).Require<BrickBuildingProp>());

    // Attaches a brick, an egg or a bird to the top of the bird house.
    void PutOnTop(BrickBuildingProp prop)
    {
        Assert.True(Building.GetHighestAttachPoint(prop, prop.Require<BuildComponent>().baseTypeID)!.Attach(prop));
        prop.RemoveRigidBody();
        play.Wait(.1f);
    }
}
