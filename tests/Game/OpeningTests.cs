using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

/// <summary>Tests for opening play sets in the real app, where scenes are loaded in the background during a loading animation.</summary>
public sealed class OpeningTests : IDisposable
{
    readonly DateTime deadline;

    public OpeningTests()
    {
        AppSetup.Initialise();
        deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
    }

    public void Dispose() => World.End();

    public static TheoryData<string> Activities =>
        [.. PlaySetEntry.All.Where(static set => set.InMenu.Count > 0).Select(static set => $"{set.InMenu[0]}")];

    // Activities without a transition system are ready immediately.
    static bool HasPlayBegun => !TransitionSystem.Instance.IsAlive() || SubSceneSession.Current is { HasArrived: true };

    [Theory]
    [MemberData(nameof(Activities))]
    public void Loading_animation_ends_when_the_scene_is_visible(string activity)
    {
        World.Start();
        Scenes.LoadsInBackground = true;
        Sound.RunsInRealTime = true;
        SceneLoadingService.Instance.LoadScene(activity, showLoadingAnimation: true, isRemoteContent: false, product: null);

        var opening = new OpeningScene(activity);
        StepUntil(() => opening.HasOpened && !SceneLoader.Instance.IsAlive(), "The play set does not open.", onStep: () =>
        {
            opening.Check();
            LetScenesLoadInAdvance(opening);
        });
        ClosePausingDialog();
        StepUntil(static () => HasPlayBegun, "Play does not begin.");
    }

    [Fact]
    public void Loading_animation_is_not_distorted_when_the_window_is_resized()
    {
        World.Start();
        SceneLoadingService.Instance.LoadScene("SchoolDays", showLoadingAnimation: true, isRemoteContent: false, product: null);
        StepUntil(static () => SceneLoader.Instance.IsAlive(), "The loading screen does not appear.");

        Screen.Resize(960, 720);

        Assert.Equal(960 / 720f, Camera.All.First(static camera => camera.RenderTarget is not null).Aspect, .01f);
    }

    // Simulates frames until a condition is true. Game time passes faster than real time, which simulates a slow device.
    void StepUntil(Func<bool> condition, string fault, Action? onStep = null)
    {
        while (!condition())
        {
            World.Step();
            Thread.Sleep(1);
            Assert.True(DateTime.UtcNow < deadline, fault);
            onStep?.Invoke();
        }
    }

    // Slows the game down to about real time when the first sub-scene is loaded, so that the others can be loaded behind the animation.
    static void LetScenesLoadInAdvance(OpeningScene opening)
    {
        if (opening.HasOpened && !TransitionSystem.IsOpening) Thread.Sleep(9);
    }

    // Closes the learning goals, which pause the game.
    static void ClosePausingDialog()
    {
        if (Time.Scale == 0) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
    }
}
