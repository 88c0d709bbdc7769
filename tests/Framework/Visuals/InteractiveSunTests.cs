using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class InteractiveSunTests : SunFixture
{
    readonly Transform sun;
    readonly Animator animator;

    public InteractiveSunTests()
    {
        sun = FlatTestScene.AddBox("Sun").Transform;
        animator = SkyAnimator.AddTo(sun.Object, bools: ["singleClick", "multiSpin"], triggers: ["Spin"]);
        sun.Object.Add<Interactive_Sun>(component => component.animator = animator);
        play.Wait(Time.FrameSeconds);
    }

    [Fact]
    public void Tapped_sun_turns_a_little()
    {
        play.Tap("Sun").Wait(6);

        Assert.Equal(-50, Angle.Difference(0, sun.LocalEulerAngles.Z), 1f);
    }

    [Fact]
    public void Third_quick_tap_spins_the_sun_fast()
    {
        play.Tap("Sun").Tap("Sun").Tap("Sun");

        Assert.True(animator.GetBool("multiSpin"));
        Assert.False(animator.GetBool("singleClick"));
    }

    [Fact]
    public void Held_finger_keeps_the_sun_spinning_after_quick_taps()
    {
        play.Tap("Sun").Tap("Sun").Tap("Sun").Touch("Sun");
        play.Wait(2);

        Assert.True(animator.GetBool("singleClick"));
        Assert.Equal(-40, MeasureSpeed(sun), 1f);
    }
}
