/*
 * Checks haptic feedback with and without a device that supports it, by reading the recorded log.
 * The world starts before the recorder is created.
 */
using Quillmark.Device.Utils;

namespace Toybox.Framework.Tests;

public sealed class MobileDeviceTests : IDisposable
{
    readonly LogRecorder log;

    public MobileDeviceTests()
    {
        World.Start();
        log = new();
    }

    /// <summary>
    /// The factory is static. Clearing it here works even if a test has failed half way.
    /// </summary>
    public void Dispose() => MobileDevice.HapticsFactory = null;

    [Fact]
    public void Missing_haptic_feedback_is_only_logged()
    {
        MobileDevice.PerformHapticFeedback();
        Assert.StartsWith("[MobileDevice::PerformHapticFeedback] Exception: ", log.Lines[^1]);
    }

    [Fact]
    public void Haptic_feedback_is_performed_if_the_device_has_it()
    {
        int ticks = 0;
        MobileDevice.HapticsFactory = () => () => ticks++;
        MobileDevice.PerformHapticFeedback();
        Assert.Equal(1, ticks);
        Assert.Equal(["MobileDevice::PerformHapticFeedback"], log.Lines);
    }
}
