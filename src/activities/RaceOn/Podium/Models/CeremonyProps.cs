namespace Mobbi.RacingCars;

/// <summary>3D models of the trophy column and camera tripod for the award ceremony.</summary>
static class CeremonyProps
{
    /// <summary>3D model of the column that supports the trophy.</summary>
    public static readonly Toy Column = new()
    {
        Name = "Column",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(WinnersPodium.Gold.WithGloss(1)).AddCylinder(radius: .95f, height: .22f, edgeRadius: .08f);
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .2f, 0), segments: 24, edgeRadius: .06f,
                new(0, 0), new(.7f, 0), new(.58f, .35f), new(.58f, .8f), new(.72f, 1.05f), new(0, 1.05f));
            mesh.SetPaint(WinnersPodium.Gold.WithGloss(1));
            using (mesh.PushTransform(0, 1.22f, 0)) mesh.AddCylinder(radius: .88f, height: .18f, edgeRadius: .08f);
        }),
    };

    /// <summary>3D model of a camera tripod.</summary>
    public static readonly Toy Tripod = new()
    {
        Name = "Tripod",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .35f));
            foreach (var direction in Angle.Directions(3, startAngle: 90))
                mesh.AddTube(radius: .09f, segments: 8, new(0, 2.1f, 0), new(direction.X * .95f, 0, direction.Y * .95f));
            mesh.SetPaint(WinnersPodium.Gold).AddSphere(new(0, 2.12f, 0), radius: .2f, detail: 5);
        }),
    };
}
