namespace Toybox.Toys.Food;

/// <summary>3D model of a baby bottle.</summary>
static class BabyBottleModel
{
    /// <summary>Adds a baby bottle with measuring marks to the mesh.</summary>
    /// <param name="ring">Colour of the screw ring and the measuring marks.</param>
    public static void Draw(MeshBuilder mesh, Colour ring)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.9f)).AddCylinder(radius: .23f, height: .6f, edgeRadius: .07f, segments: 24);
        mesh.SetPaint(ring)
            .AddTaperedCylinder(new(0, .58f, 0), bottomRadius: .24f, topRadius: .22f, height: .14f, edgeRadius: .04f, segments: 22);
        var teat = Outline.SmoothOpen(new(.17f, 0), new(.15f, .06f), new(.07f, .12f), new(.075f, .2f), new(.04f, .26f), new(0, .27f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f)).AddRevolved(new(0, .71f, 0), segments: 18, teat);
        if (mesh.Level != DetailLevel.Far) DrawScale(mesh.SetPaint(ring));

        static void DrawScale(MeshBuilder mesh)
        {
            const float LongMark = .16f, ShortMark = .1f;
            foreach (var (i, length) in new[] { LongMark, ShortMark, LongMark, ShortMark }.Index())
                mesh.AddBox(.06f, .14f + i * .1f, -.228f, size: new(length, .025f, .02f), edgeRadius: .008f, steps: 1);
        }
    }
}
