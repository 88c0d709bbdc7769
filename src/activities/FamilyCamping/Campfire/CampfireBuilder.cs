using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Creates the campfire, with flames, smoke, embers, and a place for cooking fish.</summary>
static class CampfireBuilder
{
    /// <summary>Adds the campfire with its flames, sparks and smoke.</summary>
    public static AC_Campfire AddCampfire(this Scene scene, Vector3 position)
    {
        var hearth = scene.Add(Hearth.Toy, position, scale: 1.15f);
        hearth.Add<Obstacle>(static ring =>
        {
            ring.IsRound = true;
            ring.Size = new(2.4f);
        });
        var campfire = hearth.Add<AC_Campfire>();
        campfire.flame = scene.Add(new Flame { Range = 14 }, new(0, .15f, 0), parent: hearth.Transform).Require<Flicker>();
        campfire.settledFireSize = 1.05f;
        campfire.maximumFireSize = 1.4f;
        campfire.cookspot = scene.Add("Cooking spot", position + new Vector3(0, 1.15f, -.45f)).Transform;
        campfire.smokeParticleSystem = scene.AddSmoke(position + new Vector3(0, .7f, .3f));
        scene.AddEmbers(hearth);
        return campfire;
    }

    static ParticleSystem AddSmoke(this Scene scene, Vector3 position)
    {
        var smoke = scene.AddParticleEffect(ParticleEffect.Smoke, position);
        smoke.Speed = (1.6f, 2.4f);
        smoke.Size = (.7f, 1.3f);
        smoke.Model = null;
        smoke.Texture = OutdoorScenery.CloudTexture;
        smoke.StartColourChoices = [new(.8f, .8f, .95f, Alpha: .45f)];
        return smoke;
    }

    static void AddEmbers(this Scene scene, SceneObject hearth) =>
        scene.Add("Embers", new(0, .3f, -.3f), parent: hearth.Transform).Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Carrot;
            glow.Intensity = .6f;
            glow.Radius = 1;
        });
}
