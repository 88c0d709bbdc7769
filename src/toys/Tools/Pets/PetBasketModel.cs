namespace Toybox.Toys.Tools;

/// <summary>3D model of an oval wicker pet basket with a cushion.</summary>
static class PetBasketModel
{
    /// <summary>Draws an oval wicker pet basket with a cushion. Its rim is lower at the front, so that pets can climb in.</summary>
    public static void Draw(MeshBuilder mesh, Colour wicker, Colour cushion)
    {
        const float DepthScale = .8f;
        const int RingCount = 3;
        for (int i = 0; i < RingCount; i++)
        {
            mesh.Paint = wicker.Mix(i % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.25f);
            using (mesh.PushTransform(0, .14f + i * .23f, .02f * i))
            using (mesh.PushScale(z: DepthScale))
                DrawRing(1.05f + i * .04f, isOpen: i == RingCount - 1);
        }
        mesh.Paint = cushion.WithGloss(.1f);
        using (mesh.PushScale(z: DepthScale))
            mesh.AddRevolved(segments: 30, edgeRadius: .14f, new(0, 0), new(.98f, 0), new(.98f, .3f), new(0, .38f));

        void DrawRing(float radius, bool isOpen)
        {
            var directions = isOpen ? Angle.DirectionsBetween(-58, 238, steps: 26) : Angle.DirectionsBetween(-90, 270, steps: 26);
            mesh.AddTube(radius: .14f, segments: 10,
                [.. directions.Select(direction => new Vector3(direction.X * radius, 0, direction.Y * radius))]);
        }
    }
}
