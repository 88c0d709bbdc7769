using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

/// <summary>Opens play sets as a window does: their places are built beside the play, while a film hides them.</summary>
public sealed class OpeningTests : IDisposable
{
    public OpeningTests() => AppSetup.Initialise();

    public void Dispose() => World.End();

    public static TheoryData<string> Activities =>
        [.. PlaySetEntry.All.Where(static set => set.InMenu.Count > 0).Select(static set => $"{set.InMenu[0]}")];

    [Theory]
    [MemberData(nameof(Activities))]
    public void A_child_sees_the_first_place_at_once_and_then_play_begins(string activity)
    {
        World.Start();
        Scenes.LoadsInBackground = true;
        Sound.SkipsWaiting = true;
        SceneLoadingService.Instance.LoadScene(activity, true, false, null);
        var end = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        do
        {
            World.Step();
            // Play runs ahead of the clock, as on a slow machine, until the first place is built. Then the others get time to be there
            // early.
            Thread.Sleep(Scenes.Find(activity) is null || TransitionSystem.IsOpening ? 1 : 10);
            Assert.True(DateTime.UtcNow < end, "It does not open.");
            bool isHidden = Scenes.Find(activity) is null || SceneLoader.CoversScreen;
            if (!isHidden) Assert.True(Scenes.FindAll<ModelRenderer>().Exists(static renderer => renderer.IsVisible), "The page is blank.");
            if (isHidden) Assert.True(SubSceneSession.Current is null, "It is entered behind the film.");
            if (SceneLoader.Instance.IsAlive())
                Assert.False(SubSceneSession.Current is { HasArrived: true }, "Play begins behind the film.");
        }
        while (Scenes.Find(activity) is null || SceneLoader.Instance.IsAlive());
        // Parents may be told first what the play is good for.
        if (Time.Scale == 0) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
        // What is no row of places begins by itself.
        while (TransitionSystem.Instance.IsAlive() && SubSceneSession.Current is not { HasArrived: true })
        {
            World.Step();
            Thread.Sleep(1);
            Assert.True(DateTime.UtcNow < end, "Play does not begin.");
        }
    }
}
