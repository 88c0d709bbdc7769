using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class DrawerTests
{
    readonly PlaySession play = PlaySession.Open<Kitchen>();

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Drawer_closes_automatically_and_emits_particles_once(bool ignoresTapsWhileOpen, bool opensAgain)
    {
        var chest = play.Find<TappableEffect>("Chest");
        chest.ignoresTapsWhileOpen = ignoresTapsWhileOpen;
        chest.waitOpenTime = .4f;
        float DrawerOffset() => chest.drawer!.LocalPosition.Z;
        play.Tap("Chest").Wait(.9f);
        Assert.Equal(.2f, DrawerOffset(), 1e-3f);
        Assert.True(chest.particlesVFX.Sum(static system => system.Count) > 15);

        play.Wait(.6f).Tap("Chest").Wait(.3f);
        Assert.Equal(opensAgain, DrawerOffset() > .12f);

        play.Wait(2.5f);
        Assert.Equal(.05f, DrawerOffset(), 1e-3f);
        Assert.False(chest.IsAnimating);
        Assert.False(chest.IsParticlePlaying);
    }

    [Fact]
    public void Drawer_reacts_to_taps_after_it_was_deactivated_while_sliding()
    {
        var cupboard = new SceneObject(name: "Cupboard");
        var drawer = cupboard.Add<SlidingDrawer>(static drawer => drawer.drawer = drawer.Object.AddChild("Drawer").Transform);
        drawer.OnPointerClick(null!);
        play.Wait(.1f);
        cupboard.IsActive = false;
        cupboard.IsActive = true;

        drawer.OnPointerClick(null!);

        play.Wait(.3f);
        Assert.True(drawer is { IsOpen: true, IsAnimating: false });
    }
}
