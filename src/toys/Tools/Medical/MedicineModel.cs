namespace Toybox.Toys.Tools;

/// <summary>3D model of a medicine bottle with a spoon.</summary>
static class MedicineModel
{
    /// <summary>Draws a medicine bottle with a spoon to its right.</summary>
    public static void Draw(MeshBuilder mesh, Colour juice)
    {
        Vector2[] bottle = [new(0, 0), new(.3f, 0), new(.3f, .58f), new(.13f, .72f), new(0, .72f)];
        Vector2[] cap = [new(0, 0), new(.18f, 0), new(.17f, .2f), new(0, .2f)];
        mesh.SetPaint(juice.WithGloss(.9f)).AddRevolved(segments: 24, edgeRadius: .09f, bottle);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .7f, 0), segments: 20, edgeRadius: .03f, cap);
        DrawLabel(mesh);
        using (mesh.PushTransform(new Vector3(.62f, 0, -.1f), yaw: -20, scale: .75f)) Cutlery.DrawSpoon(mesh, Palette.Sky);
    }

    static void DrawLabel(MeshBuilder mesh)
    {
        var cross = Symbols.CreatePlus(mesh, halfWidth: .1f, thickness: .065f);
        mesh.AddBox(0, .34f, -.28f, size: new(.34f, .3f, .08f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Poppy).AddExtruded(new(0, .34f, -.33f), cross, thickness: .03f, edgeRadius: .01f);
    }
}
