namespace Mobbi.ConstructionSite;

/// <summary>Builds the sauce bottle on the counter of the snack stall, with the sauce that pours and splashes out of it.</summary>
static class SauceBottle
{
    /// <summary>3D model of a sauce bottle. Its origin is at its centre, so that it can be tilted.</summary>
    public static Model Model { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Poppy)
            .AddRevolved(segments: 20, edgeRadius: .06f, new(0, -.3f), new(.17f, -.3f), new(.17f, .14f), new(.1f, .22f), new(0, .22f));
        mesh.SetPaint(SnackStallModel.Cream)
            .AddRevolved(segments: 20, edgeRadius: .01f, new(.16f, -.16f), new(.178f, -.16f), new(.178f, .04f), new(.16f, .04f));
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 14, edgeRadius: .02f, new(0, .2f), new(.11f, .2f), new(.11f, .28f),
            new(.04f, .29f), new(.025f, .42f), new(0, .42f));
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, -.06f, -.16f), new Vector3(.07f, .065f, .035f));
    });

    /// <summary>Adds the sauce bottle, which pours when the player drags it above a meal.</summary>
    public static Sauce AddSauceBottle(this SubScene scene, Vector3 position)
    {
        var sauce = scene.Add<Sauce>(position);
        sauce.Transform.LocalScale = new(1.25f);
        var bottle = sauce.Object.WithBoxCollider(new(.6f, .9f, .6f), isTrigger: true).AddPart("Bottle", Model);
        sauce.animator = bottle.Add<Animator>();
        sauce.animator.Controller = LunchAnimators.Bottle;
        sauce.selfSplatParticles =
            scene.Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .3f, 0), parent: bottle.Transform).Require<ParticleSystem>();
        var stream = scene.Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .42f, 0), parent: bottle.Transform).Require<ParticleSystem>();
        sauce.pourParticles = stream;
        stream.PlaysOnStart = true;
        stream.Loops = true;
        stream.Shape = EmissionShape.Cone(6);
        stream.Speed = (2.2f, 2.8f);
        stream.Lifetime = .5f;
        return sauce;
    }
}
