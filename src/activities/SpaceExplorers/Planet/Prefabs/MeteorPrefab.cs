namespace Mobbi.SpaceExplorers;

/// <summary>Meteor that crashes onto the planet with a trail, and explodes after several taps.</summary>
static class MeteorPrefab
{
    /// <summary>Adds the meteor to the planet.</summary>
    public static void AddTo(SubScene scene, PlanetMissionController game)
    {
        // The pivot is the centre of the rock, slightly above the ground.
        var root = scene.Add("Meteor", PlanetLoop.GetPointOnGround(12, 2.4f).Add(y: .4f));
        root.Transform.Sizing = Sizing.Toy;
        root.Add<LoopingPosition>();
        var meteor = root.Add<Meteor>();
        meteor.game = game;
        var rock = root.AddChild("Rock");
        rock.AddChild("Look", scale: 1.3f).WithModel(SkyModels.Rock);
        rock.AddTouchArea(1.4f);
        meteor.model = rock.Transform;
        meteor.trailParticles = scene.AddBurst(PlanetDust.CreatePuff(burstCount: 0), new(0, 0, .5f), rock.Transform);
        meteor.trailParticles.Rate = 30;
        meteor.trailParticles.Loops = true;
        meteor.impactParticles = scene.AddBurst(ParticleEffect.Dust, new(0, -.8f, -1), root.Transform, scale: 2);
        meteor.hotParticles = scene.AddBurst(ParticleEffect.Smoke, new(0, .6f, 0), root.Transform);
        meteor.breakParticles = scene.AddBurst(PlanetDust.CreatePuff(burstCount: 6), new(0, .3f, -1.4f), root.Transform, seconds: .2f);
        meteor.explodeParticles = scene.AddBurst(ParticleEffect.Stars, new(0, 0, -.4f), root.Transform, scale: 1.4f, seconds: .4f);
    }
}
