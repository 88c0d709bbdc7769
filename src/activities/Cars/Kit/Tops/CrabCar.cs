namespace Mobbi.Cars;

/// <summary>3D model of a crab-shaped body for a small toy car, with eyes on stalks.</summary>
static class CrabCar
{
    static readonly Colour red = new(0xFF7A66);

    public static Model Create() => AnimalCar.Create(AnimalCar.RoundBody, red, seatColour: Palette.Milk, static mesh =>
    {
        mesh.SetPaint(red).ForBothSides(1, side => DrawEyeStalk(mesh, side));
        AnimalCar.DrawEyes(mesh, new(.374f, 1.62f, 1.32f), radius: .23f);
        mesh.SetPaint(new Colour(0xF0604E)).ForBothSides(1, side => DrawClaw(mesh, side));
        mesh.Paint = Palette.Berry;
        AnimalCar.DrawMouth(mesh, radius: .045f, new(0, .46f, 1.78f), new(.28f, .56f, 1.7f));
    });

    static void DrawEyeStalk(MeshBuilder mesh, float side) =>
        mesh.AddTube(radius: .08f, segments: 8, new(side * .34f, .95f, 1.15f), new(side * .374f, 1.5f, 1.3f));

    static void DrawClaw(MeshBuilder mesh, float side)
    {
        mesh.AddTube(radius: .11f, segments: 8, new(side * .8f, .6f, 1.05f), new(side * 1.25f, .62f, 1.5f), new(side * 1.1f, .8f, 1.95f));
        mesh.AddSphere(new(side, .98f, 2.05f), new Vector3(.2f, .3f, .24f));
        mesh.AddSphere(new(side * .78f, 1.05f, 2.12f), new Vector3(.1f, .22f, .14f), detail: 4);
    }
}
