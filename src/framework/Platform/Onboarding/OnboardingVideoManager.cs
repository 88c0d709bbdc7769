using Mobbi.Analytics;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.VideoPlayer;

namespace Mobbi.OnboardingVideo;

/// <summary>Plays the onboarding video if required, and then loads the next scene.</summary>
public class OnboardingVideoManager : Component
{
    public const string PLAYBACK_COUNT_SINCE_LAST_VIDEO_KEY = "PlaybackCountSinceLastVideo";
    public const string ONBOARDING_VIDEO_COMPLETE_KEY = "OnboardingVideoViewed";

    public const int PLAYBACK_COUNT_SINCE_LAST_VIDEO_LIMIT = 3;

    public string nextSceneName = "";

    public VideoPlaybackServiceBuilder builder = new() { videoPlaybackView = new OnboardingVideoPrefab() };

    /// <summary>Onboarding video with an English voice-over.</summary>
    public SerializablePlayableVideo onboardingVideoVoiceover = new() { assetVideo = "Onboarding/Welcome with voice" };

    /// <summary>Onboarding video without a voice-over, for all languages except English.</summary>
    public SerializablePlayableVideo onboardingVideoNoVoiceover = new() { assetVideo = "Onboarding/Welcome" };

    public bool forceVideoPlayback;

    /// <summary>
    /// Whether the onboarding video can be skipped, because it has been played before. Always true in the staging environment.
    /// </summary>
    public static bool VideoViewed()
    {
        bool isStaging = ServiceContainer.GetService<IConfigurationService>()?.DeploymentTarget == "staging";
        return isStaging || Preferences.GetInt(ONBOARDING_VIDEO_COMPLETE_KEY) == 1;
    }

    public SerializablePlayableVideo VideoToPlay() =>
        Languages.CurrentName == Languages.English ? onboardingVideoVoiceover : onboardingVideoNoVoiceover;

    protected override void OnStarted()
    {
        Log.Info("[OnboardingVideoManager::IsValidPlatform] Valid platform");
        if (!forceVideoPlayback)
        {
            Log.Info("[OnboardingVideoManager::Start] Skipping video playback");
            LoadNextScene();
            return;
        }
        CountSession();
        Play(VideoToPlay());
    }

    static void CountSession()
    {
        int count = Preferences.GetInt(PLAYBACK_COUNT_SINCE_LAST_VIDEO_KEY, PLAYBACK_COUNT_SINCE_LAST_VIDEO_LIMIT - 1) + 1;
        Preferences.Set(PLAYBACK_COUNT_SINCE_LAST_VIDEO_KEY, count);
        Log.Info($"[OnboardingVideoManager::Start] sessionsPlayedSinceLastVideo: {count}");
        Log.Info($"[OnboardingVideoManager::Start] PLAYBACK_COUNT_SINCE_LAST_VIDEO_LIMIT: {PLAYBACK_COUNT_SINCE_LAST_VIDEO_LIMIT}");
    }

    void Play(SerializablePlayableVideo video)
    {
        if (video.IsEmpty)
        {
            Log.Error("[OnboardingVideoManager::Start] There is no video");
            LoadNextScene();
            return;
        }
        var service = builder.Build();
        service.SetUIMode(VideoPlaybackView.UIMode.Simple);
        video.Play(service, OnVideoEnd, loadFinished: OnVideoPlayed);
    }

    void OnVideoPlayed()
    {
        Preferences.Set(ONBOARDING_VIDEO_COMPLETE_KEY, 1);
        AnalyticsService.Current?.Send(AnalyticsEventId.onboarding_video_played);
        Preferences.Set(PLAYBACK_COUNT_SINCE_LAST_VIDEO_KEY, 0);
    }

    void OnVideoEnd(VideoPlaybackEndedEventArgs args)
    {
        ReportEnd(args.State);
        LoadNextScene();
    }

    static void ReportEnd(VideoPlaybackEndedState state)
    {
        switch (state)
        {
            case VideoPlaybackEndedState.Completed:
                AnalyticsService.Current?.Send(AnalyticsEventId.onboarding_video_completed);
                break;

            case VideoPlaybackEndedState.Stopped:
                AnalyticsService.Current?.Send(AnalyticsEventId.onboarding_video_skipped);
                break;

            default:
                Log.Warning("Unhandled video playback end state");
                break;
        }
    }

    void LoadNextScene() => Scenes.Load(nextSceneName);
}
