/*
 * Tests UI parts together in a running world: rectangle visibility and offsets, nested scroll
 * views, line order for Arabic, snapping in a list, and combined meshes. The constructor starts
 * the world before it creates the root, and the tests that need a layout add their objects below
 * that root. Components are mostly set up in the callback passed to Add. The Arabic tests share
 * helpers that build a wrapped label and switch the language, which takes effect by the end of the
 * frame that SetLanguage steps.
 */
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
        root = new SceneObject(name: "UI").Add<UiRoot>();
    }

    [Fact]
    public void Corners_on_the_right_and_upper_edges_of_the_screen_are_not_visible()
    {
        Vector2 screen = Screen.Size;
        var rect = root.Rect.AddChild("Rect", new(100, 50), position: Vector2.Zero, anchor: Vector2.Zero);

        int CountVisibleCorners(float x, float y)
        {
            rect.AnchoredPosition = new(x, y);
            return rect.NumCornersVisible(null!);
        }

        // With a size of 100 by 50 and the anchor at the lower left, the second and third
        // positions put two corners exactly on the right or upper edge. Those corners count as
        // outside, while corners at 0 count as inside.
        Assert.Equal(4, CountVisibleCorners(0, 0));
        Assert.Equal(2, CountVisibleCorners(screen.X - 100, 0));
        Assert.Equal(2, CountVisibleCorners(0, screen.Y - 50));
        Assert.Equal(1, CountVisibleCorners(-1, -1));
        Assert.Equal(0, CountVisibleCorners(screen.X, 0));
        Assert.False(rect.IsPartiallyVisible(null!));

        root.Camera = new SceneObject(name: "Camera").Add<Camera>();
        rect.AnchoredPosition = new(10);
        Assert.True(rect.IsFullyVisible(root.Camera));

        // The rectangle has not moved since it was fully visible, so only the turn of the camera
        // can hide it.
        root.Camera.Transform.Rotate(y: 90);
        Assert.False(rect.IsPartiallyVisible(root.Camera));
    }

    [Fact]
    public void Offset_of_each_side_can_be_set_separately()
    {
        var rect = root.Rect.AddChild("Rect").FillParent(new UiInsets(1, 2, 3, 4));
        rect.SetLeft(10);
        rect.SetRight(20);
        rect.SetTop(30);
        // The lower offset still has the 2 from the insets, because setting one side leaves the
        // others alone.
        Assert.Equal(new(10, 2), rect.OffsetMin);
        Assert.Equal(new(-20, -30), rect.OffsetMax);

        rect.SetBottom(40);
        // The sides take 10 + 20 from the width and 30 + 40 from the height.
        Assert.Equal(Screen.Size - new Vector2(30, 70), rect.Size);
    }

    /// <summary>
    /// The inner view scrolls along one axis and the outer view along the other. A first movement
    /// of (5, 30) is mainly vertical, so a horizontal inner view hands the drag to the outer one.
    /// With equal parts, as in (30, 30), the inner view keeps it.
    /// </summary>
    [Theory]
    [InlineData(false, 30, 5, false)]
    [InlineData(false, 5, 30, true)]
    [InlineData(false, 30, 30, false)]
    [InlineData(true, 30, 5, true)]
    [InlineData(true, 5, 30, false)]
    [InlineData(true, 30, 30, false)]
    public void Drag_across_the_scroll_direction_moves_the_outer_view(bool isVertical, float x, float y, bool movesOuterView)
    {
        static UiRect AddContent(UiScrollView scrollView)
        {
            // The content is far larger than either view, which leaves room to scroll along both
            // axes.
            var content = scrollView.Viewport.AddChild("Content", new(4000, 4000));
            scrollView.Content = content;
            return content;
        }

        var outer = root.Rect.AddChild("Outer", new(400, 400)).Object.Add<UiScrollView>(scrollView =>
        {
            scrollView.IsVertical = !isVertical;
            scrollView.IsHorizontal = isVertical;
        });
        var inner = AddContent(outer).AddChild("Inner", new(300, 300)).Object.Add<ScrollRectNested>(scroll =>
        {
            scroll.IsVertical = isVertical;
            scroll.IsHorizontal = !isVertical;
            // The inner view needs this reference to pass on a drag that runs across its own
            // direction.
            scroll.parentScrollRect = outer;
        });
        AddContent(inner);
        var pointer = new PointerEvent { Position = new(600, 300), PressPosition = new(600, 300) };
        inner.OnPointerDown(pointer);
        // The pointer has to leave its press position before the drag begins, since this first
        // movement decides which view gets the drag.
        pointer.Position += new Vector2(x, y);
        inner.OnDragBegin(pointer);
        Assert.Equal(movesOuterView, outer.IsDragged);
        Assert.Equal(!movesOuterView, inner.IsDragged);

        // This movement is diagonal, so it favours neither axis. The view chosen at the beginning
        // of the drag must still be the only one whose content moves.
        pointer.Position += new Vector2(20, 20);
        inner.OnDrag(pointer);
        Assert.Equal(movesOuterView, outer.Content!.AnchoredPosition != default);
        Assert.Equal(!movesOuterView, inner.Content!.AnchoredPosition != default);

        inner.OnDragEnd(pointer);
        Assert.False(outer.IsDragged);
        Assert.False(inner.IsDragged);
    }

    /// <summary>
    /// Creates a label that is narrow enough to wrap its text after each word, which gives three
    /// lines without any line break in the text itself. The fixer is added after the text and the
    /// alignment are set, so these are the values it starts from.
    /// </summary>
    UiLabel AddThreeLineLabel(bool isCentred = false)
    {
        var label = root.Rect.AddChild("Text", new(110, 200)).Object.Add<UiLabel>(label =>
        {
            label.Text = "aaaa bbbb cccc";
            label.Align = Align.LowerLeft;
        });
        label.Object.Add<MultiLineArabicFixer>(fixer => fixer.centerAlignForArabic = isCentred);
        return label;
    }

    // Returns the lines in reverse order. Each line except the last one ends with the blank after which the text was wrapped.
    static string ReverseWrappedLines(params string[] lines) =>
        string.Join('\n', lines.Select((line, i) => i < lines.Length - 1 ? line + " " : line).Reverse());

    /// <summary>
    /// The name must be set before the change is raised, so that listeners already find the new
    /// language. The step then gives the fixers a frame in which to update their labels.
    /// </summary>
    static void SetLanguage(string name, string code)
    {
        Languages.CurrentName = name;
        VantaroLanguage.RaiseLanguageChange(code);
        World.Step();
    }

    [Fact]
    public void Order_of_the_lines_is_reversed_only_for_Arabic()
    {
        UiLabel label = AddThreeLineLabel();
        UiLabel centredLabel = AddThreeLineLabel(isCentred: true);
        Assert.Equal(["aaaa ", "bbbb ", "cccc"], label.SplitLines());

        // A frame passes in the initial language to show that the fixer leaves text and alignment
        // alone until Arabic is chosen.
        World.Step();
        Assert.Equal("aaaa bbbb cccc", label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);

        // This gives "cccc\nbbbb \naaaa ": the wrapped lines are now separated by real line breaks
        // and keep their trailing blanks.
        string reversedText = ReverseWrappedLines("aaaa", "bbbb", "cccc");
        SetLanguage("Arabic", "ar");
        Assert.Equal(reversedText, label.Text);
        Assert.Equal(Align.LowerRight, label.Align);
        Assert.Equal(Align.Lower, centredLabel.Align);

        // Switching the object off and on makes the fixer run its activation again. A second
        // reversal would bring back the reading order, so the text must stay as it is.
        label.Object.IsActive = false;
        label.Object.IsActive = true;
        World.Step();
        Assert.Equal(reversedText, label.Text);
    }

    [Fact]
    public void Text_that_changes_while_the_language_is_Arabic_is_reversed_once()
    {
        // Only text without standard Arabic letters is stored from the last line to the first.
        const string TextInReadingOrder = "مرحبا بكم في المزرعة";
        const string TextFromLastLineToFirst = "dddd\neeee";

        UiLabel label = AddThreeLineLabel();
        UiLabel centredLabel = AddThreeLineLabel(isCentred: true);
        SetLanguage("Arabic", "ar");

        // Both texts replace ones that the fixer has already handled. Raising the same language
        // again makes it look at the new texts: the two Latin lines swap places, while the text in
        // Arabic letters is kept.
        label.Text = TextFromLastLineToFirst;
        centredLabel.Text = TextInReadingOrder;
        SetLanguage("Arabic", "ar");
        Assert.Equal("eeee\ndddd", label.Text);
        Assert.Equal(TextInReadingOrder, centredLabel.Text);

        SetLanguage("English", "en");
        // Leaving Arabic restores the alignment but does not turn the lines round again.
        Assert.Equal("eeee\ndddd", label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);
    }

    [Fact]
    public void Snapping_scrolls_an_item_to_the_top_of_the_list()
    {
        var scrollView = root.Rect.AddChild("List", new(200, 300)).Object.Add<UiScrollView>();
        var content = scrollView.Viewport.AddChild("Content", new(200, 2000), anchor: new(.5f, 1));
        scrollView.Content = content;
        content.Object.Add<UiColumn>(column =>
        {
            column.Padding = new(20);
            column.Align = Align.UpperLeft;
        });
        var items = Enumerable.Range(0, 10).Select(i => content.AddChild($"{i}", new(100, 50))).ToArray();

        // The first item starts 20 below the top of the content because of the padding. The
        // content still stays at 0, so the padding remains visible above the item.
        scrollView.SnapToVertical(items[0]);
        Assert.Equal(Vector2.Zero, content.AnchoredPosition);

        // Four items of 50 lie above this one, so the content moves up by 4 * 50 = 200. The later
        // snap to item 1 gives 50, whatever the position before it.
        scrollView.SnapToVertical(items[4]);
        Assert.Equal(new(0, 200), content.AnchoredPosition);

        scrollView.SnapToVertical(items[1]);
        Assert.Equal(new(0, 50), content.AnchoredPosition);
    }

    [Fact]
    public void Combined_mesh_is_shown_if_the_renderer_has_no_mesh_yet()
    {
        Vector3[] corners = [new(0, 0, 0), new(0, 1, 0), new(2, 0, 0)];
        // The object stays inactive while it is put together, so the mesh data is already there
        // when activation shows the mesh.
        var sceneObject = new SceneObject(name: "Thing", isActive: false);
        var renderer = sceneObject.Add<MeshRenderer>();
        var mesh = sceneObject.Add<CombinedMesh>(mesh => mesh.SetMeshProperties(new Vector2[3], corners, [0, 1, 2]));
        sceneObject.IsActive = true;
        Assert.Equal(corners, renderer.Mesh.Vertices);
        // The largest value of each axis is taken separately, so (2, 1, 0) is not itself one of
        // the corners.
        Assert.Equal(new(2, 1, 0), renderer.Mesh.Bounds.Max);

        var shown = renderer.Mesh;
        // A further update must keep the mesh object that the renderer already shows, not replace
        // it.
        mesh.UpdateMesh();
        Assert.Same(shown, renderer.Mesh);
    }

    [Fact]
    public void Combined_mesh_without_properties_can_be_updated()
    {
        var mesh = new SceneObject().Add<CombinedMesh>();
        Assert.Null(Record.Exception(mesh.UpdateMesh));
    }
}
