namespace Mobbi.FoodFun;

/// <summary>3D models of ingredients that are only used in the baking game.</summary>
static class BakingIngredientModels
{
    static readonly Colour shell = new(0xF0C090);

    public static readonly Toy Flour = CreateBag("Flour", Palette.Straw, Palette.Milk, labelColour: Palette.Carrot,
        static (mesh, size) => Garden.CreatePetals(mesh, 6, size * .4f, size));
    public static readonly Toy Sugar = CreateBag("Sugar", Palette.Blossom, Palette.Milk, labelColour: Palette.Carrot,
        static (mesh, size) => Symbols.CreateStar(mesh, size));
    public static readonly Toy Cocoa = CreateBag("Cocoa", Palette.Carrot, Palette.Cocoa, labelColour: Palette.Cocoa, Symbols.CreateHeart);

    public static readonly Toy Butter = BakingModels.CreateProp("Butter", static mesh =>
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .35f).WithGloss(.5f))
            .AddStandingBox(.15f, 0, 0, new(1.3f, .85f, .8f), edgeRadius: .12f);
        using (mesh.PushTransform(new Vector3(-.72f, 0, 0), roll: -14)) mesh.AddStandingBox(new(.2f, .85f, .8f), edgeRadius: .08f);
    });

    public static readonly Model Yolk =
        Model.Create(static mesh => mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .5f)).AddSphere(default, radius: .42f));

    /// <summary>3D model of the right half of an eggshell. It hangs from its origin at the tip of the egg.</summary>
    public static readonly Model HalfShell = ShapeMesher.Build(CreateHalfShell(), shell.WithGloss(.4f), cellSize: .05f);

    static Shape CreateHalfShell()
    {
        var egg = Sdf.Ellipsoid(.58f, .76f, .58f).Tapered(-.3f, 1.04f, .76f, .8f);
        return egg.IntersectedWith(.01f, Sdf.HalfSpace(-Vector3.UnitX, height: .02f)).At(0, -.7f, 0);
    }

    /// <summary>Creates an ingredient in a paper bag with a symbol on the front.</summary>
    /// <param name="createSymbol">Returns the outline of the symbol for a given size.</param>
    static Toy CreateBag(string name, Colour paper, Colour inside, Colour labelColour, Func<MeshBuilder, float, Outline> createSymbol) =>
        BakingModels.CreateProp(name, mesh => DrawBag(mesh, paper, inside, labelColour, createSymbol));

    static void DrawBag(MeshBuilder mesh, Colour paper, Colour inside, Colour labelColour, Func<MeshBuilder, float, Outline> createSymbol)
    {
        mesh.SetPaint(paper.WithGloss(.1f)).AddBox(new(1.25f, 1.45f, .8f), edgeRadius: .2f);
        mesh.SetPaint(paper.Mix(Palette.Milk, .5f).WithGloss(.1f)).AddBox(0, .62f, 0, new(1.36f, .3f, .9f), edgeRadius: .13f);
        mesh.SetPaint(inside.WithGloss(0)).AddSphere(new(0, .74f, 0), new Vector3(.52f, .24f, .33f), detail: 4);
        using (mesh.PushTransform(0, -.1f, -.4f)) mesh.AddSymbolPlate(.4f, Palette.Milk, labelColour, createSymbol);
    }
}
