using Mobbi.SpringChicks;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>Base class for tests of the bird house. Each test starts with a few bricks on the house and an egg that is waiting.</summary>
public abstract class BirdHouseTest
{
    // Touch points at the two ends of a long brick, relative to the brick.
    protected static readonly Vector3 brickLeftEnd = new(-1.2f, .5f, 0);
    protected static readonly Vector3 brickRightEnd = new(1.2f, .5f, 0);

    // Free positions around the bird house, to which bricks and figures can be dragged.
    protected static readonly Vector3 leftOfHouse = new(-3, 3, 3);
    protected static readonly Vector3 rightOfHouse = new(4.5f, 1.5f, 3);
    protected static readonly Vector3 inFrontOfHouse = new(1.5f, .6f, 3);

    // Position of the seat at the right end of the highest brick, at the start of each test.
    static readonly Vector3 seatPosition = new(1.2f, 4.4f, 5);

    protected readonly PlaySession play;
    protected readonly SceneController_TWET scene;

    protected BirdHouseTest()
    {
        SpringChicksSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SpringChicks/BirdHouse")).Wait(1);
        scene = SceneController_TWET.Instance;
        play.WaitUntil(() => scene.humanTottle.IsTouchable);
        AddBrickOnTop();
        AddBrickOnTop();
        play.WaitUntil(() => scene.CurrentEggBrick is { IsTouchable: true });
    }

    protected BrickBuildingController_TWET Building => scene.brickBuildingController;

    protected EggBrick_TWET Egg => scene.CurrentEggBrick!;

    // Highest brick, egg or bird on the bird house.
    protected BuildComponent TopBrick => Building.AnchoredBricks.MaxBy(static component => component.Transform.Position.Y)!;

    // Returns a free point on the base plate of the bird house for a brick, an egg or a bird.
    protected BuildAttachPoint FindPointOnPlate(BrickBuildingProp brick)
    {
        var typeId = brick.Require<BuildComponent>().baseTypeID;
        var points = Building.basePlates[0].attachPointVariations.First(variation => variation.BaseTypeID == typeId).BuildAttachPoints;
        return points.First(point => point.CanAttach(brick));
    }

    // Places a finger on a point of a brick, relative to the brick.
    protected TestFinger TouchBrick(BuildComponent brick, Vector3 point) => play.Touch(PixelOf(brick.Transform.Position + point));

    protected Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(scene).ToScreen(position).AsVector2();

    // Seats the child at the right end of the highest brick. The finger holds the child's legs, because the child may carry an egg above
    // its head.
    protected void SeatChild()
    {
        var legs = scene.humanTottle.Transform.Position.Add(y: .4f);
        play.Touch(PixelOf(legs)).MoveTo(PixelOf(seatPosition), seconds: 1).Wait(.2f).Lift().Wait(1.5f);
        Assert.True(scene.humanTottle.IsAttached);
    }

    protected PlaySession LetChildFetchEgg() =>
        play.Tap(Egg.Name).WaitUntil(() => scene.humanTottle.brickHoldPoint.IsOccupiedBy(Egg.BrickBuildingProp));

    protected void AddBrickOnTop() => PutOnTop(scene.invitationToPlayBrick.SpawnBrick(default).Require<BrickBuildingProp>());

    // Attaches a brick, an egg or a bird to the top of the bird house.
    protected void PutOnTop(BrickBuildingProp prop)
    {
        Assert.True(Building.GetHighestAttachPoint(prop, prop.Require<BuildComponent>().baseTypeID)!.Attach(prop));
        prop.RemoveRigidBody();
        play.Wait(.1f);
    }
}
