using SkiaSharp;
using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class UiClippingTests : IDisposable
{
    readonly SmallTestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Masks_can_have_shapes_be_inverted_and_be_nested()
    {
        var outer = screen.Canvas.AddChild("Shape", new(60));
        var upperHalf = Texture.FromDrawing(width: 64, height: 64, static paper => paper.DrawRect(0, 0, 64, 32, new SKPaint()));
        outer.Add<UiMask>().ShapeTexture = upperHalf;
        var hole = outer.AddChild("Bite", new(20), new(15, 15));
        hole.Add<UiMask>().IsInverted = true;
        screen.AddPatch(Red, new(-15, -15), hole);
        screen.AssertShownAndTouchableAt(Red, -15, 15);
        screen.AssertShownAndTouchableAt(Black, 15, 15);
        screen.AssertShownAndTouchableAt(Black, -15, -15);

        upperHalf.DrawOnto(static paper => paper.DrawRect(0, 32, 32, 32, new SKPaint()));
        screen.AssertShownAndTouchableAt(Red, -15, -15);
        screen.AssertShownAndTouchableAt(Black, 15, -15);
    }

    [Fact]
    public void Ui_root_moves_with_its_scene_and_is_clipped_to_it() => AssertMovesWithScene();

    [Fact]
    public void Ui_root_without_a_camera_moves_with_its_scene_and_is_clipped_to_it()
    {
        screen.Canvas.Root!.Camera = null;

        AssertMovesWithScene();
    }

    void AssertMovesWithScene()
    {
        var scene = screen.Canvas.Object.Scene;
        screen.AddPatch(Red, default);
        screen.AddPatch(Green, new(-200, 0));

        scene.SlideOffset = .25f;
        screen.AssertShownAndTouchableAt(Red, 80, 0);
        screen.AssertShownAndTouchableAt(Black, 0, 0);
        screen.AssertShownAndTouchableAt(Black, -120, 0);

        scene.SlideOffset = 1;
        screen.AssertShownAndTouchableAt(Black, 0, 0);

        scene.SlideOffset = 0;
        screen.AssertShownAndTouchableAt(Red, 0, 0);
    }
}
