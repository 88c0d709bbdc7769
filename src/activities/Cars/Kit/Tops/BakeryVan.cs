using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a toy bakery van's body, with a counter full of bread rolls below an awning on both sides.</summary>
static class BakeryVan
{
    public static Model Create()
    {
        var salesWindow = CreateSideWindow(back: -2, front: -.35f, bottom: 1.15f, top: 2.2f, cornerRadius: .15f);
        return VanBody.Create(Palette.Blossom, Palette.Milk, beltHeight: .95f, salesWindow).WithSideViewDetails(static mesh =>
        {
            VanBody.DrawFront(mesh, trim: Palette.Blossom);
            mesh.DrawOnBothSides(-1.18f, 1.02f, width: 1.94f, DrawCounter);
        });
    }

    static void DrawCounter(MeshBuilder mesh)
    {
        const float RollSpacing = .44f;
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .25f)).AddStandingBox(0, 0, -.1f, new(1.9f, .14f, .45f), edgeRadius: .05f);
        using (mesh.PushTransform(0, 1.64f, .02f)) mesh.AddAwning(width: 2.05f, depth: .55f, stripeCount: 6, Palette.Blossom);
        mesh.Paint = Palette.Carrot.Mix(Palette.Straw, .45f);
        for (int i = 0; i < 4; i++) mesh.AddSphere(new((i - 1.5f) * RollSpacing, .26f, -.08f), new Vector3(.22f, .18f, .16f), detail: 5);
    }
}
