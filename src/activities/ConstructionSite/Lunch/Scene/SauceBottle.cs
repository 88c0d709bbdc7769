namespace Mobbi.ConstructionSite;

/// <summary>Builds the sauce bottle on the snack stall's counter, with the sauce that pours and splashes out of it.</summary>
static class SauceBottle
{
    /// <summary>Height of the nozzle's tip above the centre of the bottle, in units.</summary>
    const float SpoutHeight = .42f;

    /// <summary>Inner radius of the bottle's label, in units.</summary>
    const float LabelRadius = .16f;

    /// <summary>3D model of a sauce bottle. Its origin is at the centre for tilting.</summary>
    public static Model Model { get; } = Model.Create(mesh =>
    {
        DrawBottle(mesh);
        DrawLabel(mesh);
        DrawNozzle(mesh);
        DrawTomato(mesh);
    });

    static void DrawBottle(MeshBuilder mesh)
    {
        const float Bottom = -.3f;
        const float Top = .22f;
        const float Radius = .17f;
        mesh.SetPaint(Palette.Poppy).AddRevolved(segments: 20, edgeRadius: .06f, new(0, Bottom), new(Radius, Bottom), new(Radius, .14f),
            new(.1f, Top), new(0, Top));
    }

    static void DrawLabel(MeshBuilder mesh)
    {
        const float Bottom = -.16f;
        const float Top = .04f;
        const float OuterRadius = .178f;
        mesh.SetPaint(SnackStallModel.Cream).AddRevolved(segments: 20, edgeRadius: .01f, new(LabelRadius, Bottom),
            new(OuterRadius, Bottom), new(OuterRadius, Top), new(LabelRadius, Top));
    }

    static void DrawNozzle(MeshBuilder mesh) => mesh.SetPaint(Palette.Honey).AddRevolved(segments: 14, edgeRadius: .02f,
        new(0, .2f), new(.11f, .2f), new(.11f, .28f), new(.04f, .29f), new(.025f, SpoutHeight), new(0, SpoutHeight));

    /// <summary>Adds a tomato emblem to the front of the label.</summary>
    static void DrawTomato(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, -.06f, -LabelRadius), new Vector3(.07f, .065f, .035f));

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
        var stream =
            scene.Add(SiteModels.CreateDrops(Palette.Poppy), new(0, SpoutHeight, 0), parent: bottle.Transform).Require<ParticleSystem>();
        sauce.pourParticles = stream;
        stream.PlaysOnStart = true;
        stream.Loops = true;
        stream.Shape = EmissionShape.Cone(6);
        stream.Speed = (2.2f, 2.8f);
        stream.Lifetime = .5f;
        return sauce;
    }
}
