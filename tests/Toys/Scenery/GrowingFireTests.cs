using Mobbi.AttachPoints;
using Mobbi.Props;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests.Scenery;

public sealed class GrowingFireTests
{
    readonly PlaySession play = PlaySession.Open<Camp>();

    [Fact]
    public void Fire_grows_with_each_tap()
    {
        var fire = play.Find<Fire>("Fire");
        Assert.Equal(0, fire.CurrentFireLevel);

        play.Tap("Fire").Wait(1);
        Assert.Equal(.3f, fire.CurrentFireLevel, 3);

        for (int i = 0; i < 4; i++) play.Tap("Fire").Wait(1);
        Assert.Equal(1, fire.CurrentFireLevel);
        Assert.InRange(fire.flame.Transform.LocalScale.Y, .95f, 1.01f);
    }

    [Fact]
    public void Pot_keeps_the_fire_small()
    {
        var fire = play.Find<Fire>("Fire");
        for (int i = 0; i < 5; i++) play.Tap("Fire").Wait(1);
        var pot = play.Find<BaseProp>("Pot");
        pot.AttachToPoint(fire.potCookPoint);
        int smokeParticles = fire.smokeParticleSystem.Count;

        play.Tap("Fire");

        Assert.InRange(fire.smokeParticleSystem.Count, smokeParticles + 3, int.MaxValue);
        Assert.Equal(.1f, fire.CurrentFireLevel, 3);

        pot.Detach();

        Assert.False(fire.flame.Object.IsActive);
    }

    sealed class Fire : GrowingFire
    {
        protected override (string Burning, string Blaze, string Bubbling) Sounds => ("campfire_loop", "campfire_blaze", "bubble_loop");
    }

    sealed class Camp : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -12), name: "Camera").IsMain = true;
            Add<LightingZone>();
            AddFire();
            Add("Pot", new(3, 0, 0)).WithBoxCollider(new(.5f, .5f, .5f)).Add<BaseProp>();
        }

        void AddFire()
        {
            var hearth = Add("Fire").WithBoxCollider(new(1, 1, 1));
            var point = Add("Cook point", new(0, 1, 0)).Add<AttachPoint>();
            hearth.Add<Fire>(fire =>
            {
                fire.flame = new Flame().Instantiate(hearth.Transform).Require<Flicker>();
                fire.smokeParticleSystem = ParticleEffect.Smoke.Instantiate(hearth.Transform).Require<ParticleSystem>();
                fire.potCookPoint = point;
            });
        }
    }
}
