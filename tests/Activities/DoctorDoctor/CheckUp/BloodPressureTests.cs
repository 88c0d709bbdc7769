using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class BloodPressureTests
{
    [Fact]
    public void Pumping_while_the_dial_falls_back_does_not_distort_its_angle()
    {
        var (play, game) = OpenCheck<BloodPressureController>();
        const int ExpectedAngle = -90;
        play.Wait(2).Tap("Pump").Wait(1).Tap("Pump");

        // While the player waits, the cuff loses the air of one pump stroke.
        play.Wait(4.3f).Tap("Pump").Wait(1);

        Assert.Equal(game.baseArrowRotation + ExpectedAngle, game.arrow.Transform.LocalEulerAngles.Z - 360, .1f);
    }
}
