using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

/// <summary>Tests of opening play sets in the real app, where scenes are loaded in the background during a loading animation.</summary>
public sealed class OpeningTests : IDisposable
{
    public OpeningTests() => AppSetup.Initialise();

    public void Dispose() => World.End();

    public static TheoryData<string> Activities =>
        [.. PlaySetEntry.All.Where(static set => set.InMenu.Count > 0).Select(static set => $"{set.InMenu[0]}")];

    [Theory]
    [MemberData(nameof(Activities))]
    public void Loading_animation_ends_when_the_scene_is_visible(string activity)
    {
        World.Start();
        Scenes.LoadsInBackground = true;
        Sound.RunsInRealTime = true;
        SceneLoadingService.Instance.LoadScene(activity, showLoadingAnimation: true, isRemoteContent: false, product: null);
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        WaitUntilSceneIsVisible(activity, deadline);
        ClosePausingDialog();
        WaitUntilPlayBegins(deadline);
    }

    static void WaitUntilSceneIsVisible(string activity, DateTime deadline)
    {
        do
        {
            World.Step();
            // Until the first scene is loaded, game time passes faster than real time, which simulates a slow device. Afterwards, the other
            // scenes get time to load in advance.
            bool isFirstSceneLoaded = HasOpened() && !TransitionSystem.IsOpening;
            Thread.Sleep(isFirstSceneLoaded ? 10 : 1);
            Assert.True(DateTime.UtcNow < deadline, "The play set does not open.");
            AssertNothingHappensBehindAnimation();
        }
        while (!HasOpened() || SceneLoader.Instance.IsAlive());

        bool HasOpened() => Scenes.Find(activity) is not null;

        void AssertNothingHappensBehindAnimation()
        {
            bool isHidden = !HasOpened() || SceneLoader.CoversScreen;
            if (isHidden) Assert.True(SubSceneSession.Current is null, "The scene is entered behind the loading animation.");
            else Assert.True(Scenes.FindAll<ModelRenderer>().Exists(static renderer => renderer.IsVisible), "The scene is empty.");
            if (SceneLoader.Instance.IsAlive())
                Assert.False(SubSceneSession.Current is { HasArrived: true }, "Play begins behind the loading animation.");
        }
    }

    // Closes the learning goals, which pause the game.
    static void ClosePausingDialog()
    {
        if (Time.Scale == 0) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
    }

    static void WaitUntilPlayBegins(DateTime deadline)
    {
        // Activities without a transition system are ready immediately.
        while (TransitionSystem.Instance.IsAlive() && SubSceneSession.Current is not { HasArrived: true })
        {
            World.Step();
            Thread.Sleep(1);
            Assert.True(DateTime.UtcNow < deadline, "Play does not begin.");
        }
    }
}
