using static Mobbi.OnTheRoad.CampObjects;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the campfire, its smoke, and the hook above it that holds the pot.</summary>
sealed class CampFireplace(SubScene scene, StopForTheNightSceneController camp)
{
    public static readonly Vector3 Position = new(2.2f, 0, .4f);

    /// <summary>Adds the campfire to the camp.</summary>
    public void Build()
    {
        var fireplace = scene.Add(CampToys.Fireplace, Position);
        camp.campfireObstacle = AddObstacle(fireplace, radius: 1);
        camp.potCarrierStart = scene.AddMarker("Pot carrier's start", Position);
        camp.campfire = fireplace.Add<StopForTheNightFire>(campfire =>
        {
            // At its maximum size, the fire is as high as a sitting figure.
            var bed = fireplace.AddChild("Coal bed", new(0, .15f, 0), scale: 1.45f);
            campfire.flame = scene.Add(new Flame { Range = 18 }, parent: bed.Transform).Require<Flicker>();
            campfire.smokeParticleSystem = AddSmoke(fireplace);
            campfire.potCookPoint = AddAttachPoint(fireplace, "Hook", new(0, 1.25f, -.1f));
        });
        // The embers show where the fire is before it is lit.
        scene.Add("Embers", new(0, .5f, -.4f), parent: fireplace.Transform).Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Carrot;
            glow.Intensity = .5f;
            glow.Radius = 1.2f;
            glow.Range = 9;
        });
    }

    ParticleSystem AddSmoke(SceneObject fireplace)
    {
        var smoke = scene.Add(ParticleEffect.Smoke, new(0, 2.4f, .3f), parent: fireplace.Transform).Require<ParticleSystem>();
        smoke.Speed = (1, 1.8f);
        smoke.Size = (.5f, 1);
        smoke.Model = null;
        smoke.Texture = ParticleArt.Glow;
        smoke.StartColourChoices = [new(.75f, .75f, .95f, Alpha: .3f)];
        return smoke;
    }
}
