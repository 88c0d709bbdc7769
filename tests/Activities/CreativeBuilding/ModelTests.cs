using Mobbi.CreativeBuilding;
using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Toybox.Activities.Tests;

public sealed class ModelTests
{
    [Fact]
    public void Models_of_a_pack_grow_from_three_or_four_bricks_to_ten_or_more_and_every_brick_stands_on_a_peg()
    {
        List<string> flaws = [];
        foreach (var (pack, book) in CreativeBuildingSet.AllPacks)
        {
            var pages = book().Pages;
            ModelPlan[] models = [.. pages.Select(static page => page.Model)];
            int[] brickCounts = [.. models.Select(static model => model.Bricks.Length)];
            bool isGrowing = brickCounts.SequenceEqual(brickCounts.Order());
            if (brickCounts is not [3 or 4, _, _, _, >= 10] || !isGrowing) flaws.Add($"{pack} has {string.Join(' ', brickCounts)}");

            var companions = pages.Select(static page => page.Companion).OfType<ModelPlan>();
            foreach (var model in models.Concat(companions))
            {
                var unsupportedBricks = model.Bricks.Where(brick => !IsSupported(model, brick));
                flaws.AddRange(unsupportedBricks.Select(static brick => $"{brick.Shape.Name} has no peg under it"));
            }
        }
        Assert.True(flaws.Count == 0, string.Join('\n', flaws));

        static bool IsSupported(ModelPlan plan, BrickPlan brick) =>
            brick.Layer == 0 || plan.Bricks.Any(below => below.Top == brick.Layer && Carries(plan, below, brick));

        static bool Carries(ModelPlan plan, BrickPlan below, BrickPlan brick) =>
            below.Shape.Pegs.Any(peg => MathF.Abs(plan.GetPosition(below).X + peg - plan.GetPosition(brick).X) < brick.Shape.Size.X / 2);
    }

    [Fact]
    public void Bricks_that_look_alike_share_a_shape_and_protruding_parts_are_not_cut_off()
    {
        var plan = CutoutModel.CreatePlan("Table", voice: "", rows: "2 aa..bb..cc | 2 aaaaaaaaaa", static drawing =>
        {
            drawing.AddLimb(Palette.Poppy, Box(44, 2, 60, 18).Moved(3, 10));
            drawing.AddBody(Palette.Honey, Row(Box(-48, 0, -32, 14), 3, 40), Box(-50, 12, 50, 24));
            drawing.AddPrint(Palette.Ocean, Disc(40, 6, radius: 3));
        });

        var left = plan.Bricks[0];
        var middle = plan.Bricks[1];
        var spotted = plan.Bricks[2];
        var top = plan.Bricks[3];
        Assert.Same(left.Shape, middle.Shape);
        Assert.NotSame(left.Shape, spotted.Shape);
        // The protruding limb ends 63 drawing units to the right of the centre.
        Assert.Equal(63 * CutoutModel.UnitSize.X, top.Shape.Model[DetailLevel.Far].Bounds.Max.X, .1f);
    }
}
