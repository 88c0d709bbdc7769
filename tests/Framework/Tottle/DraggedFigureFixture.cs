using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests that drag a figure, which initially stands to the left of the centre.</summary>
public abstract class DraggedFigureFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly MobbiTottle leo = TestFigures.Create<MobbiTottle>(x: -4);

    protected DraggedFigureFixture() => play.Wait(Time.FrameSeconds);

    protected (float WalkSpeed, bool IsInAir, bool IsIdle, bool IsSitting) AnimatorValues =>
        (leo.animator.WalkingSpeed, leo.animator.IsInAir, leo.animator.IsIdle, leo.animator.IsSitting);

    // Converts a position of the figure to the pixel at which a finger holds its middle.
    protected static Vector2 PixelAt(float x, float y) => FlatTestScene.PixelAt(x, y + .5f);
}
