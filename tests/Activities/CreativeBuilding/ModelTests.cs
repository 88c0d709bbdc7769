using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Mobbi.CreativeBuilding.Tests;

public sealed class ModelTests
{
    [Fact]
    public void Models_of_a_pack_grow_from_three_or_four_bricks_to_ten_or_more() =>
        Assert.All(CreativeBuildingSet.AllPacks, static pack =>
        {
            int[] brickCounts = [.. pack.Book().Pages.Select(static page => page.Model.Bricks.Length)];
            Assert.True(brickCounts is [3 or 4, _, _, _, >= 10], $"{pack.Activity} has {string.Join(' ', brickCounts)}");
            Assert.Equal(brickCounts.Order(), brickCounts);
        });

    [Fact]
    public void Every_brick_stands_on_the_ground_or_on_a_peg()
    {
        var pages = CreativeBuildingSet.AllPacks.SelectMany(static pack => pack.Book().Pages);
        var models = pages.SelectMany(static page => new[] { page.Model, page.Companion }).OfType<ModelPlan>();
        Assert.All(models, static model =>
        {
            var unsupportedBricks = model.Bricks.Where(brick => !IsSupported(model, brick));
            Assert.Empty(unsupportedBricks.Select(static brick => brick.Shape.Name));
        });

        static bool IsSupported(ModelPlan plan, BrickPlan brick) =>
            brick.Layer == 0 || plan.Bricks.Any(below => below.Top == brick.Layer && Carries(plan, below, brick));

        static bool Carries(ModelPlan plan, BrickPlan below, BrickPlan brick) =>
            below.Shape.Pegs.Any(peg => MathF.Abs(plan.GetPosition(below).X + peg - plan.GetPosition(brick).X) < brick.Shape.Size.X / 2);
    }

    [Fact]
    public void Bricks_that_look_alike_share_a_shape()
    {
        BrickRow[] rows = [new(Layers: 2, Bricks: "aa..bb..cc")];
        var plan = CutoutModel.CreatePlan("Table legs", voice: "", rows, static drawing =>
        {
            var leftLeg = Box(-48, 0, -32, 12);
            drawing.AddBody(Palette.Honey, Row(leftLeg, count: 3, offsetX: 40));
            drawing.AddPrint(Palette.Ocean, Disc(40, 6, radius: 3));
        });

        var left = plan.Bricks[0];
        var middle = plan.Bricks[1];
        var spotted = plan.Bricks[2];
        Assert.Same(left.Shape, middle.Shape);
        Assert.NotSame(left.Shape, spotted.Shape);
    }

    [Fact]
    public void Parts_that_protrude_from_a_brick_are_not_cut_off()
    {
        const float RightEnd = 63;
        BrickRow[] rows = [new(Layers: 2, Bricks: "aaaaaaaaaa")];
        var plan = CutoutModel.CreatePlan("Table top", voice: "", rows, static drawing =>
        {
            drawing.AddBackPart(Palette.Poppy, Box(47, 0, RightEnd, 16));
            drawing.AddBody(Palette.Honey, Box(-50, 0, 50, 12));
        });

        var shape = plan.Bricks[0].Shape;
        Assert.Equal(RightEnd * CutoutModel.UnitSize.X, shape.Model[DetailLevel.Far].Bounds.Max.X, .1f);
    }
}
