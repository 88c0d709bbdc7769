using Mobbi;
using Mobbi.Private.Extensions;
using Quillmark.Vantaro;

namespace Toybox.Framework.Tests;

public sealed class UiTests
{
    readonly UiRoot root;

    public UiTests()
    {
        World.Start();
        root = new SceneObject("UI").Add<UiRoot>();
    }

    [Fact]
    public void Corners_on_the_right_and_upper_edge_are_off_the_screen()
    {
        Vector2 screen = Screen.Size;
        var rect = root.Rect.AddChild("Rect", new(100, 50), at: Vector2.Zero, anchor: Vector2.Zero);
        int Count(float x, float y)
        {
            rect.AnchoredPosition = new(x, y);
            return rect.NumCornersVisible(null!);
        }
        Assert.Equal([4, 2, 2, 1, 0], [Count(0, 0), Count(screen.X - 100, 0), Count(0, screen.Y - 50), Count(-1, -1), Count(screen.X, 0)]);
        Assert.False(rect.IsPartiallyVisible(null!));

        root.Camera = new SceneObject("Camera").Add<Camera>();
        rect.AnchoredPosition = new(10);
        Assert.True(rect.IsFullyVisible(root.Camera));
        root.Camera.Transform.Rotate(y: 90);
        Assert.False(rect.IsPartiallyVisible(root.Camera));
    }

    [Fact]
    public void Each_side_can_be_set_by_itself()
    {
        var rect = root.Rect.AddChild("Rect").FillParent(new UiInsets(1, 2, 3, 4));
        rect.SetLeft(10);
        rect.SetRight(20);
        rect.SetTop(30);
        Assert.Equal(new(10, 2), rect.OffsetMin);
        Assert.Equal(new(-20, -30), rect.OffsetMax);
        rect.SetBottom(40);
        Assert.Equal(Screen.Size - new Vector2(30, 70), rect.Size);
    }

    [Theory]
    [InlineData(false, 30, 5, false)]
    [InlineData(false, 5, 30, true)]
    [InlineData(false, 30, 30, false)]
    [InlineData(true, 30, 5, true)]
    [InlineData(true, 5, 30, false)]
    [InlineData(true, 30, 30, false)]
    public void A_drag_across_goes_to_the_outer_view(bool isVertical, float x, float y, bool goesOut)
    {
        UiRect Content(UiScrollView scrollView) => scrollView.Content = scrollView.Viewport.AddChild("Content", new(4000, 4000));
        var outer = root.Rect.AddChild("Outer", new(400, 400)).Object.Add<UiScrollView>(scrollView =>
            (scrollView.IsVertical, scrollView.IsHorizontal) = (!isVertical, isVertical));
        var inner = Content(outer).AddChild("Inner", new(300, 300)).Object.Add<ScrollRectNested>(scroll =>
            (scroll.IsVertical, scroll.IsHorizontal, scroll.parentScrollRect) = (isVertical, !isVertical, outer));
        Content(inner);
        var pointer = new PointerEvent { Position = new(600, 300), PressPosition = new(600, 300) };
        inner.OnPointerDown(pointer);
        pointer.Position += new Vector2(x, y);
        inner.OnDragBegin(pointer);
        Assert.Equal(goesOut, outer.IsDragged);
        Assert.Equal(!goesOut, inner.IsDragged);
        pointer.Position += new Vector2(20, 20);
        inner.OnDrag(pointer);
        Assert.Equal(goesOut, outer.Content!.AnchoredPosition != default);
        Assert.Equal(!goesOut, inner.Content!.AnchoredPosition != default);
        inner.OnDragEnd(pointer);
        Assert.False(outer.IsDragged || inner.IsDragged);
    }

    [Fact]
    public void Lines_for_display_are_turned_round_for_arabic_only()
    {
        UiLabel Write(bool centred)
        {
            var label = root.Rect.AddChild("Text", new(110, 200)).Object.Add<UiLabel>(label =>
                (label.Text, label.Align) = ("aaaa bbbb cccc", Align.LowerLeft));
            label.Object.Add<MultiLineArabicFixer>(fixer => fixer.centerAlignForArabic = centred);
            return label;
        }
        UiLabel left = Write(false);
        UiLabel centred = Write(true);
        Assert.Equal(["aaaa ", "bbbb ", "cccc"], left.SplitLines());
        World.Step();
        Assert.Equal("aaaa bbbb cccc", left.Text);
        Assert.Equal(Align.LowerLeft, left.Align);

        Languages.Current = "Arabic";
        VantaroLanguage.RaiseLanguageChange("ar");
        World.Step();
        Assert.Equal("cccc\nbbbb \naaaa ", left.Text);
        Assert.Equal(Align.LowerRight, left.Align);
        Assert.Equal(Align.Lower, centred.Align);

        left.Object.IsActive = false;
        left.Object.IsActive = true;
        World.Step();
        Assert.Equal("cccc\nbbbb \naaaa ", left.Text);
        left.Text = "dddd\neeee";
        centred.Text = "مرحبا بكم في المزرعة";
        VantaroLanguage.RaiseLanguageChange("ar");
        World.Step();
        Assert.Equal("eeee\ndddd", left.Text);
        Assert.Equal("مرحبا بكم في المزرعة", centred.Text);

        Languages.Current = "English";
        VantaroLanguage.RaiseLanguageChange("en");
        World.Step();
        Assert.Equal("eeee\ndddd", left.Text);
        Assert.Equal(Align.LowerLeft, left.Align);
    }

    [Fact]
    public void An_item_scrolls_to_the_top_below_the_border()
    {
        var scrollView = root.Rect.AddChild("List", new(200, 300)).Object.Add<UiScrollView>();
        var content = scrollView.Content = scrollView.Viewport.AddChild("Content", new(200, 2000), anchor: new(.5f, 1));
        content.Object.Add<UiColumn>(column => (column.Padding, column.Align) = (new(20), Align.UpperLeft));
        var items = Enumerable.Range(0, 10).Select(i => content.AddChild($"{i}", new(100, 50))).ToArray();
        scrollView.SnapToVertical(items[0]);
        Assert.Equal(Vector2.Zero, content.AnchoredPosition);
        scrollView.SnapToVertical(items[4]);
        Assert.Equal(new(0, 200), content.AnchoredPosition);
        scrollView.SnapToVertical(items[1]);
        Assert.Equal(new(0, 50), content.AnchoredPosition);
    }

    [Fact]
    public void A_stored_shape_is_shown_where_nothing_is_shown_yet()
    {
        Vector3[] corners = [new(0, 0, 0), new(0, 1, 0), new(2, 0, 0)];
        var sceneObject = new SceneObject("Thing", isActive: false);
        var renderer = sceneObject.Add<MeshRenderer>();
        var mesh = sceneObject.Add<CombinedMesh>(mesh => mesh.SetMeshProperties(new Vector2[3], corners, [0, 1, 2]));
        sceneObject.IsActive = true;
        Assert.Equal(corners, renderer.Mesh.Vertices);
        Assert.Equal(new(2, 1, 0), renderer.Mesh.Bounds.Max);
        var shown = renderer.Mesh;
        mesh.UpdateMesh();
        Assert.Same(shown, renderer.Mesh);
        new SceneObject().Add<CombinedMesh>().UpdateMesh();
    }
}
