namespace Mobbi.SchoolDays.Tests;

public sealed class SchoolBellTests : YardFixture
{
    [Fact]
    public void The_bell_also_calls_figures_that_are_in_the_air_or_about_to_sit_down()
    {
        var kid = Yard.kids[0];
        kid.AttachToPoint(Yard.seeSaw.leftBench);
        play.Wait(2);
        kid.WaveAtCamera();
        Yard.seeSaw.OnTouched();
        play.WaitUntil(() => !kid.IsAttached, timeout: .5f);
        var teacher = Yard.teacher;
        teacher.JumpToAttachPoint(Yard.swing.attachPoint, duration: 1, teacher.jumpCurve);

        Yard.bell.OnTouchedBellButton();

        play.WaitUntil(() => !kid.IsOnScene && !teacher.IsOnScene, timeout: 40);
    }

    [Fact]
    public void The_bell_stops_ringing_even_if_a_kid_has_sat_on_the_swing_since_before_the_break()
    {
        EndBreak();
        Yard.kids[0].AttachToPoint(Yard.swing.attachPoint);
        play.Wait(1);

        Yard.bell.OnTouchedBellButton();

        play.WaitUntil(static () => Yard.CanStartDisco, timeout: 20);
    }

    [Fact]
    public void Figures_that_wait_for_the_bell_are_off_the_screen_in_a_wide_window()
    {
        Screen.Resize(width: 1680, height: 720);

        EndBreak();
        play.Wait(8);

        Assert.All([.. Yard.kids, Yard.teacher], static figure =>
        {
            var position = figure.Transform.Position;
            Assert.NotEqual(position, Camera.Main!.ClampToView(position, margin: -.5f));
        });
    }

    [Fact]
    public void A_kid_dropped_just_before_the_bell_stays_inside()
    {
        // How long a dropped figure may wait before it steps aside for others, in seconds.
        const float StepAsideTimeout = 4;
        var kid = Yard.kids[0];
        var finger = play.Touch(play.GetTouchPoint(kid.Object.Name));
        var dropPixel = Camera.Main!.ToScreen(new(-5.5f, .2f, -1)).AsVector2();
        finger.MoveTo(dropPixel).Wait(.5f).Lift();

        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(() => !kid.IsOnScene, timeout: StepAsideTimeout).Wait(3);

        Assert.Equal(kid.offSceneStandingPoint.Position, kid.Transform.Position);
    }

    /// <summary>Rings the bell, and waits until all kids have gone inside.</summary>
    void EndBreak()
    {
        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(static () => Yard.bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOffScene, timeout: 40);
    }
}
