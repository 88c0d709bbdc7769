using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ConfettiTests
{
    [Fact]
    public void Confetti_comes_from_the_edges_of_the_view_and_only_in_the_active_scene()
    {
        PlaySession.Open<FlatTestScene>();
        var sceneObject = new SceneObject(name: "Place");
        var sceneCheck = sceneObject.Add<FakeSceneCheck>();
        ParticleSystem[] cannons = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Cannon {i}").Add<ParticleSystem>())];
        var party = new SceneObject(name: "Party").Add<CelebrationConfetti>(party =>
        {
            party.activeSceneCheckObject = sceneObject;
            party.confettiLeft = cannons[0];
            party.confettiCenter = cannons[1];
            party.confettiRight = cannons[2];
        });

        party.HandleOnTransitionComplete();
        Assert.Equal(-6.9f, cannons[0].Transform.Position.X, .003f);
        Assert.Equal(4.1f, cannons[1].Transform.Position.Y, .003f);
        Assert.Equal(6.9f, cannons[2].Transform.Position.X, .003f);

        sceneCheck.IsActiveScene = false;
        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.False(particles.Object.IsActive));

        sceneCheck.IsActiveScene = true;
        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.True(particles.IsPlaying));
    }
}
