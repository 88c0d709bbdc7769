namespace Mobbi.SpaceExplorers;

/// <summary>3D models of flying objects in space.</summary>
static class SkyModels
{
    /// <summary>3D model of a shooting star, without its trail.</summary>
    public static readonly Model ShootingStar = Model.Create(mesh =>
    {
        mesh.Paint = new Colour(0xFFF3B0).Unlit();
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .16f, edgeRadius: .05f);
    });

    /// <summary>3D model of a rock with craters.</summary>
    public static readonly Model Rock = CreateRock();

    static Model CreateRock()
    {
        var stone = Sdf.SmoothUnion(
            .25f,
            Sdf.Sphere(.7f),
            Sdf.Sphere(.5f).At(.42f, .25f, .1f),
            Sdf.Sphere(.45f).At(-.4f, -.2f, -.15f));
        var craters = Sdf.SmoothUnion(
            0,
            Sdf.Sphere(.24f).At(.2f, .55f, -.65f),
            Sdf.Sphere(.2f).At(-.45f, .1f, -.65f),
            Sdf.Sphere(.16f).At(.2f, -.15f, -.85f));
        return ShapeMesher.Build(stone.SubtractedBy(.1f, craters), new Colour(0x9A86A8).WithGloss(.2f), [], cellSize: .09f);
    }
}
