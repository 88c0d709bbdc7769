namespace Toybox.Toys.Scenery;

/// <summary>3D models of the products on shop counters and shelves.</summary>
static class ShopWares
{
    public static readonly Wares Loaves = new(Count: 4, Spacing: 1.05f, DrawLoaf);
    public static readonly Wares Pizzas = new(Count: 3, Spacing: 1.35f, (mesh, _) => DrawPizza(mesh));
    public static readonly Wares Fruit = new(Count: 9, Spacing: .48f, DrawFruit);
    public static readonly Wares SmallCakes = new(Count: 5, Spacing: .85f, DrawSmallCake);
    public static readonly Wares Parcels = new(Count: 4, Spacing: 1.05f, DrawParcel);

    static void DrawLoaf(MeshBuilder mesh, int i)
    {
        bool isRoundLoaf = i % 2 == 0;
        float browning = .3f + i % 2 * .15f;
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, browning).WithGloss(.5f);
        if (isRoundLoaf) mesh.AddSphere(new(0, .2f, 0), radii: new(.42f, .26f, .24f), detail: 5);
        else mesh.AddMetaballs([new(-.2f, .14f, 0, .2f), new(.2f, .14f, 0, .2f), new(0, .18f, 0, .24f)], blendDistance: .06f, detail: 6);
    }

    static void DrawPizza(MeshBuilder mesh)
    {
        var crust = Palette.Carrot.Mix(Palette.Cocoa, .25f).WithGloss(.5f);
        var cheese = Palette.Honey;
        var salami = Palette.Poppy;
        mesh.SetPaint(crust)
            .AddRevolved(segments: 20, edgeRadius: .05f, new(0, .03f), new(.5f, .03f), new(.52f, .14f), new(.42f, .12f), new(0, .12f));
        mesh.SetPaint(cheese).AddRevolved(segments: 18, Outline.SmoothOpen(new(.43f, .12f), new(0, .16f)));
        foreach (var direction in Angle.Directions(4))
            mesh.SetPaint(salami).AddSphere(direction.AtRadius(.23f, .15f), radii: new(.09f, .04f, .09f), detail: 3);
    }

    static void DrawFruit(MeshBuilder mesh, int i)
    {
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Lime, Palette.Honey, Palette.Plum];
        int pair = i / 2;
        bool isBehind = i % 2 == 1;
        mesh.Paint = colours[pair % colours.Length];
        mesh.AddSphere(new(0, .2f, isBehind ? .1f : 0), radius: .22f, detail: 4);
    }

    static void DrawSmallCake(MeshBuilder mesh, int i)
    {
        var sponge = Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.3f);
        var icing = i % 2 == 0 ? Palette.Blossom : Palette.Milk;
        var cherry = Palette.Poppy;
        mesh.SetPaint(sponge).AddTaperedCylinder(bottomRadius: .2f, topRadius: .27f, height: .25f, edgeRadius: .04f, segments: 14);
        mesh.SetPaint(icing).AddSphere(new(0, .3f, 0), radii: new(.28f, .18f, .28f), detail: 4);
        mesh.SetPaint(cherry).AddSphere(new(0, .5f, 0), radius: .08f, detail: 3);
    }

    static void DrawParcel(MeshBuilder mesh, int i)
    {
        bool isDark = i % 2 == 1;
        float extraHeight = i % 3 * .12f;
        var paper = Palette.Straw.Mix(Palette.Carrot, isDark ? .4f : .2f).WithGloss(.3f);
        var ribbon = isDark ? Palette.Leaf : Palette.Ocean;
        mesh.SetPaint(paper).AddStandingBox(new(.6f, .35f + extraHeight, .45f), edgeRadius: .05f, steps: 1);
        using (mesh.PushTransform(0, .2f, 0))
            mesh.SetPaint(ribbon).AddBox(new(.1f, .42f + extraHeight, .47f), edgeRadius: .02f, steps: 1);
    }
}
