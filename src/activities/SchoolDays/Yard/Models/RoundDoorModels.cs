namespace Mobbi.SchoolDays;

/// <summary>3D models of round doors with portholes for the whale and the toy rocket, with their pivots at the left hinge.</summary>
static class RoundDoorModels
{
    /// <summary>3D model of the whale's hatch lid, with its pivot at the left hinge.</summary>
    public static readonly Model HatchLid = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(WhaleModel.HatchRadius, 0, 0))
        {
            mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .25f).WithGloss(.5f)).AddUprightDisc(WhaleModel.HatchRadius, thickness: .2f);
            DrawPorthole(mesh, new(0, 0, -.16f), radius: .45f);
        }
    });

    /// <summary>3D model of the toy rocket's round door, with its pivot at the left hinge.</summary>
    public static readonly Model RocketDoor = Model.Create(static mesh =>
    {
        const float Radius = 1.12f;
        using (mesh.PushTransform(Radius, 0, 0))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.7f)).AddUprightDisc(Radius, thickness: .2f);
            DrawPorthole(mesh, new(0, .1f, -.16f), radius: .55f);
            Vector3 knobPosition = new(.82f, 0, -.26f);
            mesh.SetPaint(Palette.Honey).AddSphere(knobPosition, radius: .13f);
        }
    });

    static void DrawPorthole(MeshBuilder mesh, Vector3 position, float radius)
    {
        using (mesh.PushTransform(position)) mesh.SetPaint(Palette.Sky.WithGloss(1)).AddUprightDisc(radius, thickness: .12f);
    }
}
