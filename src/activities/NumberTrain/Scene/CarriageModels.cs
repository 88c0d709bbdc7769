namespace Mobbi.NumberTrain;

/// <summary>3D models of a carriage's parts, in world units. Modelled in side view, with the x axis pointing forwards.</summary>
static class CarriageModels
{
    /// <summary>Height of the top of a carriage's base plate above the rails, in units.</summary>
    public const float PlateHeight = .98f;

    /// <summary>Width of the base plates of the engine and the carriages, measured across the train, in units.</summary>
    public const float PlateDepth = 1.24f;

    /// <summary>Half the length of a carriage's base plate, in units.</summary>
    const float HalfWidth = 1.5f * Grid.PegSpacing - .01f;

    /// <summary>3D model of a carriage frame with its coupling, without the wheels and base plate.</summary>
    public static readonly Model Frame = Model.Create(static mesh =>
    {
        mesh.AddUnderframe(-1.16f, 1.16f);
        mesh.SetPaint(Undercarriage.Iron);
        mesh.AddTube(radius: .06f, segments: 8, new(1.1f, .5f, 0), new(1.62f, .5f, 0));
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(1.62f, .5f, 0), radius: .11f, detail: 4);
    });

    /// <summary>3D model of a carriage's base plate, with three large pegs in a row.</summary>
    public static readonly Model Plate = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(new(2 * HalfWidth, Grid.LayerHeight, PlateDepth), Grid.EdgeRadius);
        mesh.AddPegs(width: 3, depth: 1, Grid.LayerHeight + Grid.Gap);
        mesh.SetPaint(Palette.Milk);
        foreach (float x in stackalloc[] { -Grid.PegSpacing, 0, Grid.PegSpacing })
            mesh.AddDot(new(x, Grid.LayerHeight / 2, -PlateDepth / 2), -Vector3.UnitZ, radius: .1f, detail: 3);
    });
}
