using Mobbi;
using Mobbi.Analytics;
using Mobbi.OnboardingVideo;
using Quillmark.Analytics;
using Quillmark.Core;
using Quillmark.VideoPlayer;

namespace Toybox.Framework.Tests;

public sealed class OnboardingTests
{
    const string PlaybackCountKey = "PlaybackCountSinceLastVideo";
    const string ViewedKey = "OnboardingVideoViewed";

    // Durations of the videos with and without a voice, in seconds.
    const float SpokenSeconds = 2;
    const float SilentSeconds = 1;

    readonly FakeAnalytics analytics = new();

    public OnboardingTests()
    {
        World.Start();
        ServiceContainer.AddService<AnalyticsService>(analytics);
        Scenes.Register("Landing", static () => new EmptyScene());
        Assets.Register<Film>("Spoken", static () => new TestFilm(SpokenSeconds));
        Assets.Register<Film>("Silent", static () => new TestFilm(SilentSeconds));
    }

    static string CurrentScene => Scenes.Loaded[^1].Name;

    static SceneObject SkipButton => Scenes.FindObject("Skip button")!;

    [Fact]
    public void Video_is_shown_only_if_it_is_forced()
    {
        Open(isForced: false);
        Assert.Equal("Landing", CurrentScene);
        Assert.Empty(analytics.Events);
        Assert.False(Preferences.Has(PlaybackCountKey));
    }

    [Fact]
    public void Video_leads_to_the_next_scene()
    {
        Open(isForced: true);
        World.Simulate(SpokenSeconds - .2f);
        Assert.Equal("Onboarding", CurrentScene);

        World.Simulate(.3f);
        Assert.Equal("Landing", CurrentScene);
        Assert.Equal(["onboarding_video_played", "onboarding_video_completed"], analytics.Events);
    }

    [Fact]
    public void Shown_video_is_remembered()
    {
        Open(isForced: true);

        Assert.Equal(0, Preferences.GetInt(PlaybackCountKey, defaultValue: -1));
        Assert.Equal(1, Preferences.GetInt(ViewedKey));
    }

    [Fact]
    public void First_video_cannot_be_skipped()
    {
        Open(isForced: true);

        Assert.False(SkipButton.IsActiveInHierarchy);
    }

    [Fact]
    public void Later_video_can_be_skipped()
    {
        Preferences.Set(ViewedKey, 1);
        Open(isForced: true);
        Assert.True(SkipButton.IsActiveInHierarchy);

        SkipButton.Get<UiButton>()!.Click();
        World.Step();
        Assert.Equal("Landing", CurrentScene);
        Assert.Equal(["onboarding_video_played", "onboarding_video_skipped"], analytics.Events);
    }

    [Fact]
    public void Video_has_no_voice_in_other_languages_than_English()
    {
        Languages.CurrentName = "German";
        Open(isForced: true);

        World.Simulate(SilentSeconds + .1f);

        Assert.Equal("Landing", CurrentScene);
    }

    [Theory]
    [InlineData("Lost")]
    [InlineData(null)]
    public void Missing_film_is_skipped(string? film)
    {
        Open(isForced: true, film);
        Assert.Equal("Landing", CurrentScene);
        Assert.Empty(analytics.Events);
        Assert.False(Preferences.Has(ViewedKey));
    }

    static void Open(bool isForced, string? film = "Spoken")
    {
        Scenes.Register("Onboarding", () => new Onboarding(isForced, film));
        Scenes.Load("Onboarding");
        World.Simulate(.1f);
    }

    sealed class FakeAnalytics : AnalyticsService
    {
        public List<string> Events { get; } = [];

        public override void LogScreenView(string screenName, string className) { }

        public override void Send(AnalyticsEvent item) => Events.Add(item.Name);
    }

    sealed class TestFilm(float length) : Film
    {
        public override float Length => length;

        protected override void Build() => Add<Camera>();

        protected override void Show(float time) { }
    }

    sealed class Onboarding(bool isForced, string? film) : Scene
    {
        protected override void Build()
        {
            var manager = Add<OnboardingVideoManager>();
            manager.nextSceneName = "Landing";
            manager.forceVideoPlayback = isForced;
            manager.onboardingVideoVoiceover = new() { assetVideo = film };
            manager.onboardingVideoNoVoiceover = new() { assetVideo = "Silent" };
        }
    }
}
