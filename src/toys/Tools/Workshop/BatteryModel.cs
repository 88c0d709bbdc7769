namespace Toybox.Toys.Tools;

/// <summary>3D model of a battery.</summary>
static class BatteryModel
{
    /// <summary>Draws an upright battery with a lightning bolt on its front.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] upperPart = [new(0, 0), new(.305f, 0), new(.3f, .32f), new(0, .32f)];
        mesh.SetPaint(Palette.Night).AddCylinder(radius: .3f, height: .6f, edgeRadius: .06f, segments: 26);
        mesh.SetPaint(colour).AddRevolved(new(0, .56f, 0), segments: 26, edgeRadius: .06f, upperPart);
        mesh.SetPaint(Materials.Steel).AddCylinder(new(0, .86f, 0), radius: .12f, height: .1f, edgeRadius: .03f, segments: 16);
        DrawLightningBolt(mesh.SetPaint(Palette.Honey));
    }

    static void DrawLightningBolt(MeshBuilder mesh)
    {
        var outline = mesh.RoundedOutline(radius: .015f,
            new(-.13f, -.02f), new(.01f, -.02f), new(-.05f, -.2f), new(.14f, .05f), new(0, .05f), new(.07f, .22f));
        mesh.AddExtruded(new(0, .32f, -.3f), outline, thickness: .05f, edgeRadius: .015f);
    }
}
