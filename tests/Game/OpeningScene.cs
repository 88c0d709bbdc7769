using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Test helper that checks a scene while it is being opened behind the loading animation.</summary>
sealed class OpeningScene(string name)
{
    public bool HasOpened => Scenes.Find(name) is not null;

    bool IsVisible => HasOpened && !SceneLoader.CoversScreen;

    /// <summary>
    /// Asserts that play does not begin behind the loading animation, and that the scene is not empty when it becomes visible.
    /// </summary>
    public void Check()
    {
        if (IsVisible) AssertIsNotEmpty();
        else Assert.True(SubSceneSession.Current is null, "The scene is entered behind the loading animation.");
        if (SceneLoader.Instance.IsAlive())
            Assert.False(SubSceneSession.Current is { HasArrived: true }, "Play begins behind the loading animation.");
    }

    static void AssertIsNotEmpty() =>
        Assert.True(Scenes.FindAll<ModelRenderer>().Exists(static renderer => renderer.IsVisible), "The scene is empty.");
}
