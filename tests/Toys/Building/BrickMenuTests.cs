using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Tests;

public sealed class BrickMenuTests
{
    readonly PlaySession play = PlaySession.Open<BuildingRoom>();

    static IEnumerable<KiroBrick> Bricks => Scenes.FindAll<KiroBrick>().Where(static brick => !brick.isBase);

    [Fact]
    public void Dragged_brick_joins_the_building_with_its_attach_points()
    {
        var building = BrickBuilding.Instance;

        play.Drag("Brick menu item", to: new(0, 1, 0), holdSeconds: .5f).Wait(.5f);

        var built = Assert.Single(Bricks);
        Assert.Equal([building.AnchoredKiroBricks[0], built], building.AnchoredKiroBricks);

        // The building uses the attach points of the new brick, not those of the brick in the menu.
        Assert.Equal(built.GetAllInChildren<AttachPoint>(), building.TottleAttachPoints);
    }

    void AddBricksUpToTheLimit()
    {
        play.Drag("Brick menu item", to: new(0, 1, 0), holdSeconds: .5f).Wait(.5f);
        for (int i = 0; i < 5; i++) play.Tap("Brick menu item").Wait(.5f);
    }

    [Fact]
    public void Menu_offers_colours_in_turn_up_to_the_limit()
    {
        AddBricksUpToTheLimit();
        RgbaColour poppy = Palette.Poppy;
        RgbaColour sky = Palette.Sky;
        Assert.Equal([poppy, sky, poppy, sky], Bricks.Select(static brick => brick.Get<KiroPlasticMaterial>()!.Color));

        play.Drag("Arch menu item", to: new(0, 3, 0)).Wait(.5f);

        Assert.Equal(4, Bricks.Count());
    }

    [Fact]
    public void Vacuum_cleaner_makes_room_for_new_bricks()
    {
        AddBricksUpToTheLimit();
        play.Tap("Vacuum").Wait(4).Tap("Arch menu item").Wait(.1f);

        Assert.Equal("Arch", Assert.Single(Bricks).Name);
    }
}
