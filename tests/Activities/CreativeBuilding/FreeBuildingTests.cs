using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

public sealed class FreeBuildingTests
{
    readonly PlaySession play;

    public FreeBuildingTests()
    {
        CreativeBuildingSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene(CreativeBuildingSet.FreeName)).Wait(2);
    }

    [Theory]
    [InlineData(-14)]
    // The next two positions are below the menu and outside the screen.
    [InlineData(7)]
    [InlineData(14)]
    public void Figures_out_of_reach_walk_back_to_a_place_where_they_can_be_touched(float x)
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        foreach (var figure in building.onlookers)
            figure.Transform.Position = figure.Transform.Position with { X = x };
        play.Wait(14);
        foreach (var figure in building.onlookers)
        {
            var centre = Camera.Main!.ToScreen(figure.Transform.Position.Add(y: .7f)).AsVector2();
            Assert.Same(figure.Object, Pointers.FindListener<IPointerListener>(Pointers.FindHits(centre)[0].Object));
        }
    }

    [Fact]
    public void Bricks_tapped_in_the_menu_are_spread_along_the_base_instead_of_piled_up()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        Tap(4);
        Assert.All(building.LooseBricks, static brick => Assert.InRange(brick.Transform.Position.Y, -.1f, .1f));
        Tap(8);
        var positions = building.LooseBricks.ConvertAll(static brick => brick.Transform.Position);
        Assert.InRange(positions.Max(static position => position.X) - positions.Min(static position => position.X), 4, 14);
        Assert.All(positions, static position => Assert.True(position.Y < 4));

        void Tap(int count)
        {
            for (int i = 0; i < count; i++) play.Tap(building.menu.brickUIElements[i % 3].Name).Wait(.6f);
            play.Wait(3);
        }
    }

    [Fact]
    public void The_building_is_still_there_after_the_player_has_left_and_returned()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Drag("Eye in the menu", new Vector3(-5, building.AnchoredKiroBricks[0].pegs[0].Position.Y, 0)).Wait(1);
        // The last menu item is a brick with a number.
        building.menu.brickUIElements[^1].OnTap();
        play.Wait(3);
        building.LooseBricks[0].SnapBrick();
        var built = DescribeBuilding();
        Assert.Contains(built, static brick => brick.Print is not null);
        Scenes.Load(CreativeBuildingSet.PuzzlesName);
        play.Wait(2);
        Scenes.Load(CreativeBuildingSet.FreeName);
        play.Wait(2);
        Assert.Equal(built, DescribeBuilding());

        static HashSet<(string, RgbaColour, Texture? Print, Vector3)> DescribeBuilding() =>
        [
            .. Scenes.FindFirst<FreeBuilding>()!.AnchoredKiroBricks
                .Select(static brick => (brick.Name, brick.Require<KiroPlasticMaterial>().Color,
                    brick.Require<Renderer>().SharedMaterial?.Properties.GetTexture(Surface.Decal), brick.Transform.Position)),
        ];
    }
}
