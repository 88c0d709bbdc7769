namespace Toybox.Toys.Food;

/// <summary>3D model of a milkshake.</summary>
static class MilkshakeModel
{
    /// <summary>Adds a milkshake to the mesh, topped with cream, a cherry and a straw, but without a glass.</summary>
    public static void Draw(MeshBuilder mesh, Colour shake)
    {
        const float Height = .82f, CreamY = .86f;
        Vector2[] foot = [new(0, 0), new(.24f, 0), new(.22f, .07f), new(.12f, .14f)];
        Vector2[] cup = [new(.2f, .28f), new(.3f, Height), new(0, Height)];
        Vector4[] lowerCream =
            [new(0, CreamY, 0, .24f), new(.14f, CreamY, .08f, .17f), new(-.14f, CreamY, -.02f, .17f), new(0, CreamY, -.15f, .17f)];
        Vector4[] creamPeak = [new(0, 1.05f, 0, .14f), new(.02f, 1.18f, 0, .07f)];
        mesh.SetPaint(shake.WithGloss(.8f)).AddRevolved(segments: 26, edgeRadius: .04f, [.. foot, .. cup]);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddMetaballs([.. lowerCream, .. creamPeak], blendDistance: .08f, detail: 8);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.03f, 1.25f, 0), radius: .09f, detail: 4);
        DrinkModel.DrawStraw(mesh, new(-.12f, .8f, .08f), length: .62f, stripes: Palette.Ocean);
    }
}
