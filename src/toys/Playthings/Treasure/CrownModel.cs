namespace Toybox.Toys.Playthings;

/// <summary>Model of a crown with jewels.</summary>
static class CrownModel
{
    /// <summary>Draws a crown with jewels.</summary>
    public static void Draw(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(cloth.WithGloss(.15f)).AddSphere(new(0, .3f, 0), new Vector3(.46f, .29f, .46f), detail: 6);
        mesh.SetPaint(Materials.Gold)
            .AddRevolved(segments: 28, edgeRadius: .04f, new(.42f, 0), new(.53f, 0), new(.55f, .2f), new(.46f, .22f));
        foreach (var (i, direction) in Angle.Directions(7, startAngle: 90).Index())
        {
            bool isEven = i % 2 == 0;
            Vector3 outward = new(direction.X, 0, direction.Y);
            mesh.SetPaint(Materials.Gold)
                .AddTaperedTube(startRadius: .11f, endRadius: .06f, segments: 8, GetPoint(.5f, .14f), GetPoint(.57f, .5f));
            mesh.SetPaint(isEven ? Palette.Poppy : Palette.Ocean).AddSphere(GetPoint(.58f, .56f), radius: .08f, detail: 3);
            mesh.SetPaint(isEven ? Palette.Sky : Palette.Lime).AddDot(GetPoint(.545f, .11f), outward, radius: .06f);

            Vector3 GetPoint(float radius, float y) => (outward * radius) with { Y = y };
        }
    }
}
