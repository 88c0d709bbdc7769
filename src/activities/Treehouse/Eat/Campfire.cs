namespace Mobbi.Treehouse;

/// <summary>Creates the campfire and its kettle.</summary>
static class Campfire
{
    /// <summary>Adds the campfire, with flames, smoke and an attach point for the kettle.</summary>
    public static CampFireSystem AddTo(EatScene scene)
    {
        var hearth = scene.AddToyRoot("Campfire", new(-.5f, 0, .45f));
        hearth.Transform.LocalScale = new(1.2f);
        hearth.AddRenderer(CampsiteModels.Campfire);
        hearth.AddTouchArea(new Vector3(2.6f, 1.5f, 2.2f), new(0, .7f, 0));
        return hearth.Add<CampFireSystem>(campfire =>
        {
            var flamePlace = hearth.AddChild("Flame anchor").Transform;
            campfire.flame = scene.Add(new Flame { Range = 12 }, new(0, .3f, 0), parent: flamePlace).Require<Flicker>();
            campfire.smokeParticleSystem = scene.Add(ParticleEffect.Smoke, new(0, 1.4f, .2f), scale: .6f, parent: hearth.Transform)
                .Require<ParticleSystem>();
            campfire.potCookPoint = scene.AddAttachPoint("Pot attach point", new(0, 1.35f, -.1f), yaw: 20, hearth.Transform);
        });
    }

    /// <summary>Adds the kettle, which starts out next to the campfire.</summary>
    public static BaseProp AddKettle(EatScene scene, CampFireSystem campfire)
    {
        var kettle = scene.Add(Toy.Kettle(new(0x3F7FBF)), new(.25f, 0, -1.5f), yaw: 20, scale: .85f);
        var prop = EatScene.AddProp(kettle, HoldPosition.None);
        prop.AddAttachPoint(campfire.PotCookPoint);
        return prop;
    }
}
