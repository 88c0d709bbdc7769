namespace Toybox.Toys.Playthings;

/// <summary>3D model of a crown with jewels.</summary>
static class CrownModel
{
    const int PointCount = 7;

    /// <summary>Draws a golden crown with a cloth cap inside it.</summary>
    public static void Draw(MeshBuilder mesh, Colour cloth)
    {
        Vector2[] band = [new(.42f, 0), new(.53f, 0), new(.55f, .2f), new(.46f, .22f)];
        mesh.SetPaint(cloth.WithGloss(.15f)).AddSphere(new(0, .3f, 0), radii: new(.46f, .29f, .46f), detail: 6);
        mesh.SetPaint(Materials.Gold).AddRevolved(segments: 28, edgeRadius: .04f, band);
        foreach (var (i, direction) in Angle.Directions(PointCount, startAngle: 90).Index())
        {
            bool isEven = i % 2 == 0;
            DrawPoint(mesh, direction, tipColour: isEven ? Palette.Poppy : Palette.Ocean, jewelColour: isEven ? Palette.Sky : Palette.Lime);
        }
    }

    static void DrawPoint(MeshBuilder mesh, Vector2 direction, Colour tipColour, Colour jewelColour)
    {
        mesh.SetPaint(Materials.Gold).AddTaperedTube(startRadius: .11f, endRadius: .06f, segments: 8,
            direction.AtRadius(.5f, .14f), direction.AtRadius(.57f, .5f));
        mesh.SetPaint(tipColour).AddSphere(direction.AtRadius(.58f, .56f), radius: .08f, detail: 3);
        mesh.SetPaint(jewelColour).AddDot(direction.AtRadius(.545f, .11f), outward: direction.AtRadius(1), radius: .06f);
    }
}
