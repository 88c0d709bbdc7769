using Mobbi;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

/// <summary>Tests for stacking bricks, with a gate on two feet and a figure on top.</summary>
public sealed class StackingTests
{
    readonly PlaySession play = PlaySession.Open<BuildingYard>().Wait(.5f);

    sealed class BuildingYard : Scene
    {
        // Z coordinate of the plane in which objects are dragged, in front of the building.
        const float FrontZ = -2;

        BrickBuildingController building = null!;

        protected override void Build()
        {
            Add<Camera>(new(0, 3, -20), name: "Camera").IsMain = true;
            Add("Floor", new(0, -.5f, 0)).Add<BoxCollider>().Size = new(40, 1, 20);
            building = Add<BrickBuildingController>(name: "Building");
            var shape = BrickShape.Brick(width: 16, layers: 1, depth: 4);
            var plate = Add("Plate");
            plate.Add<Silhouette>().Corners = shape.SideOutline;
            building.basePlates = [plate.Add<BasePlate>(piece => piece.attachPointVariations = plate.AddAttachPoints(shape))];
            var leftFoot = Place(CreateBrick("Left foot", BrickShape.Brick(2)), building.basePlates[0], -1.5f);
            Place(CreateBrick("Right foot", BrickShape.Brick(2)), building.basePlates[0], 1.5f);
            var gate = Place(CreateBrick("Gate", BrickShape.Arch()), leftFoot, 1.5f);
            Place(Add(Toy.Person(Characters.Noor), name: "Noor").MakeStackable(FrontZ), gate, 1);
        }

        BuildComponent CreateBrick(string name, BrickShape shape)
        {
            var brick = Add(new StackingBrick(shape, Palette.Poppy), name: name);
            brick.Require<BrickBuildingProp>().draggingPlane = new(0, 0, FrontZ);
            return brick.Require<BuildComponent>();
        }

        BuildComponent Place(BuildComponent component, BuildComponent support, float pegs)
        {
            component.SetData(building);
            return component.PlaceOn(support, pegs);
        }
    }

    /// <summary>Names of all bricks of the building, in alphabetical order.</summary>
    static string Anchored =>
        string.Join(", ", Scenes.FindFirst<BrickBuildingController>()!.AnchoredBricks.Select(component => component.Name).Order());

    [Fact]
    public void Initial_bricks_belong_to_the_building_and_figures_move_with_their_support()
    {
        Assert.Equal("Gate, Left foot, Noor, Plate, Right foot", Anchored);
        Assert.All(Scenes.FindAll<PhysicsBody>(), static body => Assert.False(body.IsDynamic));

        var noor = play.Find<MobbiTottle>("Noor");
        Assert.True(noor.IsSitting);
        Assert.Equal(Grid.LayerHeight * 7, noor.Transform.Position.Y, 1e-3f);

        var finger = play.Touch("Gate").MoveTo(new Vector3(7, 4, 0), seconds: .4f);
        Assert.Equal("Left foot, Plate, Right foot", Anchored);
        Assert.Equal(["Noor"], play.Find<BuildComponent>("Gate").ModuleBricks.Select(component => component.Name));
        Assert.True(noor.IsSitting);
        Assert.True(noor.Transform.Position.X > 5);

        // When the gate is dropped between the feet, it snaps to their pegs.
        finger.MoveTo(new Vector3(.1f, 2.4f, 0), seconds: .4f).Wait(.4f).Lift();
        Assert.Equal("Gate, Left foot, Noor, Plate, Right foot", Anchored);
    }
}
