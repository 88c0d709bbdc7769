using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Transition to another time of day, during which a cloud covers the screen.</summary>
sealed class DayTransition(SceneController_ADAY home, DayTimeSetup dayTimeSetup)
{
    /// <summary>Time after the start of the transition at which the cloud covers the whole screen, in seconds.</summary>
    const float CoveredTime = 1;

    /// <summary>Time after the start of the transition at which the figures are moved to their new positions, in seconds.</summary>
    const float SwapTime = 1.3f;

    /// <summary>Time after the start of the transition at which the cloud begins to disappear, in seconds.</summary>
    const float UncoverTime = 2.25f;

    /// <summary>Duration of the transition, in seconds.</summary>
    const float TransitionTime = 3;

    /// <summary>Coroutine that changes the time of day. The figures are moved while a cloud covers the screen.</summary>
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
