namespace Mobbi.FoodFun;

/// <summary>3D models of the kitchen in the baking game.</summary>
static class BakingModels
{
    /// <summary>Number of shelves on the ingredient rack.</summary>
    public const int ShelfCount = 3;

    /// <summary>Vertical distance between the shelves of the ingredient rack.</summary>
    public const float ShelfHeight = 2.3f;

    /// <summary>Colour of the kitchen machines and their trim.</summary>
    public static readonly Colour Coral = new(0xFF7868);

    static readonly Colour wood = new(0xE8B878);

    public static readonly Toy Bowl = CreateProp("Bowl", static mesh =>
    {
        const float DotDistance = 2.13f;
        mesh.AddOpenBowl(MixingBowl.Radius, MixingBowl.Height, Palette.Ocean.Mix(Palette.Sky, .35f));
        foreach (var direction in Angle.Directions(14, startAngle: 13))
        {
            Vector3 position = new(direction.X * DotDistance, 1.38f, direction.Y * DotDistance);
            mesh.AddDot(position, new(direction.X, -.38f, direction.Y), radius: .2f);
        }
    });

    /// <summary>3D model of the batter in the bowl: a low mound with a spiral that makes its rotation visible.</summary>
    public static readonly Model Batter = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f));
        mesh.AddRevolved(32, Outline.Arc(new(2.12f, .34f), mesh.GetStepCount(6, min: 3), fromDegrees: 90));
        mesh.AddTube(radius: .11f, segments: 6, [.. Angle.DirectionsBetween(0, 760, steps: 22).Select(GetSpiralPoint)]);

        static Vector3 GetSpiralPoint(Vector2 direction, int i)
        {
            const float RadiusPerStep = .075f;
            float heightOnMound = .33f - i * i * .00027f;
            return new(direction.X * i * RadiusPerStep, heightOnMound, direction.Y * i * RadiusPerStep);
        }
    });

    /// <summary>3D model of the ingredient rack. Each shelf holds two ingredients.</summary>
    public static readonly Model Rack = Model.Create(static mesh =>
    {
        const float RackHeight = ShelfCount * ShelfHeight;
        mesh.SetPaint(wood.WithGloss(.3f));
        mesh.ForBothSides(2.15f, x => mesh.AddStandingBox(x, 0, 0, new(.24f, RackHeight + .25f, 1.7f), edgeRadius: .1f));
        for (int board = 0; board <= ShelfCount; board++)
            mesh.AddStandingBox(0, board * ShelfHeight, 0, new(4.5f, .22f, 1.8f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Sky.WithGloss(.1f).WithGlow(.25f, coloured: true));
        mesh.AddStandingBox(0, 0, .8f, new(4.3f, RackHeight, .1f), edgeRadius: .04f, steps: 1);
    });

    public static readonly Model Mat = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90, scale: 1.6f)) mesh.AddDoily(Palette.Milk);
    });

    public static readonly Model Card = Model.Create(static mesh =>
    {
        const float BorderSize = 1.55f, PaperSize = 1.37f;
        var border = Symbols.CreateRectangle(mesh, BorderSize, BorderSize, cornerRadius: .3f, bottom: -BorderSize / 2);
        var paper = Symbols.CreateRectangle(mesh, PaperSize, PaperSize, cornerRadius: .22f, bottom: -PaperSize / 2);
        mesh.SetPaint(Coral).AddExtruded(border, thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddExtruded(paper, thickness: .12f, edgeRadius: .03f);
    });

    /// <summary>Creates a two-layer cake topped with three pieces of fruit.</summary>
    public static Toy CreateCake(string name, Colour icing, Colour trim, Toy fruit, float fruitSize) => CreateProp(name, mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: 1.2f, height: .08f, edgeRadius: .035f, segments: 36);
        using var _ = mesh.PushTransform(0, .08f, 0);
        mesh.AddModel(Toy.Cake(icing, trim, layers: 2, candles: 0).Model!);
        foreach (var (i, direction) in Angle.Directions(3, startAngle: 30).Index())
            using (mesh.PushTransform(new Vector3(direction.X * .36f, 1.1f, direction.Y * .36f), yaw: (i - 1) * 25, scale: fruitSize))
                mesh.AddModel(fruit.Model!);
    });

    /// <summary>Creates a toy from a drawn model, without collision shapes.</summary>
    public static Toy CreateProp(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };
}
