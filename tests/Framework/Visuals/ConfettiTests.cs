using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ConfettiTests
{
    readonly FakeSceneCheck sceneCheck;
    readonly ParticleSystem left;
    readonly ParticleSystem centre;
    readonly ParticleSystem right;
    readonly CelebrationConfetti confetti;

    public ConfettiTests()
    {
        PlaySession.Open<FlatTestScene>();
        sceneCheck = new SceneObject(name: "Place").Add<FakeSceneCheck>();
        left = AddCannon("Left");
        centre = AddCannon("Centre");
        right = AddCannon("Right");
        confetti = new SceneObject(name: "Party").Add<CelebrationConfetti>(party =>
        {
            party.activeSceneCheckObject = sceneCheck.Object;
            party.confettiLeft = left;
            party.confettiCenter = centre;
            party.confettiRight = right;
        });
    }

    [Fact]
    public void Confetti_comes_from_the_edges_of_the_view()
    {
        confetti.HandleOnTransitionComplete();

        Assert.Equal(-6.9f, left.Transform.Position.X, .003f);
        Assert.Equal(4.1f, centre.Transform.Position.Y, .003f);
        Assert.Equal(6.9f, right.Transform.Position.X, .003f);
    }

    [Fact]
    public void Confetti_is_shown_only_in_the_active_scene()
    {
        ParticleSystem[] cannons = [left, centre, right];

        sceneCheck.IsActiveScene = false;
        confetti.RevealConfetti();
        Assert.All(cannons, static cannon => Assert.False(cannon.Object.IsActive));

        sceneCheck.IsActiveScene = true;
        confetti.RevealConfetti();
        Assert.All(cannons, static cannon => Assert.True(cannon.IsPlaying));
    }

    static ParticleSystem AddCannon(string name) => new SceneObject(name).Add<ParticleSystem>();
}
