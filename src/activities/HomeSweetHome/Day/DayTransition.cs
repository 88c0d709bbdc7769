using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Transition to another time of day, hidden behind a cloud that covers the screen.</summary>
sealed class DayTransition(SceneController_ADAY home, DayTimeSetup dayTimeSetup)
{
    /// <summary>Time at which the cloud covers the whole screen, in seconds from the start of the transition.</summary>
    const float CoveredTime = 1;

    /// <summary>Time at which the scene behind the cloud is rearranged, in seconds from the start of the transition.</summary>
    const float SwapTime = 1.3f;

    /// <summary>Time at which the cloud starts to clear, in seconds from the start of the transition.</summary>
    const float UncoverTime = 2.25f;

    /// <summary>Total duration of the transition, in seconds.</summary>
    const float TransitionTime = 3;

    /// <summary>Coroutine that changes the time of day. The scene is rearranged while a cloud covers the screen.</summary>
    public IEnumerator<Wait> ClockTransitionRoutine(DayTime next)
    {
        home.alarm.IsTouchable = false;
        var cloud = new CloudWipe(Camera.GetCameraOf(home));
        try
        {
            Sound.PlayIfIdle(SFX.hh_ui_clock_fastforward);
            cloud.Begin();
            yield return home.Over(CoveredTime, cloud.Cover);
            home.transitionClock.Show();
            home.Over(UncoverTime - CoveredTime, home.transitionClock.Animate);
            yield return Wait.Seconds(SwapTime - CoveredTime);
            home.EndStory();
            dayTimeSetup.Apply(next);
            yield return Wait.Seconds(UncoverTime - SwapTime);
            home.PlaySoundsOf(next);
            home.BeginStory(next);
            home.transitionClock.Hide();
            yield return home.Over(TransitionTime - UncoverTime, cloud.Uncover);
        }
        finally
        {
            home.transitionClock.Hide();
            cloud.End();
            home.alarm.IsTouchable = true;
        }
    }
}
