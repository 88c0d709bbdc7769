using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>
/// 3D model of a toy vintage car's open body, with one seat, a narrow bonnet, a golden radiator, and a folded roof. Details are drawn in a
/// side view, with the x axis pointing forward and the z axis to the side.
/// </summary>
static class VintageCar
{
    const float BonnetFront = 2.25f, BonnetHeight = 1.22f, BonnetHalfWidth = .64f;

    static readonly Colour body = Palette.Blossom;
    static readonly Colour trim = Palette.Milk;

    public static readonly Toy PicnicBasket = new()
    {
        Name = "Picnic basket",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .35f)).AddStandingBox(new(1.3f, .5f, .62f), edgeRadius: .12f);
            mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .42f, 0, new(1.36f, .14f, .68f), edgeRadius: .06f);
            // Handle.
            mesh.SetPaint(Palette.Milk)
                .AddTube(radius: .06f, segments: 8, new(-.45f, .5f, 0), new(-.3f, .85f, 0), new(.3f, .85f, 0), new(.45f, .5f, 0));
        }),
    };

    public static Model Create() => CreateShell().WithSideViewDetails(static mesh =>
    {
        mesh.AddSteeringWheel(x: .12f, y: 1.5f);
        mesh.AddWindscreen(x: .5f, y: 1.18f, height: .82f, frame: Gold, halfWidth: .78f, lean: 6);
        mesh.DrawAt(new(BonnetFront - .03f, .02f, 0), DrawRadiator);
        mesh.ForBothSides(1, side =>
        {
            mesh.DrawAt(new(1.95f, .78f, side * .82f), DrawHeadlight);
            mesh.DrawAt(new(1.125f, .68f, side * .6478f), DrawVents);
        });
        mesh.DrawAt(new(-1.75f, 1.32f, 0), DrawFoldedRoof);
        mesh.DrawAt(new(.08f, 1.2f, -1.02f), DrawHorn);
    });

    static Model CreateShell()
    {
        var cabin = CreateStandingBox(back: -2.3f, front: .75f, height: 1.15f, cornerRadius: .42f);
        var bonnet = CreateStandingBox(back: .2f, BonnetFront, BonnetHeight, cornerRadius: .34f, BonnetHalfWidth);
        var seats = Sdf.Box(.75f, 1, 1.05f, cornerRadius: .38f).At(0, 1.45f, -.62f);
        var shell = cabin.UnionWith(.2f, bonnet).CutAtDeck().SubtractedBy(.14f, seats);
        return ShapeMesher.Build(shell, body.WithGloss(1), [new(seats.Inflated(.05f), trim.WithGloss(.6f))]);
    }

    static void DrawRadiator(MeshBuilder mesh)
    {
        Vector3 size = new(.26f, BonnetHeight + .14f, 2 * BonnetHalfWidth - .04f);
        Vector3 grille = new(size.X / 2 + .01f, .66f, 0);
        Vector3 cap = new(0, size.Y + .1f, 0);
        mesh.SetPaint(Gold).AddStandingBox(size, edgeRadius: .12f);
        mesh.SetPaint(Dark).AddSlats(count: 5, grille, spacing: new(0, 0, .2f), size: new(.06f, .95f, .09f));
        mesh.SetPaint(Gold).AddSphere(cap, radius: .13f, detail: 4);
    }

    static void DrawHeadlight(MeshBuilder mesh)
    {
        mesh.SetPaint(Gold).AddSphere(Vector3.Zero, new Vector3(.34f, .32f, .32f));
        mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(.17f, 0, 0), new Vector3(.2f, .26f, .26f), detail: 5);
    }

    static void DrawVents(MeshBuilder mesh) =>
        mesh.SetPaint(trim).AddSlats(count: 4, Vector3.Zero, spacing: new(-.25f, 0, 0), size: new(.09f, .5f, .08f));

    static void DrawFoldedRoof(MeshBuilder mesh) =>
        mesh.SetPaint(trim).AddTube(radius: .25f, segments: 10, new(.03f, -.04f, -.72f), Vector3.Zero, new(.03f, -.04f, .72f));

    // Draws the horn, which has a rubber bulb and widens towards the front.
    static void DrawHorn(MeshBuilder mesh)
    {
        mesh.SetPaint(Gold)
            .AddTube(8, static t => .06f + .2f * t * t * t, new(.12f, 0, 0), new(.52f, .05f, -.06f), new(1.02f, .08f, -.06f));
        mesh.SetPaint(Dark).AddSphere(Vector3.Zero, radius: .17f, detail: 4);
    }
}
