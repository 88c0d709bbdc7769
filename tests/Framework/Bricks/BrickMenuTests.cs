using Mobbi;
using static Toybox.Framework.Tests.Board;

namespace Toybox.Framework.Tests;

/// <summary>A strip 200 pixels high along the upper edge, with buttons that hand out bricks.</summary>
public sealed class BrickMenuTests
{
    readonly BrickYard yard = new();
    readonly MultiEventMultiTouchScrollRect strip;
    readonly BrickUIElement button;

    public BrickMenuTests()
    {
        var menu = new SceneObject("Menu").With<UiRoot>().Rect.Add("Strip", new(1280, 200), anchor: new(.5f, 1));
        menu.With<UiImage>();
        var content = menu.Add("Content", new(1600, 200), anchor: new(0, .5f));
        strip = menu.With<MultiEventMultiTouchScrollRect>(strip => (strip.Content, strip.IsHorizontal, strip.IsVertical) = (content, true, false));
        menu.With<DragOutController>(controller => (controller.scrollRect, controller.menuWrapperRect) = (strip, menu));
        button = Button(content, "Red", 300);
        Button(content, "Blue", 600);
        yard.Play.Run(Time.Step);
    }

    Play Play => yard.Play;

    static BrickUIElement Button(UiRect content, string name, float x)
    {
        var template = BrickYard.Make(name, 50, 0).Object;
        template.IsActive = false;
        template.Transform.Position = default;
        var rect = content.Add($"{name} button", new(160), new(x, 0), new(0, .5f));
        rect.With<UiImage>();
        var element = rect.With<BrickUIElement>(element => element.brickPrefab = template);
        rect.With<UiButton>(button => button.Clicked += element.OnTap);
        return element;
    }

    // Buttons stand 100 pixels below the upper edge.
    static Vector2 On(float x) => new(x, 620);

    static KiroBrick[] Bricks(string name) => [.. Scenes.FindAll<KiroBrick>().Where(brick => brick.Name == name)];

    [Fact]
    public void A_drag_out_of_the_menu_goes_on_as_the_drag_of_a_new_brick_while_other_fingers_play()
    {
        // One finger scrolls on the strip's free end, another already carries a brick.
        var other = BrickYard.Make("Other", 4, -3);
        int carrying = yard.Carry(other, 4, 0), scrolling = Play.Press(On(1100));
        Play.Move(scrolling, On(1060), .1f);
        int finger = Play.Press(On(300));
        Play.Move(finger, On(300) - new Vector2(0, 80), .1f);
        Assert.Empty(Bricks("Red"));
        Play.Release(scrolling).Release(finger);

        finger = Play.Press(On(300));
        Play.Move(finger, On(300) - new Vector2(0, 80), .2f);
        var brick = Assert.Single(Bricks("Red"));
        Assert.True(brick.IsDragged && other.IsDragged);
        Assert.False(strip.IsDragged);
        // It follows the finger that has taken it, and no other.
        Play.Move(carrying, Pixel(5, 1), .2f).Move(finger, Pixel(2, 1), .2f);
        Assert.Equal(new(2, 1, 0), brick.Transform.Position);
        Assert.Equal(5, other.Transform.Position.X, 1e-3f);

        Play.Move(finger, Pixel(.5f, -1.9f), .3f).Run(.5f).Release(finger);
        Assert.Equal(["Base", "Red"], yard.Anchored);
        Assert.Equal(new(.5f, -2, 0), brick.Transform.Position);
        Assert.True(other.IsDragged);
        Play.Release(carrying);
        Assert.Equal(["Other"], yard.Loose);
        // The end of the drag was no click on the button.
        Assert.Single(Bricks("Red"));
    }
}
