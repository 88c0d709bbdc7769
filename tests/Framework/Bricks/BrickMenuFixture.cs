using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a building with a scrolling menu. A button in the menu dispenses red bricks.</summary>
public abstract class BrickMenuFixture
{
    // Sizes of the menu and its buttons, and distance of the first button from the left edge of the screen, in pixels.
    const int MenuHeight = 200;
    const int ButtonSize = 160;
    const int FirstButtonX = 300;

    private protected readonly BrickTestScene yard = new();
    protected readonly MultiEventMultiTouchScrollRect strip;
    protected readonly BrickUIElement button;

    protected BrickMenuFixture()
    {
        var menu = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("Strip", new(1280, MenuHeight), anchor: new(.5f, 1));
        menu.Add<UiImage>();
        var content = menu.AddChild("Content", new(1600, MenuHeight), anchor: new(0, .5f));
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
        button = AddButton(content, "Red", FirstButtonX);
        AddButton(content, "Blue", 2 * FirstButtonX);
        yard.Play.Wait(Time.FrameSeconds);
    }

    protected PlaySession Play => yard.Play;

    protected static BrickUIElement AddButton(UiRect content, string name, float x)
    {
        var template = BrickTestScene.AddBrick(name, 50, 0).Object;
        template.IsActive = false;
        template.Transform.Position = default;
        var rect = content.AddChild($"{name} button", new(ButtonSize), new(x, 0), new(0, .5f));
        rect.Add<UiImage>();
        var element = rect.Add<BrickUIElement>(element => element.brickPrefab = template);
        rect.Add<UiButton>(button => button.Clicked += element.OnTap);
        return element;
    }

    protected static Vector2 RedButton => GetButtonPixel(FirstButtonX + ButtonSize / 2);

    // Returns the screen position of a menu button, in pixels.
    protected static Vector2 GetButtonPixel(float x) => new(x, 720 - MenuHeight / 2);

    /// <summary>Presses the red button, and drags down out of the menu. Returns the finger, which is still pressed.</summary>
    protected TestFinger DragOutOfMenu() => Play.Touch(RedButton).MoveTo(RedButton - new Vector2(0, 80), seconds: .2f);

    protected static KiroBrick[] FindBricks(string name) => [.. Scenes.FindAll<KiroBrick>().Where(brick => brick.Name == name)];
}
