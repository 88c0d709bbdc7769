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
            Add<Camera>(new(0, 2, -9), "Camera").IsMain = true;
            Add<LightingZone>();
            Add(Toy.Mixer(), new(-1.5f, 1, 0), 180).AddMixer<FoodMixer>();
            var chest = Add("Chest", new(1.5f, 1, 0));
            CollisionShape.Sphere(1, default).AddTo(chest);
            chest.AddTappableEffect<TappableEffect>("drawer_stars", new(0, 1, 0), BurstEffects.Vegetables);
            var can = Add(Toy.WateringCan(), new(0, .5f, 2)).AddWateringCan<WateringCan>();
            can.autoWaterPath = [Add("Pot 1", new(3, 2, 2), new(0, 0, 62)).Transform, Add("Pot 2", new(1, 2, 2), new(0, 0, 62)).Transform];
            can.stepDuration = 1;
            Add("Ground").Add<BoxCollider>().Size = new(40, 1, 40);
            chest.Get<TappableEffect>()!.drawer = chest.AddChild("Drawer", new(0, 0, .05f)).Transform;
        }
    }

    FoodMixer Mixer => play.Find<FoodMixer>("Mixer");

    void Tap(int times)
    {
        for (int i = 0; i < times; i++) play.Tap("Mixer").Wait(1.1f);
    }

    [Fact]
    public void A_finger_that_trembles_rocks_no_horse_to_and_fro()
    {
        var horse = new FingerRocking(0, -15, 15);
        float[] way = [40, 3, -4, 4, -3, 2, -5, 5, 30, -40, 4, -4, -30];
        Assert.Equal([0, 9],
            way.Index().Where(step => horse.MoveAndCheckReversal(step.Item / 1000 * Screen.Height)).Select(static step => step.Index));
        Assert.Equal(-1, horse.Direction);
    }

    [Fact]
    public void The_fourth_tap_splatters_and_in_the_end_the_mixer_is_clean_and_takes_taps()
    {
        Tap(3);
        Assert.True(Mixer is { IsMixing: true, bowlDirty.IsActive: true, splatEffect.IsShowing: false });
        Assert.True(Mixer.splatParticles.IsPlaying);
        Tap(1);
        Assert.True(Mixer is { IsMixing: false, splatEffect.IsShowing: true, IsTouchable: false });
        play.Wait(3.5f);
        Assert.True(Mixer is { TouchCount: 0, bowlDirty.IsActive: false, IsTouchable: true });
        Tap(1);
        Assert.Equal(1, Mixer.TouchCount);
    }

    [Theory]
    [InlineData(3, 7)]
    [InlineData(1, 7)]
    public void Left_alone_it_runs_for_eight_seconds_in_all(int taps, float seconds)
    {
        Tap(taps);
        play.Wait(seconds - 1.1f * taps + .5f);
        Assert.True(Mixer.IsMixing);
        play.Wait(2);
        Assert.True(Mixer is { IsMixing: false, TouchCount: 0, IsTouchable: true });
        Assert.Equal(Quaternion.Identity, Mixer.bowl.LocalRotation);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_drawer_shuts_by_itself_and_spurts_once_for_several_taps(bool rests, bool setsOutAnew)
    {
        var chest = play.Find<TappableEffect>("Chest");
        chest.ignoresTapsWhileOpen = rests;
        chest.waitOpenTime = .4f;
        float Out() => chest.drawer!.LocalPosition.Z;
        play.Tap("Chest").Wait(.9f);
        Assert.Equal(.2f, Out(), 1e-3f);
        int flying = chest.particlesVFX.Sum(system => system.Count);
        Assert.True(flying > 15);
        play.Wait(.6f).Tap("Chest").Wait(.3f);
        Assert.Equal(setsOutAnew, Out() > .12f);
        play.Wait(2.5f);
        Assert.Equal(.05f, Out(), 1e-3f);
        Assert.False(chest.IsAnimating || chest.IsParticlePlaying);
    }

    [Fact]
    public void A_watering_can_waters_in_a_hand_and_goes_round_by_itself_once_for_several_taps()
    {
        var can = play.Find<WateringCan>("Watering can");
        var home = can.Transform.Position;
        int wet = 0;
        can.OnWaterHit += _ => wet++;
        int pointerId = play.Press(can.Name);
        play.Move(pointerId, Camera.Main!.ToScreen(new(0, 3, 2)).AsVector2(), .5f).Wait(1);
        Assert.True(can.IsWatering && wet > 0);
        play.Release(pointerId).Wait(1.5f);
        Assert.False(can.IsWatering);
        Assert.Equal(0, Vector3.Distance(home, can.Transform.Position), .01f);

        wet = 0;
        can.AutoWater();
        play.Wait(.7f);
        can.AutoWater();
        Assert.True(can is { IsWatering: true, IsDraggable: false });
        play.Wait(4);
        Assert.True(wet > 0);
        Assert.True(can is { IsWatering: false, IsWateringAlone: false, IsDraggable: true });
        Assert.Equal(0, Vector3.Distance(home, can.Transform.Position), .01f);
    }
}
