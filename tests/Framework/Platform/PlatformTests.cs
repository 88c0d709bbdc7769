using Mobbi;
using Mobbi.LifeCycle;
using Quillmark.Localisation;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class PlatformTests
{
    int loadCount;

    public PlatformTests()
    {
        World.Start();
    }

    sealed class EmptyScene : Scene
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
        public ProfileResult GetCurrentProfile() => Language == "" ? new(CurrentProfile: null, new("nobody")) : new(new(Language));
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
    public void App_uses_the_language_of_the_computer(string language, string country, string expectedName, string expectedCode)
    {
        SystemLocale.Detect = () => (language, country);
        string? reportedCode = null;
        VantaroLanguage.OnVantaroLanguageChange += changedCode => reportedCode = changedCode;

        new SceneObject().Add<VantaroLanguage>().UpdateLanguage();
        Assert.Equal(expectedName, Languages.CurrentName);
        Assert.Equal(expectedCode, Languages.CurrentCode);
        Assert.Equal(expectedCode, reportedCode);

        World.Start();
        Assert.Equal(expectedName, Languages.CurrentName);
    }

    [Fact]
    public void Language_that_a_parent_has_chosen_is_kept()
    {
        var platform = new FakePlatform();
        VantaroGamesSdk.Instance = platform;
        var language = new SceneObject().Add<VantaroLanguage>();

        Languages.SetLanguage("French", "fr");
        VantaroLanguage.SetLanguageManuallySet(true);
        language.UpdateLanguage();
        Assert.Equal("French", Languages.CurrentName);

        new SceneObject().Add<VantaroTestLanguageButton>().ClearLanguagePref();
        platform.Language = "";
        language.UpdateLanguage();
        Assert.Equal("French", Languages.CurrentName);

        platform.Language = "DE";
        language.UpdateLanguage();
        Assert.Equal("German", Languages.CurrentName);
    }

    /// <summary>Adds a launch screen, which loads the given scene after it has faded out.</summary>
    static (UiGroup Screen, VantaroLoadNextScene Loader) AddLaunchScreen(string nextScene)
    {
        VantaroGamesSdk.Instance = new FakePlatform();
        var root = new SceneObject();
        root.KeepAcrossScenes();
        var group = root.Add<UiGroup>();
        root.Add<VantaroLaunchScreen>(screen => screen.canvasGroup = group);
        root.Add<VantaroLaunch>(launch => launch.language = root.Add<VantaroLanguage>());
        return (group, root.Add<VantaroLoadNextScene>(loader => loader.nextSceneName = nextScene));
    }

    /// <summary>Registers a scene that counts how often it is loaded.</summary>
    void RegisterCountedScene(string name) => Scenes.Register(name, () =>
    {
        loadCount++;
        return new EmptyScene();
    });

    [Fact]
    public void Launch_screen_fades_out_before_the_next_scene_is_loaded()
    {
        RegisterCountedScene("Next");
        var (screen, _) = AddLaunchScreen("Next");

        World.Simulate(1.5f);
        Assert.Equal(.5f, screen.Alpha, .05f);

        World.Simulate(.4f);
        Assert.Equal(0, loadCount);

        World.Simulate(.2f);
        Assert.Equal(0, screen.Alpha);
        Assert.Equal(1, loadCount);
        Assert.Equal("German", Languages.CurrentName);
    }

    /// <summary>
    /// Shows the launch screen and waits until the scene "Next" has been loaded. Only later loads of that scene are counted.
    /// </summary>
    VantaroLoadNextScene LaunchWithLoader()
    {
        RegisterCountedScene("Next");
        var (_, loader) = AddLaunchScreen("Next");
        World.Simulate(2.1f);
        loadCount = 0;
        return loader;
    }

    [Fact]
    public void Next_scene_is_loaded_only_once_if_a_login_is_reported_twice()
    {
        LaunchWithLoader();
        VantaroGamesSdk.FinishLaunch();
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(1, loadCount);
    }

    [Fact]
    public void Login_loads_no_scene_if_it_is_to_be_ignored()
    {
        var loader = LaunchWithLoader();
        loader.ignoreLoginEvent = true;
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(0, loadCount);
    }

    [Fact]
    public void Another_scene_can_be_loaded_after_a_missing_one_was_requested()
    {
        var loader = LaunchWithLoader();
        loader.nextSceneName = "Nowhere";
        loader.LoadScene();
        loader.nextSceneName = "Next";
        loader.LoadScene();
        World.Step();
        Assert.Equal(1, loadCount);
    }

    [Fact]
    public void Platform_button_has_only_one_manager()
    {
        var platform = new FakePlatform();
        VantaroGamesSdk.Instance = platform;
        var firstManager = new SceneObject().Add<VantaroButtonManager>();
        var secondManager = new SceneObject().Add<VantaroButtonManager>();

        World.Step();
        Assert.True(platform.IsButtonShown);
        Assert.False(secondManager.IsAlive);
        Assert.Equal(firstManager, VantaroButtonManager.Instance);

        firstManager.HideVantaroButton();
        VantaroGamesSdk.HideOverlay();
        Assert.True(platform.IsButtonShown);

        firstManager.Object.DestroyNow();
        Assert.False(platform.IsButtonShown);
        Assert.Null(VantaroButtonManager.Instance);
    }

    [Fact]
    public void Pause_and_resume_are_reported_once_each_by_whichever_source_is_first()
    {
        var events = new List<string>();
        var lifeCycle = LifeCycleService.Instance;

        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnDidEnterBackground += () => events.Add("gone");
        lifeCycle.OnWillEnterForeground += () => events.Add("back");
        World.SetPaused(true);
        World.SetPaused(false);
        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnMessage("didenterbackground");
        lifeCycle.OnMessage("WillEnterForeground");

        Assert.Equal(["gone", "back", "gone", "back"], events);
    }
}
