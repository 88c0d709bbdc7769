using Mobbi;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

/// <summary>
/// Tests of dragging bricks that carry other bricks and figures. The scene contains an arch on two bricks, with a figure on top.
/// </summary>
public sealed class StackingTests
{
    readonly PlaySession play = PlaySession.Open<Yard>().Wait(.5f);

    sealed class Yard : Scene
    {
        // World z at which bricks and figures are dragged, in front of the building.
        const float FrontZ = -2;

        BrickBuildingController building = null!;

        protected override void Build()
        {
            Add<Camera>(new(0, 3, -20), "Camera").IsMain = true;
            Add("Floor", new(0, -.5f, 0)).Add<BoxCollider>().Size = new(40, 1, 20);
            building = Add<BrickBuildingController>(name: "Building");
            var shape = BrickShape.Brick(16, 1, depth: 4);
            var plate = Add("Plate");
            plate.Add<Silhouette>().Corners = shape.SideOutline;
            building.basePlates = [plate.Add<BasePlate>(piece => piece.attachPointVariations = plate.AddAttachPoints(shape))];
            var foot = Stand(Brick("Left foot", BrickShape.Brick(2)), building.basePlates[0], -1.5f);
            Stand(Brick("Right foot", BrickShape.Brick(2)), building.basePlates[0], 1.5f);
            var gate = Stand(Brick("Gate", BrickShape.Arch()), foot, 1.5f);
            Stand(Add(Toy.Person(Characters.Noor), name: "Noor").MakeStackable(FrontZ), gate, 1);
        }

        BuildComponent Brick(string name, BrickShape shape)
        {
            var brick = Add(new StackingBrick(shape, Palette.Poppy), name: name);
            brick.Require<BrickBuildingProp>().draggingPlane = new(0, 0, FrontZ);
            return brick.Require<BuildComponent>();
        }

        BuildComponent Stand(BuildComponent piece, BuildComponent on, float pegs)
        {
            piece.SetData(building);
            return piece.PlaceOn(on, pegs);
        }
    }

    static string Anchored =>
        string.Join(", ", Scenes.FindFirst<BrickBuildingController>()!.AnchoredBricks.Select(piece => piece.Name).Order());

    [Fact]
    public void What_stands_there_from_the_beginning_is_part_of_the_building_and_comes_along_with_what_carries_it()
    {
        Assert.Equal("Gate, Left foot, Noor, Plate, Right foot", Anchored);
        Assert.All(Scenes.FindAll<PhysicsBody>(), static body => Assert.False(body.IsDynamic));
        var noor = play.Find<MobbiTottle>("Noor");
        Assert.True(noor.IsSitting);
        Assert.Equal(Grid.LayerHeight * 7, noor.Transform.Position.Y, 1e-3f);

        int pointerId = play.Press("Gate");
        play.Move(pointerId, Camera.Main!.ToScreen(new(7, 4, 0)).AsVector2(), .4f);
        Assert.Equal("Left foot, Plate, Right foot", Anchored);
        Assert.Equal(["Noor"], play.Find<BuildComponent>("Gate").ModuleBricks.Select(piece => piece.Name));
        Assert.True(noor.IsSitting && noor.Transform.Position.X > 5);

        // Dragged back between the two lower bricks, the arch snaps onto their pegs again.
        play.Move(pointerId, Camera.Main.ToScreen(new(.1f, 2.4f, 0)).AsVector2(), .4f).Wait(.4f).Release(pointerId);
        Assert.Equal("Gate, Left foot, Noor, Plate, Right foot", Anchored);
    }
}
