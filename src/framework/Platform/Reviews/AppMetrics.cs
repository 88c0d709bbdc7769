using Quillmark.Core;

namespace Quillmark.InAppReview;

/// <summary>Counts the sessions of the app, and measures the time that users spend in it.</summary>
public class AppMetrics : Singleton<AppMetrics>, IAppMetricsService
{
    // Time after the start during which a pause does not end the session, in seconds. Some systems pause an app while it is being opened.
    const float _sBlockPauseTime = 5;

    const string SessionsKey = PreferenceKeys.SessionCountPrefString;
    const string SecondsInAppKey = PreferenceKeys.SecondsInAppPrefString;
    const string SecondsSinceRateRequestKey = PreferenceKeys.SecondsInAppSinceLastRateRequestPrefString;
    const string ReviewShownKey = PreferenceKeys.InAppReviewShownAtLeastOncePrefString;

    float _lastSuspendTime;
    float _awakeTime;
    bool _awakeCalled;

    public virtual int SessionCount => Preferences.GetInt(SessionsKey);

    /// <summary>Duration of the app's current session, in seconds.</summary>
    public virtual float SessionDuration => Now - _lastSuspendTime;

    /// <summary>Total duration of all sessions of the app, in seconds.</summary>
    public virtual float TimeInApp => Preferences.GetFloat(SecondsInAppKey) + SessionDuration;

    /// <summary>Time spent in the app since the last request for a review, in seconds. 0 if there was none.</summary>
    public virtual float TimeSinceLastRateReqeustSeconds =>
        Preferences.GetInt(ReviewShownKey) == 1 ? Preferences.GetFloat(SecondsSinceRateRequestKey) + SessionDuration : 0;

    static float Now => (float)Time.UnscaledNow;

    public virtual void ResetTimeInAppSinceLastRateRequest() => Preferences.Set(SecondsSinceRateRequestKey, 0f);

    protected override void OnCreated()
    {
        base.OnCreated();
        StartSession();
        _awakeTime = _lastSuspendTime;
        _awakeCalled = true;
    }

    protected override void OnPause(bool isPaused)
    {
        bool isPauseBlocked = !_awakeCalled || Now - _awakeTime < _sBlockPauseTime;
        if (isPauseBlocked) return;
        if (isPaused) EndSession();
        else StartSession();
    }

    void StartSession()
    {
        Preferences.Increase(SessionsKey, 1);
        _lastSuspendTime = Now;
    }

    void EndSession()
    {
        Preferences.Increase(SecondsInAppKey, SessionDuration);
        Preferences.Increase(SecondsSinceRateRequestKey, SessionDuration);
    }
}
