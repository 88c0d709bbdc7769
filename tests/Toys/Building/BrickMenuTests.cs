using Mobbi;
using Mobbi.AttachPoints;
using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class BrickMenuTests
{
    readonly PlaySession play = PlaySession.Open<BuildingRoom>();

    sealed class BuildingRoom : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 3, -20), name: "Camera").IsMain = true;
            Add("Floor", new(0, -.5f, 0)).Add<BoxCollider>().Size = new(40, 1, 20);
            var plate = Add(new BuildingBrick<KiroBrick>(BrickShape.Brick(width: 8, layers: 1), Palette.Leaf)).Get<KiroBrick>()!;
            plate.isBase = true;
            var building = Add<BrickBuilding>(name: "Building");
            building.AnchoredKiroBricks.Add(plate);
            building.InvitationToPlayComplete = true;
            building.brickLimit = 5;
            var canvas = Add<UiRoot>(name: "Canvas");
            canvas.ReferenceSize = new(1280, 720);
            var menu = new BrickMenu(canvas.Rect, (shape, colour) =>
            {
                var brick = Add(new BuildingBrick<KiroBrick>(shape, colour)).Get<KiroBrick>()!;
                shape.AddAttachPoints(brick);
                return brick;
            });
            menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
                [new(BrickShape.Brick(2), [Palette.Poppy, Palette.Sky]), new(BrickShape.Arch(), Palette.Honey)]);
            menu.AddVacuum(building, new(-20, -24)).Clicked += building.Reset;
        }
    }

    static IEnumerable<KiroBrick> Bricks => Scenes.FindAll<KiroBrick>().Where(static brick => !brick.isBase);

    [Fact]
    public void Dragged_brick_joins_the_building_with_its_attach_points()
    {
        var building = BrickBuilding.Instance;

        play.Drag("Brick in the menu", to: new(0, 1, 0), holdSeconds: .5f).Wait(.5f);

        var built = Assert.Single(Bricks);
        Assert.Equal([building.AnchoredKiroBricks[0], built], building.AnchoredKiroBricks);
        // The building uses the attach points of the new brick, not those of the brick in the menu.
        Assert.Equal(built.GetAllInChildren<AttachPoint>(), building.TottleAttachPoints);
    }

    [Fact]
    public void Menu_offers_colours_in_turn_up_to_the_limit_and_the_vacuum_cleaner_makes_room()
    {
        play.Drag("Brick in the menu", to: new(0, 1, 0), holdSeconds: .5f).Wait(.5f);
        for (int i = 0; i < 5; i++) play.Tap("Brick in the menu").Wait(.5f);

        RgbaColour poppy = Palette.Poppy;
        RgbaColour sky = Palette.Sky;
        Assert.Equal([poppy, sky, poppy, sky], Bricks.Select(static brick => brick.Get<KiroPlasticMaterial>()!.Color));

        play.Drag("Arch in the menu", to: new(0, 3, 0)).Wait(.5f);

        Assert.Equal(4, Bricks.Count());

        play.Tap("Vacuum").Wait(4).Tap("Arch in the menu").Wait(.1f);

        Assert.Equal("Arch", Assert.Single(Bricks).Name);
    }

    [Fact]
    public void Arrow_scrolls_the_menu_smoothly_up_to_its_end()
    {
        var list = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("List");
        var menu = new SceneObject(name: "Scroll").Add<ArrowMenuScroll>(
            scroll =>
            {
                scroll.menuOptionsRect = list;
                scroll.scrollMin = -1000;
                scroll.scrollMax = 0;
            });
        play.Wait(Time.FrameSeconds);
        Assert.Equal(-1000, list.AnchoredPosition.Y);
        menu.ArrowDownClicked();
        play.Wait(1.2f);
        // 64 frames in which the speed decreases from 7 to 6 units per frame.
        const float ExpectedDistance = 64 * 6.5f;
        Assert.Equal(-1000 + ExpectedDistance, list.AnchoredPosition.Y, 10f);
        menu.ArrowDownClicked();
        play.Wait(.5f);
        menu.ArrowUpClicked();
        float oldY = list.AnchoredPosition.Y;
        play.Wait(.5f);
        Assert.True(list.AnchoredPosition.Y < oldY - 150);
        for (int i = 0; i < 4; i++)
        {
            menu.ArrowDownClicked();
            play.Wait(1.2f);
        }
        // The menu springs back at its end.
        Assert.InRange(list.AnchoredPosition.Y, 0, 100);
    }

    [Theory]
    [InlineData(true, .1f, true)]
    [InlineData(true, .5f, false)]
    [InlineData(false, .1f, false)]
    public void Tap_on_a_number_brick_plays_its_number(bool isNumber, float seconds, bool speaks)
    {
        Texture[] prints = [.. Enumerable.Range(0, 4).Select(static _ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];
        var brick = new SceneObject(name: "Number");
        brick.Transform.Position = new(0, 3, 0);
        brick.Add<BoxCollider>();
        brick.Add<ModelRenderer>().Properties.Set(Surface.Decal,
            isNumber ? prints[2] : Texture.FromPixels(width: 1, height: 1, new byte[4]));
        var soundSource = brick.Add<SoundSource>();
        brick.Add<NumberCallBlock>(block =>
        {
            block.soundSource = soundSource;
            block.numberTextures = prints;
        });
        play.Wait(.1f).Hold("Number", seconds);
        Assert.Equal(speaks, soundSource.IsPlaying);
    }
}
