using SkiaSharp;
using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class UiClippingTests : IDisposable
{
    readonly SmallTestScreen screen = new();
    readonly Texture upperHalf =
        Texture.FromDrawing(width: 64, height: 64, static paper => paper.DrawRect(0, 0, 64, 32, new SKPaint()));

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Mask_shows_only_its_shape()
    {
        screen.AddPatch(Red, default, AddMask());

        screen.AssertShownAndTouchableAt(Red, 0, 15);
        screen.AssertShownAndTouchableAt(Black, 0, -15);
    }

    [Fact]
    public void Inverted_mask_cuts_a_hole_into_the_shape_of_its_parent()
    {
        AddPatchWithHole();

        screen.AssertShownAndTouchableAt(Red, -15, 15);
        screen.AssertShownAndTouchableAt(Black, 15, 15);
        screen.AssertShownAndTouchableAt(Black, -15, -15);
    }

    [Fact]
    public void Mask_follows_changes_of_its_texture()
    {
        AddPatchWithHole();
        screen.AssertShownAndTouchableAt(Black, -15, -15);

        DrawLowerLeftQuarter();

        screen.AssertShownAndTouchableAt(Red, -15, -15);
        screen.AssertShownAndTouchableAt(Black, 15, -15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ui_root_moves_with_its_scene(bool hasCamera)
    {
        if (!hasCamera) screen.Canvas.Root!.Camera = null;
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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ui_root_is_clipped_to_its_scene(bool hasCamera)
    {
        if (!hasCamera) screen.Canvas.Root!.Camera = null;
        // The patch is to the left of the screen, and moves into it together with the edge of the scene.
        screen.AddPatch(Green, new(-200, 0));

        screen.Canvas.Object.Scene.SlideOffset = .25f;

        screen.AssertShownAndTouchableAt(Black, -120, 0);
    }

    /// <summary>Adds a mask of 60 x 60 pixels in the centre of the screen, which shows only its upper half.</summary>
    UiRect AddMask()
    {
        var mask = screen.Canvas.AddChild("Shape", new(60));
        mask.Add<UiMask>().ShapeTexture = upperHalf;
        return mask;
    }

    /// <summary>Adds a masked red patch with a hole in its upper right quarter.</summary>
    void AddPatchWithHole()
    {
        var hole = AddMask().AddChild("Bite", new(20), new(15, 15));
        hole.Add<UiMask>().IsInverted = true;
        screen.AddPatch(Red, new(-15, -15), hole);
    }

    void DrawLowerLeftQuarter() => upperHalf.DrawOnto(static paper => paper.DrawRect(0, 32, 32, 32, new SKPaint()));
}
