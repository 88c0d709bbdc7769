using Mobbi;
using Mobbi.AttachPoints;
using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class BrickMenuTests
{
    readonly PlaySession play = PlaySession.Open<Room>();

    sealed class Room : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 3, -20), "Camera").IsMain = true;
            Add("Floor", new(0, -.5f, 0)).Add<BoxCollider>().Size = new(40, 1, 20);
            var plate = Add(new BuildingBrick<KiroBrick>(BrickShape.Brick(8, 1), Palette.Leaf)).Get<KiroBrick>()!;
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
    public void The_strip_hands_out_colours_in_turn_until_there_are_enough_and_the_vacuum_makes_room()
    {
        var building = BrickBuilding.Instance;
        play.Drag("Brick in the menu", to: new(0, 1, 0), holdFor: .5f).Wait(.5f);
        var built = Assert.Single(Bricks);
        Assert.Equal([building.AnchoredKiroBricks[0], built], building.AnchoredKiroBricks);
        // The copied brick has attach points of its own.
        Assert.Equal(built.GetAllInChildren<AttachPoint>(), building.TottleAttachPoints);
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
    public void An_arrow_moves_the_menu_with_a_glide_that_stops_at_the_end()
    {
        var list = new SceneObject("Menu").Add<UiRoot>().Rect.AddChild("List");
        var menu = new SceneObject("Scroll").Add<ArrowMenuScroll>(
            scroll => (scroll.menuOptionsRect, scroll.scrollMin, scroll.scrollMax) = (list, -1000, 0));
        play.Wait(Time.FrameSeconds);
        Assert.Equal(-1000, list.AnchoredPosition.Y);
        menu.ArrowDownClicked();
        play.Wait(1.2f);
        // The scroll speed falls from 7 to 6 units per frame within 64 frames.
        Assert.Equal(-1000 + 64 * 6.5f, list.AnchoredPosition.Y, 10f);
        menu.ArrowDownClicked();
        play.Wait(.5f);
        menu.ArrowUpClicked();
        float height = list.AnchoredPosition.Y;
        play.Wait(.5f);
        Assert.True(list.AnchoredPosition.Y < height - 150);
        for (int i = 0; i < 4; i++)
        {
            menu.ArrowDownClicked();
            play.Wait(1.2f);
        }
        // At the end of the list, the arrow only makes it bounce a little.
        Assert.InRange(list.AnchoredPosition.Y, 0, 100);
    }

    [Theory]
    [InlineData(true, .1f, true)]
    [InlineData(true, .5f, false)]
    [InlineData(false, .1f, false)]
    public void A_brick_with_a_number_speaks_it_when_it_is_tapped(bool isNumber, float seconds, bool speaks)
    {
        Texture[] prints = [.. Enumerable.Range(0, 4).Select(static _ => Texture.FromPixels(1, 1, new byte[4]))];
        var brick = new SceneObject("Number");
        brick.Transform.Position = new(0, 3, 0);
        brick.Add<BoxCollider>();
        brick.Add<ModelRenderer>().Properties.Set(Surface.Decal, isNumber ? prints[2] : Texture.FromPixels(1, 1, new byte[4]));
        var mouth = brick.Add<SoundSource>();
        brick.Add<NumberCallBlock>(block => (block.soundSource, block.numberTextures) = (mouth, prints));
        play.Wait(.1f).Hold("Number", seconds);
        Assert.Equal(speaks, mouth.IsPlaying);
    }
}
