namespace Mobbi.CreativeBuilding.Tests;

public sealed class FreeBuildingTests
{
    record struct BrickDescription(string Name, RgbaColour Colour, Texture? Print, Vector3 Position);

    readonly PlaySession play;

    public FreeBuildingTests()
    {
        CreativeBuildingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene(CreativeBuildingSet.FreeName)).Wait(2);
    }

    [Theory]
    [InlineData(-14)]
    // X coordinates of the figures: 7 is below the menu, and 14 is off the screen.
    [InlineData(7)]
    [InlineData(14)]
    public void Figures_out_of_reach_walk_back_to_a_place_where_they_can_be_touched(float x)
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        foreach (var figure in building.characters)
            figure.Transform.Position = figure.Transform.Position with { X = x };

        play.Wait(14);

        foreach (var figure in building.characters)
        {
            var centre = Camera.Main!.ToScreen(figure.Transform.Position.Add(y: .7f)).AsVector2();
            var touchedObject = Pointers.FindHits(centre)[0].Object;
            Assert.Same(figure.Object, Pointers.FindListener<IPointerListener>(touchedObject));
        }
    }

    [Fact]
    public void A_figure_makes_room_for_a_brick_that_would_cover_its_head()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Tap("Vacuum").Wait(6);
        var seat = building.AnchoredKiroBricks[0].snapPegsForHuman[8].Transform.Position;
        play.Drag("Mei", seat.Add(y: .5f), holdSeconds: .3f).Wait(1);
        var mei = play.Find<HumanBrick>("Mei");

        play.Drag("Window menu item", seat.Add(x: -3.5f * Grid.PegSpacing), holdSeconds: .3f).Wait(1);
        Assert.NotNull(mei.Seat);

        play.Drag("Window menu item", seat.Add(x: 1.5f * Grid.PegSpacing), holdSeconds: .3f).Wait(1);
        Assert.Equal(3, building.AnchoredKiroBricks.Count);
        Assert.Null(mei.Seat);
        Assert.Equal(0, mei.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void The_camera_zooms_out_before_a_tower_outgrows_the_view()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Tap("Vacuum").Wait(6);
        for (int count = 1; count <= 7; count++)
        {
            var highest = building.AnchoredKiroBricks[^1];
            var top = highest.Transform.Position with { Y = highest.pegs[0].Position.Y };
            play.Drag("Window menu item", top, holdSeconds: .3f).Wait(4);
            Assert.Equal(count, building.AnchoredKiroBricks.Count - 1);
        }
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.3f)]
    public void Figures_that_jump_off_a_tower_do_not_stay_inside_each_other(float distance)
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        foreach (var figure in building.characters)
            figure.Transform.Position = figure.Transform.Position with { X = distance * (building.characters.IndexOf(figure) - 1) };

        play.Wait(12);

        var positions = building.characters.ConvertAll(static figure => figure.Transform.Position.X);
        positions.Sort();
        Assert.All(positions.Zip(positions.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 1.3f));
    }

    [Fact]
    public void Bricks_tapped_in_the_menu_are_spread_along_the_base_instead_of_piled_up()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;

        TapMenuBricks(4);
        Assert.All(building.LooseBricks, static brick => Assert.InRange(brick.Transform.Position.Y, -.1f, .1f));

        TapMenuBricks(8);
        var positions = building.LooseBricks.ConvertAll(static brick => brick.Transform.Position);
        float rowLength = positions.Max(static position => position.X) - positions.Min(static position => position.X);
        Assert.InRange(rowLength, 4, 14);
        Assert.All(positions, static position => Assert.True(position.Y < 4));

        void TapMenuBricks(int count)
        {
            for (int i = 0; i < count; i++) play.Tap(building.menuHint.brickUIElements[i % 3].Name).Wait(.6f);
            play.Wait(3);
        }
    }

    [Fact]
    public void A_brick_that_falls_onto_a_cone_slides_off()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        foreach (string name in (string[])["Cone menu item", "Eye menu item"])
        {
            building.menuHint.brickUIElements.Find(item => item.Name == name)!.OnTap();
            play.Wait(3);
        }
        var cone = building.LooseBricks[0].Transform;
        var brick = building.LooseBricks[1].Transform;

        brick.Position = cone.Position.Add(x: .5f, y: 3);
        play.Wait(3);

        Assert.InRange(brick.Position.Y, -.1f, 1);
    }

    [Fact]
    public void The_building_is_still_there_after_the_player_has_left_and_returned()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        float topOfBase = building.AnchoredKiroBricks[0].pegs[0].Position.Y;
        play.Drag("Eye menu item", new Vector3(-5, topOfBase, 0)).Wait(1);
        // The last menu item is a brick with a number.
        building.menuHint.brickUIElements[^1].OnTap();
        play.Wait(3);
        building.LooseBricks[0].SnapBrick();
        var initialBricks = DescribeBuilding();
        Assert.Contains(initialBricks, static brick => brick.Print is not null);

        Scenes.Load(CreativeBuildingSet.PuzzlesName);
        play.Wait(2);
        Scenes.Load(CreativeBuildingSet.FreeName);
        play.Wait(2);

        Assert.Equal(initialBricks, DescribeBuilding());

        static HashSet<BrickDescription> DescribeBuilding() =>
            [.. Scenes.FindFirst<FreeBuilding>()!.AnchoredKiroBricks.Select(DescribeBrick)];

        static BrickDescription DescribeBrick(KiroBrick brick)
        {
            var colour = brick.Require<KiroPlasticMaterial>().Color;
            var print = brick.Require<Renderer>().SharedMaterial?.Properties.GetTexture(Surface.Decal);
            return new(brick.Name, colour, print, brick.Transform.Position);
        }
    }
}
