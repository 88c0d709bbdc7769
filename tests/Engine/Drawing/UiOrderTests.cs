using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

/// <summary>Tests that the frontmost UI element is the one that is visible and receives touches.</summary>
public sealed class UiOrderTests : IDisposable
{
    readonly SmallTestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Sorting_order_applies_to_rendering_and_touches()
    {
        var raised = screen.AddPatch(Red, new(-20, 0)).Add<UiOrder>(static order => order.SortingOrder = 2);
        screen.AddPatch(Blue, default);
        screen.AddPatch(Green, new(20, 0)).Add<UiOrder>().SortingOrder = -1;
        screen.AssertShownAndTouchableAt(Red, 0, 0);
        screen.AssertShownAndTouchableAt(Blue, 25, 0);
        screen.AssertShownAndTouchableAt(Green, 45, 0);

        raised.IsEnabled = false;
        screen.AssertShownAndTouchableAt(Blue, 0, 0);
    }

    [Fact]
    public void Sprite_in_front_of_the_user_interface_covers_it()
    {
        AddPatchWithSprite(distance: 1);
        AssertNear(Blue, screen.ReadPixel(80, 30));
    }

    [Fact]
    public void Sprite_behind_the_user_interface_is_covered()
    {
        AddPatchWithSprite(distance: -1);
        AssertNear(Red, screen.ReadPixel(80, 30));
    }

    // Adds a red patch to the user interface, and a blue sprite at a distance in front of it.
    void AddPatchWithSprite(float distance)
    {
        var patch = screen.AddPatch(Red, new(80, 30));
        World.Step();
        var sprite = new SceneObject(name: "Sprite").Add<SpriteRenderer>();
        sprite.Colour = Blue;
        sprite.Size = new(1);
        sprite.Transform.Position = patch.GetPointInFront(distance);
    }
}
