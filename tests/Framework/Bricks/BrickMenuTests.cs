using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>A strip 200 pixels high along the upper edge, with buttons that hand out bricks.</summary>
public sealed class BrickMenuTests
{
    readonly BrickYard yard = new();
    readonly MultiEventMultiTouchScrollRect strip;
    readonly BrickUIElement button;

    public BrickMenuTests()
    {
        var menu = new SceneObject("Menu").Add<UiRoot>().Rect.AddChild("Strip", new(1280, 200), anchor: new(.5f, 1));
        menu.Add<UiImage>();
        var content = menu.AddChild("Content", new(1600, 200), anchor: new(0, .5f));
        strip = menu.Add<MultiEventMultiTouchScrollRect>(strip =>
            (strip.Content, strip.IsHorizontal, strip.IsVertical) = (content, true, false));
        menu.Add<DragOutController>(controller => (controller.scrollRect, controller.menuWrapperRect) = (strip, menu));
        button = AddButton(content, "Red", 300);
        AddButton(content, "Blue", 600);
        yard.Play.Wait(Time.FrameSeconds);
    }

    PlaySession Play => yard.Play;

    static BrickUIElement AddButton(UiRect content, string name, float x)
    {
        var template = BrickYard.AddBrick(name, 50, 0).Object;
        template.IsActive = false;
        template.Transform.Position = default;
        var rect = content.AddChild($"{name} button", new(160), new(x, 0), new(0, .5f));
        rect.Add<UiImage>();
        var element = rect.Add<BrickUIElement>(element => element.brickPrefab = template);
        rect.Add<UiButton>(button => button.Clicked += element.OnTap);
        return element;
    }

    // Buttons stand 100 pixels below the upper edge.
    static Vector2 ButtonPixel(float x) => new(x, 620);

    static KiroBrick[] Bricks(string name) => [.. Scenes.FindAll<KiroBrick>().Where(brick => brick.Name == name)];

    [Fact]
    public void A_drag_out_of_the_menu_goes_on_as_the_drag_of_a_new_brick_while_other_fingers_play()
    {
        // One finger scrolls on the strip's free end, another already carries a brick.
        var other = BrickYard.AddBrick("Other", 4, -3);
        int carrying = yard.Carry(other, 4, 0);
        int scrolling = Play.Press(ButtonPixel(1100));
        Play.Move(scrolling, ButtonPixel(1060), .1f);
        int pointerId = Play.Press(ButtonPixel(380));
        Play.Move(pointerId, ButtonPixel(380) - new Vector2(0, 80), .1f);
        Assert.Empty(Bricks("Red"));
        Play.Release(scrolling).Release(pointerId);

        pointerId = Play.Press(ButtonPixel(380));
        Play.Move(pointerId, ButtonPixel(380) - new Vector2(0, 80), .2f);
        var brick = Assert.Single(Bricks("Red"));
        Assert.True(brick.IsDragged && other.IsDragged);
        Assert.False(strip.IsDragged);
        // It follows the finger that has taken it, and no other.
        Play.Move(carrying, PixelAt(5, 1), .2f).Move(pointerId, PixelAt(2, 1), .2f);
        Assert.Equal(new(2, 1, 0), brick.Transform.Position);
        Assert.Equal(5, other.Transform.Position.X, 1e-3f);

        Play.Move(pointerId, PixelAt(.5f, -1.9f), .3f).Wait(.5f).Release(pointerId);
        Assert.Equal(["Base", "Red"], yard.AnchoredNames);
        Assert.Equal(new(.5f, -2, 0), brick.Transform.Position);
        Assert.True(other.IsDragged);
        Play.Release(carrying);
        Assert.Equal(["Other"], yard.LooseNames);
        // The end of the drag was no click on the button.
        Assert.Single(Bricks("Red"));
    }

    [Theory]
    // Along the way out, across it, right between the two, and out of the menu whichever way.
    [InlineData(5, -60, true, false)]
    [InlineData(-60, 5, false, true)]
    [InlineData(-60, -60, false, true)]
    [InlineData(-130, -130, true, false)]
    [InlineData(-20, -30, false, true)]
    public void A_drag_pulls_a_brick_out_or_scrolls(float x, float y, bool isOut, bool scrolls)
    {
        int pointerId = Play.Press(ButtonPixel(380));
        Play.Move(pointerId, ButtonPixel(380) + new Vector2(x, y), .1f);
        Assert.Equal(isOut ? 1 : 0, Bricks("Red").Length);
        Assert.Equal(scrolls, strip.IsDragged);
        Play.Release(pointerId).Wait(.1f);
        Assert.False(strip.IsDragged);
        Assert.Equal(isOut ? 1 : 0, Bricks("Red").Length);
    }

    [Fact]
    public void A_tap_drops_a_brick_from_the_button_which_has_to_grow_again()
    {
        Play.Tap(ButtonPixel(380));
        var brick = Assert.Single(Bricks("Red"));
        Assert.Equal(-2.6f, brick.Transform.Position.X, .01f);
        Assert.Contains("Red", yard.LooseNames);
        Assert.True(button.Transform.LocalScale.X < .9f);
        Play.Tap(ButtonPixel(380)).Wait(.3f);
        Assert.Single(Bricks("Red"));
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
        Play.Tap(ButtonPixel(380));
        Assert.Equal(2, Bricks("Red").Length);

        // Switched off meanwhile, it still hands out bricks later.
        button.Object.IsActive = false;
        button.Object.IsActive = true;
        Play.Tap(ButtonPixel(380));
        Assert.Equal(3, Bricks("Red").Length);
    }

    [Fact]
    public void Some_buttons_hand_out_other_prints_or_other_bricks_in_turn()
    {
        Texture[] faces = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(1, 1, new byte[4]))];
        Texture[] prints = [.. faces.Take(2)];
        var image = button.Object.Get<UiImage>()!;
        SceneObject red = button.brickPrefab;
        SceneObject blue = Scenes.FindAll<BrickUIElement>().First(other => other != button).brickPrefab;
        var printing = button.Object.Add<AlternatingBrickUIElement>(element =>
            (element.brickPrefab, element.buttonImage, element.alternatingSprites, element.alternatingTextures) =
                (red, image, prints, prints));
        var changing = button.Object.Add<AlternatingPrefabBrickUIElement>(element =>
            (element.buttonImage, element.alternatingSprites, element.alternatingPrefabs) = (image, prints, [red, blue]));
        for (int i = 0; i < 4; i++)
        {
            var brick = printing.ItemDrop()!;
            Assert.Same(prints[i % 2], brick.Object.Get<Renderer>()!.Material.Properties.GetTexture(Surface.Decal));
            Assert.Same(prints[(i + 1) % 2], image.Texture);
        }
        Assert.Equal(["Red", "Blue", "Red"], Enumerable.Range(0, 3).Select(_ => changing.ItemDrop()!.Name));
        Assert.Same(prints[1], image.Texture);
    }

    [Fact]
    public void Buttons_wobble_until_somebody_builds()
    {
        var wobble = new SceneObject("Wobble").Add<WobbleController>(wobble => wobble.wobbleChance = 1);
        wobble.AddElement(button);
        float Swing() => Enumerable.Range(0, 30).Max(_ =>
        {
            Play.Wait(Time.FrameSeconds);
            return MathF.Abs(GeometryClasses.SignedAngle(button.Transform.LocalEulerAngles.Z));
        });
        wobble.OnTransitionComplete();
        Assert.InRange(Swing(), 8, 18);
        Play.Wait(5);
        wobble.WobbleDelay();
        Play.Wait(9);
        Assert.Equal(0, Swing());
        Play.Wait(.45f);
        Assert.InRange(Swing(), 8, 18);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"{i}", i - 1.5f, -2);
        Play.Wait(9.4f);
        Assert.Equal(0, Swing());
    }
}
