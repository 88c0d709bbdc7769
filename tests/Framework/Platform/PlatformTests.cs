using Mobbi;
using Mobbi.LifeCycle;
using Quillmark.Localisation;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class PlatformTests
{
    public PlatformTests()
    {
        World.Start();
    }

    sealed class Place : Scene
    {
        protected override void Build() { }
    }

    sealed class FakePlatform : IVantaroGamesSdk, IProfilesApi, IAccessApi
    {
        public string Language = "de";
        public bool IsButtonShown;
        public IAccessApi? AccessApi => this;
        public IProfilesApi ProfilesApi => this;
        public ITelemetryApi TelemetryApi => throw new NotSupportedException();
        public ProfileResult GetCurrentProfile() => Language == "" ? new(null, new("nobody")) : new(new(Language));
        public void ShowVantaroAccessButton() => IsButtonShown = true;
        public void HideVantaroAccessButton() => IsButtonShown = false;
    }

    [Theory]
    [InlineData("de", "AT", "German", "de")]
    [InlineData("pt", "PT", "Portuguese_BR", "pt-BR")]
    [InlineData("es", "ES", "Spanish_EU", "es-ES")]
    [InlineData("es", "MX", "Spanish_LA", "es-419")]
    [InlineData("nb", "NO", "Norwegian", "no")]
    [InlineData("eo", "", "English", "en")]
    public void The_app_speaks_the_language_of_the_computer(string language, string country, string name, string code)
    {
        SystemLocale.Detect = () => (language, country);
        string? told = null;
        VantaroLanguage.OnVantaroLanguageChange += changed => told = changed;
        new SceneObject().Add<VantaroLanguage>().UpdateLanguage();
        Assert.Equal(name, Languages.Current);
        Assert.Equal(code, Languages.CurrentCode);
        Assert.Equal(code, told);
        World.Start();
        Assert.Equal(name, Languages.Current);
    }

    [Fact]
    public void A_language_that_a_parent_has_chosen_stays()
    {
        var platform = new FakePlatform();
        VantaroGamesSdk.Instance = platform;
        var language = new SceneObject().Add<VantaroLanguage>();
        Languages.Speak("French", "fr");
        VantaroLanguage.SetLanguageManuallySet(true);
        language.UpdateLanguage();
        Assert.Equal("French", Languages.Current);

        new SceneObject().Add<VantaroTestLanguageButton>().ClearLanguagePref();
        platform.Language = "";
        language.UpdateLanguage();
        Assert.Equal("French", Languages.Current);
        platform.Language = "DE";
        language.UpdateLanguage();
        Assert.Equal("German", Languages.Current);
    }

    [Fact]
    public void The_launch_screen_fades_and_the_next_scene_follows_once()
    {
        VantaroGamesSdk.Instance = new FakePlatform();
        int built = 0;
        Scenes.Register("Next", () =>
        {
            built++;
            return new Place();
        });
        var home = new SceneObject();
        home.KeepAcrossScenes();
        var group = home.Add<UiGroup>();
        home.Add<VantaroLaunchScreen>(screen => screen.canvasGroup = group);
        home.Add<VantaroLaunch>(launch => launch.language = home.Add<VantaroLanguage>());
        var next = home.Add<VantaroLoadNextScene>(next => next.nextSceneName = "Next");
        World.Simulate(1.5f);
        Assert.Equal(.5f, group.Alpha, .05f);
        World.Simulate(.4f);
        Assert.Equal(0, built);
        World.Simulate(.2f);
        Assert.Equal(0, group.Alpha);
        Assert.Equal(1, built);
        Assert.Equal("German", Languages.Current);

        VantaroGamesSdk.FinishLaunch();
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(2, built);
        next.ignoreLoginEvent = true;
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(2, built);
        next.nextSceneName = "Nowhere";
        next.LoadScene();
        next.nextSceneName = "Next";
        next.LoadScene();
        World.Step();
        Assert.Equal(3, built);
    }

    [Fact]
    public void The_platforms_button_has_one_manager()
    {
        var platform = new FakePlatform();
        VantaroGamesSdk.Instance = platform;
        var first = new SceneObject().Add<VantaroButtonManager>();
        var second = new SceneObject().Add<VantaroButtonManager>();
        World.Step();
        Assert.True(platform.IsButtonShown);
        Assert.False(second.IsAlive);
        Assert.Equal(first, VantaroButtonManager.Instance);
        first.HideVantaroButton();
        VantaroGamesSdk.HideOverlay();
        Assert.True(platform.IsButtonShown);
        first.Object.DestroyNow();
        Assert.False(platform.IsButtonShown);
        Assert.Null(VantaroButtonManager.Instance);
    }

    [Fact]
    public void Whoever_notices_first_tells_that_the_app_goes_and_comes()
    {
        var heard = new List<string>();
        var cycle = LifeCycleService.Instance;
        cycle.OnMessage("DidEnterBackground");
        cycle.OnDidEnterBackground += () => heard.Add("gone");
        cycle.OnWillEnterForeground += () => heard.Add("back");
        World.SetPaused(true);
        World.SetPaused(false);
        cycle.OnMessage("DidEnterBackground");
        cycle.OnMessage("didenterbackground");
        cycle.OnMessage("WillEnterForeground");
        Assert.Equal(["gone", "back", "gone", "back"], heard);
    }
}
