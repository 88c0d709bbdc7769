using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class HouseholdTests
{
    readonly PlaySession play = PlaySession.Open<Kitchen>();

    sealed class Kitchen : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -9), name: "Camera").IsMain = true;
            Add<LightingZone>();
            Add(Toy.Mixer(), new(-1.5f, 1, 0), yaw: 180).AddMixer<FoodMixer>();
            var chest = Add("Chest", new(1.5f, 1, 0));
            CollisionShape.Sphere(radius: 1, default).AddTo(chest);
            chest.AddTappableEffect<TappableEffect>("drawer_stars", new(0, 1, 0), BurstEffects.Vegetables);
            var can = Add(Toy.WateringCan(), new(0, .5f, 2)).AddWateringCan<WateringCan>();
            can.autoWaterPath = [Add("Pot 1", new(3, 2, 2), new(0, 0, 62)).Transform, Add("Pot 2", new(1, 2, 2), new(0, 0, 62)).Transform];
            can.stepDuration = 1;
            Add("Ground").Add<BoxCollider>().Size = new(40, 1, 40);
            chest.Get<TappableEffect>()!.drawer = chest.AddChild("Drawer", new(0, 0, .05f)).Transform;
        }
    }

    const float SecondsPerTap = 1.1f;

    FoodMixer Mixer => play.Find<FoodMixer>("Mixer");

    void TapMixer(int times)
    {
        for (int i = 0; i < times; i++) play.Tap("Mixer").Wait(SecondsPerTap);
    }

    [Fact]
    public void Small_finger_movements_do_not_count_as_changes_of_direction()
    {
        var rocking = new AngleDrag(angle: 0, -15, 15);
        float[] movements = [40, 3, -4, 4, -3, 2, -5, 5, 30, -40, 4, -4, -30];
        List<int> reversals = [];
        for (int i = 0; i < movements.Length; i++)
            if (rocking.MoveAndCheckReversal(movements[i] / 1000 * Screen.Height)) reversals.Add(i);
        Assert.Equal([0, 9], reversals);
        Assert.Equal(-1, rocking.Direction);
    }

    [Fact]
    public void Fourth_tap_on_the_mixer_causes_a_splat_and_then_the_mixer_is_reset()
    {
        TapMixer(3);
        Assert.True(Mixer.IsMixing);
        Assert.True(Mixer.bowlDirty.IsActive);
        Assert.False(Mixer.splatEffect.IsShowing);
        Assert.True(Mixer.splatParticles.IsPlaying);
        TapMixer(1);
        Assert.False(Mixer.IsMixing);
        Assert.True(Mixer.splatEffect.IsShowing);
        Assert.False(Mixer.IsTouchable);
        play.Wait(3.5f);
        Assert.Equal(0, Mixer.TouchCount);
        Assert.False(Mixer.bowlDirty.IsActive);
        Assert.True(Mixer.IsTouchable);
        TapMixer(1);
        Assert.Equal(1, Mixer.TouchCount);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(1)]
    public void Mixer_stops_eight_seconds_after_the_first_tap(int taps)
    {
        TapMixer(taps);
        play.Wait(7.5f - SecondsPerTap * taps);
        Assert.True(Mixer.IsMixing);
        play.Wait(2);
        Assert.False(Mixer.IsMixing);
        Assert.Equal(0, Mixer.TouchCount);
        Assert.True(Mixer.IsTouchable);
        Assert.Equal(Quaternion.Identity, Mixer.bowl.LocalRotation);
    }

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

    [Fact]
    public void Watering_can_is_dragged_or_waters_automatically_and_returns()
    {
        var can = play.Find<WateringCan>("Watering can");
        var initialPosition = can.Transform.Position;
        int hits = 0;
        can.OnWaterHit += _ => hits++;
        var finger = play.Touch(can.Name).MoveTo(new Vector3(0, 3, 2), seconds: .5f).Wait(1);
        Assert.True(can.IsWatering);
        Assert.True(hits > 0);
        finger.Lift().Wait(1.5f);
        Assert.False(can.IsWatering);
        Assert.Equal(0, Vector3.Distance(initialPosition, can.Transform.Position), .01f);

        hits = 0;
        can.AutoWater();
        play.Wait(.7f);
        can.AutoWater();
        Assert.True(can is { IsWatering: true, IsDraggable: false });
        play.Wait(4);
        Assert.True(hits > 0);
        Assert.True(can is { IsWatering: false, IsWateringAlone: false, IsDraggable: true });
        Assert.Equal(0, Vector3.Distance(initialPosition, can.Transform.Position), .01f);
    }
}
