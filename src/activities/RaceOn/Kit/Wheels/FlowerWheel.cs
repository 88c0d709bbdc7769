using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a flower.</summary>
static class FlowerWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Leaf);
        AddTyre(mesh, radius: .62f, Thickness * .9f, edge: .12f, segments: 24);
        AddPetals(mesh);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, .2f, 0)) mesh.AddCylinder(radius: .34f, height: .22f, edgeRadius: .1f, segments: 20);
    });

    static void AddPetals(MeshBuilder mesh)
    {
        const float Distance = .58f;
        foreach (var (i, direction) in Angle.Directions(8).Index())
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Blossom : Palette.Milk);
            mesh.AddSphere(new(direction.X * Distance, 0, direction.Y * Distance), new Vector3(.28f, .32f, .28f), detail: 6);
        }
    }
}
