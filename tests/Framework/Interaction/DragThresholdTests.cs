using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class DragThresholdTests : TeddyTestBase
{
    [Theory]
    [InlineData(160 / 3f, 60)]
    [InlineData(640 / 3f, 20)]
    [InlineData(160 / 1.125f, 22)]
    public void Drag_threshold_is_adapted_to_the_screen_density_only_once(float dpi, float expected)
    {
        Pointers.DragThreshold = 20;
        for (int i = 0; i < 3; i++) new SceneObject().Add<DragTresholdController>(controller => controller.refMediumScreenDpi = dpi);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(expected, Pointers.DragThreshold);
    }
}
