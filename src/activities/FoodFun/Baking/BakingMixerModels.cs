namespace Mobbi.FoodFun;

/// <summary>3D models of the mixer in the baking game and its batter splatters.</summary>
static class BakingMixerModels
{
    /// <summary>Local position of the mixer head's hinge.</summary>
    public static readonly Vector3 Hinge = new(3.3f, 5.2f, 0);

    static readonly Colour steel = new(0xD8E0EC);

    /// <summary>3D model of the mixer without its head. The bowl goes at x = 0, on a base 0.4 units high.</summary>
    public static readonly Model Stand = Model.Create(static mesh =>
    {
        mesh.SetPaint(BakingModels.Coral);
        mesh.AddStandingBox(1.1f, 0, 0, new(6.4f, .4f, 3.6f), edgeRadius: .19f, steps: 3);
        mesh.AddStandingBox(Hinge.X, .2f, 0, new(1.6f, 5.2f, 2), edgeRadius: .7f, steps: 5);
        DrawButton(mesh);
    });

    static void DrawButton(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Hinge.X, 2.9f, -.95f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .62f, thickness: .14f);
        mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .46f, thickness: .3f, edgeRadius: .12f);
    }

    public static readonly Model Head = Model.Create(static mesh =>
    {
        mesh.SetPaint(BakingModels.Coral).AddBox(-1.9f, .35f, 0, new(5.9f, 2, 2.2f), edgeRadius: .95f, steps: 6);
        mesh.SetPaint(steel).AddBox(-1.5f, .35f, 0, new(.35f, 2.1f, 2.3f), edgeRadius: .16f);
        DrawWhiskSocket(mesh);
        DrawFace(mesh);
    });

    static void DrawWhiskSocket(MeshBuilder mesh) =>
        mesh.AddRevolved(new(-Hinge.X, -1, 0), segments: 16, edgeRadius: .08f, new(0, 0), new(.45f, 0), new(.55f, .5f), new(0, .5f));

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.ForBothSides(.45f, x =>
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(x - 3.2f, .6f, -1.05f), new Vector3(.16f, .22f, .1f), detail: 4);
            mesh.SetPaint(Palette.Milk).AddSphere(new(x - 3.25f, .68f, -1.13f), radius: .055f, detail: 2);
        });
        mesh.SetPaint(Palette.Night).AddSmile(new(-3.2f, .25f, -1.1f), halfWidth: .3f, thickness: .055f);
    }

    /// <summary>Creates the 3D model of a star-shaped batter splatter.</summary>
    /// <param name="arms">Number of points on the star.</param>
    public static Model CreateSplatter(int arms) => Model.Create(mesh =>
    {
        int[] lengthSteps = [0, 3, 2, 1];
        using var _ = mesh.PushScale(z: .25f);
        mesh.SetPaint(Paint.Tinted).AddSphere(default, radius: .46f);
        foreach (var (i, direction) in Angle.Directions(arms, startAngle: arms * 20).Index())
        {
            float armLength = .5f + .09f * lengthSteps[i % lengthSteps.Length];
            mesh.AddTube(9, static t => .2f - .36f * t + .3f * t * t, new(direction * .25f, 0), new(direction * (armLength * .7f), 0),
                new(direction * armLength, 0));
            if (i % 3 == 0) mesh.AddSphere(new(direction * (armLength + .3f), 0), radius: .08f, detail: 3);
        }
    });
}
