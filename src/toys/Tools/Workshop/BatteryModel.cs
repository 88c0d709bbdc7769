namespace Toybox.Toys.Tools;

/// <summary>Model of a battery.</summary>
static class BatteryModel
{
    /// <summary>Draws a battery.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = Palette.Night;
        mesh.AddCylinder(radius: .3f, height: .6f, edgeRadius: .06f, segments: 26);
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, .56f, 0), segments: 26, edgeRadius: .06f, new(0, 0), new(.305f, 0), new(.3f, .32f), new(0, .32f));
        mesh.Paint = Materials.Steel;
        mesh.AddCylinder(new(0, .86f, 0), radius: .12f, height: .1f, edgeRadius: .03f, segments: 16);
        mesh.Paint = Palette.Honey;
        var lightningBolt = mesh.RoundedOutline(.015f,
            new(-.13f, -.02f), new(.01f, -.02f), new(-.05f, -.2f), new(.14f, .05f), new(0, .05f), new(.07f, .22f));
        mesh.AddExtruded(new(0, .32f, -.3f), lightningBolt, thickness: .05f, edgeRadius: .015f);
    }
}
