using Quillmark.Core;

namespace Quillmark.InAppReview;

/// <summary>Counts how often and how long the app is used.</summary>
public class AppMetrics : Singleton<AppMetrics>, IAppMetricsService
{
    // Seconds after the start in which a pause ends no session: some systems pause an app while it opens.
    const float _sBlockPauseTime = 5;

    const string sessions = PreferenceKeys.SessionCountPrefString;
    const string seconds = PreferenceKeys.SecondsInAppPrefString;
    const string sinceRequest = PreferenceKeys.SecondsInAppSinceLastRateRequestPrefString;
    const string shown = PreferenceKeys.InAppReviewShownAtLeastOncePrefString;

    float _lastSuspendTime;
    float _awakeTime;
    bool _awakeCalled;

    public virtual int SessionCount => Preferences.GetInt(sessions);

    /// <summary>In seconds, like all that follow.</summary>
    public virtual float SessionDuration => Now - _lastSuspendTime;

    public virtual float TimeInApp => Preferences.GetFloat(seconds) + SessionDuration;

    public virtual float TimeSinceLastRateReqeustSeconds =>
        Preferences.GetInt(shown) == 1 ? Preferences.GetFloat(sinceRequest) + SessionDuration : 0;

    static float Now => (float)Time.UnscaledNow;

    public virtual void ResetTimeInAppSinceLastRateRequest() => Preferences.Set(sinceRequest, 0f);

    protected override void OnCreated()
    {
        base.OnCreated();
        Preferences.Add(sessions, 1);
        _awakeTime = Now;
        _lastSuspendTime = _awakeTime;
        _awakeCalled = true;
    }

    protected override void OnPause(bool isPaused)
    {
        if (!_awakeCalled || Now - _awakeTime < _sBlockPauseTime) return;
        if (isPaused)
        {
            Preferences.Add(seconds, SessionDuration);
            Preferences.Add(sinceRequest, SessionDuration);
        }
        else
        {
            Preferences.Add(sessions, 1);
            _lastSuspendTime = Now;
        }
    }
}
