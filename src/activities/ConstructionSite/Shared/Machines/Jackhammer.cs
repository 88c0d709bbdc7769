namespace Mobbi.ConstructionSite;

/// <summary>Jackhammer that the workers of the construction site hold with both hands.</summary>
static class Jackhammer
{
    /// <summary>3D model of a jackhammer standing on its tip, in toy units.</summary>
    public static Model Model { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(SiteModels.Steel).AddTube(segments: 8, static t => .03f + .07f * t, default, new(0, .5f, 0));
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .42f, 0, new(.42f, .7f, .38f), edgeRadius: .12f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .08f, segments: 8, new(-.5f, 1.08f, 0), new(.5f, 1.08f, 0));
    });

    /// <summary>Adds a jackhammer in front of a worker, who holds it with both hands.</summary>
    public static void GiveJackhammer(this SceneObject worker)
    {
        worker.AddPart("Jackhammer", Model, new(0, 0, 1.1f)).Transform.LocalScale = new(1.2f);
        worker.Require<Animator>().SetBool("isHoldingItem", true);
    }
}
