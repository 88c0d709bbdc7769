using SkiaSharp;
using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class UiClippingTests : IDisposable
{
    // Centres of the four quarters of a mask, in pixels from the centre of the screen.
    static readonly (int X, int Y) upperLeft = (-15, 15);
    static readonly (int X, int Y) upperRight = (15, 15);
    static readonly (int X, int Y) lowerLeft = (-15, -15);
    static readonly (int X, int Y) lowerRight = (15, -15);

    readonly SmallTestScreen screen = new();
    readonly Texture shape =
        Texture.FromDrawing(width: 64, height: 64, static paper => paper.DrawRect(0, 0, 64, 32, new SKPaint()));

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Mask_shows_only_its_shape()
    {
        screen.AddPatch(Red, default, AddMask());

        AssertShownAndTouchable(Red, upperLeft, upperRight);
        AssertShownAndTouchable(Black, lowerLeft, lowerRight);
    }

    [Fact]
    public void Inverted_mask_cuts_a_hole_into_the_shape_of_its_parent()
    {
        AddPatchWithHole();

        AssertShownAndTouchable(Red, upperLeft);
        AssertShownAndTouchable(Black, upperRight, lowerLeft);
    }

    [Fact]
    public void Mask_follows_changes_of_its_texture()
    {
        AddPatchWithHole();
        AssertShownAndTouchable(Black, lowerLeft);

        // Extends the visible area of the mask from its upper half to the lower left quarter.
        shape.DrawOnto(static paper => paper.DrawRect(0, 32, 32, 32, new SKPaint()));

        AssertShownAndTouchable(Red, lowerLeft);
        AssertShownAndTouchable(Black, lowerRight);
    }

    [Fact]
    public void Ui_root_moves_with_its_scene() => AssertMovesWithScene();

    [Fact]
    public void Ui_root_without_a_camera_moves_with_its_scene()
    {
        screen.Canvas.Root!.Camera = null;

        AssertMovesWithScene();
    }

    [Fact]
    public void Ui_root_is_clipped_to_its_scene() => AssertIsClippedToScene();

    [Fact]
    public void Ui_root_without_a_camera_is_clipped_to_its_scene()
    {
        screen.Canvas.Root!.Camera = null;

        AssertIsClippedToScene();
    }

    void AssertMovesWithScene()
    {
        var scene = screen.Canvas.Object.Scene;
        screen.AddPatch(Red, default);

        scene.SlideOffset = .25f;
        screen.AssertShownAndTouchableAt(Red, 80, 0);
        screen.AssertShownAndTouchableAt(Black, 0, 0);

        scene.SlideOffset = 1;
        screen.AssertShownAndTouchableAt(Black, 0, 0);

        scene.SlideOffset = 0;
        screen.AssertShownAndTouchableAt(Red, 0, 0);
    }

    void AssertIsClippedToScene()
    {
        // The patch is to the left of the screen, and moves into it together with the edge of the scene.
        screen.AddPatch(Green, new(-200, 0));

        screen.Canvas.Object.Scene.SlideOffset = .25f;

        screen.AssertShownAndTouchableAt(Black, -120, 0);
    }

    /// <summary>Adds a UI mask of 60 x 60 pixels at the centre of the screen. Its children are only visible in its upper half.</summary>
    UiRect AddMask()
    {
        var mask = screen.Canvas.AddChild("Shape", new(60));
        mask.Add<UiMask>().ShapeTexture = shape;
        return mask;
    }

    /// <summary>Adds a masked red patch with a hole in its upper right quarter.</summary>
    void AddPatchWithHole()
    {
        var holePosition = new Vector2(upperRight.X, upperRight.Y);
        var hole = AddMask().AddChild("Bite", new(20), holePosition);
        hole.Add<UiMask>().IsInverted = true;
        screen.AddPatch(Red, -holePosition, hole);
    }

    void AssertShownAndTouchable(RgbaColour colour, params ReadOnlySpan<(int X, int Y)> positions)
    {
        foreach (var (x, y) in positions) screen.AssertShownAndTouchableAt(colour, x, y);
    }
}
