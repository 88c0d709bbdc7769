using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class DrawerTests
{
    const float ClosedOffset = .05f;
    const float HalfOpenOffset = .12f;
    const float OpenOffset = .2f;

    readonly PlaySession play = PlaySession.Open<Kitchen>();
    readonly TappableEffect chest;

    public DrawerTests()
    {
        chest = play.Find<TappableEffect>("Chest");
        chest.ignoresTapsWhileOpen = false;
        chest.waitOpenTime = .4f;
    }

    float DrawerOffset => chest.drawer!.LocalPosition.Z;

    [Fact]
    public void Drawer_emits_particles_when_it_opens()
    {
        play.Tap("Chest").Wait(.9f);

        Assert.Equal(OpenOffset, DrawerOffset, 1e-3f);
        Assert.True(chest.particlesVFX.Sum(static system => system.Count) > 15);
    }

    [Fact]
    public void Tap_while_the_drawer_closes_opens_it_again()
    {
        play.Tap("Chest").Wait(1.5f);

        play.Tap("Chest").Wait(.3f);
        Assert.True(DrawerOffset > HalfOpenOffset);

        AssertCloses();
    }

    [Fact]
    public void Drawer_can_ignore_taps_until_it_is_closed()
    {
        chest.ignoresTapsWhileOpen = true;
        play.Tap("Chest").Wait(.9f);
        Assert.Equal(OpenOffset, DrawerOffset, 1e-3f);
        Assert.True(chest.particlesVFX.Sum(static system => system.Count) > 15);
        play.Wait(.6f);

        play.Tap("Chest").Wait(.3f);
        Assert.True(DrawerOffset <= HalfOpenOffset);

        AssertCloses();
    }

    [Fact]
    public void Drawer_keeps_its_position_when_it_is_deactivated_before_the_start()
    {
        var cupboard = new SceneObject(name: "Cupboard");
        var drawer = cupboard.AddChild("Drawer", new(0, 0, ClosedOffset)).Transform;
        cupboard.Add<TappableEffect>(effect => effect.drawer = drawer);

        cupboard.IsActive = false;

        Assert.Equal(ClosedOffset, drawer.LocalPosition.Z);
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

    void AssertCloses()
    {
        play.Wait(2.5f);
        Assert.Equal(ClosedOffset, DrawerOffset, 1e-3f);
        Assert.False(chest.IsAnimating);
        Assert.False(chest.IsParticlePlaying);
    }
}
