namespace Toybox.Engine.Tests;

public sealed class ButtonContainerTests
{
    readonly ButtonScreen screen = new();

    [Fact]
    public void Disabled_group_blocks_touches_unless_it_lets_them_through()
    {
        screen.AddButton("Lower", new(0, 0));
        var group = screen.Root.AddChild("Group").FillParent().Add<UiGroup>();
        var upper = screen.AddButton("Upper", new(50, 0), group.Object.Get<UiRect>());

        group.IsInteractable = false;
        Finger.TapPixel(70, 50);
        Assert.False(upper.CanInteract);
        Assert.Empty(screen.clicks);

        group.BlocksTouches = false;
        Finger.TapPixel(70, 50);
        Assert.Equal(["Lower"], screen.clicks);
    }

    [Fact]
    public void Masked_part_of_a_button_cannot_be_clicked()
    {
        var window = screen.Root.AddChild("Window", new(100), default, Vector2.Zero);
        window.Add<UiMask>();
        screen.AddButton("Button", new(50, 0), window);

        Finger.TapPixel(120, 50);
        Finger.TapPixel(90, 50);

        Assert.Equal(["Button"], screen.clicks);
    }
}
