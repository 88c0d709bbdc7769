using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests of the brick menu, a scrolling menu along the upper edge of the screen with buttons that supply bricks. It is 200 pixels high.
/// </summary>
public sealed class BrickMenuTests
{
    // Time for which the tilt of a menu button is measured, in seconds.
    const float MeasuringTime = .5f;

    readonly BrickTestScene yard = new();
    readonly MultiEventMultiTouchScrollRect strip;
    readonly BrickUIElement button;

    public BrickMenuTests()
    {
        var menu = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("Strip", new(1280, 200), anchor: new(.5f, 1));
        menu.Add<UiImage>();
        var content = menu.AddChild("Content", new(1600, 200), anchor: new(0, .5f));
        strip = menu.Add<MultiEventMultiTouchScrollRect>(strip =>
        {
            strip.Content = content;
            strip.IsHorizontal = true;
            strip.IsVertical = false;
        });
        menu.Add<DragOutController>(controller =>
        {
            controller.scrollRect = strip;
            controller.menuWrapperRect = menu;
        });
        button = AddButton(content, "Red", 300);
        AddButton(content, "Blue", 600);
        yard.Play.Wait(Time.FrameSeconds);
    }

    PlaySession Play => yard.Play;

    static BrickUIElement AddButton(UiRect content, string name, float x)
    {
        var template = BrickTestScene.AddBrick(name, 50, 0).Object;
        template.IsActive = false;
        template.Transform.Position = default;
        var rect = content.AddChild($"{name} button", new(160), new(x, 0), new(0, .5f));
        rect.Add<UiImage>();
        var element = rect.Add<BrickUIElement>(element => element.brickPrefab = template);
        rect.Add<UiButton>(button => button.Clicked += element.OnTap);
        return element;
    }

    static Vector2 RedButton => GetButtonPixel(380);

    // Returns the screen position of a menu button, in pixels. Buttons are 100 pixels below the upper edge of the screen.
    static Vector2 GetButtonPixel(float x) => new(x, 620);

    /// <summary>Presses the red button and pulls the finger down, out of the menu. Returns the finger.</summary>
    TestFinger DragOutOfMenu() => Play.Touch(RedButton).MoveTo(RedButton - new Vector2(0, 80), seconds: .2f);

    static KiroBrick[] FindBricks(string name) => [.. Scenes.FindAll<KiroBrick>().Where(brick => brick.Name == name)];

    [Fact]
    public void No_brick_can_be_dragged_out_while_another_finger_scrolls_the_menu()
    {
        Play.Touch(GetButtonPixel(1100)).MoveTo(GetButtonPixel(1060), seconds: .1f);
        DragOutOfMenu();

        Assert.Empty(FindBricks("Red"));
    }

    [Fact]
    public void Drag_out_of_the_menu_continues_as_the_drag_of_a_new_brick_while_another_finger_carries_one()
    {
        var carriedBrick = BrickTestScene.AddBrick("Other", 4, -3);
        var carryingFinger = yard.DragAndHold(carriedBrick, 4, 0);

        var menuFinger = DragOutOfMenu();
        var newBrick = Assert.Single(FindBricks("Red"));
        Assert.True(newBrick.IsDragged);
        Assert.True(carriedBrick.IsDragged);
        Assert.False(strip.IsDragged);

        // Each brick follows only its own finger.
        carryingFinger.MoveTo(PixelAt(5, 1), seconds: .2f);
        menuFinger.MoveTo(PixelAt(2, 1), seconds: .2f);
        Assert.Equal(new(2, 1, 0), newBrick.Transform.Position);
        Assert.Equal(5, carriedBrick.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Brick_from_the_menu_and_a_carried_one_end_where_their_fingers_release_them()
    {
        var carriedBrick = BrickTestScene.AddBrick("Other", 4, -3);
        var carryingFinger = yard.DragAndHold(carriedBrick, 4, 0);
        var menuFinger = DragOutOfMenu();
        var newBrick = Assert.Single(FindBricks("Red"));

        menuFinger.MoveTo(PixelAt(.5f, -1.9f), seconds: .3f).Wait(.5f).Lift();
        Assert.Equal(["Base", "Red"], yard.AnchoredNames);
        Assert.Equal(new(.5f, -2, 0), newBrick.Transform.Position);
        Assert.True(carriedBrick.IsDragged);

        carryingFinger.Lift();
        Assert.Equal(["Other"], yard.LooseNames);
        // The end of the drag does not count as a click on the button.
        Assert.Single(FindBricks("Red"));
    }

    [Theory]
    // The finger is dragged out of the menu, along the menu, diagonally inside the menu, diagonally out of it, or a short distance
    // diagonally.
    [InlineData(5, -60, true, false)]
    [InlineData(-60, 5, false, true)]
    [InlineData(-60, -60, false, true)]
    [InlineData(-130, -130, true, false)]
    [InlineData(-20, -30, false, true)]
    public void Drag_pulls_a_brick_out_or_scrolls_the_menu(float x, float y, bool isOut, bool scrolls)
    {
        var finger = Play.Touch(RedButton).MoveTo(RedButton + new Vector2(x, y), seconds: .1f);
        Assert.Equal(isOut ? 1 : 0, FindBricks("Red").Length);
        Assert.Equal(scrolls, strip.IsDragged);

        finger.Lift().Wait(.1f);
        Assert.False(strip.IsDragged);
        Assert.Equal(isOut ? 1 : 0, FindBricks("Red").Length);
    }

    [Fact]
    public void Tap_drops_a_brick_and_disables_the_button_until_it_has_grown_again()
    {
        Play.Tap(RedButton);
        var brick = Assert.Single(FindBricks("Red"));
        Assert.Equal(-2.6f, brick.Transform.Position.X, .01f);
        Assert.Contains("Red", yard.LooseNames);
        Assert.True(button.Transform.LocalScale.X < .9f);

        Play.Tap(RedButton).Wait(.3f);
        Assert.Single(FindBricks("Red"));
        Assert.Equal(Vector3.One, button.Transform.LocalScale);

        Play.Tap(RedButton);
        Assert.Equal(2, FindBricks("Red").Length);

        // A button that was deactivated in the meantime supplies bricks again.
        button.Object.IsActive = false;
        button.Object.IsActive = true;
        Play.Tap(RedButton);
        Assert.Equal(3, FindBricks("Red").Length);
    }

    [Fact]
    public void Alternating_button_prints_its_bricks_in_turn()
    {
        Texture[] prints = CreatePrints();
        var image = button.Object.Get<UiImage>()!;
        var alternatingButton = button.Object.Add<AlternatingBrickUIElement>(element =>
        {
            element.brickPrefab = button.brickPrefab;
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingTextures = prints;
        });

        for (int i = 0; i < 4; i++)
        {
            var brick = alternatingButton.ItemDrop()!;
            Assert.Same(prints[i % 2], brick.Object.Get<Renderer>()!.Material.Properties.GetTexture(Surface.Decal));
            Assert.Same(prints[(i + 1) % 2], image.Texture);
        }
    }

    [Fact]
    public void Alternating_button_supplies_different_bricks_in_turn()
    {
        Texture[] prints = CreatePrints();
        var image = button.Object.Get<UiImage>()!;
        SceneObject blue = Scenes.FindAll<BrickUIElement>().First(other => other != button).brickPrefab;
        var alternatingButton = button.Object.Add<AlternatingPrefabBrickUIElement>(element =>
        {
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingPrefabs = [button.brickPrefab, blue];
        });

        Assert.Equal(["Red", "Blue", "Red"], Enumerable.Range(0, 3).Select(_ => alternatingButton.ItemDrop()!.Name));
        Assert.Same(prints[1], image.Texture);
    }

    static Texture[] CreatePrints() => [.. Enumerable.Range(0, 2).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    [Fact]
    public void Buttons_wobble_until_the_player_builds()
    {
        const float JustBefore = .05f;
        var wobble = new SceneObject(name: "Wobble").Add<WobbleController>(controller => controller.wobbleChance = 1);
        wobble.AddElement(button);
        float interval = wobble.delayInSeconds;

        wobble.OnTransitionComplete();
        AssertWobbles();

        Play.Wait(5);
        wobble.WobbleDelay();
        Play.Wait(interval - 2 * MeasuringTime);
        AssertStill();

        Play.Wait(MeasuringTime - JustBefore);
        AssertWobbles();

        for (int i = 0; i < 4; i++) yard.AddToBuilding($"{i}", i - 1.5f, -2);
        Play.Wait(interval - MeasuringTime - 2 * JustBefore);
        AssertStill();
    }

    void AssertWobbles() => Assert.InRange(MeasureMaxTilt(), 8, 18);

    void AssertStill() => Assert.Equal(0, MeasureMaxTilt());

    /// <summary>Returns the maximum tilt of a menu button within the measuring time, in degrees.</summary>
    float MeasureMaxTilt()
    {
        float maxTilt = 0;
        for (float time = 0; time < MeasuringTime - Time.FrameSeconds / 2; time += Time.FrameSeconds)
        {
            Play.Wait(Time.FrameSeconds);
            float tilt = MathF.Abs(GeometryClasses.SignedAngle(button.Transform.LocalEulerAngles.Z));
            maxTilt = MathF.Max(maxTilt, tilt);
        }
        return maxTilt;
    }
}
