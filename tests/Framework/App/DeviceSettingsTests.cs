using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class DeviceSettingsTests : IDisposable
{
    public DeviceSettingsTests() => World.Start();

    public void Dispose() => World.End();

    [Theory]
    [InlineData(480, 60)]
    [InlineData(160, 20)]
    [InlineData(159, 19)]
    [InlineData(0, 1)]
    [InlineData(float.PositiveInfinity, 1)]
    public void Drag_threshold_is_the_same_physical_distance_on_all_screens(float dpi, float pixels) =>
        Assert.Equal(pixels, DeviceSettings.GetDragThreshold(dpi));

    [Fact]
    public void Drag_threshold_adapts_to_the_window()
    {
        Assets.Register("Data/Config/AppConfig", static () => "<Configuration></Configuration>");
        MobbiGameLoader.InitializeGameLoader();
        Pointers.DragThreshold = 1;
        Screen.Resize(width: 1920, height: 1080);
        Assert.Equal(DeviceSettings.GetDragThreshold(Screen.Dpi), Pointers.DragThreshold);
    }

    [Theory]
    [InlineData(1099, 0)]
    [InlineData(1100, 6)]
    public void Quality_depends_on_the_memory(long megabytes, int quality) =>
        Assert.Equal(quality, DeviceSettings.GetQualityIndex(megabytes));
}
