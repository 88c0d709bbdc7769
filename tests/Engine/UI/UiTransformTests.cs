namespace Toybox.Engine.Tests;

public sealed class UiTransformTests
{
    readonly UiRect screen = UiScreen.Open();

    [Fact]
    public void Moving_the_transform_changes_the_anchored_position()
    {
        var rect = screen.AddChild("Rect", size: new(100), position: new(7, 0), anchor: new(0, 0));

        rect.Transform.LocalPosition += new Vector3(3, 4, 0);
        VectorAssert.Near(new(10, 4), rect.AnchoredPosition);

        Screen.Resize(width: 2000, height: 2000);
        VectorAssert.Near(new(10, 4), rect.AnchoredPosition);
        VectorAssert.Near(new(10, 4), rect.LowerLeft());
    }

    [Fact]
    public void Changing_the_parent_keeps_the_world_position_or_the_local_values()
    {
        UiRect left = screen.AddChild("Left", size: new(200), position: new(50, 50), anchor: Vector2.Zero);
        UiRect right = screen.AddChild("Right", size: new(400), position: new(-50, 50), anchor: new(1, 0));
        var item = left.AddChild("Item", size: new(20), position: new(10, 10), anchor: Vector2.Zero);
        var previousCorner = item.LowerLeft();

        item.Transform.SetParent(right.Transform, keepWorld: true);
        VectorAssert.Near(previousCorner, item.LowerLeft());
        VectorAssert.Near(previousCorner - right.LowerLeft(), item.AnchoredPosition);

        item.AnchoredPosition = new(10, 10);
        item.Transform.SetParent(left.Transform, keepWorld: false);
        VectorAssert.Near(new(60, 60), item.LowerLeft());
    }

    [Fact]
    public void Copied_rectangle_adapts_to_its_new_parent()
    {
        var template = new SceneObject(name: "Template", parent: null, isActive: false).Add<UiRect>();
        template.FillParent(new(5));
        var inner = template.AddChild("Inner", new(10), default, Vector2.One);
        var parent = screen.AddChild("Parent", new(300, 100), default, Vector2.Zero);

        var copy = template.Object.Copy(parent.Transform, isActive: true).Get<UiRect>()!;

        var innerCopy = copy.Transform.Children[0].Object.Get<UiRect>()!;
        Assert.NotSame(inner, innerCopy);
        VectorAssert.Near(new(290, 90), copy.Size);
        VectorAssert.Near(new(295, 95), innerCopy.UpperRight());
    }
}
