namespace Mobbi.ConstructionSite;

/// <summary>3D models of the lunch table (a cable drum), its stools and its parasol, in world units.</summary>
static class LunchFurniture
{
    public const float TableHeight = .72f;
    public const float TableRadius = 1.2f;
    public const float StoolHeight = .42f;

    public static Model Table { get; } = Model.Create(mesh =>
    {
        const float LegHeight = TableHeight - .1f;
        Vector2[] legProfile = [new(0, 0), new(.7f, 0), new(.7f, .1f), new(.36f, .1f), new(.36f, LegHeight), new(0, LegHeight)];
        mesh.SetPaint(Palette.Carrot).AddRevolved(segments: 28, edgeRadius: .04f, legProfile);
        using (mesh.PushTransform(0, TableHeight - .12f, 0))
            mesh.SetPaint(Palette.Straw).AddCylinder(TableRadius, height: .12f, edgeRadius: .04f, segments: 40);
    });

    public static Model Stool { get; } = Model.Create(mesh =>
    {
        const float LegHeight = StoolHeight - .08f;
        Vector2[] legProfile = [new(0, 0), new(.3f, 0), new(.26f, LegHeight), new(0, LegHeight)];
        mesh.SetPaint(Palette.Lagoon).AddRevolved(segments: 22, edgeRadius: .04f, legProfile);
        using (mesh.PushTransform(0, StoolHeight - .1f, 0))
            mesh.SetPaint(Palette.Honey).AddCylinder(radius: .34f, height: .1f, edgeRadius: .04f, segments: 22);
    });

    public static Model Parasol { get; } = Model.Create(mesh =>
    {
        var cream = SnackStallModel.Cream;
        mesh.SetPaint(cream).AddTube(radius: .04f, segments: 8, default, new(0, 3.3f, 0));
        var canopyProfile = mesh.CreateSmoothProfile(new(0, .04f), new(1.33f, 0), new(1.38f, .06f), new(.85f, .4f), new(0, .6f));
        using (mesh.PushTransform(0, 2.7f, 0))
        {
            mesh.AddRevolvedPanels(5, canopyProfile,
                Palette.Honey, cream, Palette.Carrot, cream, Palette.Honey, cream, Palette.Carrot, cream);
        }
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 3.36f, 0), radius: .1f);
    });
}
