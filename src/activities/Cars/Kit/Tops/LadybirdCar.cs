using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a ladybird-shaped body for a small toy car.</summary>
static class LadybirdCar
{
    public static Model Create()
    {
        var head = new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, height: -.95f), Dark);
        return AnimalCar.Create(AnimalCar.RoundBody, Palette.Poppy, seatColour: Palette.Night, static mesh =>
        {
            AnimalCar.DrawEyes(mesh, new(.414f, .92f, 1.32f), radius: .25f);
            mesh.Paint = Dark;
            mesh.ForBothSides(1, side =>
            {
                DrawFeeler(mesh, side);
                DrawDots(mesh, side);
            });
            mesh.Paint = Palette.Poppy;
            AnimalCar.DrawMouth(mesh, radius: .045f, new(0, .42f, 1.78f), new(.25f, .5f, 1.72f));
        }, head);
    }

    static void DrawFeeler(MeshBuilder mesh, float side)
    {
        mesh.AddTube(radius: .05f, segments: 6, new(side * .288f, 1.1f, 1.1f), new(side * .468f, 1.6f, 1.3f));
        mesh.AddSphere(new(side * .468f, 1.66f, 1.32f), radius: .13f, detail: 4);
    }

    static void DrawDots(MeshBuilder mesh, float side)
    {
        mesh.AddDot(new(side * .99f, .55f, .45f), new(side, .2f, .1f), radius: .24f, detail: 4);
        mesh.AddDot(new(side, .55f, -.55f), new(side, .2f, -.1f), radius: .26f, detail: 4);
        mesh.AddDot(new(side * .72f, .95f, -1.15f), new(side, 1, -.8f), radius: .2f, detail: 4);
    }
}
